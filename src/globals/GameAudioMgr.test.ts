/*
 * Checks how loud places sound and how often animals cry, with the audio player replaced by a spy.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { AudioMgr } from '#cfw/AudioMgr';
import { view } from '#engine';
import { GameAudioMgr } from './GameAudioMgr';

/**
 * Stands for single and looped effects alike, so its calls count both.
 */
const effects = vi.fn();

beforeEach(() => {
  effects.mockClear();
  const audio = { playEffect: effects, playLoopEffect: effects, pauseMusic() {}, pauseLoopEffects() {} };
  vi.spyOn(AudioMgr, 'instance', 'get').mockReturnValue(audio as never);
});

it('makes places louder when the camera comes nearer', () => {
  const centre = { x: 0, y: 0 };
  // Half the screen's diagonal away is the greatest distance, where the volume reaches 1 - 1 = 0.
  const corner = { x: view.width / 2, y: view.height / 2 };
  GameAudioMgr.playFarmSnoring(centre, centre);
  expect(effects).toHaveBeenLastCalledWith(expect.objectContaining({ idKey: 'snoring', vol: 1 }));
  GameAudioMgr.playFarmSnoring(corner, centre);
  expect(effects).toHaveBeenLastCalledWith(expect.objectContaining({ vol: 0 }));
  GameAudioMgr.playDrumBgm(centre, centre);
  // Still two calls: the drum stores its volume and plays nothing.
  expect([effects.mock.calls.length, GameAudioMgr.soundMap.get('drumPlay')]).toEqual([2, 1]);
});

it('lets one of the animals be heard every fifteen seconds', () => {
  // Time adds up even without animals, so the cow is heard at the first 0.1 seconds. After that
  // 14.9 is too short, and the last second would be enough but for the pause.
  GameAudioMgr.playOutdoorAnimalCry(20);
  expect(effects).not.toHaveBeenCalled();
  GameAudioMgr.opOutdoorAnimal(200040003);
  // The pig was never there, so removing it leaves the cow alone.
  GameAudioMgr.opOutdoorAnimal(200040001, true);
  GameAudioMgr.playOutdoorAnimalCry(0.1);
  GameAudioMgr.playOutdoorAnimalCry(14.9);
  expect(effects.mock.calls).toEqual([[expect.objectContaining({ path: 'outdoor/cow' })]]);
  GameAudioMgr.pauseLoopAll();
  GameAudioMgr.playOutdoorAnimalCry(1);
  expect(effects).toHaveBeenCalledOnce();
});
