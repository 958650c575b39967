import metrics from './metrics.gen.json';

const { family, ascent, descent } = metrics;

/** Widths of single characters as shares of the font size; all others are square. */
const widths = new Map(
  Object.entries(metrics.widths).flatMap(([thousandths, characters]) =>
    [...characters].map((character) => [character, Number(thousandths) / 1000] as const),
  ),
);

/** The game's font. Its figures ship with the game, so that a text is as wide in Node.js as in the browser. */
export const font = { family, ascent, descent };

export function widthOfText(text: string, size: number): number {
  let width = 0;
  for (const character of text) width += widths.get(character) ?? 1;
  return width * size;
}

/** The font's letters. A browser fetches them in parts, each when a text first needs it; elsewhere they are there. */
export const letters = {
  /** Has a text's letters ready to be drawn. */
  load: async (_text: string): Promise<void> => {},
};
