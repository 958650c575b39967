/** The ground of the restaurant: house, garden, street and the country around. */
import type { Pen } from '#content/figures/kit/pen';
import { around, type Ground, ground, isOn, type Spot } from '#content/layout/plan';
import * as restaurant from '#content/layout/restaurant';
import { dice } from '#content/pictures/draw/textures';
import { blossom, bush, flowerBed, leafy, rock, spruce } from '#content/pictures/house/garden';
import { lantern } from '#content/pictures/house/shapes';
import { fills } from './floors';
import { grow, type MayStand, meadow, strew } from './nature';
import { Painting } from './painting';
import { rockingChair, roundSeat } from './restSeats';
import { boat, cottage, duck } from './village';
import { lowWall, pickets, type Run, type WallLook, wall } from './walls';

const { floors } = restaurant;
type FloorName = keyof typeof floors;

/**
 * It runs along b as far as the street does, from -1500 to 5200, and is 190 wide.
 */
const canal: Ground = { from: [3600, -1500], to: [3790, 5200] };
/**
 * `reach` is the mean radius; the shore swings around it, so anything that keeps clear of the pond
 * needs a margin.
 */
const pond = { spot: [-110, 200] as Spot, reach: 250 };

interface Surface {
  fill: string;
  edge: string;
  /** How far it rises above the grass. */
  step?: number;
  /**
   * Radius of the corners, 6 where nothing is given.
   */
  round?: number;
}

/**
 * Shared by the garden paths and by the tracks into the country, so that they look alike where
 * they meet.
 */
const path: Surface = { fill: fills.sand, edge: '#cfae74', round: 26 };
const surfaces: Record<FloorName, Surface> = {
  street: { fill: fills.cobbles, edge: '#8d8276' },
  forecourt: { fill: fills.flagstones, edge: '#a89880', round: 18 },
  gardenPath: path,
  hall: { fill: fills.hall, edge: '#8a5332', step: 12 },
  kitchen: { fill: fills.kitchen, edge: '#8a6a50', step: 12 },
  pantryPath: path,
  buffet: { fill: fills.buffet, edge: '#9a6d40', step: 12 },
  buffetPath: path,
  teaTerrace: { fill: fills.tea, edge: '#9a8768', step: 8 },
  teaPath: path,
  stageTerrace: { fill: fills.deck, edge: '#7a4a2e', step: 8 },
  stagePath: path,
  wheelYard: { fill: fills.flagstones, edge: '#a89880', round: 30 },
  wheelPath: path,
  restGarden: { fill: fills.deck, edge: '#7a4a2e', round: 24, step: 8 },
  restPath: path,
};
/** Paths lie below the floors that they lead to; the street runs on to both ends of the map. */
const order = (Object.keys(surfaces) as FloorName[]).sort(
  (p, q) => (surfaces[p].step ?? 0) - (surfaces[q].step ?? 0),
);
/**
 * Only the b range is stretched; the width still follows the layout.
 */
const streetEnds: Ground = { from: [floors.street.from[0], -1500], to: [floors.street.to[0], 5200] };
const extent = (name: FloorName): Ground => (name === 'street' ? streetEnds : (floors[name] as Ground));

/**
 * Draws one floor as a pile of rectangles, from the bottom up: shadow, the sides of the step, rim,
 * surface and an inner line for raised floors. The surface keeps its true place and the step hangs
 * below it. With a step of 12 the sides are four copies moved by 12, 9, 6 and 3; with 8 they are
 * three, moved by 8, 5 and 2. The shadow of the highest floor is moved by 21, which stays within
 * the margin of 30 that `lay` adds to its bounds. A larger step must not outgrow that margin, or
 * tiles would cut it off.
 */
