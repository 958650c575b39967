/*
 * Shows one won gift and, if it is money, lets the player choose between the plain amount and a
 * larger one for a video. `setInfo` must run first, as it stores the prize and picks the texts and
 * buttons. Either choice only sends a confirmation; the popup closes when the bag reports the
 * result. Other gifts need no confirmation and are announced at once. However the popup closes,
 * `onDisable` tells the lotteries that the prize has been left.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/Lotteries';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eJumpType } from '#game/definitions/eJumpType';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { prizeLook } from './prizeLook';

const { AdSceneName, RewardVideoType } = GameMacro;

/** Makes something of incomplete recipes. */
const inventor = 400320101;

/**
 * Money that isn't listed here gets the title 'drawui_014'.
 */
const moneyTitles: Readonly<Record<number, string>> = {
  [eCurrencyId.Gold]: 'drawui_012',
  [eCurrencyId.Diamond]: 'drawui_013',
  [eCurrencyId.Brush]: 'drawui_023',
};
/**
 * Also decides about the mark for new gifts: `setInfo` shows `node_new` only for types with an
 * entry here, so adding a title adds the mark too.
 */
const titles: Readonly<Record<number, string>> = {
  [ItemTypeId.staffRole]: 'drawui_006',
  [ItemTypeId.seed]: 'drawui_007',
  [ItemTypeId.menu]: 'drawui_008',
};

/** The one gift of a draw. Money can be taken as it is, or increased by a video. */
export class UIDraw extends BaseTipNode {
  @part(Label) lab_title!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  /** New, or already there and turned into something else. */
  @part() node_new!: Node;
  @part() node_had!: Node;
  @part(PbResSprite) img_iconOther!: PbResSprite;
  @part(Label) lab_numOther!: Label;
  @part() level_sp!: Node;
  @part(Label) lab_level!: Label;
  @part() node_staffTips!: Node;
  /** The buttons for money, and the one for everything else. */
  @part() node_s!: Node;
  @part() node_b!: Node;
  @part(Label) lab_double!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;

  private prize!: Prize;
  /** More of it was chosen: it isn't left as it is by a tap beside the window while the video hasn't paid yet. */
  private isDoubling = false;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // The bag sends other news under the same event; closing on those would take the popup away
      // before the choice was made.
      if (news.code !== eEventMapBag.GetDrawRefrash) return;
      const [gift] = news.info;
      if (gift) PublicTool.showStartsChange(gift.count, gift.gid);
      this.hide();
    });
  }

  override onDisable(): void {
    super.onDisable();
    // Runs for each way of closing. Money that was neither taken nor doubled is thereby claimed as
    // it is, instead of waiting on.
    gd.player.lotteries.leavePrize();
  }

  override setInfo([prize]: readonly Prize[]): void {
    this.prize = prize!;
    // Cleared for each new prize, or a choice left over from the one before would block
    // `clickBlank`.
    this.isDoubling = false;
    const { type, picture, text, level, exchange } = prizeLook(this.prize);
    // Relies on the numeric order of the item types: everything up to `coin` counts as money.
    const isMoney = type <= ItemTypeId.coin;
    this.img_icon.freshRes(picture);
    this.lab_name.text = isMoney ? `+${this.prize.count}` : text;
    this.lab_title.text = i18nMgr.getCfgTxt(
      isMoney ? (moneyTitles[this.prize.gid] ?? 'drawui_014') : (titles[type] ?? 'drawui_022'),
    );
    this.level_sp.active = level !== undefined;
    this.lab_level.text = level ?? '';
    this.node_new.active = !exchange && type in titles;
    this.node_had.active = exchange !== undefined;
    // For a double, `count` is the amount of the item it became, not of the gift itself.
    if (exchange) {
      this.img_iconOther.freshRes(itemPicture(exchange));
      this.lab_numOther.text = `X${this.prize.count}`;
    }
    // The hint is for an incomplete recipe that was really received, while the inventor who could
    // use it isn't on the staff.
    this.node_staffTips.active =
      type === ItemTypeId.menuResearch && !exchange && !gd.room.staffs.getRoleById(inventor);
    this.node_s.active = isMoney;
    this.node_b.active = !isMoney;
    if (isMoney) this.showDouble();
    else PublicTool.showStartsChange(this.prize.count, exchange ?? this.prize.gid);
  }

  private showDouble(): void {
    // `ad` is the additional share: 0.5 gives 100 × (1 + 0.5), shown as X150%. Without an entry
    // the label reads X100%.
    const more = gd.config.luckGift[this.prize.gid]?.ad ?? 0;
    this.lab_double.text = `X${Math.round(100 * (1 + more))}%`;
    this.ticketNode.freshTick(AdSceneName.Draw_double);
    this.adIcon.freshBtn(true);
  }

  clickDouble(): void {
    this.audioClick();
    // Set before the video is requested, so that a tap beside the window can't close it in
    // between. Both callbacks clear it again; otherwise a failed video would leave the popup
    // impossible to close that way.
    this.isDoubling = true;
    const confirm = (): void => {
      this.isDoubling = false;
      gd.player.lotteries.sendLotteryConfirm();
    };
    NodeMgr.instance.showRewardVideo(AdSceneName.Draw_double, RewardVideoType.R5, confirm, () => {
      this.isDoubling = false;
    });
  }

  override clickBlank(): void {
    if (!this.isDoubling) super.clickBlank();
  }

  clickNormal(): void {
    this.audioClick();
    // `false` asks for the plain amount. The popup stays open until the bag's news arrives, so a
    // tap whose answer was lost can be repeated.
    gd.player.lotteries.sendLotteryConfirm(false);
  }

  clickTipsJump(): void {
    this.audioClick();
    // This popup and the wheel behind it are both closed before the jump, or they would cover the
    // place it leads to.
    this.hide();
    NodeMgr.instance.firstMutex.hideDrawSure();
    Navigation.inst.JumpTo(eJumpType.MapResearch);
  }
}
