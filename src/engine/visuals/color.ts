/** A colour as 0xrrggbb. */
export type Color = number;

export const white: Color = 0xffffff;

/** Reads "#rrggbb" or "#rrggbbaa"; the last pair, opacity, is left to the node. */
export function colorFromHex(text: string): Color {
  const digits = /^#?([0-9a-f]{6})(?:[0-9a-f]{2})?$/i.exec(text.trim())?.[1];
  if (!digits) throw new Error(`"${text}" is no colour`);
  return Number.parseInt(digits, 16);
}

export const colorToHex = (color: Color): string => `#${color.toString(16).padStart(6, '0')}`;
