/*
 * Shows one decoration by the state that `decorateItemMap` holds for it, and handles the taps that
 * go with each state. `drawState` works out every node from that map and the config row, so it can
 * simply run again after a purchase or a reconnect. `onClick` never changes the look itself: it
 * asks `buyDecorateItem`, reports a refusal, and leaves the redraw to `buyDecorateItemSuc`.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { decorateItemState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { type CellLesson, teachCell } from '#game/screens/shared/cellLessons';
import { lack } from '#game/screens/shared/lack';

/** `getType` of what an event hands out. */
const ofEvent = 21;

/** What is missing, by the verdict on the purchase. */
const missing: Readonly<Record<number, eCurrencyId>> = {
  3: eCurrencyId.Gold,
  4: eCurrencyId.Brush,
  5: eCurrencyId.Diamond,
};
/**
 * The verdict on which `onClick` stays silent, as nothing is missing and the event will redraw the
 * cell.
 */
const sent = 1;

const lessons: readonly CellLesson[] = [
  {
    step: GameMacro.Guide_Line19.L19_Uplevel,
    isItsTask: () => !gd.guide.targets.isL19DecoratorBuy(),
    target: () => gd.guide.targets.getL19DecorateId,
  },
];

/** A decoration: to buy, to win in an event, or to place. */
export class PbDecorateItem extends CTableViewCell<number> {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  /** What it costs. */
  @part() node_pricebg!: Node;
  @part(PbResSprite) coin_icon!: PbResSprite;
  @part(Label) lab_price!: Label;
  /** The stars that it takes. */
  @part() node_star!: Node;
  @part(Label) lab_star!: Label;
  @part() btn_limit!: Node;
  @part() jumpBtn!: Node;
  @part() node_lock!: Node;

  /**
   * Needs an id in `curData` that exists in `decorateItems`, so it can be read only after the cell
   * has its data.
   */
  private get row() {
    return gd.config.decorateItems[this.curData!]!;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.buyDecorateItemSuc, (id) => {
      // Every cell hears of each purchase, but only the one showing that id has changed.
      if (id === this.curData) this.drawState();
    });
    // It may have been bought as the connection broke.
    this.hear(eEventMap.OnGameReConnectSucc, () => this.drawState());
  }

  override reload(_index: number, id: number): void {
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    this.drawState();
  }

  /**
   * A state turns on at most one of the five nodes. Under `noBuy`, a `getType` of 21 shows
   * `btn_limit` while its event runs and `node_lock` once it is over, and any other `getType`
   * shows the price. `lock` shows the stars, and `freeUse` the button that leads to a place.
   */
  private drawState(): void {
    const { getType, price, cType, unlockStar } = this.row;
    const state = gd.room.tableCave.decorations.decorateItemMap.get(this.curData!);
    const isForSale = state === decorateItemState.noBuy;
    const isOfEvent = getType === ofEvent;
    const isOver = isOfEvent && this.isEventOver();
    this.node_pricebg.active = isForSale && !isOfEvent;
    this.btn_limit.active = isForSale && isOfEvent && !isOver;
    this.node_lock.active = isForSale && isOver;
    this.node_star.active = state === decorateItemState.lock;
    this.jumpBtn.active = state === decorateItemState.freeUse;
    this.lab_star.text = String(unlockStar);
    this.lab_price.text = Functions.changeNumberToKMB(price);
    if (cType) this.coin_icon.freshRes(itemPicture(Number(cType)));
  }

  /**
   * A decoration without an event in `activity_exc` counts as over, so it gets the lock and not
   * the event button.
   */
  private isEventOver(): boolean {
    const event = gd.config.activity_exc[this.curData!]?.acitivityId;
    return !event || gd.activity.isActivityTimeOut(event);
  }

  /**
   * A verdict of 4, for example, finds `Brush` in `missing` and goes to `lack`. One that is
   * neither in that table nor `sent` becomes a toast with its own message.
   */
  onClick(): void {
    const { type, msg } = gd.room.tableCave.decorations.buyDecorateItem(this.curData!);
    const currency = missing[type];
    if (currency) lack(msg, currency);
    else if (type !== sent) PublicTool.showGameToast(msg, false, true);
  }

  /** To one of its places, where the player can put it. */
  onClickJumpPos(): void {
    // `showList` can name several places, and one is drawn at random. Edit mode is entered from
    // the callback of the jump, while the event to close the decoration view goes out right after
    // the jump is started.
    const { tableCave } = gd.room;
    const spots = MapTool.getSingleArr(this.row.showList) ?? [];
    Navigation.inst.jumpDecorateLoc(random.pick(spots), () => tableCave.decorations.enterEditModel());
    this.emitCenterEvent(eEventMap.CloseDecorateView);
  }

  clickActivity(): void {
    // Without an activity to show, the tap does nothing and the decoration window stays open.
    if (gd.activity.getShowActivityNum() <= 0) return;
    const { firstMutex } = NodeMgr.instance;
    firstMutex.hideDecorate();
    firstMutex.showActivityCentre();
  }

  clickLock(): void {
    PublicTool.showGameToast('allAvtivity100001_5', false, true);
  }

  override scrollEnd(): void {
    // A cell may be without data when scrolling ends, and the lesson needs an id.
    if (!this.curData) return;
    // The second number moves with the height of the cell: a `contentHeight` of 200 gives [100,
    // -280].
    const words = [100, -this.contentHeight - 80] as const;
    teachCell(this, this.curData, lessons, ['UIDecorate'], () => this.onClick(), words);
  }
}
