/*
 * Checks which sounds start, in which order and how loud, against headless services that record
 * each start and a fake source that delivers assets late. Clips arrive only after `settled()`, so
 * what a test does before that call hits a sound still loading, and what it does afterwards finds
 * a clip already kept. Reading the record empties it, so each expectation covers only what began
 * since the last one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { assets, engine, services, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { headlessServices, type SilentSounds } from '#engine/headless/headless';
import { AudioMgr } from './AudioMgr';
import { Env } from './Env';
import { LocalMgr } from './LocalMgr';

let audio: AudioMgr;

/** The sounds that began since the last question. */
const played = (): string[] =>
  (services.sounds as SilentSounds).played.splice(0).map((path) => path.replace('audio/', ''));

beforeEach(async () => {
  Env.isDebug = false;
  useServices(headlessServices());
  // Switches and volumes are read through this shared instance, so one test's settings would
  // otherwise reach the next.
  LocalMgr._ins = undefined;
  const source = new FakeAssets();
  for (const name of ['yard', 'house', 'fire', 'drum1', 'drum2', 'drum3', 'drum4', 'drum5']) {
    source.add('sound', `resources:audio/${name}`);
  }
  assets.useSource(source);
  assets.loadBundle('resources', () => {});
  await settled();
  audio = new AudioMgr();
});

it('plays the music that was asked for last, and goes on with it', async () => {
  audio.playMusic('yard');
  audio.playMusic('house');
  await settled();
  // This piece is playing already, so the call returns before it would stop and restart it. The
  // clip of 'yard' arrived too, but was no longer the current path.
  audio.playMusic('house');
  expect(played()).toEqual(['house']);
  expect(audio.musicClip).toMatchObject({ loop: true, volume: 0.2 });
  audio.pauseMusic();
  audio.resumeMusic();
  audio.stopCurMusic();
  audio.playMusic('house', 0.5);
  // One start comes from resuming and one from playing after the stop. The second needs no
  // `settled()`, because a kept clip is handed over at once.
  expect([played(), audio.musicClip!.volume]).toEqual([['house', 'house'], 0.5]);
  audio.setMusicVolume(0);
  expect(audio.musicClip!.volume).toBe(0);
  audio.playMusic('yard');
  await settled();
  // The 0 silenced only the running clip; the next piece begins at the same 0.2 as when no volume
  // was set.
  expect(audio.musicClip!.volume).toBe(0.2);
});

it('keeps music and lasting effects silent until they are switched on', async () => {
  audio.switchMusic(false);
  audio.playMusic('yard');
  audio.playLoopEffect({ path: 'fire', idKey: 'hearth' });
  await settled();
  expect(played()).toEqual([]);
  audio.switchMusic(true);
  expect(played()).toEqual(['yard', 'fire']);
  audio.pauseAll();
  audio.playMusic('house');
  // Asking for 'house' lifted the pause, so this call has to set it again while the clip is
  // loading; on arrival the clip then stays silent.
  audio.pauseMusic();
  await settled();
  expect(played()).toEqual([]);
});

it('ends a lasting effect by its key, also one that is on its way', async () => {
  const start = (path: string): void => audio.playLoopEffect({ path, idKey: 'hearth', vol: 0.4 });
  start('fire');
  audio.stopLoopEffect('hearth');
  await settled();
  expect(played()).toEqual([]);
  start('nothing');
  // The failed load has to come back first: it frees the key. Until then, starting 'fire' would
  // find 'hearth' known and merely change its volume.
  await settled();
  start('fire');
  start('fire');
  await settled();
  expect(played()).toEqual(['fire']);
  // Taken out beforehand, because stopping deletes the entry from the map.
  const { clip } = audio.m_loopEffects.get('hearth')!;
  expect(clip).toMatchObject({ loop: true, volume: 0.4, state: 'playing' });
  audio.stopLoopEffect('hearth');
  expect(clip!.state).toBe('stopped');
});

it('hands out the clip of an effect also when effects are switched off', async () => {
  const cb = vi.fn();
  audio.switchEffect(false);
  audio.playEffect({ path: 'fire', cb });
  await settled();
  expect([played(), cb.mock.calls.length]).toEqual([[], 1]);
  audio.switchEffect(true);
  audio.playEffect({ path: 'fire', cb });
  audio.playEffect({ path: 'fire', cb });
  expect(played()).toEqual(['fire', 'fire']);
});

it('plays the effects of a line one after another, without the oldest of too many', async () => {
  const request = (path: string): void => audio.playEffectLine({ path }, 'match', 3, 0.3);
  const heard: string[][] = [];
  const listen = async (): Promise<void> => {
    await settled();
    heard.push(played());
    engine.run(0.3, 0.1);
  };
  for (const path of ['drum1', 'drum2', 'drum3', 'drum4', 'drum5']) request(path);
  for (let i = 0; i < 5; i++) await listen();
  // 'drum1' starts at once and doesn't count as waiting. Then 2, 3 and 4 fill the three places,
  // and 5 pushes out 2. The last silence is the line finding itself empty and ending.
  expect(heard).toEqual([['drum1'], ['drum3'], ['drum4'], ['drum5'], []]);
  request('drum2');
  request('drum3');
  audio.stopEffectLine('match');
  await listen();
  await listen();
  // Stopping drops only what waits: 'drum2' had already begun and is heard, 'drum3' is not.
  expect(heard.slice(5)).toEqual([['drum2'], []]);
});
