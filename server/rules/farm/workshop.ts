/*
 * Runs the mill: material from the lands' warehouses goes onto lines, is worked off as time passes
 * and comes out as goods for the player. C2s_Set_factory chooses the lines, C2s_Npc_factory loads
 * idle ones, and turnMill, on entering and on ticks, brings them up to now, grants what is
 * finished and pushes the new state. Only turnMill counts units as finished. Paces and loads are
 * worked out anew from the account whenever they are needed; only the lines are stored.
 */
import { yieldsOf } from '#content/tables/farm/yields';
import { spItemId } from '#content/tables/goods/ids';
import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { gameConfig } from '#content/tables/settings/game';
import type { Account } from '#server/rules/account';
import type { Good } from '#server/rules/cells';
import { Counter, counterRecord, useCounter } from '#server/rules/counters';
import type { Environment } from '#server/rules/environment';
import { effectAt } from '#server/rules/facilities';
import { grant, pay } from '#server/rules/goods';
import { demand } from '#server/rules/refusal';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { payByVideo } from '#server/rules/videos';
import { changeStore } from './lands';
import { hasten, isIdle, type Line, type Pace, work } from './production';
import { landOf, loadOf } from './recipes';

/** The mill's lines, one for each product that it is set to, in the player's order. */
export interface WorkshopState {
  lines: Line[];
}

const mostLines = 4;
const hammersPerUse = 5;
const payment = { hammers: 1, video: 2 } as const;
const { woodenhammerReduceProcessingTime: hammerShare, woodenhammerEffectiveTime: hammerTime } =
  gameConfig.outdoor;

const newLine = (product: number): Line => ({ product, ordered: 0, complete: 0, begun: 0, hastened: 0 });

/**
 * Takes the workshop's saving off the recipe's time, then the hammers' share of that: 100 seconds
 * with 0.2 saved are 80, and a share of 0.5 would make 40. Neither falls below 1, as hasten
 * divides by the usual time.
 */
function paceOf(account: Account, env: Environment, product: number): Pace {
  const saved = effectAt(account, env, Place.workshop, facilityBuffType.prograssEfficiencyUp);
  const usual = Math.max(1, Math.round(env.tables.product_2.get(product)!.time * (1 - saved)));
  return { usual, hastened: Math.max(1, Math.round(usual * hammerShare)) };
}

function factoryRecord(turn: Turn) {
  const { account, env } = turn;
  const { lines } = account.workshop;
  return {
    setting: lines.map(({ product }) => product),
    capacity: loadOf(account, env),
    ads_day_times: counterRecord(turn, Counter.millSpeedUps).available,
    lines: lines.map(({ product, ordered, complete, begun, hastened }) => {
      const pace = paceOf(account, env, product);
      return {
        recipe_id: product,
        order_num: ordered,
        complete,
        hammer_time: hastened,
        hammer_duration: pace.hastened,
        duration: pace.usual,
        start_time: begun,
        update_time: 0,
      };
    }),
  };
}

/** What so many finished units are worth in all. A better mill gets more out of them; only whole goods count. */
function producedBy({ account, env }: Turn, product: number, units: number): Good[] {
  // Whole thousandths keep small floating-point errors in the bonus from costing a good when the
  // result is rounded down. With a bonus of 0.15, 7 units of 1 give 7 * 1150 / 1000 = 8.05, so 8.
  const thousandths = Math.round(
    1000 * (1 + effectAt(account, env, Place.workshop, facilityBuffType.prograssSpeedUp)),
  );
  return yieldsOf(env.tables.product_2.get(product)!).map(({ id, num }) => ({
    id,
    num: Math.floor((units * num * thousandths) / 1000),
  }));
}

/** The goods that a line has finished since the last time. */
function finish(turn: Turn, line: Line): Good[] {
  const { account, env, now } = turn;
  // The goods are the difference of two totals, so fractions carry over between calls: at 1150
  // thousandths 6 units are worth 6 and 7 are worth 8, so the seventh brings 2. This total must be
  // taken before work raises complete.
  const before = producedBy(turn, line.product, line.complete);
  work(line, paceOf(account, env, line.product), now);
  return producedBy(turn, line.product, line.complete)
    .map(({ id, num }, index) => ({ id, num: num - before[index]!.num }))
    .filter(({ num }) => num > 0);
}

