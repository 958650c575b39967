/** The documents that are no tables and are taken whole, by name. */
import { facilityPoints } from '#content/layout/facilityPoints';
import { farmDocument } from '#content/layout/farmDocument';
import { farmGrid } from '#content/layout/farmGrid';
import { gridDocument } from '#content/layout/grid';
import { mapPoints } from '#content/layout/mapPoints';
import { restaurantGrid } from '#content/layout/restaurantGrid';
import { gameConfig } from './settings/game';
import { link4, match3, merge2 } from './settings/miniGames';

/**
 * The keys are the document names. `gameConfig`, `match3` and `link4` are shorthand, so renaming
 * such an import renames its document too. `Mapdata` bundles two grids in one document, converted
 * once when this module loads.
 */
export const documents: Record<string, object> = {
  gameConfig,
  match3,
  link4,
  '2merge': merge2,
  Mapdata: { farm: gridDocument(farmGrid), room: gridDocument(restaurantGrid) },
  outdoor_map_all: farmDocument,
  facility_points: facilityPoints,
  map_points: mapPoints,
};
