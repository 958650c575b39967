import { DateFunc } from '#cfw/DateFunc';
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';

const units = ['timeui_001', 'timeui_002', 'timeui_003', 'timeui_004'];

/** A duration in days, hours and minutes; with `fine`, in hours, minutes and seconds as soon as less than a day is left. */
export function threeUnits(ms: number, fine = false): string {
  const first = fine && ms < Define.DAY_TIME ? 1 : 0;
  return DateFunc.formatCusDateT(ms)
    .map((count, index) => `${count}${i18nMgr.getCfgTxt(units[index]!)}`)
    .slice(first, first + 3)
    .join('')
    .trim();
}
