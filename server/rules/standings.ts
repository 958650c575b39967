/*
 * Reads from the account how far the player stands with targets that describe a state, not an
 * action. The progress reckoning in tally.ts looks a target up here first and turns to its counted
 * deeds when there is no entry, so an entry here overrides the count. The answers are not capped;
 * the caller does that.
 */
import { taskTargetType } from '#content/tables/progress/targets';
import type { Account } from './account';
import type { Environment } from './environment';
import { owns } from './owns';

/** How far things have come, for one id or, with 0, for all together. */
type Standing = (account: Account, env: Environment, id: number) => number;

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** The targets that are no deeds: what they ask for is read from the account, however it came about. */
export const standings: { readonly [Name in taskTargetType]?: Standing } = {
  [taskTargetType.stars]: ({ player }) => player.stars,

  [taskTargetType.facilities]({ facilities }, { tables }, id) {
    if (!id) return sum(Object.values(facilities).map(({ level }) => level));
    const row = tables.facility_0.get(id);
    const built = facilities[row?.position ?? 0]?.level ?? 0;
    // Counts as 1 once the position has reached the row's level: a row of level 2 is met by 2 or
    // 3. The floor of 1 keeps a row of level 0 from being met by an empty position.
    return row && built >= Math.max(row.deskLevel, 1) ? 1 : 0;
  },

  [taskTargetType.plots]({ farm }, _env, id) {
    const plots = Object.values(farm.lands).flatMap((land) => Object.keys(land.plots).map(Number));
    return id ? Number(plots.includes(id)) : plots.length;
  },

  [taskTargetType.staff]: (account, _env, id) =>
    id ? Number(owns(account, id)) : Object.keys(account.staff).length,

  [taskTargetType.staffLevels]({ staff }, _env, id) {
    // Someone not hired gives undefined here and adds 0 below.
    const members = id ? [staff[id]] : Object.values(staff);
    return sum(members.map((member) => member?.skillLevel ?? 0));
  },

  [taskTargetType.menus]: (account, _env, id) =>
    id ? Number(owns(account, id)) : account.menus.owned.length,

  [taskTargetType.decorations]: (account, _env, id) =>
    id ? Number(owns(account, id)) : account.decorations.owned.length,

  [taskTargetType.seedLevels]({ bag: { goods } }, _env, id) {
    const seeds = id ? [goods[id]] : Object.values(goods);
    return sum(seeds.map((seed) => (seed?.pLv ?? 0) + (seed?.tLv ?? 0)));
  },
};
