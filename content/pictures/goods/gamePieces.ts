/** The pieces of the mini-games' boards. Each game's family has one light and as many colours as kinds. */
import { box, circle } from '#content/pictures/draw/paths';
import { down, drawing, shape } from '#content/pictures/draw/svg';
import { emoji, inFolder, type PictureList, type PictureSource, together } from '#content/pictures/source';

const cell = 88;

/** A piece on a disc of its own colour, so that it is told apart at arm's length. */
function onDisc(code: string, light: string, deep: string): PictureSource {
  const disc = drawing(
    cell,
    cell,
    shape(circle(44, 47, 39), { fill: deep }),
    shape(circle(44, 43, 39), { fill: light }),
    shape(circle(44, 43, 35), { stroke: '#ffffff', width: 3, opacity: 0.55 }),
  );
  return {
    size: [cell, cell],
    scale: 1.5,
    layers: [
      { picture: { svg: disc }, x: 0, y: 0 },
      { picture: emoji(code), x: 13, y: 11, width: 62 },
    ],
  };
}

const match3: PictureList = {
  low_1: onDisc('1f425', '#fff0b0', '#e6b93c'),
  low_2: onDisc('1f438', '#cdeeb0', '#6fae45'),
  low_3: onDisc('1f43b', '#f0d2b4', '#a9714a'),
  low_4: onDisc('1f98a', '#ffd0b3', '#e07a3f'),
  high_1: onDisc('1f403', '#c9d6f2', '#6079b8'),
  high_2: onDisc('1f36c', '#ffcfe2', '#d9578f'),
  high_3: onDisc('1f965', '#e2d6ff', '#8a66cf'),
  high_4: onDisc('1f366', '#c4f3ff', '#2fa5cf'),
  tile: {
    svg: drawing(
      cell,
      cell,
      shape(box(2, 2, cell - 4, cell - 4, 16), { fill: '#b9824e' }),
      shape(box(3, 4, cell - 6, cell - 7, 15), { fill: down('#d9a873', [1, '#cd985f']) }),
    ),
  },
};

const medals: PictureList = {
  1: emoji('1f947'),
  2: emoji('1f948'),
  3: emoji('1f949'),
  cup: emoji('1f3c6'),
};

export const gamePieces: PictureList = {
  ...inFolder('restaurant/xxl', together('match three', match3)),
  ...inFolder('restaurant/medal', together('medals', medals)),
};
