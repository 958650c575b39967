/*
 * Experience comes in from reported work or from cards, and goes out again when a level is bought
 * with it and diamonds. The rules meet only in the member's experience field, which the first two
 * raise and the third lowers. For cards and levels, the demands come before the payment, so a
 * refused request leaves the member as it was.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { allow } from './allowances';
import { grant, pay } from './goods';
import { demand } from './refusal';
import { skillStep, staffRecord } from './staff';
import type { Subject } from './subject';

const experiencePerCard = 5;

/** Nobody finishes more pieces of work in a minute; reports come with the orders, and may cover a while. */
const workPace = { perMinute: 60, gathering: 5 };

/** The staff learn by working, or from cards; what they have learned is paid for with diamonds. */
export const training: Subject = {
  rules: {
    C2s_Staff_Skill_ProUp({ account, env, now }, { skillPros }) {
      const counted = new Set<number>();
      for (const { tid, skillPrograss } of skillPros) {
        const member = account.staff[tid];
        if (!member?.working) continue;
        // Each member has an allowance of their own, and one without a record starts with the full
        // 60.
        const before = member.practice ?? { left: workPace.perMinute, at: now };
        const practice = allow(before, now, skillPrograss, workPace);
        if (practice.counted === 0) continue;
        member.practice = practice.allowance;
        member.experience += practice.counted;
        counted.add(tid);
      }
      // A member who is listed twice in one request is answered once, after both entries were
      // counted.
      return { result: 0, staff: [...counted].map((id) => staffRecord(account, env, id)) };
    },

    C2s_Use_exp_card(turn, { tid, target_id, num }) {
      const member = turn.account.staff[target_id];
      demand(member && num > 0 && turn.env.tables.item.get(tid)?.type === ItemTypeId.npcExp);
      pay(turn, [{ id: tid, num }]);
      // 3 cards bring 15 points. The demand for a positive number keeps this from lowering the
      // experience.
      member.experience += num * experiencePerCard;
      return { result: 0, target_id, target_exp: member.experience };
    },

    C2s_Staff_Level_Up(turn, { staffId }) {
      const { account, env } = turn;
      const member = account.staff[staffId];
      const skill = env.tables.bSkill.get(env.tables.staff.get(staffId)?.bSkill ?? 0);
      demand(member && skill && member.skillLevel < skill.mostLevle);
      const [, experience = 0, diamonds = 0] = skillStep(env, skill.id, member.skillLevel + 1);
      demand(member.experience >= experience);
      pay(turn, [{ id: eCurrencyId.Diamond, num: diamonds }]);
      // Only the price of the step goes: with 12 points and a step that costs 10, 2 stay for the
      // next level.
      member.experience -= experience;
      member.skillLevel += 1;
      grant(turn, [{ id: eCurrencyId.Stars, num: skill.getStar }]);
      return { result: 0, staff: staffRecord(account, env, staffId) };
    },
  },

  refusals: {
    C2s_Use_exp_card: (_turn, { target_id }) => ({ target_id }),
  },
};
