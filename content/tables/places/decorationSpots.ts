/*
 * Writes the `location` table, one row for each entry of `spots`.
 */
import { locationColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { spots } from './decorationList';

/**
 * For spot 1001, `Oid` is 1601001001, the old wooden fence; only flat spots get `pieces` 1.
 */
export const decorationSpots = table(
  'location',
  'id',
  locationColumns,
  spots.map(({ id, onFarm, name, flat, looks }) => ({
    id,
    mapType: onFarm ? 1 : 2,
    Oid: looks[0]!.id,
    nameSe: name,
    pieces: flat ? 1 : 0,
  })),
);
