/** Furniture and scenery of both maps, by the names of the facility table. */
import { figureRigs } from '#content/figures/index';
import type { Pen } from '#content/figures/kit/pen';
import { still } from '#content/figures/kit/still';
import { belt as beltTable, footOf, furniture, pass, scenicGround } from '#content/layout/furniture';
import { type DrawnPicture, inFolder, type PictureList, together } from '#content/pictures/source';
import { facilityShowType } from '#content/tables/places/facilityKinds';
import { boards } from './boards';
import { decorations } from './decorations';
import { type Finish, fewWoods, stones, woods } from './finishes';
import * as scenery from './scenery';
import { plate } from './shapes';
import { type Standing, standing } from './standing';
import * as stations from './stations';
import * as tables from './tables';

/**
 * One entry here yields a picture for each item of its finishes. The item's place in that list,
 * counted from 1, becomes the look number in the name, so reordering a list of finishes changes
 * which name shows which look.
 */
interface Piece extends Standing {
  finishes: Finish[];
  draw: (pen: Pen, finish: Finish) => void;
}

/**
 * The fifth argument overrides the ground size of the furniture table. The default is read only
 * when that argument is left out, so a show type that is missing from the table then fails while
 * the module loads.
 */
const piece = (
  showType: number,
  height: number,
  finishes: Finish[],
  draw: Piece['draw'],
  size = furniture[showType]!.size,
): [string, Piece] => [`fa_1_${showType}`, { size, height, finishes, draw }];

/**
 * Handing over the very array woods marks a piece as rich for companyOf, which compares by
 * identity; a slice of it, as for the notice board, is a new array and does not count. Every kind
 * that has seats in the furniture table needs an entry here, because its stools borrow the
 * finishes.
 */
const pieces = Object.fromEntries([
  piece(0, 56, fewWoods, stations.restBench, [50, 100]),
  piece(1, 74, woods, stations.frontCounter),
  piece(2, 80, woods.slice(0, 1), stations.noticeBoard, [40, 70]),
  piece(3, 54, woods, tables.forTwo),
  piece(4, 62, woods, tables.forFour),
  piece(5, 58, woods, tables.forSix),
  piece(6, 70, fewWoods, tables.banquet),
  piece(9, 46, stones, tables.hotPot),
  piece(12, 14, fewWoods, tables.beltSeat, [50, 50]),
  piece(20, 84, fewWoods, stations.cleaners),
  piece(21, 74, woods, stations.waiters),
  piece(24, 140, stones, stations.coldStore),
  piece(26, 62, fewWoods, stations.choppingBlock),
  piece(28, 128, fewWoods, stations.stage),
  piece(29, 66, stones, stations.teaBench),
  piece(30, 126, fewWoods, stations.teaCounter),
  piece(31, 84, stones, stations.research),
  piece(32, 56, fewWoods, tables.teaForOne),
  piece(33, 50, fewWoods, tables.teaForTwo),
]);

/** What guests sit on, as fine as their table. */
const stools = Object.fromEntries(
  Object.keys(furniture)
    .filter((showType) => furniture[Number(showType)]!.seats)
    .map((showType) => `fa_1_${showType}`)
    .map((table): [string, Piece] => [
      `stool_${table}`,
      { size: [44, 44], height: 18, finishes: pieces[table]!.finishes, draw: tables.seat },
    ]),
);

/** The belt between the buffet's seats; its lists show it too. */
const belt: Piece = { size: beltTable.size, height: 76, finishes: fewWoods, draw: tables.belt };

/**
 * Kind 3 in its first finish is named fa_1_3_1, and its stool stool_fa_1_3_1. The rest pattern
 * leaves size and height as the form, while the finish is bound into the drawing function.
 */
const finished: Record<string, DrawnPicture> = Object.fromEntries(
  Object.entries({ ...pieces, ...stools, fa_1_12_belt: belt }).flatMap(
    ([name, { finishes, draw, ...form }]) =>
      finishes.map((finish, i) => [`${name}_${i + 1}`, standing(form, (pen) => draw(pen, finish))]),
  ),
);

/**
 * Views have a square ground and a single look. Their ending _1 matters: closed looks for it when
 * it derives the plans.
 */
const view = (name: keyof typeof scenicGround, height: number, draw: (pen: Pen) => void) => {
  const side = scenicGround[name];
  return [`${name}_1`, standing({ size: [side, side], height }, draw)];
};
const views: Record<string, DrawnPicture> = Object.fromEntries([
  view('scenic_path', 60, scenery.lanternPath),
  view('scenic_koi', 12, scenery.koiPond),
  view('scenic_arbour', 118, scenery.arbour),
  view('scenic_cats', 150, scenery.catTree),
  view('scenic_pavilion', 172, scenery.pavilion),
  view('scenic_swing', 176, scenery.treeSwing),
]);

/** What moves on the map stands still in lists, and while it is closed: so wide, and so high above its point. */
const figure = (
  name: string,
  animation: string,
  [width, top]: readonly [number, number],
  foot = footOf(furniture[Number(name.split('_')[2])]!.size),
): [string, DrawnPicture] => [
  name,
  {
    svg: still(figureRigs[`spines_new/${name}`]!(), animation, 0.3, [-width / 2, -top, width, top + foot]),
    scale: 2,
  },
];

/**
 * The underscore after the name keeps a short name from catching longer ones: fa_1_13_ matches
 * fa_1_13_2 but not fa_1_130_1.
 */
const levels = (...names: string[]): string[] =>
  Object.keys(figureRigs)
    .filter((path) => names.some((name) => path.startsWith(`spines_new/${name}_`)))
    .map((path) => path.split('/')[1]!);

