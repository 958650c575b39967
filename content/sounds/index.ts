import * as farm from './effects/farm';
import * as games from './effects/games';
import * as restaurant from './effects/restaurant';
import { restaurantTune } from './music/restaurant';
import { yardTune } from './music/yard';
import type { Signal } from './synth/signal';

export interface SoundSource {
  play: () => Signal;
  /** How loud it is in decibels below full; effects are levelled to `usual`. */
  level?: number;
  /** Sounds without a seam when it is repeated. */
  loops?: boolean;
}

export const usual = -19;

/** Music is played at a fifth of its volume unless players choose otherwise, so it is recorded louder. */
const music = -18;

/** Every sound of the game, by its path below "audio/". */
export const sounds: Record<string, SoundSource> = {
  'bgm/bgm_restaurant': { play: restaurantTune, level: music, loops: true },
  'bgm/bgm_yard': { play: yardTune, level: music, loops: true },

  'special/normal_click': { play: restaurant.click, level: -24 },

  'room/buff_gu_duan': { play: restaurant.bigDrum, level: -22 },
  'room/gu_hit': { play: restaurant.smallDrum, level: -23 },
  'room/buff_gu_chang': { play: restaurant.drumming, loops: true, level: -23 },
  'room/bell': { play: restaurant.bell, level: -22 },
  'room/order_n': { play: restaurant.refused },

  'farm/click_g': { play: farm.harvest, level: -21 },
  'farm/click_r': { play: farm.sunflower, level: -21 },
  'farm/click_m': { play: farm.coins, level: -23 },
  // No louder than the music beside the sleeper.
  'farm/snoring': { play: restaurant.snoring, loops: true, level: -32 },

  'outdoor/pig': { play: farm.pig, level: -23 },
  'outdoor/chicken': { play: farm.hen, level: -24 },
  'outdoor/cow': { play: farm.cow, level: -22 },
  'outdoor/sheep': { play: farm.sheep, level: -23 },

  'match/match_n': { play: games.noMatch },
  'match/match_3': { play: () => games.match(3) },
  'match/match_4': { play: () => games.match(4) },
  'match/match_5': { play: () => games.match(5) },

  'link/tile_click': { play: games.tile, level: -22 },
  'link/tile_disappear': { play: games.tilesGone },

  'merge/merge_c': { play: games.bump, level: -25 },
  'merge/merge_m': { play: games.fruitMerged },
};
