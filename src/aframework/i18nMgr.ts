import { assets, clock, JsonAsset, type Sprite, services } from '#engine';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { Functions } from './Functions';
import type { i18nLabel } from './i18nLabel';
import type { i18nSprite } from './i18nSprite';
import { LanguageAtlas } from './LanguageAtlas';
import { type LanguageChoice, LocalMgr } from './LocalMgr';
import { Logger } from './Logger';
import { nameInEnglish } from './nickName';

const { Language } = Define;

const retryPause = 3000;

interface LanguageTable {
  Items: { id: string; text: string }[];
}

/** How a language is kept in the settings. */
const choices: Record<string, LanguageChoice> = {
  [Language.EN]: { lang: 'en', code: '' },
  [Language.ZH_CN]: { lang: 'zh', code: 'zh-cn' },
  [Language.ZH_TW]: { lang: 'zh', code: 'zh-tw' },
};

/** The game's language, its texts by key, and everybody who shows them. */
export class i18nMgr {
  /** English texts are longer: so much smaller are their labels. */
  static en_txt_size = -2;
  static _defaultlang: string = Language.ZH_CN;
  /** The language whose texts are in. */
  static _lang = '';
  static _labelData = new Map<string, string>();
  static _labelMap = new Map<string, i18nLabel>();
  static _spriteMap = new Map<string, i18nSprite>();
  static atlas = new Map<string, LanguageAtlas>();
  /** The language that was asked for last. Its texts may still be on the way. */
  private static wanted = '';

  /** Takes the player's language, or else the given one. */
  static init(defaultLanguage?: string): void {
    i18nMgr._defaultlang = Functions.isNull(defaultLanguage) ? Language.ZH_CN : defaultLanguage;
    const choice = LocalMgr.instance.getLanguage();
    Logger.d('初始化语言: ', i18nMgr._defaultlang, services.device.language, JSON.stringify(choice));
    i18nMgr.setLanguage(languageOf(choice) ?? i18nMgr._defaultlang);
  }

  static get lang(): string {
    return i18nMgr._lang || i18nMgr.wanted || i18nMgr._defaultlang;
  }

  static isCh(): boolean {
    return i18nMgr.lang === Language.ZH_CN;
  }
  static isEn(): boolean {
    return i18nMgr.lang === Language.EN;
  }
  static isTw(): boolean {
    return i18nMgr.lang === Language.ZH_TW;
  }
  static setCh(): void {
    i18nMgr.setLanguage(Language.ZH_CN);
  }
  static setEn(): void {
    i18nMgr.setLanguage(Language.EN);
  }
  static setTw(): void {
    i18nMgr.setLanguage(Language.ZH_TW);
  }

  /**
   * Changes the language once its texts are in. If they can't be had, everything stays as it was; a game without any
   * texts asks again until it has some.
   */
  static setLanguage(language: string): void {
    Logger.i('设置语言环境: ', language);
    if (language === i18nMgr.wanted) return;
    i18nMgr.wanted = language;
    if (language !== i18nMgr._lang) i18nMgr.load(language);
  }

  private static load(language: string): void {
    assets.common.load(`i18n/label/${language}`, JsonAsset<LanguageTable>, (error, table) => {
      if (language !== i18nMgr.wanted || language === i18nMgr._lang) return;
      if (table) {
        i18nMgr.change(language, table.json);
        return;
      }
      Logger.e('Load language label err', error);
      if (i18nMgr._lang) i18nMgr.wanted = i18nMgr._lang;
      else clock.later(retryPause, () => i18nMgr.load(language));
    });
  }

  private static change(language: string, { Items }: LanguageTable): void {
    i18nMgr._lang = language;
    nameInEnglish(i18nMgr.isEn());
    i18nMgr._labelData = new Map(Items.map(({ id, text }) => [id, text]));
    for (const atlas of i18nMgr.atlas.values()) atlas.releaseLater();
    for (const shown of [i18nMgr._labelMap, i18nMgr._spriteMap]) {
      for (const [uuid, view] of shown) {
        if (view.isValid) view.fresh();
        else shown.delete(uuid);
      }
    }
    EventCenter.instance.emit(Define.EVENTS.LANGUAGE_TARNS);
    LocalMgr.instance.setLanguage(choices[language] ?? choices[Language.ZH_CN]!);
  }

  // Texts

  /** The text of a key, with `params` in place of "#0", "#1" …; "" for a key without a text. */
  static getTxt(key: string, params: readonly unknown[] = []): string {
    const text = i18nMgr._labelData.get(key);
    if (!text) {
      Logger.w(`Error Tips: i18nMgr key(${key}) is not find!!!`);
      return '';
    }
    return text.replace(/#(\d)/g, (place, index) => (index in params ? String(params[index]) : place));
  }

  static getCfgTxt(key: string): string {
    return i18nMgr.getTxt(key);
  }

  // Who shows them

  static addLabel(label: i18nLabel): void {
    i18nMgr._labelMap.set(label.uuid, label);
  }
  static removeLabel(uuid: string): void {
    i18nMgr._labelMap.delete(uuid);
  }
  static removeLabels(): void {
    i18nMgr._labelMap.clear();
  }
  static addSprite(sprite: i18nSprite): void {
    if (sprite.isValid) i18nMgr._spriteMap.set(sprite.uuid, sprite);
  }
  static removeSprite(uuid: string): void {
    i18nMgr._spriteMap.delete(uuid);
  }
  static removeSprites(): void {
    i18nMgr._spriteMap.clear();
  }
  static removeAll(): void {
    i18nMgr.removeLabels();
    i18nMgr.removeSprites();
  }

  /** Shows a picture of a language's atlas on the sprite. */
  static setAtlasSprite(path: string, frameName: string, sprite: Sprite): void {
    const atlas = i18nMgr.atlas.get(path) ?? new LanguageAtlas(path);
    i18nMgr.atlas.set(path, atlas);
    atlas.freshSprite(frameName, sprite);
  }
}

/** The language of a stored choice; nothing for one that the game doesn't have. */
function languageOf(choice: LanguageChoice | undefined): string | undefined {
  if (choice?.lang === 'en') return Language.EN;
  if (choice?.lang !== 'zh') return undefined;
  return choice.code.includes('cn') ? Language.ZH_CN : Language.ZH_TW;
}
