import type { StaffInfo } from '#protocol';
import type { Account } from './account';
import { numbersOf } from './cells';
import type { Content } from './environment';

/** One hired member of the staff. */
export interface StaffMember {
  hired: number;
  working: boolean;
  skillLevel: number;
  experience: number;
}

const workingState = 1;
const idle = 2;

/** What a member's skill is worth at a level: its third value grows, as the ladder says. */
export function skillOf({ tables }: Content, staffId: number, level: number): StaffInfo['reSkill'] {
  const skill = tables.bSkill.get(tables.staff.get(staffId)?.bSkill ?? 0);
  const ladder = skill && tables.bSkill_1.get(skill.id);
  if (!skill || !ladder) return null;
  const cell = `level_${Math.min(level, ladder.mostLevle)}` as keyof typeof ladder;
  const [value = skill.value_3] = numbersOf(ladder[cell] ?? '');
  return { buffId: skill.id, value_1: skill.value_1, value_2: skill.value_2, value_3: value };
}

/** A member of the staff as the client keeps it. */
export function staffRecord({ restaurant }: Account, content: Content, staffId: number): StaffInfo {
  const { hired, working, skillLevel, experience } = restaurant.staff[staffId]!;
  return {
    tid: staffId,
    state: working ? workingState : idle,
    getTime: hired,
    skillLevel,
    skillPrograss: experience,
    reSkill: skillOf(content, staffId, skillLevel),
  };
}
