import { fruitGame, tileGame } from './games/index';
import { goods } from './goods/index';
import { house } from './house/index';
import { land } from './land/index';
import { maps } from './maps/index';
import { bigDrum } from './scenes/bigDrum';
import { connection } from './scenes/connection';
import { scenes } from './scenes/evening';
import { luckyWheel, televisionSet } from './scenes/lotteries';
import { chefPack, firstPack } from './scenes/presents';
import { storeCards } from './scenes/storeCards';
import { story } from './scenes/story';
import { tutorial } from './scenes/tutorial';
import type { BundlePictures } from './source';
import { hud } from './theme/hud';
import { theme } from './theme/index';
import { signs } from './theme/signs';
import { videos } from './theme/videos';

/**
 * Every picture of the game by the folder name of its asset bundle. "resources" is the bundle that everything may use;
 * a picture of one screen alone goes into that screen's bundle.
 */
export const pictures: Record<string, BundlePictures> = {
  resources: {
    lists: [theme, goods, house, maps],
    atlases: ['theme'],
    first: ['restaurant ground start', 'map signs', 'on the maps', 'forecourt', 'decorations 2 1'],
    next: ['theme'],
  },
  globals: { lists: [connection], atlases: ['connection'] },
  loading: { lists: [scenes] },
  'gameres/popular': { lists: [bigDrum] },
  'gameres/ui_public': { lists: [videos] },
  'gameres/guide': { lists: [tutorial] },
  'gameres/draw': { lists: [luckyWheel] },
  'gameres/kobuTV': { lists: [televisionSet] },
  'gameres/plot': { lists: [story] },
  'gameres/store': { lists: [storeCards] },
  'gameres/bigPack': { lists: [chefPack] },
  'gameres/firstRecharge': { lists: [firstPack] },
  'gameres/outdoors': land,
  'gameres/restaurant': { lists: [signs], atlases: ['signs'] },
  'gameres/game_hcdxg': fruitGame,
  'gameres/link3': tileGame,
  'gameres/res_maininfo': { lists: [hud], atlases: ['hud'], first: ['hud'] },
};
