/** All texts in the game's three languages. Only the build and tests come here: the converter is large. */
import * as OpenCC from 'opencc-js';
import '#content/server/rivals';
import '#content/tables/index';
import './screens';
import { texts } from './text';

export const languages = ['zh', 'zh_tw', 'en'] as const;
export type Language = (typeof languages)[number];

/** Where the converter takes a kitchen for a computer, or one character for another. */
const mended: [string, string][] = [
  ['選單', '菜單'],
  ['開啟', '打開'],
  ['面包', '麵包'],
  ['上面糊', '上麵糊'],
  ['面要自己擀', '麵要自己擀'],
  ['你的面', '你的麵'],
  ['初嘗', '初嚐'],
  ['配方里', '配方裡'],
  ['雲里', '雲裡'],
  ['薄餅一卷', '薄餅一捲'],
  ['一齣爐', '一出爐'],
  ['云杉', '雲杉'],
  ['姜、蒜', '薑、蒜'],
  ['烤鴨卷', '烤鴨捲'],
  ['羊肉卷', '羊肉捲'],
  ['回廊', '迴廊'],
  ['漏籤', '漏簽'],
  ['補籤', '補簽'],
  ['周卡', '週卡'],
  ['臺', '台'],
  ['檯', '台'],
  ['賬', '帳'],
  ['“', '「'],
  ['”', '」'],
];

/** What has another name in Taiwan, or names something else there: "土豆" are peanuts. */
const localNames: [string, string][] = [
  ['土豆', '馬鈴薯'],
  ['紅薯', '地瓜'],
  ['西蘭花', '花椰菜'],
  ['菠蘿', '鳳梨'],
  ['意麵', '義大利麵'],
  ['曲奇', '餅乾'],
  ['保潔', '清潔'],
  ['服務員', '服務生'],
  ['送外賣的', '外送員'],
  ['外賣員', '外送員'],
  ['充值', '儲值'],
  ['首充', '首儲'],
  ['傳送帶', '輸送帶'],
  ['身份證', '身分證'],
  ['發型', '髮型'],
  ['小巖', '小岩'],
  ['哪兒', '哪裡'],
  ['這兒', '這裡'],
];

const toTraditional = OpenCC.ConverterFactory(OpenCC.Locale.from.cn!, OpenCC.Locale.to.twp!, [
  mended,
  localNames,
]);

/** Typed apostrophes become printed ones. The font's quotation marks are as wide as Chinese wants them, and its ellipsis hangs in mid-line. */
const printed = (words: string): string =>
  words.replace(/[“”]/g, '"').replaceAll("'", '’').replaceAll('…', '...');

export function allTexts(): Map<string, Record<Language, string>> {
  const all = new Map<string, Record<Language, string>>();
  for (const [key, { zh, en, tw }] of texts) {
    all.set(key, { zh, en: printed(en), zh_tw: tw ?? toTraditional(zh) });
  }
  return all;
}
