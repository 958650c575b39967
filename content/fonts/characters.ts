import { nicknames } from '#content/names/nicknames';
import { letters } from '#content/server/letters';
import { allTexts, type Language } from '#content/texts/index';

/** Which characters the game's font has, in the parts that are loaded one after another. */

/** Chinese characters of a double-byte code page, read out of the decoder that every machine has. */
function charactersOf(encoding: string, leads: [number, number], trails: [number, number][]): string[] {
  const decoder = new TextDecoder(encoding);
  const found: string[] = [];
  for (let lead = leads[0]; lead <= leads[1]; lead++) {
    for (const [from, to] of trails) {
      for (let trail = from; trail <= to; trail++) {
        const text = decoder.decode(Uint8Array.of(lead, trail));
        if (/^\p{Script=Han}$/u.test(text)) found.push(text);
      }
    }
  }
  return found;
}

const latin = Array.from({ length: 0x17f - 0x20 }, (_, i) => String.fromCharCode(0x20 + i)).filter(
  (character) => !/[\u007f-\u009f\u00ad]/.test(character),
);
const marks =
  '–—―‘’“”…•·‰′″※℃№™←↑→↓√∞≈≠≤≥○●□■△▲▽▼◇◆☆★♀♂♪♡♥€￥①②③④⑤⑥⑦⑧⑨⑩' + '、。〃々〈〉《》「」『』【】〔〕〖〗〇';
const namesText = JSON.stringify([nicknames, letters]);
const fullWidth = Array.from({ length: 0x5e }, (_, i) => String.fromCharCode(0xff01 + i));
/** What the loading screen and the boxes over it say before anything else has arrived. */
const firstTexts = /^(loading_|drawui_|layout_(guestLogin|updateFailed|retry|playOn)|serverConnctError)/;
const first = [...allTexts()]
  .filter(([key]) => firstTexts.test(key))
  .flatMap(([, text]) => [...Object.values(text).join('')]);

/** Whatever the game says anywhere, names that it makes up included. */
export const spoken: ReadonlySet<string> = new Set(
  [...allTexts().values()].flatMap((text) => [...Object.values(text).join('')]).concat([...namesText]),
);

/** What the game says in a language. */
const textsIn = (language: Language): string =>
  [...allTexts().values()]
    .map((text) => text[language])
    .join('')
    .replaceAll(/\s/g, '');

export interface FontPart {
  name: string;
  characters: readonly string[];
}

/** The parts hold no character twice. */
export function fontParts(): FontPart[] {
  const taken = new Set<string>();
  const part = (name: string, characters: Iterable<string>): FontPart => {
    const fresh = [...new Set(characters)].filter((character) => !taken.has(character));
    for (const character of fresh) taken.add(character);
    return { name, characters: fresh };
  };
  return [
    part('first', [...latin, ...marks, ...fullWidth, ...first]),
    // Players wait for what they are going to read. The rest comes with names and letters that others write.
    part('simplified', textsIn('zh')),
    part('traditional', textsIn('zh_tw')),
    part('common', charactersOf('gb2312', [0xb0, 0xd7], [[0xa1, 0xfe]])),
    part(
      'common_traditional',
      charactersOf(
        'big5',
        [0xa4, 0xc6],
        [
          [0x40, 0x7e],
          [0xa1, 0xfe],
        ],
      ),
    ),
    part('rare', charactersOf('gb2312', [0xd8, 0xf7], [[0xa1, 0xfe]])),
    part(
      'others',
      [...spoken].filter((character) => !/\s/.test(character)),
    ),
  ].filter(({ characters }) => characters.length > 0);
}
