import { Define } from '#cfw/Define';
import { EventCenter } from '#cfw/EventCenter';
import { i18nMgr } from '#cfw/i18nMgr';

const { Language, EVENTS } = Define;

/** The game's languages as browsers name them. */
const names: Record<string, string> = {
  [Language.EN]: 'en',
  [Language.ZH_CN]: 'zh-CN',
  [Language.ZH_TW]: 'zh-TW',
};

/** From now on the page tells browsers and screen readers which language the game speaks. */
export function followLanguage(): void {
  EventCenter.instance.on(EVENTS.LANGUAGE_TARNS, 'page', () => {
    document.documentElement.lang = names[i18nMgr.lang]!;
  });
}
