/*
 * Runs the store screen with its amounts, its tabs and one of three pages. setInfo decides which
 * tabs exist and passes on to showPart, which remembers the tab, switches the pages and fills the
 * one that is shown. News of a changed activity goes through setInfo again with the remembered
 * tab, so the player stays on the same page. The shelves take their rows by kind from gd.store, in
 * the order of the lists below.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { PaidGoods } from '#game/data/dataEvents';
import { _storeType } from '#game/data/StoreData';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { eEventMap } from '#game/definitions/eEventMap';
import { eVersionControl } from '#game/definitions/eVersionControl';
import { EventPlayerDataId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { StoreCards } from './StoreCards';
import { StoreShelves } from './StoreShelves';

/**
 * These are the tabs' keys; choseClick turns the clicked key back into a number before it is
 * compared with them.
 */
const [currencies, goods, cards] = [0, 1, 2];

const { Buy_zs, Buy_zz, Buy_fs, AD_zs, Exchange_zz } = _storeType;
const { Buy_ggj, Buy_csm, Buy_yg, Buy_lz, Buy_gb, Buy_xmc } = _storeType;

/** What the shelves hold, from the top. */
const money = [Buy_zs, Buy_zz, Buy_fs, Exchange_zz];
/**
 * Used in place of money while the store activity is not shown, so the shelves paid with money are
 * left out and AD_zs comes in.
 */
const moneyForVideos = [AD_zs, Exchange_zz];
const supplies = [Buy_ggj, Buy_csm, Buy_yg, Buy_lz, Buy_gb, Buy_xmc];

/**
 * Purchases with these ids never count as cards in isCard, whatever their package says.
 */
const adPacks: readonly number[] = [eActivityType.AD_GIFT_PCAK, eActivityType.AD_GIFT_PCAKT];

/** The store. Where nothing is sold for money, diamonds can be had for videos. */
export class UIStore extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) txt_gold!: Label;
  @part(Label) txt_di!: Label;
  @part(Label) txt_start!: Label;
  @part() btn_tab!: Node;
  @part(StoreShelves) node_currency!: StoreShelves;
  @part(StoreShelves) node_good!: StoreShelves;
  @part(StoreCards) node_pay!: StoreCards;

  private readonly tabs = new Tabs(this, () => this.btn_tab);
  private tab = currencies;

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.player, EventPlayerDataId, () => this.freshCurrency());
    this.hear(eEventMap.StorePayFresh, (paid) => {
      // The cards' page shows it.
      if (isCard(paid)) paid.isShown = true;
    });
    this.hear(EventBagId, (news) => {
      // A changed activity can alter both the tabs and the shelves, so everything is built again.
      if (news.code === eEventMapBag.FreshActivity) this.setInfo(this.tab);
      else if (news.code === eEventMapBag.FreshStoreRes && news.data?.length)
        PublicTool.showRewardsTips(news.data);
    });
    this.freshCurrency();
  }

  override onDisable(): void {
    gd.fee.clearPayPauseTimeout();
    super.onDisable();
  }

  override setInfo(tab = currencies): void {
    // The store activity alone is not enough for the other two tabs: isShowDailyTask has to agree
    // as well. Otherwise only the currencies remain.
    const shown = this.sellsForMoney && GameMacro.isShowDailyTask(eVersionControl.abroad);
    this.tabs.fill([
      { key: currencies, text: i18nMgr.getCfgTxt('layout_storeCurrencies') },
      ...(shown
        ? [
            { key: goods, text: i18nMgr.getCfgTxt('layout_storeGoods') },
            { key: cards, text: i18nMgr.getCfgTxt('layout_storeCards') },
          ]
        : []),
    ]);
    this.showPart(tab);
  }

  private get sellsForMoney(): boolean {
    return gd.activity.showActivity(eActivityType.STORE);
  }

  private freshCurrency(): void {
    const { gold, diamond, stars } = gd.player;
    this.txt_gold.text = Functions.changeNumberToKMB(gold);
    this.txt_di.text = Functions.changeNumberToKMB(diamond);
    this.txt_start.text = String(stars);
  }

  // The pages

  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    this.showPart(Number(tab));
  }

  /**
   * Fills the page on every call, even for the tab that is already open, and ignores what
   * Tabs.choose returns. The redraw after FreshActivity relies on that.
   */
  private showPart(tab: number): void {
    this.tab = tab;
    this.tabs.choose(tab);
    this.node_currency.node.active = tab === currencies;
    this.node_good.node.active = tab === goods;
    this.node_pay.node.active = tab === cards;
    if (tab === currencies) this.setCurrency();
    else if (tab === goods) this.setGood();
    else this.node_pay.setInfo();
  }

  private setCurrency(): void {
    // The answer is not awaited: the shelves are drawn at once from the data at hand, and each
    // item redraws itself on FreshStoreItem.
    if (!this.sellsForMoney) gd.store.sendGetMailData();
    this.node_currency.setInfo(
      rowsOf(gd.store.getCurrencyData(), this.sellsForMoney ? money : moneyForVideos),
    );
  }

  private setGood(): void {
    // An empty list takes away goods that were drawn while the store still sold for money.
    this.node_good.setInfo(this.sellsForMoney ? rowsOf(gd.store.getGoodData(), supplies) : []);
  }
}

/**
 * Only the first of the goods is looked at. With none the id is 0, and an id without a package row
 * is no card, since undefined is not 0.
 */
const isCard = ({ good, mail_id }: PaidGoods): boolean =>
  gd.config.package[good[0]?.id ?? 0]?.show === 0 && !adPacks.includes(mail_id);

/** Those that this build sells. */
const rowsOf = (groups: Partial<Record<string, number[]>>, names: readonly string[]): number[][] =>
  names.flatMap((name) => (groups[name] ? [groups[name]] : []));
