import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';

/** One level of a skill: what it is worth then, and the experience and the diamonds that it takes. */
export interface SkillStep {
  value: number;
  experience: number;
  diamonds: number;
}

/** Beyond the highest level of a skill, that one. */
export function skillStep(skillId: number, level: number): SkillStep {
  const ladder = gd.config.staffBSkill_1[skillId]!;
  const column = `level_${Math.min(level, ladder.mostLevle)}` as keyof typeof ladder;
  const [value = 0, experience = 0, diamonds = 0] = MapTool.getSingleArr(ladder[column]) ?? [];
  return { value, experience, diamonds };
}
