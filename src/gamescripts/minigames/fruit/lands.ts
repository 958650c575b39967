import { landNames } from '#content/pictures/games/measures';
import { HCDXG_Controller } from './HCDXG_Controller';

export const landBundle = 'gameres/game_hcdxg';

/** What the pictures of the present game's land are called. */
export const landName = (): string => landNames[HCDXG_Controller.landId - 1]!;
