/*
 * Shows one row of the store's config and starts its purchase. setItem must come first, since
 * everything else looks the row up by the id it keeps; it draws the fixed parts and leaves amount
 * and video state to freshItem. That one runs again on FreshStoreItem news and, during a wait,
 * from scheduleUpdate. The row's currencytype decides whether a click leads to a video, a
 * confirmation for diamonds or a payment.
 */
import { BaseNode } from '#cfw/BaseNode';
import { DateFunc } from '#cfw/DateFunc';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { GameMacro } from '#game/definitions/GameMacro';
import { moneyPrice } from '#game/interface/moneyPrice';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** What a row of the store is paid with, its `currencytype`. */
export enum _coinType {
  ad = 0,
  dollar = 1,
  zusun = 2,
  zuzi = 3,
}

/** Goods for videos come one after the other. */
export enum _storeItemStatus {
  got = 0,
  ing = 1,
  noget = 2,
}

const { Store_reward } = GameMacro.AdSceneName;

/** A row of the store: so much of something, and its price. */
export class PbStoreItem extends BaseNode {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_count!: Label;
  @part() btn_buy!: Node;
  @part(Label) lab_price!: Label;
  @part() btn_exchange!: Node;
  @part(Label) lab_diamonds!: Label;
  @part(Label) lab_status!: Label;
  @part() btn_ad!: Node;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  @part() node_wait!: Node;
  @part(Label) lab_time!: Label;

  private id = 0;

  override onEnable(): void {
    super.onEnable();
    this.enableSUpdate = true;
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshStoreItem && this.freshItem());
  }

  setItem(id: number): void {
    this.id = id;
    const { icon, price } = this.row;
    this.img_icon.freshRes(GameMacro.resIconUrl(icon));
    this.btn_buy.active = this.isPaidWith(_coinType.dollar);
    this.btn_exchange.active = this.isPaidWith(_coinType.zusun);
    // moneyPrice is asked only for rows sold for money. The plain price is written for every row,
    // though btn_exchange shows for diamonds alone.
    if (this.btn_buy.active) this.lab_price.text = moneyPrice(id);
    this.lab_diamonds.text = String(price);
    this.freshItem();
  }

  private get row() {
    return gd.config.store[this.id]!;
  }

  private isPaidWith(coin: _coinType): boolean {
    return this.row.currencytype === coin;
  }

  /**
   * The server's record may add to the configured amount: 100 with an extra_value of 20 shows 120.
   * Without a record or an extra the configured amount stands.
   */
  private get count(): number {
    return this.row.count + (gd.store.mall_data_map[this.id]?.extra_value ?? 0);
  }

  /**
   * The order of the checks matters: the row at mall_index is the current one even if its
   * purchases for today are used up. The others go by their ids, which must therefore rise in the
   * order of the videos: with mall_index 12 and purchases left, 11 is got and 13 is not yet.
   */
  getStatus(): _storeItemStatus {
    const { mall_data_map, mall_index } = gd.store;
    const record = mall_data_map[this.id];
    if (!record) return _storeItemStatus.noget;
    if (this.id === mall_index) return _storeItemStatus.ing;
    if (record.today_available <= record.today_buyc) return _storeItemStatus.got;
    return this.id > mall_index ? _storeItemStatus.noget : _storeItemStatus.got;
  }

  private freshItem(): void {
    this.lab_count.text = String(this.count);
    const isVideo = this.isPaidWith(_coinType.ad);
    const status = this.getStatus();
    // A video row shows exactly one of lab_status, btn_ad and node_wait; the others show none of
    // them. The current row has the button if iscanGet allows it and the wait if not.
    const isNext = isVideo && status === _storeItemStatus.ing;
    this.lab_status.node.active = isVideo && !isNext;
    this.lab_status.text = i18nMgr.getCfgTxt(status === _storeItemStatus.got ? 'dtaskui_001' : 'storeui_008');
    this.btn_ad.active = isNext && gd.store.iscanGet();
    if (this.btn_ad.active) this.adIcon.freshBtn(true);
    this.node_wait.active = isNext && !this.btn_ad.active;
    if (this.node_wait.active) this.showWait();
  }

  private showWait(): void {
    const [, minutes, seconds] = DateFunc.formatCusDate(gd.store.getTime() * 1000);
    this.lab_time.text = `${minutes}:${seconds}`;
  }

  override scheduleUpdate(): void {
    // Redraws the item and not just the clock, so that the wait gives way to the video button as
    // soon as iscanGet allows it. Rows that are not waiting do nothing here.
    if (this.node_wait.active) this.freshItem();
  }

  // Buying

  onClick(): void {
    GameAudioMgr.playClick();
    // Both price buttons call this. Diamonds need no open store activity, while a payment starts
    // only if that activity is shown; otherwise the player gets a tip.
    if (this.isPaidWith(_coinType.zusun)) this.exchange();
    else if (gd.activity.showActivity(eActivityType.STORE)) gd.fee.startPurchasePay(this.id);
    else PublicTool.showStoreTips('storeui_002');
  }

  private exchange(): void {
    const { storeID, price } = this.row;
    // Tracked when the confirmation is opened, so it is sent even if the player then declines.
    gd.trackEvent.store(1, storeID, 1, price);
    NodeMgr.instance.secondMutex.showStoreSure(this.id);
  }

  onclickgetByAd(): void {
    GameAudioMgr.playClick();
    // Kept apart from the field, so that the row that was clicked is bought even if setItem gives
    // this cell another one during the video.
    const { id } = this;
    Navigation.inst.showRewardAdQuery({
      sceneName: Store_reward,
      des: `${i18nMgr.getCfgTxt('adGain0007')}+${this.count}`,
      // The purchase is sent from the video's callback, not when the player agrees to watch.
      okListener: () =>
        NodeMgr.instance.showRewardVideo(Store_reward, GameMacro.RewardVideoType.R14, () =>
          gd.store.sendBuy(id),
        ),
    });
  }
}
