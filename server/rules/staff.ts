import { itemKind } from '#content/tables/goods/item';
import type { StaffInfo } from '#protocol';
import type { Account } from './account';
import { numbersOf } from './cells';
import { spotRecords } from './decorations';
import type { Content } from './environment';
import { facilityRecord } from './facilities';
import { grant } from './goods';
import { itemId } from './items';
import type { Start, Subject } from './subject';

/** The hired, by staff id. */
export type StaffState = Record<number, StaffMember>;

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

  rules: {
    /** The whole restaurant, as the client first hears of it. */
    C2s_Get_Staff_Info({ account, env }) {
      const { player, facilities, staff, menus, decorations, guests } = account;
      const idsOf = (record: object) => Object.keys(record).map(Number);
      return {
        stars: player.stars,
        roomData: idsOf(facilities).map((position) => facilityRecord(account, env, position)),
        decorates: decorations.owned,
        decorateData: spotRecords(account),
        staffs: idsOf(staff).map((id) => staffRecord(account, env, id)),
        menus: menus.owned,
        recommen_menus: menus.recommended,
        buffet_menu: menus.buffet,
        piggy_bank: guests.piggyBank,
        mutualai: { gold_award: 0 },
      };
    },
  },

  receive: {
    [itemKind.staff](turn, id) {
      const { account, env } = turn;
      if (id in account.staff) return;
      account.staff[id] = { hired: turn.now, working: false, skillLevel: 0, experience: 0 };
      turn.push('S2c_Sync_hire_staff', { staff: staffRecord(account, env, id) });
      grant(turn, [{ id: itemId.stars, num: env.tables.staff.get(id)?.getStar ?? 0 }]);
    },
  },
};
