/*
 * Fills one row of the mailbox from a mail and keeps its marks current. The list hands the mail to
 * reload, which writes the texts and the portrait; updataInfo then sets the gift, read and unread
 * marks, and runs again by itself when an event names this very mail. A click opens the mail and
 * reports it as read if it was not.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { DateFunc } from '#cfw/DateFunc';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { Mail } from '#protocol';
import { letterOf } from './letter';

/** So many characters fit into the two lines that a mail has in the box. */
const room = { en: 68, other: 32 };
const openEnd = /[\s.,，。]+$/;

/** The Chinese ellipsis hangs in mid-line. */
function beginningOf(text: string): string {
  // An English text of 70 characters is cut to its first 68, loses the spaces, full stops and
  // commas at the cut, and gets three dots. One of exactly 68 stays whole.
  const [most, more] = i18nMgr.isEn() ? [room.en, '...'] : [room.other, '…'];
  return text.length > most ? text.slice(0, most).replace(openEnd, '') + more : text;
}

/** A mail in the box. */
export class PbMailItem extends CTableViewCell<Mail> {
  @part() node_gift!: Node;
  @part() node_red!: Node;
  @part() node_readed!: Node;
  @part(Label) label_name!: Label;
  @part(Label) label_desc!: Label;
  @part(Label) label_time!: Label;
  @part(PbResSprite) img_head!: PbResSprite;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.FreshEmailItem && news.info === this.curData?.id) this.updataInfo();
    });
  }

  override reload(_index: number, mail: Mail): void {
    const { sender, head, text } = letterOf(mail);
    this.label_name.text = sender;
    this.label_desc.text = beginningOf(text);
    // start_time counts seconds, while the date is formatted from milliseconds.
    this.label_time.text = DateFunc.formatDate(mail.start_time * 1000, 'yyyy-MM-dd');
    this.img_head.freshRes(head);
    this.updataInfo();
  }

  private updataInfo(): void {
    const { received, have_read } = this.curData!;
    this.node_gift.active = !received;
    this.node_readed.active = have_read;
    this.node_red.active = !have_read;
  }

  onClick(): void {
    const mail = this.curData!;
    GameAudioMgr.playClick();
    NodeMgr.instance.secondMutex.showMailView(mail);
    if (!mail.have_read) gd.mail.sendReadMail(mail.id);
  }
}