function layFloor(
  painting: Painting,
  { from, to }: Ground,
  { fill, edge, step = 0, round = 6 }: Surface,
): void {
  const [x, y, width, height] = [from[0], from[1], to[0] - from[0], to[1] - from[1]];
  // `grown` widens the rectangle on all sides, or narrows it when negative; `moved` shifts it
  // along both axes alike.
  const box = (grown: number, moved: number, attributes: string) =>
    `<rect x="${x - grown + moved}" y="${y - grown + moved}" width="${width + grown * 2}" height="${height + grown * 2}" rx="${round}" ${attributes}/>`;
  // Long floors are laid in pieces, so that a tile draws no more than it shows.
  painting.lay(
    from,
    to,
    [
      box(2, step + 9, 'fill="#2f5a3a" opacity="0.22"'),
      // Moving along both axes of the ground is moving down on the picture.
      ...Array.from({ length: Math.ceil(step / 3) }, (_, index) =>
        box(3, step - index * 3, `fill="${edge}"`),
      ),
      box(3, 0, `fill="${edge}"`),
      box(0, 0, `fill="${fill}"`),
      step ? box(-5, 0, `fill="none" stroke="${edge}" stroke-width="3" opacity="0.5"`) : '',
    ].join(''),
  );
}

const house: WallLook = { height: 128, plaster: '#fbecd0', wood: '#b97a48' };
const galley: WallLook = { height: 128, plaster: '#eef1e4', wood: '#6fa392' };

/** Walls in pieces of about the same length; each may show something. */
function raise(
  painting: Painting,
  run: Run,
  [a, b]: Spot,
  long: number,
  look: WallLook,
  shows: WallLook['shows'][],
): void {
  // The number of entries in `shows` sets the length of a piece: 460 with four entries gives
  // pieces of 115. An undefined entry leaves a plain wall but still takes its place.
  const piece = long / shows.length;
  shows.forEach((shown, index) => {
    const spot: Spot = run === 'a' ? [a + index * piece, b] : [a, b + index * piece];
    // A piece ends `piece / 2` lower on the picture than it starts, so it is sorted by its lower
    // end. Run a leads to the right and run b to the left; the same reach on both sides serves
    // either.
    painting.put(
      spot,
      { left: piece + 30, up: look.height + 30, down: piece / 2 + 30 },
      (pen) => wall(pen, run, piece, { ...look, ...(shown && { shows: shown }) }),
      piece / 2,
    );
  });
}

/**
 * Divides a low barrier into equal pieces of at most 150: 408 becomes three of 136, and 196 two of
 * 98. Unlike the pieces of `raise`, these are sorted by their upper end, so what stands beside the
 * middle of a piece is painted over it.
 */
function fenceOff(
  painting: Painting,
  run: Run,
  [a, b]: Spot,
  long: number,
  draw: (pen: Pen, run: Run, long: number) => void,
): void {
  const count = Math.ceil(long / 150);
  const piece = long / count;
  for (let index = 0; index < count; index++)
    painting.put(
      run === 'a' ? [a + index * piece, b] : [a, b + index * piece],
      { left: piece + 20, up: 80, down: piece / 2 + 20 },
      (pen) => draw(pen, run, piece),
    );
}

/**
 * Puts up the walls and fences. Those placed at a floor's `from` corner run along its two upper
 * edges, where they stand behind the room and do not hide it. The lengths and some of the starts
 * are plain numbers, so they must be adjusted by hand when a floor in the layout moves or changes
 * size.
 */
function buildHouse(painting: Painting): void {
  const { hall, kitchen, buffet, teaTerrace } = floors;
  const white = (pen: Pen, run: Run, long: number) => pickets(pen, run, long, '#fff8ea');
  const half = (pen: Pen, run: Run, long: number) => lowWall(pen, run, long, '#c98f5a', true);

  raise(painting, 'a', [hall.from[0], hall.from[1]], 460, house, ['window', 'picture', 'window', 'lantern']);
  // The second stretch of the same wall ends at 2066, and the low wall goes on from 2074. The
  // space between the first stretch and 1716 stays open.
  raise(painting, 'a', [1716, hall.from[1]], 350, house, ['window', 'clock', 'window']);
  fenceOff(painting, 'a', [2074, hall.from[1]], 196, half);
  // It begins 12 further along, clear of the corner where the high wall starts. The next one
  // starts at 1800, which leaves a gap between the two.
  fenceOff(painting, 'b', [hall.from[0], hall.from[1] + 12], 408, half);
  fenceOff(painting, 'b', [hall.from[0], 1800], 240, half);

  raise(painting, 'a', [kitchen.from[0], kitchen.from[1]], 560, galley, [
    'shelf',
    'window',
    'pans',
    'window',
    'shelf',
  ]);
  raise(painting, 'b', [kitchen.from[0], kitchen.from[1]], 1130, galley, [
    'window',
    'pans',
    'shelf',
    'window',
    'clock',
    'window',
    'shelf',
    'pans',
    'window',
  ]);

  // The buffet has the look of the house but is 20 lower.
  raise(painting, 'a', [buffet.from[0], buffet.from[1]], 640, { ...house, height: 108 }, [
    'lantern',
    'window',
    'ivy',
    'window',
    'lantern',
  ]);
  raise(painting, 'b', [buffet.from[0], buffet.from[1]], 330, { ...house, height: 108 }, [
    'window',
    'picture',
    'window',
  ]);

  fenceOff(painting, 'b', [teaTerrace.from[0], teaTerrace.from[1]], 480, white);
  fenceOff(painting, 'a', [teaTerrace.from[0], teaTerrace.from[1]], 580, white);
}

