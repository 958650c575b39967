/*
 * Keeps the last mailbox answer and patches single mails in it once the server confirms that they
 * were read or taken. Sending a request leaves the copy untouched; cnetDealBufferMessage changes
 * it and then tells the screens. News of a new mail leads to a full fetch, whose answer replaces
 * the copy.
 */
import { eEventMapBag } from '#game/definitions/EventBagId';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type Mail } from '#protocol';
import { RecordsBase } from './RecordsBase';
import { tellScreens } from './tellScreens';

/** The mailbox, as the server has sent it last. */
export class MailData extends RecordsBase {
  _m_mailData: GameMessages['C2s_Rsp_Mails'] | null = null;

  /** None before the first answer. */
  get m_mailData(): GameMessages['C2s_Rsp_Mails'] | null {
    return this._m_mailData;
  }

  /** Whether a mail is still unread. */
  getHaveNew(): boolean {
    return this._m_mailData?.mails.some(({ have_read }) => !have_read) ?? false;
  }

  sendGetMail(): void {
    // askFor remembers the command, so after the first call the mailbox is also fetched on every
    // NetLoginSuccess.
    this.askFor(CMD.C2s_Mails);
  }

  sendReadMail(mail_id: number): void {
    this.network.sendCmdData(CMD.C2s_Read_mail, { mail_id });
  }

  /** Takes the mail's gifts. */
  sendMailReward(mail_id: number): void {
    this.network.sendCmdData(CMD.C2s_Receive_mail, { mail_id });
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.S2c_Have_new_mail:
        this.sendGetMail();
        break;
      case CMD.C2s_Rsp_Mails:
        this._m_mailData = data;
        tellScreens(eEventMapBag.FreshEmail);
        break;
      case CMD.C2s_Rsp_Read_mail:
        // On a failure the mail stays unread and no screen is told.
        if (data.result === 0) this.change(data.mail_id, { have_read: true });
        break;
      case CMD.C2s_Rsp_Receive_mail:
        if (data.result !== 0) break;
        this.change(data.mail_id, { received: true });
        tellScreens(eEventMapBag.FreshEmailView, { info: data.mail_id });
    }
  }

  private change(mailId: number, news: Partial<Mail>): void {
    // Before the first answer, or for an id that the copy lacks, nothing is changed, yet the
    // screens are still told.
    const mail = this._m_mailData?.mails.find(({ id }) => id === mailId);
    if (mail) Object.assign(mail, news);
    tellScreens(eEventMapBag.FreshEmailItem, { info: mailId });
  }
}
