import type { SoundAsset } from '#engine/assets/kinds';
import { Loads } from '#engine/assets/loads';
import { clock } from '#engine/core/clock';
import { clamp } from '#engine/core/geometry';
import type { SoundClip, Sounds } from '#engine/services/services';
import { fetchFile, wholeAnswer } from './fetchFile';

/**
 * Sound through Web Audio. Browsers stay silent until the first touch. Music that was started before sets in then; what
 * would have been heard once is over, as in the background.
 */
export class WebSounds implements Sounds {
  private _context = new AudioContext();
  private isWaking = false;
  private readonly effects = new Loads<AudioBuffer>();

  constructor(
    /** Waits until the line has nothing to carry that is seen. */
    private readonly calm: () => Promise<void> = async () => {},
  ) {
    const wake = async (): Promise<void> => {
      if (this._context.state === 'running') return;
      this.isWaking = true;
      await this._context.resume().catch(() => {});
      this.isWaking = false;
    };
    for (const type of ['pointerdown', 'pointerup', 'keydown']) document.addEventListener(type, wake);
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this._context.suspend().catch(() => {});
      else wake();
    });
  }

  clip({ url, loop }: SoundAsset): SoundClip {
    const isHeard = (): boolean => this.isWaking || this._context.state === 'running';
    // Music is long, and weighs thirty times as much as its file: it stays only as long as its clip needs it.
    const read = (): Promise<AudioBuffer> => this.read(url);
    const load = loop ? read : () => this.effects.get(url, read);
    return new WebClip(this._context, load, this.calm, loop, isHeard);
  }

  private async read(url: string): Promise<AudioBuffer> {
    const data = await fetchFile(url, (response) => wholeAnswer(response).arrayBuffer());
    return this._context.decodeAudioData(data);
  }
}

/** What is heard once fits nothing any more if it comes later than this (milliseconds). */
const latest = 1000;

/** A sound from too far away has a volume below 0, at which a browser would play it upside down. */
const audible = (volume: number): number => clamp(volume, 0, 1);

class WebClip implements SoundClip {
  private buffer: Promise<AudioBuffer> | undefined;
  private gain: GainNode;
  private source: AudioBufferSourceNode | undefined;
  private beside = new Set<AudioBufferSourceNode>();
  private _state: SoundClip['state'] = 'stopped';
  private _loop = false;
  /** Where a paused clip goes on, and when the running one would have begun at its start. */
  private offset = 0;
  private startedAt = 0;
  /** Grows with every order, so that one that waited for its data knows whether it still holds. */
  private orders = 0;

  constructor(
    private readonly context: AudioContext,
    private readonly load: () => Promise<AudioBuffer>,
    private readonly calm: () => Promise<void>,
    /** Start and end of what is repeated; the sound begins there, too. */
    private readonly region: [number, number] | undefined,
    private readonly isHeard: () => boolean,
  ) {
    this.gain = context.createGain();
    this.gain.connect(context.destination);
  }

  get state(): SoundClip['state'] {
    return this._state;
  }

  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = loop;
    if (this.source) this.source.loop = loop;
  }

  get volume(): number {
    return this.gain.gain.value;
  }
  set volume(volume: number) {
    this.gain.gain.value = audible(volume);
  }

  /** What goes on has time to set in. */
  play(): void {
    if (this._state === 'playing') return;
    this._state = 'playing';
    const order = ++this.orders;
    this.buffer ??= this.calm().then(this.load);
    this.whenReady((buffer) => {
      if (order !== this.orders) return;
      const source = this.connect(buffer, this.gain);
      source.loop = this._loop;
      source.onended = () => {
        if (this.source !== source) return;
        this.source = undefined;
        this._state = 'stopped';
        this.offset = 0;
      };
      this.source = source;
      this.startedAt = this.context.currentTime - this.offset;
      const [from, to] = this.region ?? [0, buffer.duration];
      source.loopStart = from;
      source.loopEnd = to;
      source.start(0, from + (this.offset % (to - from)));
    });
  }

  playBeside(volume: number, speed = 1): void {
    if (!this.isHeard()) return;
    const wanted = clock.now();
    this.whenReady((buffer) => {
      if (clock.now() - wanted > latest) return;
      const gain = this.context.createGain();
      gain.gain.value = audible(volume);
      gain.connect(this.context.destination);
      const source = this.connect(buffer, gain);
      source.playbackRate.value = speed;
      this.beside.add(source);
      source.onended = () => this.beside.delete(source);
      source.start();
    });
  }

  pause(): void {
    if (this._state !== 'playing') return;
    if (this.source) this.offset = this.context.currentTime - this.startedAt;
    this.halt('paused');
  }

  stop(): void {
    this.offset = 0;
    this.halt('stopped');
    this.buffer = undefined;
    for (const source of this.beside) source.stop();
  }

  private halt(state: SoundClip['state']): void {
    this.orders += 1;
    this._state = state;
    const source = this.source;
    this.source = undefined;
    source?.stop();
  }

  private connect(buffer: AudioBuffer, target: AudioNode): AudioBufferSourceNode {
    const source = this.context.createBufferSource();
    source.buffer = buffer;
    source.connect(target);
    return source;
  }

  private whenReady(use: (buffer: AudioBuffer) => void): void {
    this.buffer ??= this.load();
    const { buffer } = this;
    buffer.then(use, (error: Error) => {
      console.error(`A sound failed to load: ${error.message}`);
      if (this.buffer !== buffer) return;
      this._state = 'stopped';
      this.buffer = undefined;
    });
  }
}