/** Where the staff put up their feet. */
function rest(painting: Painting): void {
  // Rest spots and their seats are points of the map, with y up; `spotOf` turns them into pieces
  // of ground, which is what `put` expects.
  const { restSpots } = restaurant;
  const spotOf = ground(restaurant.origin);
  // The second spot is skipped because nothing is drawn at its own point, only at its seats.
  const [hotSpring, , hammocks, woodpile, terrace] = [150001, 150002, 150003, 150004, 150005].map((id) =>
    spotOf(restSpots[id]!.point),
  );
  // Draws one thing at each seat of a rest spot. Every seat is a thing of its own, so it is sorted
  // separately against what stands around it.
  const seat = (id: number, draw: (pen: Pen, index: number) => void): void => {
    restSpots[id]!.seats.forEach((place, index) => {
      painting.put(spotOf(place), { left: 50, up: 80 }, (pen) => draw(pen, index));
    });
  };
  painting.put(hotSpring!, { left: 130, up: 80, down: 80 }, (pen) => {
    pen
      .ellipse(0, 2, 212, 104, '#9a8f82')
      .ellipse(0, -3, 190, 90, '#7fd0d0')
      .ellipse(0, 4, 176, 74, '#a9e6e2', { line: 0 });
    // Thirteen stones on a flattened ring around the water, in three sizes by turns: 32, 37 and
    // 42. They come after the water so that they cover its rim, and the steam comes after them.
    for (let stone = 0; stone < 13; stone++) {
      const turn = (stone / 13) * Math.PI * 2;
      rock(pen, Math.cos(turn) * 102, Math.sin(turn) * 48 + 4, 32 + (stone % 3) * 5, '#c4bcae');
    }
    pen.line(
      'M-40 -6q-8 -12 0 -22t0 -22M20 -14q-8 -12 0 -22t0 -22M54 4q-7 -10 0 -18t0 -18',
      '#ffffff',
      7,
      0.4,
    );
  });
  // The first chair looks to the lower right, the others to the lower left.
  seat(150002, (pen, index) => rockingChair(pen, index === 0 ? 1 : -1));
  // The two trees at -78 and 78 hold the cloth, whose ends lie at -72 and 70; move them together.
  painting.put(hammocks!, { left: 110, up: 170 }, (pen) => {
    spruce(pen, -78, 4, 150, 1);
    leafy(pen, 78, -10, 140, '#8fca6a');
    pen.path('M-72 -40Q0 14 70 -50Q6 -2 -72 -40Z', '#f2b95c');
    pen.line('M-50 -28Q-4 10 48 -32', '#e5664c', 4);
  });
  seat(150004, (pen) => roundSeat(pen, '#a8703f', '#f0cf9a'));
  // Behind those who sit there.
  painting.put([woodpile![0] - 52, woodpile![1] - 52], { left: 80, up: 70 }, (pen) => {
    for (const [x, y] of [
      [-34, 0],
      [-10, 6],
      [14, 12],
      [-22, -16],
      [2, -10],
      [-10, -30],
    ] as const) {
      // A log runs 42 to the right and 21 up, which is straight back along b. Its cut end is
      // painted after the bar, to close it at the front.
      pen.bar([x, y], [x + 42, y - 21], 21, '#a8703f');
      pen
        .ellipse(x, y, 20, 22, '#f0cf9a')
        .ellipse(x, y, 10, 11, '#f0cf9a', { lineColour: '#c98f58', line: 1.4 });
    }
  });
  // The rug goes through `spread`, which sorts it below everything upright, so seats stand on it
  // wherever they are. `spread` does not move the pen as `put` does, hence the point is worked out
  // here and passed to `pen.at`.
  const [x, y] = painting.at(terrace!);
  painting.spread([x - 90, y - 40, x + 90, y + 40], (pen) =>
    pen.at(x, y, () =>
      pen
        .ellipse(0, 0, 150, 74, '#f0d7a0')
        .ellipse(0, 0, 120, 58, '#e5664c', { line: 0 })
        .ellipse(0, 0, 102, 49, '#f0d7a0', { line: 0 }),
    ),
  );
  seat(150005, (pen) => roundSeat(pen, '#e5664c', '#fff3d8'));
  // The parasol is separate from the rug because it has to be sorted among the seats: those
  // further up lie behind its pole, those further down in front.
  painting.put(terrace!, { left: 90, up: 130 }, (pen) => {
    pen.bar([0, -4], [0, -96], 5, '#a8703f');
    pen.path(
      'M-66 -84Q-34 -124 0 -126Q34 -124 66 -84Q44 -94 22 -82Q0 -94 -22 -82Q-44 -94 -66 -84Z',
      '#5fb3a8',
    );
    pen.path('M-22 -82Q-16 -118 0 -126Q16 -118 22 -82Q0 -94 -22 -82Z', '#fff3d8');
  });
}

