import { spItemId } from '#content/tables/goods/ids';
import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { gameConfig } from '#content/tables/settings/game';
import { Counter, counterRecord, useCounter } from './counters';
import { effectAt } from './facilities';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import { payByVideo } from './videos';

/** When the next sunflower is ripe (server seconds), by map: 1 the farm, 2 the restaurant. */
export interface SunflowerState {
  ripe: Record<number, number>;
}

const maps = [1, 2];
/** Requests take their time, and not always the same (seconds). */
const jitter = 2;

/** What makes the restaurant the talk of the town: drumsticks and songs. */
export const popularity: Subject = {
  create: () => ({ sunflowers: { ripe: {} } }),

  rules: {
    /** Each map has one sunflower at a time, and each has a drumstick for a stalk. */
    C2s_Pickup_durmsticks(turn, { type }) {
      const { account, env, now } = turn;
      const { ripe } = account.sunflowers;
      demand(maps.includes(type) && now >= (ripe[type] ?? 0));
      const row = env.tables.drumstickappear.rows.findLast(({ star }) => star <= account.player.stars)!;
      ripe[type] = now + row.time - jitter;
      grant(turn, [{ id: spItemId.ITEM_DrumTool, num: 1 }]);
      return {};
    },

    C2s_Get_drumstick_day(turn, { ad, trans_id }) {
      const free = effectAt(turn.account, turn.env, Place.drum, facilityBuffType.drumpTollAdd);
      demand(free > 0);
      useCounter(turn, ad ? Counter.drumstickVideos : Counter.freeDrumsticks);
      if (ad) payByVideo(turn, trans_id);
      const reward = { id: spItemId.ITEM_DrumTool, num: ad ? gameConfig.AdDrumpStickProduct : free };
      grant(turn, [reward]);
      return { result: 0, reward, daily_times: counterRecord(turn, Counter.freeDrumsticks) };
    },

    C2s_Guest_speed(turn, { trans_id }) {
      useCounter(turn, Counter.guestSpeedUps);
      payByVideo(turn, trans_id);
      return { result: 0, daily_time: counterRecord(turn, Counter.guestSpeedUps) };
    },
  },
};
