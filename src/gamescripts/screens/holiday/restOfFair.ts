import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { threeUnits } from '#game/screens/shared/threeUnits';

/** How long the lantern fair and its trades still last; nothing before the server has told of them. */
export function restOfFair(): string | undefined {
  const fair = gd.activity.m_activityList[eActivityType.GuoQing];
  if (!fair) return undefined;
  const seconds = Math.max(fair.excEnd, fair.endtime) - gd.activity.sTime;
  return i18nMgr.getCfgTxt('allAvtivity100001_4') + threeUnits(Math.max(0, seconds) * 1000, true);
}
