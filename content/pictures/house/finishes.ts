import type { Colour } from '#content/figures/kit/colour';

/** Colours of a piece of furniture, and how it is made. */
export interface Finish {
  body: Colour;
  top: Colour;
  trim: Colour;
  cloth: Colour;
  /** 1: of planks or plain stone, 2: woven or glazed, 3: inlaid. */
  make: 1 | 2 | 3;
}

const finish = (make: Finish['make'], body: Colour, top: Colour, trim: Colour, cloth: Colour): Finish => ({
  body,
  top,
  trim,
  cloth,
  make,
});

/** One for each level, as the table of facilities names them: from spruce to starlight. */
export const woods: Finish[] = [
  finish(1, '#c58a52', '#e8b778', '#9a6136', '#e5664c'),
  finish(1, '#d6c09c', '#f8edd6', '#a48a68', '#6fa35a'),
  finish(2, '#a8b25c', '#e0e2a0', '#7b893f', '#e08a3c'),
  finish(1, '#d4854a', '#f4c18d', '#a75a32', '#3f86a8'),
  finish(2, '#dcae62', '#f5dba0', '#a5713a', '#4f9d8f'),
  finish(1, '#a67846', '#d8b07c', '#745130', '#b8483c'),
  finish(1, '#b65f4a', '#e29d7c', '#84392f', '#f0c468'),
  finish(1, '#7d5641', '#ab7f60', '#553729', '#5f9a78'),
  finish(3, '#74b7a2', '#dcf3e6', '#eab94c', '#c9506a'),
  finish(3, '#75604f', '#b8946c', '#dfae44', '#2f7480'),
  finish(3, '#8c3d3f', '#bf6a62', '#e4b564', '#f3dca8'),
  finish(3, '#d9a03c', '#f9e096', '#b87424', '#a83c4c'),
  finish(3, '#4f90b8', '#c4e7f2', '#f0c860', '#e87a8a'),
  finish(3, '#5c5698', '#d2ccf5', '#f6d870', '#8a5fb8'),
];

/** What is upgraded less often, or seen less, shows every few levels what it has become: spruce, rattan, celadon. */
export const fewWoods = [woods[0]!, woods[4]!, woods[8]!];

/** Creek stone, terracotta, white jade. */
export const stones: Finish[] = [
  finish(1, '#b0a497', '#dad1c3', '#857a70', '#e5664c'),
  finish(2, '#cf7f55', '#f0bd92', '#f3dcb0', '#4f9db3'),
  finish(3, '#c9dccf', '#f6faf2', '#eab94c', '#8f6fb8'),
];
