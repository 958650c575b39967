import { i18nMgr } from '#cfw/i18nMgr';
import { colorToHex } from '#engine';
import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';
import { colors } from '#kit';
import { percent } from '../shared/percent';

const shown = (value: number): string => (value < 1 ? percent(value) : String(value));

/** What a member's skill is worth at a level: the first number of its cell. The ladder ends at its top. */
function valueAt(skillId: number, level: number): number {
  const ladder = gd.config.staffBSkill_1[skillId];
  if (!ladder) return 0;
  const cells = ladder as unknown as Record<string, string>;
  return MapTool.getSingleArr(cells[`level_${Math.min(level, ladder.mostLevle)}`])?.[0] ?? 0;
}

/** Seconds of the singer's song, and what the next level would make of them. */
export function skillText(staffId: number, level: number): string {
  const skillId = gd.config.staff[staffId]!.bSkill;
  const text = i18nMgr
    .getCfgTxt(gd.config.staffSkill[skillId]?.desc ?? '')
    .replace('%d', shown(valueAt(skillId, level)));
  if (level >= (gd.config.staffBSkill_1[skillId]?.mostLevle ?? 0)) return text;
  return `${text}<color=${colorToHex(colors.good)}> (↑${shown(valueAt(skillId, level + 1))})</color>`;
}

export const songSeconds = (staffId: number, level: number): number =>
  valueAt(gd.config.staff[staffId]!.bSkill, level);