function layWaters(painting: Painting): void {
  const { from, to } = canal;
  // The canal is laid in lengths of 500, so a tile takes up only those that reach into it. Each is
  // drawn 501 long to hide the seam, and the last one runs on past the end.
  for (let b = from[1]; b < to[1]; b += 500)
    painting.lay(
      [from[0] - 20, b],
      [to[0] + 20, b + 500],
      `<rect x="${from[0] - 16}" y="${b}" width="${to[0] - from[0] + 32}" height="501" fill="#a89c8c"/>` +
        `<rect x="${from[0]}" y="${b}" width="${to[0] - from[0]}" height="501" fill="#62b7c6"/>` +
        `<rect x="${from[0]}" y="${b}" width="34" height="501" fill="#4a93a8" opacity="0.6"/>` +
        [60, 190, 330, 430]
          .map(
            (y, index) =>
              `<rect x="${from[0] + 60 + index * 26}" y="${b + y}" width="5" height="${50 + index * 9}" rx="2.5" fill="#d8f4f6" opacity="0.6"/>`,
          )
          .join(''),
    );
  const [a, b] = pond.spot;
  // A closed outline of 24 points whose radius stays within 14 percent of `reach`. For the shore,
  // the first point has the radius 250 * (1 + 0.09 * sin 1), about 269, and lands at 159 200. The
  // same waves with a smaller `reach` give the edge of the water and the paler middle, so the
  // three outlines stay nested.
  const wobble = (reach: number) =>
    `M${Array.from({ length: 24 }, (_, i) => {
      const turn = (i / 24) * Math.PI * 2;
      const r = reach * (1 + 0.09 * Math.sin(turn * 3 + 1) + 0.05 * Math.sin(turn * 5));
      return `${Math.round(a + Math.cos(turn) * r)} ${Math.round(b + Math.sin(turn) * r)}`;
    }).join('L')}Z`;
  painting.lay(
    [a - 380, b - 380],
    [a + 380, b + 380],
    `<path d="${wobble(pond.reach)}" fill="#e9d7a6" stroke="#cbb279" stroke-width="6" stroke-linejoin="round"/>` +
      `<path d="${wobble(pond.reach - 26)}" fill="#62b7c6" stroke="#4a93a8" stroke-width="5" stroke-linejoin="round"/>` +
      `<path d="${wobble(pond.reach - 80)}" fill="#7fcfd8" opacity="0.7"/>`,
  );
  painting.put([a + 40, b - 30], { left: 80, up: 50, down: 40 }, (pen) => boat(pen, '#e5664c'));
  for (const [da, db] of [
    [-130, 60],
    [-90, 110],
    [-60, 40],
  ] as const)
    painting.put([a + da, b + db], { left: 30, up: 30 }, (pen) =>
      duck(pen, da === -60 ? '#ffe08a' : '#fffaf0'),
    );
  // 3695 is the middle of the canal. Even places get a boat, the first one yellow, and odd places
  // a duck.
  for (const [index, along] of [700, 1500, 2300, 3300].entries())
    painting.put([3695, along], { left: 80, up: 50, down: 40 }, (pen) =>
      index % 2 ? duck(pen) : boat(pen, index ? '#5fa8a0' : '#f2b95c'),
    );
}

