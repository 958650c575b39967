/** Colours are written "#rrggbb". */
export type Colour = string;

const channels = (colour: Colour): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** So much of the second colour in the first. */
export const mix = (first: Colour, second: Colour, share: number): Colour => {
  const from = channels(first);
  const to = channels(second);
  const mixed = from.map((value, index) => Math.round(value + (to[index]! - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};

export const lighter = (colour: Colour, share: number): Colour => mix(colour, '#fff6e0', share);

/** Shadows lean towards a warm plum, so that nothing turns grey. */
export const darker = (colour: Colour, share: number): Colour => mix(colour, '#56233a', share);

const lines = new Map<Colour, Colour>();

/** The outline that belongs to a fill. Kept, since every shape asks for it. */
export const lineOf = (colour: Colour): Colour => {
  const line = lines.get(colour) ?? mix(darker(colour, 0.42), '#7a3b2c', 0.38);
  lines.set(colour, line);
  return line;
};
