import { AudioMgr, type LoopRequest } from '#cfw/AudioMgr';
import { clamp, type Point, random, view } from '#engine';

/** Sounds of places on the map: the nearer the camera, the louder. */
const environments = {
  snoring: { path: 'farm/snoring', maxVolume: 1 },
  drumPlay: { path: 'room/buff_gu_chang', maxVolume: 1 },
};
type Environment = keyof typeof environments;

/** The animals of the pasture by their ids. */
const cries: Record<number, string> = {
  200040001: 'pig',
  200040002: 'chicken',
  200040003: 'cow',
  200040004: 'sheep',
};

const rewardLine = { key: 'match3', mostWaiting: 3, gap: 0.3 };

const play = (path: string, vol?: number): void => AudioMgr.instance.playEffect({ path, vol });

/** Five notes that go with each other in any order, in semitones. */
const scale = [0, 2, 4, 7, 9];

/** How fast a sound plays that is so many of these notes higher. */
const speedFor = (notes: number): number =>
  2 ** (Math.floor(notes / scale.length) + scale[notes % scale.length]! / 12);

/** Every sound of the game by what it is played for. */
export class GameAudioMgr {
  static m_maxdistance = 0;
  /** A mini-game has silenced the house. */
  static pauseLoop = false;
  /** The last volume of each sound of the map. */
  static soundMap = new Map<Environment, number>();
  /** Who lives on the pasture, one entry for each animal. */
  static _animals: number[] = [];
  /** Seconds since the last cry, and between two. */
  static _animal_effect_delay = 0;
  static _animal_effect_dis = 15;

  // Music

  static playBGMResturant(): void {
    AudioMgr.instance.playMusic('bgm/bgm_restaurant');
  }
  static playBGMYard(): void {
    AudioMgr.instance.playMusic('bgm/bgm_yard');
  }

  static pauseLoopAll(): void {
    GameAudioMgr.pauseLoop = true;
    AudioMgr.instance.pauseMusic();
    AudioMgr.instance.pauseLoopEffects();
  }

  static resumeLoopAll(): void {
    GameAudioMgr.pauseLoop = false;
    AudioMgr.instance.resumeMusic();
    AudioMgr.instance.resumeLoopEffects();
  }

  // The house and the farm

  static playClick(): void {
    play('special/normal_click');
  }
  static playDrum(): void {
    play('room/buff_gu_duan');
  }
  static npcPlayDrum(volume: number): void {
    play('room/gu_hit', volume);
  }
  static playBell(): void {
    play('room/bell');
  }
  static playOrder(): void {
    play('room/order_n');
  }
  static playFarm_G(): void {
    play('farm/click_g');
  }
  static playFarm_R(): void {
    play('farm/click_r');
  }
  static playFarm_M(): void {
    play('farm/click_m');
  }

  // Sounds of places

  private static volumeOf(key: Environment, source: Point, listener: Point): number {
    GameAudioMgr.m_maxdistance ||= Math.hypot(view.width / 2, view.height / 2);
    const distance = Math.hypot(source.x - listener.x, source.y - listener.y);
    const volume = (1 - distance / GameAudioMgr.m_maxdistance) * environments[key].maxVolume;
    GameAudioMgr.soundMap.set(key, volume);
    return volume;
  }

  static playFarmSnoring(source: Point, listener: Point): void {
    const vol = GameAudioMgr.volumeOf('snoring', source, listener);
    const request: LoopRequest = { path: environments.snoring.path, idKey: 'snoring', vol };
    AudioMgr.instance.playLoopEffect(request);
  }
  static stopFarmSnoring(): void {
    AudioMgr.instance.stopLoopEffect('snoring');
  }

  /** Makes no sound: the drummer's own beats take the volume from `soundMap`. */
  static playDrumBgm(source: Point, listener: Point): void {
    GameAudioMgr.volumeOf('drumPlay', source, listener);
  }
  static stopDrumBgm(): void {
    AudioMgr.instance.stopLoopEffect('drumPlay');
  }

  static stopFramEnvironments(): void {
    GameAudioMgr.stopFarmSnoring();
    GameAudioMgr.stopDrumBgm();
  }

  // The pasture

  static opOutdoorAnimal(id: number, remove = false): void {
    if (!id) return;
    const { _animals } = GameAudioMgr;
    if (!remove) _animals.push(id);
    else if (_animals.includes(id)) _animals.splice(_animals.indexOf(id), 1);
  }

  static clearOutdoorAnimals(): void {
    GameAudioMgr._animals = [];
  }

  /** Lets one of the animals be heard now and then. */
  static playOutdoorAnimalCry(dt: number): void {
    const { _animals } = GameAudioMgr;
    if (GameAudioMgr.pauseLoop) return;
    GameAudioMgr._animal_effect_delay += dt;
    if (_animals.length === 0 || GameAudioMgr._animal_effect_delay < GameAudioMgr._animal_effect_dis) return;
    GameAudioMgr._animal_effect_delay = 0;
    const cry = cries[random.pick(_animals)];
    if (cry) play(`outdoor/${cry}`);
  }

  // The mini-games

  /** The sound of the n-th clearing in a row; quick ones wait for each other. */
  static playMatchRewoke(n: number): void {
    const path = `match/match_${n === 0 ? 'n' : n}`;
    const { key, mostWaiting, gap } = rewardLine;
    AudioMgr.instance.playEffectLine({ path }, key, mostWaiting, gap);
  }
  static stopEffectLine(): void {
    AudioMgr.instance.stopEffectLine(rewardLine.key);
  }
  static playLinkClick(): void {
    play('link/tile_click');
  }
  /** Rises with the combo, for an octave. */
  static playLinkMerge(combo = 1): void {
    AudioMgr.instance.playEffect({
      path: 'link/tile_disappear',
      speed: speedFor(clamp(combo - 1, 0, scale.length)),
    });
  }
  /** Large fruit sound heavy. */
  static playMerge_C(kind = 6): void {
    AudioMgr.instance.playEffect({ path: 'merge/merge_c', speed: 1.3 - kind * 0.05 });
  }
  /** The larger the new piece, the higher. */
  static playMerge_M(kind = 2): void {
    AudioMgr.instance.playEffect({ path: 'merge/merge_m', speed: speedFor(Math.floor(kind / 2) - 1) });
  }
}

Object.assign(globalThis, { w_audio: GameAudioMgr });
