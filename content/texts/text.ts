/** The texts of the game. A text stands beside what it names; this is the one list that gathers them all. */

export interface Text {
  zh: string;
  en: string;
  /** Only where the text derived from `zh` reads wrongly. */
  tw?: string;
}

export const texts = new Map<string, Text>();
/** Keys that were given twice with different texts: the check names them. */
export const doubledKeys: string[] = [];

/** Gives a key its texts, and returns the key: a table's cell can hold the call. */
export function text(key: string, zh: string, en: string, tw?: string): string {
  const known = texts.get(key);
  if (known && (known.zh !== zh || known.en !== en)) doubledKeys.push(key);
  texts.set(key, { zh, en, tw });
  return key;
}

/** Many keys at once: [simplified Chinese, English] or with a third text for traditional Chinese. */
export function textList(list: Record<string, readonly [zh: string, en: string, tw?: string]>): void {
  for (const [key, [zh, en, tw]] of Object.entries(list)) text(key, zh, en, tw);
}
