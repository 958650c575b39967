import { eCurrencyId } from '#content/tables/goods/ids';
import { ItemTypeId } from '#content/tables/goods/kinds';
import type { staffAskillType, staffSkillType } from '#content/tables/staff/kinds';
import type { StaffInfo } from '#protocol';
import type { Account } from './account';
import type { Allowance } from './allowances';
import { numbersOf } from './cells';
import type { Content } from './environment';
import { grant } from './goods';
import type { Start, Subject } from './subject';
import type { Turn } from './turn';

/** The hired, by staff id. */
export type StaffState = Record<number, StaffMember>;

/** One hired member of the staff. */
export interface StaffMember {
  hired: number;
  working: boolean;
  skillLevel: number;
  experience: number;
  /** Orders that a waiter with an eye for tips has brought. */
  carried?: number;
  /** What may still be learned from work. */
  practice?: Allowance;
}

const workingState = 1;
const idle = 2;

/** One step of a skill's ladder: its value, the experience that it takes, and its price in diamonds. */
export function skillStep({ tables }: Content, skillId: number, level: number): number[] {
  const ladder = tables.bSkill_1.get(skillId)!;
  return numbersOf(ladder[`level_${Math.min(level, ladder.mostLevle)}` as keyof typeof ladder] ?? '');
}

/** What a member's skill is worth at a level: its third value grows, as the ladder says. */
export function skillOf(content: Content, staffId: number, level: number): StaffInfo['reSkill'] {
  const { staff, bSkill } = content.tables;
  const skill = bSkill.get(staff.get(staffId)?.bSkill ?? 0);
  if (!skill) return null;
  const { id, value_1, value_2 } = skill;
  const [value = skill.value_3] = skillStep(content, id, level);
  return { buffId: id, value_1, value_2, value_3: value };
}

const atWork = ({ staff }: Account) =>
  Object.keys(staff)
    .map(Number)
    .filter((id) => staff[id]!.working);

/** What a member's talent is worth, if it is of the kind. */
export function talentOf({ tables }: Content, staffId: number, type: staffAskillType): number {
  const talent = tables.aSkill.get(tables.staff.get(staffId)?.aSkill ?? 0);
  return talent?.type === type ? talent.value : 0;
}

/** What the talents of a kind add up to, of all who are at work. */
export function talentsAtWork({ account, env }: Turn, type: staffAskillType): number {
  return atWork(account).reduce((sum, id) => sum + talentOf(env, id, type), 0);
}

/** What the skills of a kind add up to, of all who are at work. */
export function skillsAtWork({ account, env }: Turn, type: staffSkillType): number {
  const { staff, bSkill } = env.tables;
  return atWork(account)
    .filter((id) => bSkill.get(staff.get(id)!.bSkill)?.type === type)
    .reduce((sum, id) => sum + skillOf(env, id, account.staff[id]!.skillLevel)!.value_3, 0);
}

/** A member of the staff as the client keeps it. */
export function staffRecord({ staff }: Account, content: Content, staffId: number): StaffInfo {
  const { hired, working, skillLevel, experience } = staff[staffId]!;
  return {
    tid: staffId,
    state: working ? workingState : idle,
    getTime: hired,
    skillLevel,
    skillPrograss: experience,
    reSkill: skillOf(content, staffId, skillLevel),
  };
}

/** Who has a post in the restaurant or on the farm at the start is hired and at work. */
function startingStaff({ env, account: { facilities, farm } }: Start): StaffState {
  const posts = [
    ...Object.values(facilities).flatMap(({ staff }) => staff),
    ...Object.values(farm.lands).flatMap(({ workers }) => workers),
  ];
  const hired = Math.floor(env.now() / 1000);
  const member = { hired, working: true, skillLevel: 0, experience: 0 };
  return Object.fromEntries(posts.filter((id) => id > 0).map((id) => [id, { ...member }]));
}

export const staff: Subject = {
  create: (start) => ({ staff: startingStaff(start) }),

  receive: {
    [ItemTypeId.staffRole](turn, id) {
      const { account, env } = turn;
      if (id in account.staff) return;
      account.staff[id] = { hired: turn.now, working: false, skillLevel: 0, experience: 0 };
      turn.push('S2c_Sync_hire_staff', { staff: staffRecord(account, env, id) });
      grant(turn, [{ id: eCurrencyId.Stars, num: env.tables.staff.get(id)?.getStar ?? 0 }]);
    },
  },
};
