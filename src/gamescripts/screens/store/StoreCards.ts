/*
 * Shows the VIP time that is left above the lists of cards and packs. setInfo draws both, while a
 * change of the VIP time redraws only the time and its sign. The lists are therefore as old as the
 * last setInfo.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { eEventMap } from '#game/definitions/eEventMap';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { threeUnits } from '#game/screens/shared/threeUnits';
import { Strip } from '#kit';
import { PbStorePayList } from './PbStorePayList';

/**
 * Row ids of the store's config; PbStorePayItem expects each of them to exist there.
 */
const vip_arr = [5001, 5002, 5003, 5004];
const ad_arr = [4001, 4002];
const offers = [
  { title: 'uivip_015', rows: vip_arr },
  { title: 'uivip_016', rows: ad_arr },
];

/** How long the player is VIP, and what makes it longer. */
export class StoreCards extends BaseNode {
  @part(Label) lab_time!: Label;
  @part(AdBtnSprite) vipIcon!: AdBtnSprite;
  @part() pb_list!: Node;

  private readonly pay_list = new Strip(() => this.pb_list);

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.UIfreshVipTime, () => this.updataVipTime());
  }

  setInfo(): void {
    // An empty list clears offers drawn earlier once the store activity is no longer shown.
    const sold = gd.activity.showActivity(eActivityType.STORE) ? offers : [];
    this.pay_list.fill(sold, (list, { title, rows }) => list.get(PbStorePayList)!.setInfo(title, rows));
    this.updataVipTime();
  }

  private updataVipTime(): void {
    const left = gd.player.getVipLeftTime();
    // A negative rest has no length to show and gets a fixed text. Zero still counts as a time; 90
    // seconds are passed on as 90000 milliseconds.
    this.lab_time.text = left < 0 ? i18nMgr.getCfgTxt('uivip_009') : threeUnits(left * 1000);
    this.vipIcon.node.active = gd.player.checkVip();
    this.vipIcon.freshBtn(true);
  }
}
