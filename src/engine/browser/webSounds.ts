import type { SoundAsset } from '#engine/assets/kinds';
import { Loads } from '#engine/assets/loads';
import { clock } from '#engine/core/clock';
import { clamp } from '#engine/core/geometry';
import type { SoundClip, Sounds } from '#engine/services/services';
import { fetchFile, wholeAnswer } from './fetchFile';

/** Milliseconds that a browser has to answer when it is asked for sound or silence. Some never do. */
const patience = 1000;

/** Where all clips sound. */
class Output {
  context = new AudioContext();
  readonly playing = new Set<WebClip>();
  /** When a touch first asked for sound, until it comes. */
  private askedAt: number | undefined;

  /** It sounds, or is about to. */
  get isHeard(): boolean {
    if (this.context.state === 'running') return true;
    return this.askedAt !== undefined && clock.steady() - this.askedAt < patience;
  }

  /** The player touches the page. */
  async wake(): Promise<void> {
    const { context } = this;
    if (context.state === 'running') return;
    this.askedAt ??= clock.steady();
    await context.resume().catch(() => {});
    if (context === this.context) this.askedAt = undefined;
  }

  /** Some iPhones stay silent after a return, although they say that they sound, unless the sound was halted before. */
  async comeBack(): Promise<void> {
    const late = new Promise<void>((done) => clock.later(patience, done));
    await Promise.race([this.context.suspend(), late]).catch(() => {});
    if (!document.hidden) this.context.resume().catch(() => {});
  }

  /**
   * What began while there was nothing to hear it with stays silent in Firefox, even when a headset is plugged in. So does
   * all else of the same rate.
   */
  beginAnewIfDeaf(): void {
    if (this.askedAt === undefined || this.isHeard) return;
    const old = this.context;
    this.context = new AudioContext({ sampleRate: old.sampleRate + 1 });
    this.askedAt = undefined;
    for (const clip of [...this.playing]) {
      clip.pause();
      clip.play();
    }
    old.close().catch(() => {});
  }
}

/**
 * Sound through Web Audio. Browsers stay silent until the first touch. Music that was started before sets in then; what
 * would have been heard once is over, as in the background.
 */
export class WebSounds implements Sounds {
  private readonly output = new Output();
  private readonly effects = new Loads<AudioBuffer>();

  constructor(
    /** Waits until the line has nothing to carry that is seen. */
    private readonly calm: () => Promise<void> = async () => {},
  ) {
    const { output } = this;
    document.addEventListener('pointerdown', () => output.beginAnewIfDeaf());
    // Browsers differ in what they take for the player's wish.
    for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown']) {
      document.addEventListener(type, () => output.wake());
    }
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) output.context.suspend().catch(() => {});
      else output.comeBack();
    });
  }

  clip({ url, loop }: SoundAsset): SoundClip {
    // Music is long, and weighs thirty times as much as its file: it stays only as long as its clip needs it.
    const read = (): Promise<AudioBuffer> => this.read(url);
    const load = loop ? read : () => this.effects.get(url, read);
    return new WebClip(this.output, load, this.calm, loop);
  }

  private async read(url: string): Promise<AudioBuffer> {
    const data = await fetchFile(url, (response) => wholeAnswer(response).arrayBuffer());
    return this.output.context.decodeAudioData(data);
  }
}

/** What is heard once fits nothing any more if it comes later than this (milliseconds). */
const latest = 1000;

/** A sound from too far away has a volume below 0, at which a browser would play it upside down. */
const audible = (volume: number): number => clamp(volume, 0, 1);

class WebClip implements SoundClip {
  private buffer: Promise<AudioBuffer> | undefined;
  private _volume = 1;
  private gain: GainNode | undefined;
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
    private readonly output: Output,
    private readonly load: () => Promise<AudioBuffer>,
    private readonly calm: () => Promise<void>,
    /** Start and end of what is repeated; the sound begins there, too. */
    private readonly region: [number, number] | undefined,
  ) {}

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
    return this._volume;
  }
  set volume(volume: number) {
    this._volume = audible(volume);
    if (this.gain) this.gain.gain.value = this._volume;
  }

  /** What goes on has time to set in. */
  play(): void {
    if (this._state === 'playing') return;
    this._state = 'playing';
    this.output.playing.add(this);
    const order = ++this.orders;
    this.buffer ??= this.calm().then(this.load);
    this.whenReady((buffer) => {
      if (order !== this.orders) return;
      const { source, gain } = this.connect(buffer, this._volume);
      this.gain = gain;
      source.loop = this._loop;
      source.onended = () => {
        if (this.source !== source) return;
        this.offset = 0;
        this.halt('stopped');
      };
      this.source = source;
      this.startedAt = source.context.currentTime - this.offset;
      const [from, to] = this.region ?? [0, buffer.duration];
      source.loopStart = from;
      source.loopEnd = to;
      source.start(0, from + (this.offset % (to - from)));
    });
  }

  playBeside(volume: number, speed = 1): void {
    if (!this.output.isHeard) return;
    const wanted = clock.now();
    this.whenReady((buffer) => {
      if (clock.now() - wanted > latest) return;
      const { source } = this.connect(buffer, audible(volume));
      source.playbackRate.value = speed;
      this.beside.add(source);
      source.onended = () => this.beside.delete(source);
      source.start();
    });
  }

  pause(): void {
    if (this._state !== 'playing') return;
    if (this.source) this.offset = this.source.context.currentTime - this.startedAt;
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
    this.output.playing.delete(this);
    const source = this.source;
    this.source = undefined;
    source?.stop();
  }

  private connect(buffer: AudioBuffer, volume: number): { source: AudioBufferSourceNode; gain: GainNode } {
    const { context } = this.output;
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = buffer;
    gain.gain.value = volume;
    source.connect(gain);
    gain.connect(context.destination);
    return { source, gain };
  }

  private whenReady(use: (buffer: AudioBuffer) => void): void {
    this.buffer ??= this.load();
    const { buffer } = this;
    buffer.then(use, (error: Error) => {
      console.error(`A sound failed to load: ${error.message}`);
      if (this.buffer !== buffer) return;
      this.halt('stopped');
      this.buffer = undefined;
    });
  }
}
