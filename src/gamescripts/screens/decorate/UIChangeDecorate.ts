import { CTableView } from '#cfw/CTableView';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import type { decorateLinkType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { placeOf } from './placeOf';

const { L19_Buy, L19_Close } = GameMacro.Guide_Line19;
const columns = 4;

/** Heights of the sheet, with the offer to change all of a kind and without it. */
const withOffer = 440;
const alone = 360;

/** The looks that the player has for one place of the map. The map stays in sight. */
export class UIChangeDecorate extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() mulNode!: Node;
  @part() bgNode!: Node;

  private pid = 0;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
    this.setSplashOpacity(0);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.replaceDecorateItemSuc, () => this.teachToClose());
    this.hear(eEventMap.tableShowFresh, () => this.teachToClose());
    // Something may have been bought as the connection broke.
    this.hear(eEventMap.OnGameReConnectSucc, () => {
      this.setInfo({ pid: this.pid, dtype: gd.room.tableCave.looks.cur_decorate_view_dtype });
    });
  }

  override setInfo({ pid, dtype }: { pid: number; dtype: decorateLinkType }): void {
    const { guide, room } = gd;
    const { tableCave } = room;
    tableCave.looks.cur_decorate_view_dtype = dtype;
    this.pid = pid;
    const { getL19TableCavePid, getL19DecorateId } = guide.targets;
    const isPlaced = tableCave.decorations.decorateShowIdByPid(getL19TableCavePid) === getL19DecorateId;
    if (isPlaced) guide.setNextTempStep(L19_Buy);
    this.mulNode.active = tableCave.looks.checkShowMulNode(pid, dtype);
    this.bgNode.height = this.mulNode.active ? withOffer : alone;
    this.tableView.setCellData(placeOf(pid)?.getCanUseDecorateItem());
    this.teachToClose();
  }

  /** Gives all facilities of the kind this look. */
  onClickMulRepalce(): void {
    const { tableCave } = gd.room;
    tableCave.looks.changeAllCanReplaceShow(this.pid, tableCave.looks.cur_decorate_view_dtype);
  }

  private teachToClose(): void {
    if (!gd.guide.isTempStep(L19_Close)) return;
    NodeMgr.instance.mainMutex.showGuideInfo({
      desflag: 2,
      bdesminbtn: true,
      // Above what has just been put up.
      desminVec: { x: 0, y: 330 },
      arrowVec: { x: 182, y: 228 },
      bcontinueswallow: true,
      uiNames: ['UIChangeDecorate'],
      continuecb: () => {
        gd.guide.setNextTempStep(L19_Close);
        this.hide();
      },
    });
  }
}
