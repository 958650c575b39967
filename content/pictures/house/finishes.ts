import type { Colour } from '../../figures/kit/colour';

/** Colours of a piece of furniture; finer levels get finer ones. */
export interface Finish {
  body: Colour;
  top: Colour;
  trim: Colour;
  cloth: Colour;
  /** 1 is plain, 3 is splendid. */
  level: number;
}

/** Spruce, rattan, celadon. */
export const woods: Finish[] = [
  { body: '#c58a52', top: '#e8b778', trim: '#9a6136', cloth: '#e5664c', level: 1 },
  { body: '#dcae62', top: '#f5dba0', trim: '#a5713a', cloth: '#4f9d8f', level: 2 },
  { body: '#74b7a2', top: '#dcf3e6', trim: '#eab94c', cloth: '#c9506a', level: 3 },
];

/** Creek stone, terracotta, white jade. */
export const stones: Finish[] = [
  { body: '#b0a497', top: '#dad1c3', trim: '#857a70', cloth: '#e5664c', level: 1 },
  { body: '#cf7f55', top: '#f0bd92', trim: '#f3dcb0', cloth: '#4f9db3', level: 2 },
  { body: '#c9dccf', top: '#f6faf2', trim: '#eab94c', cloth: '#8f6fb8', level: 3 },
];
