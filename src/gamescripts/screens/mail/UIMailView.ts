/*
 * Shows one mail and lets the player claim its gifts. setInfo keeps the mail and draws it;
 * clickGet sends the claim but changes nothing on the screen. The answer comes as FreshEmailView,
 * upon which the view redraws, shows the rewards and hides. FreshEmail only exchanges the mail for
 * its new copy and redraws.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { itemPicture } from '#game/interface/itemLook';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';
import type { Mail } from '#protocol';
import { letterOf } from './letter';

/** A mail, with the gifts in it. */
export class UIMailView extends BaseTipNode {
  @part(Label) label_name!: Label;
  @part(Label) label_desc!: Label;
  @part(PbResSprite) img_head!: PbResSprite;
  @part() node_get!: Node;
  @part(Label) lab_get!: Label;
  @part() node_gift!: Node;
  @part() node_giftItem!: Node;

  private _mdata!: Mail;
  private readonly node_gifts = new Strip(() => this.node_giftItem);

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.FreshEmailView && news.info === this._mdata.id) this.claimed();
      else if (news.code === eEventMapBag.FreshEmail) this.renew();
    });
  }

  /** The mails have come anew: the answer to a claim may have been lost before. */
  private renew(): void {
    // A mail that is no longer in the new list keeps its old copy, so there is still something to
    // draw.
    this._mdata = gd.mail.m_mailData!.mails.find(({ id }) => id === this._mdata.id) ?? this._mdata;
    this.freshGifts();
  }

  override setInfo(mail: Mail): void {
    this._mdata = mail;
    const { sender, head, text } = letterOf(mail);
    this.label_name.text = sender;
    this.label_desc.text = text;
    this.img_head.freshRes(head);
    this.lab_get.text = i18nMgr.getCfgTxt(this.hasGifts ? 'offline_003' : 'mailui_003');
    this.freshGifts();
  }

  /**
   * Goes by the attachment and not by received: a mail whose gifts were taken still shows them,
   * but without the button.
   */
  private get hasGifts(): boolean {
    return this._mdata.attachment.length > 0;
  }

  private freshGifts(): void {
    const { attachment, received } = this._mdata;
    // Without gifts the button stays, since it then leads to clickBlank.
    this.node_get.active = !this.hasGifts || !received;
    this.node_gift.active = this.hasGifts;
    this.node_gifts.fill(attachment, (gift, { id, num }) => {
      gift.child('img_icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      gift.child('lab_num')!.get(Label)!.text = `X${Functions.changeNumberToKMB(num)}`;
    });
  }

  private claimed(): void {
    // The button goes only if received is already set in _mdata, so the model has to update the
    // mail before it sends the event.
    this.freshGifts();
    if (!this.hasGifts) return;
    PublicTool.showRewardsTips(this._mdata.attachment);
    this.hide();
  }

  clickGet(): void {
    if (this.hasGifts) {
      this.audioClick();
      gd.mail.sendMailReward(this._mdata.id);
    } else this.clickBlank();
  }
}
