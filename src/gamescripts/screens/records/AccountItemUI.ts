import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Component, Label, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';

const minute = 60;
const hour = 60 * minute;

const text = i18nMgr.getCfgTxt;

/** Whoever was there at all was there for a minute. */
function stayText(seconds: number): string {
  if (seconds >= hour) return Math.floor(seconds / hour) + text('businessRecords0029');
  const minutes = seconds > 0 ? Math.max(1, Math.floor(seconds / minute)) : 0;
  return minutes + text('businessRecords0030');
}

/** The rows of the books: how each is called, and how its numbers are told. */
const entries = {
  online_time: { title: 'businessRecords0018', tell: stayText },
  guest_num: {
    title: 'businessRecords0019',
    tell: (count: number): string => count + text('businessRecords0028'),
  },
  gold_num: { title: 'businessRecords0020', tell: Functions.changeNumberToKMB },
  stars_num: { title: 'businessRecords0021', tell: String },
};

/** A day without anything still shows a stub of its bar. */
const stub = 0.1;

/** The better day's bar is full, the other one's is in proportion. */
export const barOf = (value: number, other: number): number =>
  value > 0 ? Math.min(1, value / Math.max(value, other)) : stub;

/** Today against yesterday. */
export class AccountItemUI extends Component {
  @part(Label) lblTitle!: Label;
  @part(Label) lblData1!: Label;
  @part(Label) lblData2!: Label;
  @part(Sprite) bar1!: Sprite;
  @part(Sprite) bar2!: Sprite;
  @prop itemKey: keyof typeof entries = 'online_time';

  freshByData(): void {
    const { title, tell } = entries[this.itemKey];
    this.lblTitle.text = text(title);
    const { todayAccountData, yesterdayAccountData } = gd.room.records;
    if (!todayAccountData && !yesterdayAccountData) return;
    const today = todayAccountData?.[this.itemKey] ?? 0;
    const yesterday = yesterdayAccountData?.[this.itemKey] ?? 0;
    this.bar1.fill = barOf(today, yesterday);
    this.bar2.fill = barOf(yesterday, today);
    this.lblData1.text = tell(today);
    this.lblData2.text = tell(yesterday);
  }
}
