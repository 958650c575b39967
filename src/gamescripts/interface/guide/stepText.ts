import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';

/** What Grandpa says in a step, in the player's language. */
export function stepText(step: number): string {
  const words = gd.config.getGuideItem(step)?.des;
  return words ? i18nMgr.getCfgTxt(words) : '';
}
