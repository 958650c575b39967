import { assets, SoundAsset, type SoundClip, services } from '#engine';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { Functions } from './Functions';
import { LocalMgr } from './LocalMgr';
import { Logger } from './Logger';

export interface EffectRequest {
  /** Below the folder "audio" of the common bundle. */
  path: string;
  /** 0 to 1. */
  vol?: number;
  /** 1 as it was recorded; faster is higher. */
  speed?: number;
  /** Gets the clip once it has started. */
  cb?: (clip: SoundClip) => void;
}

export interface LoopRequest extends EffectRequest {
  /** By this key the sound is found again. */
  idKey: string;
}

/** A sound that goes on until it is stopped. Its clip may still be on the way. */
interface LoopEffect {
  clip?: SoundClip;
  volume: number;
  /** Paused or stopped. */
  rests: boolean;
}

/** All sound: one piece of music at a time, single effects, effects that go on, and effects that wait for each other. */
export class AudioMgr extends BaseNoOnLoadMgr {
  static _ins: AudioMgr | undefined;

  static get instance(): AudioMgr {
    AudioMgr._ins ??= new AudioMgr();
    return AudioMgr._ins;
  }

  /** The music that was asked for last; its clip may still be on the way. */
  m_curMusicPath = '';
  m_musics = new Map<string, SoundClip>();
  m_effects = new Map<string, SoundClip>();
  m_loopEffects = new Map<string, LoopEffect>();
  /** Effects that wait, by the name of their line. A line is known as long as it runs. */
  lineMap = new Map<string, EffectRequest[]>();
  private musicRests = false;

  isOpenMusic(): boolean {
    return LocalMgr.instance.isAudioMusic();
  }

  isOpenEffect(): boolean {
    return LocalMgr.instance.isAudioEffect();
  }

  _loadAudio(path: string, callback: (clip: SoundClip) => void, failed?: () => void): void {
    assets.common.load(`audio/${path}`, SoundAsset, (_error, sound) => {
      if (sound) {
        callback(services.sounds.clip(sound));
        return;
      }
      Logger.d('Not find audio, ', path);
      failed?.();
    });
  }

  /** Gives the clip of a path, which is loaded once. */
  private _clip(clips: Map<string, SoundClip>, path: string, callback: (clip: SoundClip) => void): void {
    const known = clips.get(path);
    if (known) {
      callback(known);
      return;
    }
    this._loadAudio(path, (loaded) => {
      // Another request for it may have been faster.
      const clip = clips.get(path) ?? loaded;
      clips.set(path, clip);
      callback(clip);
    });
  }

  // Music

  get musicClip(): SoundClip | undefined {
    return this.m_musics.get(this.m_curMusicPath);
  }

  /** Plays a piece again and again. Only the one asked for last starts; one that plays already just goes on. */
  playMusic(path: string, volume?: number): void {
    if (!Functions.isNull(volume)) LocalMgr.instance.setAudioMusicVolume(volume);
    if (path === this.m_curMusicPath && this.musicClip?.state === 'playing') return;
    this.stopCurMusic();
    this.m_curMusicPath = path;
    this.musicRests = false;
    this._clip(this.m_musics, path, (clip) => {
      if (path !== this.m_curMusicPath) return;
      clip.loop = true;
      clip.volume = LocalMgr.instance.audioMusicVolume();
      if (this.isOpenMusic() && !this.musicRests) clip.play();
    });
  }

  pauseMusic(): void {
    this.musicRests = true;
    this.musicClip?.pause();
  }

  resumeMusic(): void {
    this.musicRests = false;
    if (this.isOpenMusic()) this.musicClip?.play();
  }

  stopCurMusic(): void {
    this.musicRests = true;
    this.musicClip?.stop();
  }

  /** The switch of the music is also that of the effects that go on. */
  switchMusic(on: boolean): void {
    LocalMgr.instance.setAudioMusic(on);
    if (on) this.resumeAll();
    else {
      this.pauseMusic();
      this.pauseLoopEffects();
    }
  }

