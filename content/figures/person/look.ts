/*
 * Describes a person as plain data, which the drawing code turns into pictures. Skin and hair
 * colours are chosen by name from the tables here, while clothes, hats and glasses take any colour
 * directly.
 */
import type { Colour } from '#content/figures/kit/colour';
import type { Bottom, Top } from './clothes';
import type { HairStyle } from './hair';
import type { HatStyle } from './hats';

/** Everything that tells one person from another. What is left out takes a plain default. */
export interface Look {
  build?: Build;
  skin?: keyof typeof skins;
  /**
   * Hair and top are the only required entries; a bald person still names a hair colour, which the
   * brows and beard use.
   */
  hair: [style: HairStyle, colour: keyof typeof hairColours];
  face?: FaceLook;
  top: [style: Top, colour: Colour, trim?: Colour];
  bottom?: [style: Bottom, colour: Colour];
  shoes?: Colour;
  hat?: [style: HatStyle, colour: Colour, trim?: Colour];
  /** Worn over the top. */
  apron?: Colour;
  extras?: Extra[];
}

export type Build = 'adult' | 'child' | 'elder' | 'stout' | 'tall';

export interface FaceLook {
  eyes?: 'round' | 'lashes' | 'gentle';
  brows?: 'soft' | 'bold' | 'bushy';
  beard?: 'moustache' | 'goatee' | 'full' | 'stubble';
  /**
   * The colour of the frame; setting it is what puts the glasses on.
   */
  glasses?: Colour;
  freckles?: boolean;
}

export type Extra = 'scarf' | 'bowTie' | 'satchel' | 'necklace' | 'badge' | 'towel' | 'backpack';

/**
 * The keys are the names a look may use, so renaming one breaks the looks that mention it.
 */
export const skins = {
  fair: '#ffe0c6',
  light: '#fbd0ac',
  tan: '#eeb68a',
  brown: '#c98d62',
  dark: '#9a6344',
} as const;

export const hairColours = {
  black: '#43363d',
  umber: '#5e4037',
  chestnut: '#8a5137',
  ginger: '#d57a3f',
  blond: '#f0c069',
  grey: '#b9b1ad',
  white: '#efe8de',
  plum: '#7d4a68',
  teal: '#3f7d7c',
  rose: '#e08a92',
} as const;
