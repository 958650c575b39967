/*
 * Finds the first recharge row of an activity and reads its reward text as goods; where none come
 * of it, the list is empty.
 */
import { gd } from '#game/data/DataDrive';
import type { eActivityType } from '#game/definitions/eActivityType';
import { type Good, MapTool } from '#game/definitions/MapTool';

/** What the pack of an activity holds. */
export function packGoods(pack: eActivityType): Good[] {
  const row = Object.values(gd.config.rechargeConfig).find(({ activityId }) => activityId === pack);
  return MapTool.strToGoods(row?.reward) ?? [];
}
