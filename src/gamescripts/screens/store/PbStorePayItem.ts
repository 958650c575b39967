/*
 * Shows one card or pack that is paid with money and starts its payment on a click. setItem looks
 * the row up, picks the paper, caption and badge by its goods, and ends with freshBuy. That alone
 * runs again when the VIP time changes, as nothing else here depends on it.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { vipItemId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName } from '#game/interface/itemLook';
import { moneyPrice } from '#game/interface/moneyPrice';
import { GameAudioMgr } from '#globals/GameAudioMgr';

interface Look {
  /** The number of what it is printed on. */
  paper: number;
  /**
   * A key for getCfgTxt, not the text itself.
   */
  caption: string;
  /** The badge that the player will have. */
  badge?: string;
}

const looks: Readonly<Record<number, Look>> = {
  [vipItemId.vip1]: { paper: 0, caption: 'uivip_001', badge: 'icon_VIP' },
  [vipItemId.vip2]: { paper: 1, caption: 'uivip_002', badge: 'icon_VIP1' },
  [vipItemId.vip3]: { paper: 2, caption: 'uivip_003', badge: 'icon_VIP2' },
  [vipItemId.vip4]: { paper: 3, caption: 'uivip_004', badge: 'icon_VIP3' },
};
/**
 * Stands in for all goods that looks does not list. Having no badge, it hides img_card.
 */
const packLook: Look = { paper: 4, caption: 'uivip_005' };

/**
 * A mark in vipEndTimer, not a time: it is compared for equality and must not be counted with.
 */
const neverEnds = -1;

/** A VIP card or a pack of tickets. Nobody needs another one who is VIP for good. */
export class PbStorePayItem extends BaseNode {
  @part(Sprite) img_bg!: Sprite;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Sprite) img_card!: Sprite;
  @part(Label) lab_base!: Label;
  @part(Label) lab_name!: Label;
  @part(Label) lab_desc!: Label;
  @part() btn_buy!: Node;
  @part(Label) lab_price!: Label;

  private id = 0;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.UIfreshVipTime, () => this.freshBuy());
  }

  setItem(id: number): void {
    this.id = id;
    const { goods, icon } = gd.config.store[id]!;
    // Goods vip2 give card_1 with the badge icon_VIP1; goods without an entry give card_4 and no
    // badge.
    const { paper, caption, badge } = looks[goods] ?? packLook;
    this.img_bg.source = `gameres/store:textures/card_${paper}`;
    this.img_icon.freshRes(GameMacro.resIconUrl(icon));
    this.img_card.node.active = !!badge;
    // Set only with a badge, as the path would otherwise end in the word undefined.
    if (badge) this.img_card.source = `gameres/ui_public:textures/${badge}`;
    this.lab_base.text = i18nMgr.getCfgTxt(caption);
    this.lab_name.text = itemName(goods);
    this.lab_desc.text = i18nMgr.getCfgTxt(gd.config.item[goods]!.desc);
    this.lab_price.text = moneyPrice(id);
    this.freshBuy();
  }

  private freshBuy(): void {
    // Holds for packs as well as cards: with an endless VIP time neither can be bought.
    this.btn_buy.active = gd.player.vipEndTimer !== neverEnds;
  }

  onClick(): void {
    GameAudioMgr.playClick();
    gd.fee.startPurchasePay(this.id);
  }
}
