/*
 * Keeps a player's mailbox in the account and answers the requests to list, read and claim mails.
 * New mails enter through one function, both the welcome mail at creation and those sent during a
 * turn, but just the latter are announced by a push. Reading and claiming find the mail by its id
 * and set its flags in place.
 */
import { type Letter, letters } from '#content/server/letters';
import type { Account } from './account';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

export interface MailState {
  lastId: number;
  /** The newest first. */
  mails: StoredMail[];
}

interface StoredMail extends Letter {
  id: number;
  sent: number;
  read: boolean;
  received: boolean;
}

/** When the box holds more, the oldest mail without open gifts goes. */
const mostMails = 50;

function post(box: MailState, letter: Letter, sent: number): MailState {
  // The counter isn't lowered when a mail is dropped, so no id comes twice in a box; the first
  // mail gets 1.
  box.lastId += 1;
  box.mails.unshift({ ...letter, id: box.lastId, sent, read: false, received: false });
  const oldest = box.mails.findLastIndex(({ gifts, received }) => received || gifts.length === 0);
  // Index 0 is the mail just added and -1 means that none may go. Nothing is removed in either
  // case, so a box full of open gifts grows past the limit.
  if (box.mails.length > mostMails && oldest > 0) box.mails.splice(oldest, 1);
  return box;
}

/** Puts a mail into the player's box and tells that it is there. */
export function sendMail(turn: Turn, letter: Letter): void {
  post(turn.account.mail, letter, turn.now);
  turn.push('S2c_Have_new_mail', {});
}

function mailOf({ mail }: Account, id: number): StoredMail {
  const found = mail.mails.find((candidate) => candidate.id === id);
  demand(found);
  return found;
}

export const mail: Subject = {
  create: ({ env }) => ({
    mail: post({ lastId: 0, mails: [] }, letters.welcome, Math.floor(env.now() / 1000)),
  }),

  rules: {
    C2s_Mails: ({ account }) => ({
      mails: account.mail.mails.map((mail) => ({
        id: mail.id,
        mail_stype: mail.sender,
        start_time: mail.sent,
        content: mail.text,
        content_en: mail.english,
        have_read: mail.read,
        received: mail.received,
        attachment: mail.gifts,
      })),
    }),

    C2s_Read_mail({ account }, { mail_id }) {
      mailOf(account, mail_id).read = true;
      return { result: 0, mail_id };
    },

    C2s_Receive_mail(turn, { mail_id }) {
      const mail = mailOf(turn.account, mail_id);
      // Refuses a second claim, and a mail without gifts, before anything changes.
      demand(!mail.received && mail.gifts.length > 0);
      mail.received = true;
      grant(turn, mail.gifts);
      return { result: 0, mail_id };
    },
  },

  refusals: {
    C2s_Read_mail: (_turn, { mail_id }) => ({ mail_id }),
    C2s_Receive_mail: (_turn, { mail_id }) => ({ mail_id }),
  },
};
