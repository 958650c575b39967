/*
 * Shows one level of a facility with its texts, price, star condition and buffs, and lets the
 * player buy it or put its look to use. setInfo remembers the desk together with the state that
 * stateOf gives, and a later click acts on that remembered state. Buying closes the screens and
 * travels to the table first, while using a look only asks tableCave. Bag news then redraws the
 * view or closes it. For the tutorial, setInfo has to run before playShow, which compares the
 * remembered desk with the lesson's.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { sureArrival } from '#game/interface/navigation/travel';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { lack } from '#game/screens/shared/lack';
import { teach } from '#game/screens/shared/lesson';
import { percent } from '#game/screens/shared/percent';
import { Strip } from '#kit';
import { type Desk, LevelState, stateOf } from './levelState';

const { Line_1, Line_2 } = GameMacro.GuideTask;
const { L1_Facilitie2 } = GameMacro.Guide_Line1;
const { L2_Buy } = GameMacro.Guide_Line2;

/** One level of a facility: what it brings, to buy or to use its look. */
export class UIEqipmentView extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_des!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_state!: Node;
  @part(Label) lab_price!: Label;
  @part() btn_Get!: Node;
  @part() btn_Use!: Node;
  @part() node_using!: Node;
  @part(Label) lab_PJnum!: Label;
  @part(Label) lab_conditionNeed!: Label;
  @part() item_orige!: Node;

  /**
   * The arrow puts off reading item_orige until Strip asks for it, since this field is set while
   * the view is still being constructed.
   */
  private readonly buffs = new Strip(() => this.item_orige);
  private m_info!: Desk;
  private m_state = LevelState.locked;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // Result 1 closes the view. With another result the same desk is drawn again, so the buttons
      // follow its new state.
      if (news.code !== eEventMapBag.FreshEqipmentInfo) return;
      const isUnlocked = news.result === 1;
      if (isUnlocked) this.playHide();
      else this.setInfo(this.m_info);
    });
  }

  override setInfo(desk: Desk): void {
    const { id, buyMoney, unlocktStar, getStar, fa_buff } = desk;
    // An id without a product row fails here, before m_info or a label has changed.
    const { name, desc } = gd.config.getProductItem(id)!;
    this.m_info = desk;
    this.lab_name.text = i18nMgr.getCfgTxt(name);
    this.lab_des.text = i18nMgr.getCfgTxt(desc);
    this.lab_price.text = Functions.changeNumberToKMB(buyMoney);
    this.lab_conditionNeed.text = String(unlocktStar);
    this.lab_PJnum.text = `+${getStar}`;
    this.img_icon.freshRes(itemPicture(id));
    this.drawState(stateOf(desk));
    // Ids without a facilityBuff row must be dropped, because effectOf takes that row for granted.
    const buffs = (MapTool.getSubMenu(fa_buff) ?? []).filter((buff) => gd.config.facilityBuff[buff]);
    this.buffs.fill(buffs, (row, buff) => {
      row.child('lab_desc')!.get(Label)!.text = effectOf(buff);
    });
  }

  private drawState(state: LevelState): void {
    this.m_state = state;
    // A locked level keeps node_state but gets neither button, so a click on it does nothing
    // beyond the sound.
    this.node_state.active = state !== LevelState.inUse;
    this.btn_Get.active = state === LevelState.buyable;
    this.btn_Use.active = state === LevelState.owned;
    this.node_using.active = state === LevelState.inUse;
  }

  clickState(): void {
    this.audioClick();
    if (this.m_state === LevelState.buyable) this.buy();
    else if (this.m_state === LevelState.owned) this.use();
  }

  private buy(): void {
    const { id, position, buyMoney } = this.m_info;
    const { tableCave } = gd.room;
    // Gold comes before the other conditions: a player short of it gets this notice and
    // checkUnlockFacilityById isn't asked.
    if (gd.player.gold < buyMoney) {
      lack('toast_game_0012', eCurrencyId.Gold);
      return;
    }
    const { err, msg } = tableCave.checkUnlockFacilityById(id);
    if (err) {
      PublicTool.showGameToast(msg, false, true);
      return;
    }
    // Both screens close before the journey, and the unlock waits in the callback that sureArrival
    // wraps.
    this.hide();
    NodeMgr.instance.firstMutex.hideEqipment();
    Navigation.inst.jumpTable(
      position,
      sureArrival(tableCave, () => tableCave.unlockFacilityById(id)),
    );
  }

  private use(): void {
    // Nothing is redrawn here; the view changes when FreshEqipmentInfo news arrives.
    const { err, msg } = gd.room.tableCave.looks.changeFacilityDisplay([this.m_info.id]);
    if (err) PublicTool.showGameToast(msg, true);
  }

  /** The tutorial buys the first tables. */
  override playShow(): void {
    super.playShow();
    const lesson = {
      target: this.btn_Get,
      words: [0, -220],
      uiNames: ['UIEqipment', 'UIEqipmentView'],
      tap: () => this.clickState(),
    } as const;
    const { targets } = gd.guide;
    const id = this.m_info?.id;
    if (id === GameMacro.FirstEqipmentId && targets.isL1TaskId())
      teach(this, { ...lesson, line: Line_1, step: L1_Facilitie2 });
    if (id === targets.getL2DeskId) teach(this, { ...lesson, line: Line_2, step: L2_Buy, tells: false });
  }
}

/** "Guests eat 5% faster", "200 more in the bag". */
function effectOf(buff: number): string {
  // A value below 1 is a share and goes through percent, so 0.05 is written as a percentage and
  // 200 as it stands. A text without %d gets the value at its end, as in " +200".
  const { desc, value } = gd.config.facilityBuff[buff]!;
  const text = i18nMgr.getCfgTxt(desc);
  return text.includes('%d')
    ? text.replace('%d', value < 1 ? percent(value) : String(value))
    : `${text} +${value}`;
}
