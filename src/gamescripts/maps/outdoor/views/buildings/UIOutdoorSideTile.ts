/*
 * Sends one flying icon for each entry that `iconsOf` makes of the goods, from a given point to
 * the spot where the layout puts the land's store.
 */
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';
import { flyGood, iconsOf } from '#game/interface/goodsFlight';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';

/** Lets harvested goods fly into the store of their land. */
export class UIOutdoorSideTile extends UIOutdoorBase {
  startAggreStyle(from: Point, landId: number, goods: readonly Good[] | undefined): void {
    const goal = gd.config.outdoorMapData.warehouse[landId]?.p;
    // Nothing flies when there are no goods or when the layout has no store for this land, as
    // there would be no goal.
    if (!goods?.length || !goal) return;
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const layer = outdoor!.getChildLayer(eOutDoorNewLayer.Top);
    for (const [index, id] of iconsOf(goods).entries()) flyGood(layer, id, index, from, goal, [1.1, 0.6]);
  }
}
