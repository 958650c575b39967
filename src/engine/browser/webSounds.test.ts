import { afterEach, expect, it, vi } from 'vitest';
import { SoundAsset } from '../assets/kinds';
import { WebSounds } from './webSounds';

afterEach(() => vi.unstubAllGlobals());

it('lets music wait for the first touch, but not what is heard once', async () => {
  const started: string[] = [];
  let name = '';
  class Context {
    state = 'suspended';
    currentTime = 0;
    decodeAudioData = async (): Promise<unknown> => ({ duration: 1 });
    createGain = (): unknown => ({ gain: { value: 1 }, connect() {} });
    createBufferSource(): unknown {
      const playbackRate = { value: 1 };
      const start = (): unknown => started.push(`${name} ${playbackRate.value}`);
      return { playbackRate, connect() {}, stop() {}, start };
    }
    async resume(): Promise<void> {
      this.state = 'running';
    }
  }
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('AudioContext', Context);
  vi.stubGlobal('document', page);
  vi.stubGlobal('fetch', async () => new Response(''));
  const clip = new WebSounds().clip(new SoundAsset('bell', 'bell.mp3'));
  const play = async (what: string, start: () => void): Promise<void> => {
    name = what;
    start();
    await new Promise((resolve) => setTimeout(resolve));
  };
  await play('early bell', () => clip.playBeside(1));
  await play('music', () => clip.play());
  page.dispatchEvent(new Event('pointerdown'));
  await play('bell', () => clip.playBeside(1, 2));
  expect(started).toEqual(['music 1', 'bell 2']);
});
