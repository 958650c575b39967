import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { NetworkMgr } from '#loading/network/NetworkMgr';

const secondsADay = 86_400;

/** Seconds until the server's next day; none before the player's record has come. */
export const secondsOfDay = (): number =>
  (gd.activity.sevenSign.sevensignData?.day_time ?? 0) + secondsADay - NetworkMgr.gateNet.serverTime;

/** Hours and minutes until then. */
export function restOfDay(): string {
  const minutes = Math.max(0, Math.floor(secondsOfDay() / 60));
  const two = (count: number, unit: string): string =>
    `${String(count).padStart(2, '0')}${i18nMgr.getCfgTxt(unit)}`;
  return `${two(Math.floor(minutes / 60), 'timeui_002')}${two(minutes % 60, 'timeui_003')}`.trim();
}
