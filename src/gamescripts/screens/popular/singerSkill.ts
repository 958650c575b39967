/*
 * Turns the singer's skill at a given level into text and into seconds. Both go through skillStep,
 * so the text and SingerPage's bar agree.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { colorToHex } from '#engine';
import { gd } from '#game/data/DataDrive';
import { skillStep } from '#game/restaurant/staff/skillStep';
import { amountText } from '#game/screens/shared/amountText';
import { colors } from '#kit';

/** Seconds of the singer's song, and what the next level would make of them. */
export function skillText(staffId: number, level: number): string {
  const skillId = gd.config.staff[staffId]!.bSkill;
  const text = i18nMgr
    .getCfgTxt(gd.config.staffSkill[skillId]?.desc ?? '')
    .replace('%d', amountText(skillStep(skillId, level).value));
  // At level 3 of 5 the value of level 4 is added in colour; at 5, or without a known highest
  // level, nothing is.
  if (level >= (gd.config.staffBSkill_1[skillId]?.mostLevle ?? 0)) return text;
  return `${text}<color=${colorToHex(colors.good)}> (↑${amountText(skillStep(skillId, level + 1).value)})</color>`;
}

export const songSeconds = (staffId: number, level: number): number =>
  skillStep(gd.config.staff[staffId]!.bSkill, level).value;