  setMusicVolume(volume: number): void {
    if (this.musicClip) this.musicClip.volume = volume;
    LocalMgr.instance.setAudioMusicVolume(volume);
  }

  // Single effects

  /** Plays a sound once, beside all others. */
  playEffect({ path, vol = 1, speed, cb }: EffectRequest): void {
    this._clip(this.m_effects, path, (clip) => {
      if (this.isOpenEffect()) clip.playBeside(vol * LocalMgr.instance.audioEffectVolume(), speed);
      cb?.(clip);
    });
  }

  stopEffect(clip: SoundClip): void {
    clip.stop();
  }

  stopAllEffects(): void {
    for (const clip of this.m_effects.values()) clip.stop();
  }

  switchEffect(on: boolean): void {
    LocalMgr.instance.setAudioEffect(on);
    if (!on) this.stopAllEffects();
  }

  /** For the effects from now on. */
  setEffectVolume(volume: number): void {
    LocalMgr.instance.setAudioEffectVolume(volume);
  }

  // Effects that go on

  /** Starts a sound under its key, or gives the one that is known by it another volume. */
  playLoopEffect(request: LoopRequest): void {
    const { path, idKey, vol = 1 } = request;
    if (!idKey) {
      Logger.i('AudioMgr playLoopEffect warning, idKey is null！', request);
      return;
    }
    const known = this.m_loopEffects.get(idKey);
    if (known) {
      known.volume = vol;
      if (known.clip) known.clip.volume = vol;
      return;
    }
    const effect: LoopEffect = { volume: vol, rests: false };
    this.m_loopEffects.set(idKey, effect);
    const isWanted = (): boolean => this.m_loopEffects.get(idKey) === effect;
    const start = (clip: SoundClip): void => {
      if (!isWanted()) return;
      effect.clip = clip;
      clip.loop = true;
      clip.volume = effect.volume;
      if (this.isOpenMusic() && !effect.rests) clip.play();
    };
    this._loadAudio(path, start, () => isWanted() && this.m_loopEffects.delete(idKey));
  }

  stopLoopEffect(idKey: string): void {
    this.m_loopEffects.get(idKey)?.clip?.stop();
    this.m_loopEffects.delete(idKey);
  }

  resumeLoopEffects(): void {
    if (!this.isOpenMusic()) return;
    for (const effect of this.m_loopEffects.values()) {
      effect.rests = false;
      effect.clip?.play();
    }
  }

  pauseLoopEffects(): void {
    for (const effect of this.m_loopEffects.values()) {
      effect.rests = true;
      effect.clip?.pause();
    }
  }

  /** They stay known and can be resumed. */
  stopLoopEffects(): void {
    for (const effect of this.m_loopEffects.values()) {
      effect.rests = true;
      effect.clip?.stop();
    }
  }

  // Effects one after another

  /** Plays a sound when the line's earlier ones have had their `gap` seconds. Of too many that wait, the oldest go. */
  playEffectLine(request: EffectRequest, queueKey: string, maxWaiting: number, gap: number): void {
    const line = this.lineMap.get(queueKey);
    if (!line) {
      this.lineMap.set(queueKey, [request]);
      this.playEffectOnece(queueKey, gap);
      return;
    }
    if (line.length >= maxWaiting) line.shift();
    line.push(request);
  }

  playEffectOnece(queueKey: string, gap: number): void {
    const next = this.lineMap.get(queueKey)?.shift();
    if (!next) {
      this.lineMap.delete(queueKey);
      return;
    }
    this.playEffect(next);
    this.after(gap, () => this.playEffectOnece(queueKey, gap));
  }

  stopEffectLine(queueKey: string): void {
    this.lineMap.get(queueKey)?.splice(0);
  }

  // Everything

  stopAll(): void {
    this.stopCurMusic();
    this.stopAllEffects();
    this.stopLoopEffects();
  }

  pauseAll(): void {
    this.pauseMusic();
    this.pauseLoopEffects();
    this.stopAllEffects();
  }

  resumeAll(): void {
    this.resumeMusic();
    this.resumeLoopEffects();
  }
}
