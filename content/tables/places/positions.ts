/*
 * Turns the places into rows of the position table, one for each, and adds a placeholder row.
 */
import { channel } from '#content/tables/channels';
import { type PositionRow, positionColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import { placeList } from './places';

const map = { farm: 1, restaurant: 2 } as const;

/**
 * Closed places get a row too, marked for no channel. Icons end in _0, as in scenic_koi_0; places
 * hidden while locked have none.
 */
const rows: PositionRow[] = placeList.map((place, index) => ({
  id: place.id,
  type: place.kind.type,
  mapType: place.onFarm ? map.farm : map.restaurant,
  nameSe: place.name[0],
  showType: place.kind.page,
  showOrder: index + 1,
  faNum: place.room,
  icon: place.hiddenWhileLocked ? '' : `${place.look ?? place.kind.look}_0`,
  name: text(`position_${place.id}`, ...place.name),
  versionControl: place.closed ? channel.nowhere : channel.everywhere,
}));

/** Kept for a place that no build has. */
const empty: PositionRow = {
  id: 90007,
  type: 0,
  mapType: 0,
  nameSe: '',
  showType: 0,
  showOrder: 0,
  faNum: 0,
  icon: '',
  name: '',
  versionControl: channel.nowhere,
};

/**
 * Sorting by id leaves the display order alone, because showOrder was set from placeList before.
 */
export const positions = table(
  'position',
  'id',
  positionColumns,
  [...rows, empty].sort((a, b) => a.id - b.id),
);