/** Flowers in stripes, as the neighbours grow them. */
const fields: { ground: Ground; colours: string[] }[] = [
  { ground: { from: [1260, 3300], to: [1700, 3640] }, colours: ['#b58ae6', '#c9a0ee', '#a67ae0'] },
  { ground: { from: [1760, 3300], to: [2240, 3640] }, colours: ['#ff8a78', '#ffd24f', '#f59ac8', '#fffaf0'] },
  { ground: { from: [-420, 1180], to: [60, 1560] }, colours: ['#ffd24f', '#ffb93c', '#ffe08a'] },
];
/**
 * Lays each field flat and sets its flowers in rows along a, with a new colour after every four
 * rows. A field 440 by 340 gets 14 rows of 27 flowers; with three colours, the last two rows
 * return to the first. One run of rolls serves all fields, so changing one also alters the flowers
 * in those listed after it.
 */
function plantFields(painting: Painting): void {
  const roll = dice(31);
  for (const { ground: field, colours } of fields) {
    const [x, y] = field.from;
    const [width, height] = [field.to[0] - x, field.to[1] - y];
    painting.lay(
      field.from,
      field.to,
      `<rect x="${x - 14}" y="${y - 14}" width="${width + 28}" height="${height + 28}" rx="22" fill="#8fc267"/>` +
        `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="12" fill="#9dbf66"/>`,
    );
    for (let row = 0; row * 24 < height - 24; row++)
      for (let along = 14; along < width - 6; along += 16) {
        const colour = colours[Math.floor(row / 4) % colours.length]!;
        const size = roll(1.25, 1.6);
        painting.put([x + along + roll(-3, 3), y + 20 + row * 24], { left: 14, up: 34, down: 6 }, (pen) =>
          blossom(pen, 0, 0, colour, size),
        );
      }
  }
}

/** Ways out into the country. */
const tracks: Ground[] = [
  { from: [120, 560], to: [1040, 620] },
  { from: [60, 340], to: [120, 620] },
  { from: [640, 2400], to: [700, 3460] },
  { from: [640, 3430], to: [1260, 3490] },
  { from: [3480, 900], to: [3600, 960] },
  { from: [3480, 2770], to: [3600, 2830] },
];
/** Two of them cross the canal. */
const bridges: Ground[] = [
  { from: [3570, 890], to: [3820, 970] },
  { from: [3570, 2760], to: [3820, 2840] },
];

/**
 * Both the painting of the cottages and the ground kept free around them read this list.
 */
const neighbours: [a: number, b: number, wall: string, roof: string, door: string][] = [
  [4040, 900, '#fbe7c8', '#d96a50', '#4f9d8f'],
  [4060, 1500, '#e3eee0', '#5f8fae', '#c9603f'],
  [4040, 2150, '#fbe0d0', '#7aa865', '#6a7fb0'],
  [4060, 2800, '#f6ecd2', '#c9814a', '#4f8f7a'],
  [3060, 700, '#fbe7c8', '#5f9f92', '#c9603f'],
  [3080, 1130, '#fdeee0', '#d9805a', '#5a78a8'],
  [360, 2960, '#f6ecd2', '#b5654a', '#4f8f7a'],
];

/**
 * Paints the whole map and returns it, ready to be cut into tiles. Flat layers cover each other in
 * the order in which they are laid: meadow, water, tracks, floors, bridges, fields. Upright things
 * are sorted by their foot when drawn, so the order of those calls matters only between equal
 * feet. Wild plants are added last, with tests built from the same lists as the rest.
 */
