/*
 * Runs the sound service without a browser: a fake audio context stands in for Web Audio, and a
 * bare event target for the document. The tests steer the fake through `time` and `hasHeadset` and
 * read back what it noted in `started` and `asked`. Loading is asynchronous, so a test awaits
 * `arrived` before it looks at the result.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SoundAsset } from '#engine/assets/kinds';
import { clock, ManualClock } from '#engine/core/clock';
import { WebSounds } from './webSounds';

let time: number;
/** What has set in: its speed, and where in the sound. */
let started: string[];
let page: EventTarget & { hidden: boolean };
/** What the browser was asked for. */
let asked: string[];
/** Without one no request for sound is ever answered. */
let hasHeadset: boolean;

class Context {
  state = 'suspended';
  /**
   * Fixed when the context is made, so a headset plugged in later is heard only through a new
   * context.
   */
  private readonly isDeaf = !hasHeadset;
  close = async (): Promise<void> => {};
  decodeAudioData = async (): Promise<unknown> => ({ duration: 60 });
  createGain = (): unknown => ({ gain: { value: 1 }, connect() {} });

  get currentTime(): number {
    return time;
  }

  createBufferSource(): unknown {
    const playbackRate = { value: 1 };
    const start = (_at = 0, from = 0): unknown => started.push(`speed ${playbackRate.value} from ${from}`);
    return { context: this, playbackRate, connect() {}, stop() {}, start };
  }

  async suspend(): Promise<void> {
    asked.push('silence');
    this.state = 'suspended';
  }

  async resume(): Promise<void> {
    asked.push('sound');
    // Never settles: the state stays 'suspended', and the output goes on counting as asked but
    // unanswered.
    if (this.isDeaf) await new Promise(() => {});
    this.state = 'running';
  }
}

beforeEach(() => {
  time = 0;
  started = [];
  asked = [];
  hasHeadset = true;
  page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('AudioContext', Context);
  vi.stubGlobal('document', page);
  vi.stubGlobal('fetch', async () => new Response(''));
});
afterEach(() => {
  clock.use();
  vi.unstubAllGlobals();
});

const arrived = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

it('lets music wait for the first touch, but not what is heard once', async () => {
  const clip = new WebSounds().clip(new SoundAsset('bell', 'bell.mp3'));
  clip.playBeside(1);
  await arrived();
  expect(started).toEqual([]);
  clip.play();
  await arrived();
  // The fake notes a `start` even while suspended, so the entry for `play` is already there; the
  // touch is what lets the second `playBeside` through.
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
  // Paused again before its buffer is handed over, this order is outdated and starts nothing. The
  // offset stays 20 - 0 = 20, and only the last `play` sets in, at 20 % 60 = 20.
  clip.play();
  clip.pause();
  clip.play();
  await arrived();
  expect(started).toEqual(['speed 1 from 0', 'speed 1 from 20']);
});

it('plays on a headset that is plugged in later', async () => {
  const time = new ManualClock();
  clock.use(time);
  hasHeadset = false;
  const sounds = new WebSounds();
  const [song, bell] = ['song', 'bell'].map((name) => sounds.clip(new SoundAsset(name, `${name}.mp3`)));
  song!.play();
  page.dispatchEvent(new Event('pointerdown'));
  await arrived();
  // 5000 ms exceed the output's patience of 1000, so the bell is dropped. The local `time` hides
  // the outer one, which stays 0: the song therefore begins anew from 0.
  time.advance(5000);
  bell!.playBeside(1);
  await arrived();
  expect(started).toEqual(['speed 1 from 0']);
  hasHeadset = true;
  page.dispatchEvent(new Event('pointerdown'));
  await arrived();
  bell!.playBeside(1, 2);
  await arrived();
  expect(started).toEqual(['speed 1 from 0', 'speed 1 from 0', 'speed 2 from 0']);
});

it('is halted once more when the player returns, and stays so if the page is hidden again by then', async () => {
  new WebSounds();
  const turn = (hidden: boolean): void => {
    page.hidden = hidden;
    page.dispatchEvent(new Event('visibilitychange'));
  };
  turn(true);
  turn(false);
  await arrived();
  expect(asked).toEqual(['silence', 'silence', 'sound']);
  asked = [];
  turn(false);
  // Hidden again before the awaited halt is over, the page gets no 'sound'.
  turn(true);
  await arrived();
  expect(asked).toEqual(['silence', 'silence']);
});
