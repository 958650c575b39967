/** How wide and tall the game's font draws. Widths are shares of the font size. */
export interface FontMetrics {
  widthOf(character: string): number;
  /** From the baseline up and down. */
  ascent: number;
  descent: number;
}

/** Until the real figures are in: square Chinese characters, narrower others. */
const rough: FontMetrics = {
  widthOf: (character) => (character.codePointAt(0)! > 0x2e7f ? 1 : 0.56),
  ascent: 0.88,
  descent: 0.22,
};

/** The font in use. The same figures hold in the browser and in Node.js, so a text has one width everywhere. */
export const font = {
  family: 'sans-serif',
  metrics: rough,
};

export const widthOfText = (text: string, size: number): number => {
  let width = 0;
  for (const character of text) width += font.metrics.widthOf(character);
  return width * size;
};