/** The mill turns; whatever is ready goes to the kitchen. */
function turnMill(turn: Turn): void {
  const { lines } = turn.account.workshop;
  // The lines are changed in place, so a text copy is needed to see whether anything moved. When
  // nothing did, no unit was finished either, and returning early loses no goods.
  const before = JSON.stringify(lines);
  const change_goods = lines.flatMap((line) => {
    // It was shown complete; now it waits for more.
    if (isIdle(line)) Object.assign(line, { ordered: 0, complete: 0 });
    return finish(turn, line);
  });
  if (JSON.stringify(lines) === before) return;
  grant(turn, change_goods);
  turn.push('S2c_Sync_factory', { factory: factoryRecord(turn), change_goods });
}

/** What lies on a line that is given up goes back where it came from. */
function clearLine({ account, env }: Turn, { product, ordered, complete }: Line) {
  const landId = landOf(env, product);
  // The unit in work counts as not begun: with 10 ordered and 4 complete, 6 go back. The finished
  // 4 were granted when they were counted.
  const goods = [{ id: product, num: ordered - complete }];
  return { landId, update_store: changeStore(account.farm.lands[landId]!, goods) };
}

export const workshop: Subject = {
  create({ profile, env, account }) {
    const isBuilt = profile !== 'new' && account.facilities[Place.workshop];
    const known = env.tables.product_2.rows.filter(({ unlockStar }) => unlockStar <= account.player.stars);
    const products = isBuilt ? known.slice(0, mostLines).map(({ productId }) => productId) : [];
    return { workshop: { lines: products.map(newLine) } };
  },

  rules: {
    C2s_Get_factory: (turn) => ({ factory: factoryRecord(turn) }),

    C2s_Set_factory(turn, { setting }) {
      const { account, env } = turn;
      const { workshop, facilities, player } = account;
      // Two equal products would end up sharing one line object, since old lines are found by
      // product.
      demand(
        facilities[Place.workshop] && setting.length <= mostLines && new Set(setting).size === setting.length,
      );
      for (const product of setting) {
        const recipe = env.tables.product_2.get(product);
        demand(recipe && recipe.unlockStar <= player.stars);
      }
      const before = workshop.lines;
      const store = before
        .filter((line) => !setting.includes(line.product) && !isIdle(line))
        .map((line) => clearLine(turn, line));
      // A product that stays keeps its line object, and with it the load, progress and hammers,
      // even in a new place. The check below tells new lines by that identity.
      workshop.lines = setting.map(
        (product) => before.find((line) => line.product === product) ?? newLine(product),
      );
      for (const line of workshop.lines) {
        if (!before.includes(line)) turn.tell('progressed', taskTargetType.setWorkshop, 1, line.product);
      }
      return { result: 0, factory: factoryRecord(turn), store };
    },

    /** The miller comes back from the warehouses, and says what he took: no more than lies there and he can carry. */
    C2s_Npc_factory(turn, { store }) {
      const { account, env, now } = turn;
      demand(account.facilities[Place.workshop]?.staff[0]);
      const most = loadOf(account, env);
      const taken = store.flatMap(({ landId, change_store }) => {
        const land = account.farm.lands[landId];
        if (!land) return [];
        const goods = change_store.map(({ id, num }) => {
          const line = account.workshop.lines.find(({ product }) => product === id);
          // Asked for 80 with 60 in store and a load of 50, the line gets 50. Loading makes it
          // busy, so a second entry for the same good takes nothing.
          const amount = Math.min(num, land.store[id] ?? 0, most);
          if (!line || !isIdle(line) || amount <= 0) return { id, num: 0 };
          Object.assign(line, { ordered: amount, complete: 0, begun: now });
          return { id, num: -amount };
        });
        // Goods that weren't taken go through with 0, so the client still learns their true
        // totals.
        return [{ landId, update_store: changeStore(land, goods) }];
      });
      return { result: 0, factory: factoryRecord(turn), store: taken };
    },

    C2s_Use_fac_hammer(turn, { index, type, trans_id }) {
      const { account, env, now } = turn;
      const line = account.workshop.lines[index - 1];
      demand(line && line.hastened <= now);
      if (type === payment.video) {
        useCounter(turn, Counter.millSpeedUps);
        payByVideo(turn, trans_id);
      } else {
        demand(type === payment.hammers);
        pay(turn, [{ id: spItemId.ITEM_FacTool, num: hammersPerUse }]);
      }
      // With 80 seconds usual and 40 hastened, a unit 20 seconds old is set to have begun 10
      // seconds ago: a quarter done either way.
      hasten(line, paceOf(account, env, line.product), now, hammerTime);
      return { result: 0, factory: factoryRecord(turn) };
    },
  },

  on: {
    entered: turnMill,
    ticked: turnMill,
    /** The videos of the new day. */
    dayTurned(turn) {
      if (turn.account.workshop.lines.length === 0) return;
      turn.push('S2c_Sync_factory', { factory: factoryRecord(turn) });
    },
  },
};
