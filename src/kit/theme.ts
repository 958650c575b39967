import { ink, palette } from '#content/pictures/palette';
import { type Color, colorFromHex, white } from '#engine';

/** What all screens look like: colours, texts and the pictures that are stretched. */

export const colors = {
  /** On paper. */
  dark: colorFromHex(ink.dark),
  plain: colorFromHex(ink.plain),
  faint: colorFromHex(ink.faint),
  good: colorFromHex(ink.good),
  bad: colorFromHex(ink.bad),
  white,
  gold: colorFromHex(palette.honey.light),
} as const satisfies Record<string, Color>;

/** Outlines of white texts, named after what they stand on. */
export const outlines = {
  green: colorFromHex(palette.leaf.edge),
  yellow: colorFromHex(palette.honey.edge),
  blue: colorFromHex(palette.sky.edge),
  red: colorFromHex(palette.tomato.edge),
  gray: colorFromHex(palette.stone.edge),
  spruce: colorFromHex(palette.spruce.edge),
  wood: colorFromHex(palette.wood.edge),
} as const satisfies Record<string, Color>;

export interface TextStyle {
  size: number;
  color: Color;
  outline?: Color;
  outlineWidth?: number;
  lineHeight?: number;
}

export const textStyles = {
  /** On ribbons. */
  title: { size: 38, color: white, outline: outlines.spruce, outlineWidth: 4 },
  // On paper.
  heading: { size: 30, color: colors.dark },
  name: { size: 26, color: colors.dark },
  body: { size: 24, color: colors.plain, lineHeight: 1.35 },
  small: { size: 20, color: colors.plain, lineHeight: 1.3 },
  hint: { size: 20, color: colors.faint },
  // On wood, pictures and the map.
  light: { size: 24, color: white, outline: outlines.wood },
  count: { size: 22, color: white, outline: outlines.wood, outlineWidth: 2.5 },
  big: { size: 44, color: colors.gold, outline: outlines.yellow, outlineWidth: 5 },
} as const satisfies Record<string, TextStyle>;

export type TextStyleName = keyof typeof textStyles;

export type ButtonColor = 'green' | 'yellow' | 'blue' | 'red' | 'plain' | 'gray';

/** Plates on which contents stand. */
export type PlateLook = 'card' | 'card_on' | 'card_off' | 'card_green' | 'well' | 'tip' | 'bubble';
