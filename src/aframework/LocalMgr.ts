import { clock } from '#engine/core/clock';
import { CryptoUtils } from './CryptoUtils';
import { Define } from './Define';
import { Functions } from './Functions';
import { LocalData, type LocalDocument } from './LocalData';
import { Logger } from './Logger';

const { LOCALKEYS } = Define;

type Settings = Record<string, any>;

const settingsKey = 'storage_file';
const dailyDocument: LocalDocument = { last: '', now: 'storage_daily_file' };

const defaultMusicVolume = 0.2;
const defaultEffectVolume = 1;

export interface LanguageChoice {
  lang: string;
  code: string;
}

/**
 * The settings: one document that lasts, and one that is gone when the game starts on another day. Each set writes its
 * document whole, so nothing is set in every frame.
 */
export class LocalMgr extends LocalData {
  static _ins: LocalMgr | undefined;

  /** Creating the store counts as a start of the game. */
  static get instance(): LocalMgr {
    LocalMgr._ins ??= new LocalMgr();
    return LocalMgr._ins;
  }

  m_fileData: Settings = {};
  m_dailyData: Settings = {};

  constructor() {
    super();
    this.read();
    this._addFirstStartUp();
    this._addDailyFirstStartUp();
  }

  override read(): void {
    const text = this.getItem(settingsKey);
    if (text) this.m_fileData = decode(text) ?? empty('lLocalMgr storage file is null!');
    const { value } = this.readNextDayDue(dailyDocument);
    if (value) this.m_dailyData = decode(value) ?? empty('lLocalMgr storage daily file is null!');
  }

  /** The daily document as it is stored, for a look at it. */
  getUserKey(): string | null {
    return this.getItem(dailyDocument.now);
  }

  /** The lasting document as it is stored. */
  getUserKey2(): string | null {
    return this.getItem(settingsKey);
  }

  override save(): void {
    this.setItem(settingsKey, encode(this.m_fileData));
  }

  /** Deletes the lasting document. What is in memory stays, and the next set stores it again. */
  clearGlobal(): void {
    this.removeItem(settingsKey);
  }

  saveDaily(): void {
    this.saveNextDayDue(dailyDocument, encode(this.m_dailyData), clock.now());
  }

  setLocalData(key: string, value: unknown): void {
    this.m_fileData[key] = value;
    this.save();
  }

  /** Counts a setting up by one. */
  setAddLocalData(key: string): void {
    this.setLocalData(key, (Number(this.getLocalData(key)) || 0) + 1);
  }

  getLocalData<T = any>(key: string): T | undefined {
    return this.m_fileData[key];
  }

  setDailyData(key: string, value: unknown): void {
    this.m_dailyData[key] = value;
    this.saveDaily();
  }

  getDailyData<T = any>(key: string): T | undefined {
    return this.m_dailyData[key];
  }

  // Starts of the game

  _addFirstStartUp(): void {
    this.setAddLocalData(LOCALKEYS.STARTUP_TOTAL);
  }

  isFirstStartUp(): boolean {
    return this.getLocalData(LOCALKEYS.STARTUP_TOTAL) === 1;
  }

  isDailyFirstStartUp(): boolean {
    return this.getDailyData(LOCALKEYS.STARTUP_DAILY) === 1;
  }

  _addDailyFirstStartUp(): void {
    this.setDailyData(LOCALKEYS.STARTUP_DAILY, (Number(this.getDailyData(LOCALKEYS.STARTUP_DAILY)) || 0) + 1);
  }

  // Sound

  setAudioMusic(on: boolean): void {
    this.setLocalData(LOCALKEYS.MUSIC, on);
  }

  isAudioMusic(): boolean {
    return this.isOn(LOCALKEYS.MUSIC);
  }

  setAudioEffect(on: boolean): void {
    this.setLocalData(LOCALKEYS.EFFECT, on);
  }

  isAudioEffect(): boolean {
    return this.isOn(LOCALKEYS.EFFECT);
  }

  private isOn(key: string): boolean {
    const value = this.getLocalData(key);
    return Functions.isNull(value) || Boolean(value);
  }

  /** From 0 to 1; a stored 0 reads as the default. */
  audioEffectVolume(): number {
    return Number(this.getLocalData(LOCALKEYS.EFFECT_VOLUME)) || defaultEffectVolume;
  }

  setAudioEffectVolume(volume: number): void {
    this.setLocalData(LOCALKEYS.EFFECT_VOLUME, volume);
  }

  /** From 0 to 1; a stored 0 reads as the default. */
  audioMusicVolume(): number {
    return Number(this.getLocalData(LOCALKEYS.MUSIC_VOLUME)) || defaultMusicVolume;
  }

  setAudioMusicVolume(volume: number): void {
    this.setLocalData(LOCALKEYS.MUSIC_VOLUME, volume);
  }

  // Language

  getLanguage(): LanguageChoice | undefined {
    return this.getLocalData(LOCALKEYS.LANGUAGE);
  }

  setLanguage(choice: LanguageChoice): void {
    this.setLocalData(LOCALKEYS.LANGUAGE, choice);
  }

  // Values of one day that are kept

  getDayOnceData<T = any>(key: string): T | undefined {
    return this.getLocalData(today() + key);
  }

  setDayOnceData(key: string, value: unknown): void {
    this.setLocalData(today() + key, value);
  }
}

/** The local day as "2025_0_5": its month counts from 0. */
export function today(): string {
  const date = new Date(clock.now());
  return [date.getFullYear(), date.getMonth(), date.getDate()].join('_');
}

const encode = (settings: Settings): string => CryptoUtils.encryptBase64(JSON.stringify(settings));

function decode(text: string): Settings | undefined {
  try {
    const settings = JSON.parse(CryptoUtils.decryptBase64(text));
    return settings && typeof settings === 'object' ? settings : undefined;
  } catch {
    return undefined;
  }
}

function empty(why: string): Settings {
  Logger.d(why);
  return {};
}
