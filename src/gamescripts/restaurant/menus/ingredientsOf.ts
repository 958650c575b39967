import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';

/** What a menu is made of. A set meal has none of its own: its dishes bring theirs. */
export const ingredientsOf = (menuId: number): Good[] => ingredientsIn(gd.config.menu_1[menuId]);
