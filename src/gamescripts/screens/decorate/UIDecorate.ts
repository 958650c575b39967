/*
 * Shows the decorations of one type at a time, and sends the player on to the map to change them
 * there. setInfo keeps the wanted id in show_id, fills the tabs from the config and opens the
 * fitting one; a click on a tab goes through the same open. A purchase brings the brush count and
 * the lesson up to date, and another event closes the screen.
 */
import { CTableView } from '#cfw/CTableView';
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eJumpType } from '#game/definitions/eJumpType';
import { GameMacro } from '#game/definitions/GameMacro';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { teach } from '#game/screens/shared/lesson';
import { Tabs } from '#game/screens/shared/Tabs';

const columns = 3;

/** The decoration shop. */
export class UIDecorate extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_num!: Label;
  @part() btn_oringe!: Node;
  @part() btn_swichmodel!: Node;

  /**
   * The node is passed as a function, so it can be read later than this initializer runs.
   */
  private readonly tabs = new Tabs(this, () => this.btn_oringe);
  private show_id: number | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.buyDecorateItemSuc, () => {
      this.countBrushes();
      this.pointAtButton();
    });
    this.hear(eEventMap.CloseDecorateView, () => this.hide());
  }

  /** Opens at a decoration, if one is given. */
  override setInfo(decorationId?: number): void {
    // This has to come before open, which scrolls to show_id.
    this.show_id = decorationId;
    const kinds = Object.entries(GameMacro.DecorateType);
    this.tabs.fill(kinds.map(([type, text]) => ({ key: Number(type), text: i18nMgr.getCfgTxt(text) })));
    // Type 1 opens if the lookup finds no decoration.
    this.open(gd.config.decorateItems[decorationId ?? 0]?.type ?? 1);
    this.countBrushes();
    this.pointAtButton();
  }

  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    this.open(Number(tab));
  }

  private open(tab: number): void {
    this.tabs.choose(tab);
    const orderOf = (id: number): number => gd.config.decorateItems[id]!.showOrder;
    const ids = gd.room.tableCave.decorations.getDecorateByType(tab).sort((a, b) => orderOf(a) - orderOf(b));
    this.tableView.setCellData(ids);
    // show_id outlives a change of tab. In a tab without that decoration indexOf gives -1, which
    // Math.max turns into 0, so the list starts at its top.
    if (this.show_id) this.tableView.scrollToItemIndex(Math.max(0, ids.indexOf(this.show_id)));
  }

  private countBrushes(): void {
    this.lab_num.text = Functions.changeNumberToKMB(gd.player.brush);
  }

  /** On the map the player now changes what stands where. */
  clickSwitchModel(): void {
    this.audioClick();
    gd.room.tableCave.decorations.changeEditModel();
    this.playHide();
  }

  private pointAtButton(): void {
    teach(this, {
      step: GameMacro.Guide_Line19.L19_Model,
      target: this.btn_swichmodel,
      words: [0, 220],
      uiNames: ['UIDecorate'],
      // In the lesson the tap does what the button does, and then also jumps to the map.
      tap: () => {
        this.clickSwitchModel();
        Navigation.inst.JumpTo(eJumpType.MapServe);
      },
    });
  }
}
