/*
 * Shows what is stored for one land and lets the player send it on. setInfo fixes the land and
 * fills the list, and later changes come as events of the outdoor model, which call fill() again.
 * The button just sends a request; the list changes when the model reports it.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId } from '#game/definitions/EventBagId';
import { taskTargetType } from '#game/definitions/farmDefine';
import { ServerMacro } from '#game/definitions/ServerMacro';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

const columns = 3;

/** What a land's harvest has brought, until it goes to the kitchen. */
export class UIWareHouse extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_title!: Label;
  @part() node_empty!: Node;

  private landId = 0;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.map.outDoor, EventBagId, () => this.fill());
  }

  override setInfo(landId: number): void {
    // Must be set before fill(), which reads the goods of this land.
    this.landId = landId;
    const [land, warehouse] = [ServerMacro.LandAreaType[landId]!, 'message_0005'].map((key) =>
      i18nMgr.getCfgTxt(key),
    );
    this.lab_title.text = `${land}${warehouse}`;
    // The table is emptied first, so that a newly opened land doesn't take over the list of the
    // last one. fill() alone changes the goods in place and keeps the scroll position.
    this.tableView.setCellData();
    this.fill();
    // Reported here and not in fill(), or each delivery would count as another opening.
    gd.task.addTaskPro2Serv(taskTargetType.openStoreUI);
  }

  private fill(): void {
    const goods = gd.map.outDoor.getWareHouseData(this.landId);
    this.tableView.changeCellData(goods);
    this.node_empty.active = goods.length === 0;
  }

  ClickRecoverToBag(): void {
    this.audioClick();
    gd.map.outDoor.workers.sendSendProduct(this.landId, false);
  }
}