export function paintRestaurant(): Painting {
  const painting = new Painting(restaurant.size, restaurant.origin);
  meadow(painting, 5);
  layWaters(painting);
  for (const track of tracks) layFloor(painting, track, path);
  for (const name of order) {
    const { from, to } = extent(name);
    // The street is laid apart from the other floors, in lengths of 600 without rounded corners,
    // because its pieces have to join into one band.
    if (name !== 'street') layFloor(painting, { from, to }, surfaces[name]);
    else
      for (let b = from[1]; b < to[1]; b += 600)
        painting.lay(
          [from[0], b],
          [to[0], b + 600],
          `<rect x="${from[0] - 7}" y="${b}" width="${to[0] - from[0] + 14}" height="601" fill="${surfaces.street.edge}"/>` +
            `<rect x="${from[0]}" y="${b}" width="${to[0] - from[0]}" height="601" fill="${surfaces.street.fill}"/>`,
        );
  }
  // The bridges must follow the canal, or its water would cover them. They overlap it by 30 at
  // either side.
  for (const { from, to } of bridges)
    layFloor(painting, { from, to }, { fill: fills.deck, edge: '#7a4a2e', step: 10 });
  plantFields(painting);
  buildHouse(painting);
  rest(painting);

  for (const [a, b, wallColour, roof, door] of neighbours)
    painting.put([a, b], { left: 220, up: 320, down: 130 }, (pen) =>
      cottage(pen, { wall: wallColour, roof, door }),
    );
  // Lamps along the street, flowers at the edges of the forecourt.
  for (let b = 400; b < 4000; b += 420)
    painting.put([3540, b], { left: 60, up: 170 }, (pen) => {
      pen.ellipse(0, 0, 30, 14, '#5f5a60').bar([0, -4], [0, -112], 6, '#5f5a60');
      lantern(pen, 0, -146, '#ffe0a0', 1.3);
    });
  for (const [a, b] of [
    [2520, 1690],
    [2900, 1680],
    [3270, 1650],
    [3280, 2410],
    [2900, 2410],
  ] as const)
    painting.put([a, b], { left: 70, up: 50, down: 40 }, (pen) =>
      flowerBed(pen, 96, ['#ffb3a0', '#fff6e0', '#ffd24f', '#c9a0ee'], a),
    );
  for (const [a, b] of [
    [1115, 2330],
    [1480, 2330],
    [2400, 2330],
    [2050, 2330],
  ] as const)
    painting.put([a, b], { left: 50, up: 60 }, (pen) =>
      bush(pen, 0, 0, 52, '#79bb5e', ['#ffd24f', '#fffaf0']),
    );

  const waters: Ground[] = [
    { from: [canal.from[0] - 30, canal.from[1]], to: [canal.to[0] + 30, canal.to[1]] },
    ...fields.map(({ ground: field }) => field),
    ...tracks,
    ...bridges,
  ];
  const houses = neighbours.map(([a, b]) => around([a, b], [290, 260]));
  // Ground that must stay in view. The lawns belong to it, so no tree hides them, though they are
  // missing from `paved` below and may carry small flowers.
  const open = [...Object.values(floors).map((floor) => floor as Ground), streetEnds, ...restaurant.lawns];
  const isOpen = (x: number, y: number): boolean => {
    const [a, b] = painting.spotAt(x, y);
    return open.some((piece) => isOn(piece, a, b));
  };
  const isTaken = (x: number, y: number): boolean => {
    const [a, b] = painting.spotAt(x, y);
    // The shore reaches out to 285 at most, so a margin of 40 on the radius of 250 keeps feet off
    // it.
    if (Math.hypot(a - pond.spot[0], b - pond.spot[1]) < pond.reach + 40) return true;
    return [...waters, ...houses].some((piece) => isOn(piece, a, b));
  };
  // Takes the foot first, then looks through the rectangle that the plant would cover, since a
  // tree rooted on grass can still hide a floor behind it. The samples lie at both sides and in
  // the middle, every 28 from 14 below the foot: a bush of 64 by 44 is tried at nine points.
  // Finally the ground at both sides of the foot and 60 above it must be free.
  const mayStand: MayStand = (x, y, width, height) => {
    if (isTaken(x, y)) return false;
    for (let up = -14; up <= height; up += 28)
      for (const side of [-0.5, 0, 0.5]) if (isOpen(x + width * side, y - up)) return false;
    return !isTaken(x - width / 2, y) && !isTaken(x + width / 2, y) && !isTaken(x, y - 60);
  };
  grow(painting, mayStand, 3);
  // Tufts are low and hide nothing, so they are tested at their foot alone.
  const paved = [...Object.values(floors).map((floor) => floor as Ground), streetEnds];
  strew(
    painting,
    (x, y) => {
      const [a, b] = painting.spotAt(x, y);
      return !isTaken(x, y) && !paved.some((piece) => isOn(piece, a, b));
    },
    8,
  );
  return painting;
}
