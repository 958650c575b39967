/** The JSON documents that the game loads. */
import { nicknames } from '#content/names/nicknames';
import { antiaddiction } from '#content/texts/gates';
import { allTexts, languages } from '#content/texts/index';
import { documents } from './documents';
import { tables } from './index';

export interface BuiltTables {
  /** For the `config` bundle, by asset name. */
  config: Record<string, object>;
  /** For the `resources` bundle, by path: the text table of each language. */
  texts: Record<string, object>;
  /** What other modules load for themselves, by bundle and path. */
  others: Record<string, Record<string, object>>;
}

export function buildTables(): BuiltTables {
  const config: Record<string, object> = { ...documents };
  for (const [asset, { columns, rows }] of Object.entries(tables)) {
    const captions = Object.entries(columns).map(([name, { caption }]) => [name, caption]);
    config[asset] = { ItemX: Object.fromEntries(captions), Items: rows };
  }
  const texts: Record<string, object> = {};
  const all = [...allTexts()].sort(([a], [b]) => family(a) - family(b));
  for (const language of languages) {
    texts[`i18n/label/${language}`] = {
      ItemX: { id: '键', text: '文本' },
      Items: all.map(([id, text]) => ({ id, text: text[language] })),
    };
  }
  const others = {
    resources: { 'json/antiaddiction': antiaddiction },
    aframework: { 'json/nickname': nicknames },
  };
  return { config, texts, others };
}

/** A text table begins with the names of the items and then their descriptions. */
const family = (key: string) => (/^itemA\d/.test(key) ? 0 : /^itemB\d/.test(key) ? 1 : 2);
