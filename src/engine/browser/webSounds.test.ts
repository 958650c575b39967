import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SoundAsset } from '#engine/assets/kinds';
import { WebSounds } from './webSounds';

let time: number;
/** What has set in: its speed, and where in the sound. */
let started: string[];
let page: EventTarget;

class Context {
  state = 'suspended';
  decodeAudioData = async (): Promise<unknown> => ({ duration: 60 });
  createGain = (): unknown => ({ gain: { value: 1 }, connect() {} });

  get currentTime(): number {
    return time;
  }

  createBufferSource(): unknown {
    const playbackRate = { value: 1 };
    const start = (_at = 0, from = 0): unknown => started.push(`speed ${playbackRate.value} from ${from}`);
    return { playbackRate, connect() {}, stop() {}, start };
  }

  async resume(): Promise<void> {
    this.state = 'running';
  }
}

beforeEach(() => {
  time = 0;
  started = [];
  page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('AudioContext', Context);
  vi.stubGlobal('document', page);
  vi.stubGlobal('fetch', async () => new Response(''));
});
afterEach(() => vi.unstubAllGlobals());

const arrived = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

it('lets music wait for the first touch, but not what is heard once', async () => {
  const clip = new WebSounds().clip(new SoundAsset('bell', 'bell.mp3'));
  clip.playBeside(1);
  await arrived();
  expect(started).toEqual([]);
  clip.play();
  await arrived();
  page.dispatchEvent(new Event('pointerdown'));
  clip.playBeside(1, 2);
  await arrived();
  expect(started).toEqual(['speed 1 from 0', 'speed 2 from 0']);
});

it('goes on where it was paused, however often', async () => {
  const clip = new WebSounds().clip(new SoundAsset('song', 'song.mp3'));
  clip.play();
  await arrived();
  time = 20;
  clip.pause();
  clip.play();
  clip.pause();
  clip.play();
  await arrived();
  expect(started).toEqual(['speed 1 from 0', 'speed 1 from 20']);
});