/**
 * The mills pass their foot of 68 themselves, since their names hold no furniture number as third
 * part and the default in figure would fail on them.
 */
const stills: Record<string, DrawnPicture> = Object.fromEntries([
  ...levels('fa_1_13', 'fa_1_14', 'fa_1_15', 'fa_1_16').map((name) => figure(name, 'cook', [160, 142])),
  ...levels('fa_1_22').map((name) => figure(name, 'wait', [132, 106])),
  ...levels('fa_1_23').map((name) => figure(name, 'idle', [124, 124])),
  ...levels('mill').map((name) => figure(name, 'idle', [260, 184], 68)),
  ...['fa_1_25_1', 'fa_1_27_1'].map((name) => figure(name, 'work', [160, 86])),
]);

/** What the drum stands on, below its figure. */
const podiums: PictureList = Object.fromEntries(
  fewWoods.map((finish, i) => [
    `fa_1_22_${i + 1}_stand`,
    standing({ size: [104, 104], height: 14 }, (pen) => stations.podium(pen, finish)),
  ]),
);

/** What has one look only. */
const others: PictureList = {
  ...together('kitchen', { pass: standing({ size: pass.size, height: 118 }, stations.pass) }),
  ...together('facility 12', {
    belt_feed: standing({ size: beltTable.feed.size, height: 92 }, tables.beltFeed),
    belt_plate: standing({ size: [24, 24], height: 8, centred: true }, (pen) => plate(pen, [0, 0, 0], 40)),
  }),
  ...together('facility 9', {
    hot_pot_food: standing(
      { size: furniture[facilityShowType.huoguoTable1]!.size, height: 60 },
      tables.hotPotFood,
    ),
  }),
};

/**
 * Whatever is in here and ends in _1 gets a closed plan, except kind 12. Podiums and the single
 * looks stay outside and get none.
 */
const all: Record<string, DrawnPicture> = { ...finished, ...views, ...stills };

/** A place that is still closed shows what will stand there, pale as a plan on the floor. */
function planned({ svg }: DrawnPicture): DrawnPicture {
  // The split needs an svg that starts with its root tag and ends exactly in the closing tag: head
  // runs to the first bracket, and body is the rest without the last six characters.
  const [head, body] = [
    svg.slice(0, svg.indexOf('>') + 1),
    svg.slice(svg.indexOf('>') + 1, -'</svg>'.length),
  ];
  // Each row mixes red, green, blue and alpha and adds a constant. Black becomes 0.44, 0.41, 0.36
  // and white 0.98, 0.94, 0.86, so contrast shrinks to a warm, light range; alpha drops to 0.62.
  const pale =
    '<filter id="pale" x="0" y="0" width="1" height="1"><feColorMatrix values="0.16 0.3 0.08 0 0.44 0.15 0.3 0.08 0 0.41 0.14 0.28 0.08 0 0.36 0 0 0 0.62 0"/></filter>';
  return { svg: `${head}${pale}<g filter="url(#pale)">${body}</g></svg>`, scale: 1 };
}

/**
 * Replacing the last character turns fa_1_3_1 into fa_1_3_0. Kind 12 is skipped because its closed
 * seats come as stacks of one to three pieces, with the count as a further number.
 */
const closed: PictureList = Object.fromEntries([
  ...Object.entries(all)
    .filter(([name]) => name.endsWith('_1') && !name.startsWith('fa_1_12'))
    .map(([name, picture]) => [name.replace(/1$/, '0'), planned(picture)]),
  ...[1, 2, 3].map((pieceCount) => [
    `fa_1_12_0_${pieceCount}`,
    standing({ size: [50, 50], height: 42 }, (pen) => tables.stackedSeat(pen, pieceCount)),
  ]),
]);

/** Of the many looks of tables and counters, two neighbours come together. */
const looksTogether = 2;

/** Kinds of things that stand near each other. */
const rooms: Record<string, readonly number[]> = {
  forecourt: [0, 2, 20, 22],
  kitchen: [24, 25, 26, 27],
  'tea house': [29, 30, 31, 32, 33],
};

/**
 * The pattern is not anchored, so a stool is grouped with its table: stool_fa_1_3_2 gives kind 3,
 * look 2. Without a match both numbers are undefined.
 */
function companyOf(name: string): string {
  const [, kind, look] = /fa_1_(\d+)_(\d+)/.exec(name)?.map(Number) ?? [];
  // Plans are sorted out first, or fa_1_24_0 would land among the finished kitchen things.
  if (look === 0 || name.endsWith('_0')) return furniture[kind!]?.seats ? 'plans of tables' : 'plans';
  // This has to precede the next test, because mills have no kind and would otherwise stand alone
  // under their own names.
  if (stills[name]) return 'still facilities';
  if (kind === undefined) return name;
  const room = Object.keys(rooms).find((room) => rooms[room]!.includes(kind));
  const isRich = pieces[`fa_1_${kind}`]?.finishes === woods;
  // Looks 1 and 2 of kind 3 give facility 3 1, looks 3 and 4 give facility 3 2. Kinds 9 and 12 are
  // not rich, so they get the same plain names that others passes to together.
  return room ?? `facility ${kind}${isRich ? ` ${Math.ceil(look! / looksTogether)}` : ''}`;
}

/**
 * The picture is spread last, so a seenWith it already carries wins over the one worked out from
 * its name.
 */
const furnishings: PictureList = Object.fromEntries(
  Object.entries({ ...all, ...podiums, ...others, ...closed }).map(([name, picture]) => [
    name,
    { seenWith: companyOf(name), ...picture },
  ]),
);

export const house: PictureList = {
  ...inFolder('restaurant/tables', furnishings),
  ...inFolder('restaurant/room', together('boards', boards)),
  ...decorations,
};
