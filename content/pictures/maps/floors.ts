/** What the ground is made of, as patterns in its own measures. */
import { dice } from '#content/pictures/draw/textures';

/**
 * `more` goes into the tag as it stands, so it has to be complete attributes with their quotes.
 */
const rect = (x: number, y: number, width: number, height: number, fill: string, more = ''): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;

/**
 * With userSpaceOnUse the pattern is measured in the coordinates of the painting rather than of
 * the shape it fills, so boards and tiles keep their size on any shape. Width and height are the
 * distance after which it repeats.
 */
const pattern = (id: string, [width, height]: [number, number], ...parts: string[]): string =>
  `<pattern id="${id}" width="${width}" height="${height}" patternUnits="userSpaceOnUse">${parts.join('')}</pattern>`;

/** Boards of many tones, their ends staggered. */
function boards(id: string, tones: string[], seam: string): string {
  // The throws depend on the length of the id alone: hallBoards and deckBoards both give 70, while
  // buffetBoards gives 84.
  const roll = dice(id.length * 7);
  const [long, wide, rows] = [320, 26, 8];
  const parts = [rect(0, 0, long, wide * rows, tones[0]!)];
  for (let row = 0; row < rows; row++) {
    // The joint moves on by 112 in each row and wraps at 320: 0, 112, 224, 16, 128 and so on.
    // Neighbouring rows thus never share a joint. In the first row it lies at 0, so the first of
    // the two boards has no width.
    const joint = (row * 112) % long;
    for (const [from, to] of [
      [0, joint],
      [joint, long],
    ] as const)
      parts.push(rect(from, row * wide, to - from, wide, tones[Math.floor(roll(0, tones.length))]!));
    // A dark seam with a light line directly beneath it makes the upper edge of each board look
    // raised.
    parts.push(rect(0, row * wide, long, 1.6, seam, 'opacity="0.55"'));
    parts.push(rect(0, row * wide + 1.6, long, 1.6, '#fff6d8', 'opacity="0.28"'));
    parts.push(rect(joint, row * wide, 1.8, wide, seam, 'opacity="0.6"'));
    // A grain line starts at 250 at the latest and is at most 70 long, so it ends within the 320
    // of the pattern and is not cut off where it repeats.
    for (let grain = 0; grain < 5; grain++)
      parts.push(
        rect(
          Math.round(roll(0, long - 70)),
          Math.round(row * wide + roll(6, wide - 4)),
          Math.round(roll(20, 70)),
          1,
          seam,
          'opacity="0.22"',
        ),
      );
  }
  return pattern(id, [long, wide * rows], ...parts);
}

/** Square tiles in two tones with a light joint. */
function tiles(id: string, side: number, first: string, second: string, joint: string): string {
  // Each tile is drawn 1 smaller on every side, so the joint shows 2 wide between two of them,
  // also across the repeat.
  const one = (x: number, y: number, fill: string) =>
    rect(x + 1, y + 1, side - 2, side - 2, fill, 'rx="3"') +
    rect(x + 3, y + 3, side - 6, 3, '#ffffff', 'opacity="0.35" rx="1.5"');
  // Two by two tiles are the smallest piece that repeats as a chequerboard; side 52 makes it 104
  // wide.
  return pattern(
    id,
    [side * 2, side * 2],
    rect(0, 0, side * 2, side * 2, joint),
    one(0, 0, first),
    one(side, 0, second),
    one(0, side, second),
    one(side, side, first),
  );
}

/** Flat stones of several sizes; [x, y, width, height] in a square of 12. */
const laying = [
  [0, 0, 4, 3],
  [4, 0, 3, 4],
  [7, 0, 5, 3],
  [0, 3, 2, 5],
  [2, 3, 2, 3],
  [7, 3, 3, 5],
  [10, 3, 2, 3],
  [4, 4, 3, 3],
  [2, 6, 2, 2],
  [10, 6, 2, 4],
  [4, 7, 3, 5],
  [0, 8, 4, 4],
  [7, 8, 3, 4],
  [10, 10, 2, 2],
] as const;
function flagstones(id: string, unit: number, tones: string[], joint: string): string {
  // The stones are laid out on 12 by 12 units, so a unit of 13 gives a pattern of 156. They fill
  // the square without gaps, which lets it repeat without a visible border.
  const side = unit * 12;
  return pattern(
    id,
    [side, side],
    rect(0, 0, side, side, joint),
    ...laying.map(([x, y, width, height], index) => {
      const [left, top, w, h] = [x, y, width, height].map((value) => value * unit) as [
        number,
        number,
        number,
        number,
      ];
      // Drawing each stone 2 smaller on every side leaves a joint of 4. The highlight is 12
      // shorter than its stone; the narrowest, 2 units of 11, still has 10 left.
      return (
        rect(left + 2, top + 2, w - 4, h - 4, tones[index % tones.length]!, `rx="${unit * 0.45}"`) +
        rect(left + 5, top + 4, w - 12, 3, '#ffffff', 'opacity="0.3" rx="1.5"')
      );
    }),
  );
}

function gravel(id: string, base: string, pebbles: string[]): string {
  const roll = dice(23);
  const side = 160;
  const parts = [rect(0, 0, side, side, base)];
  for (let pebble = 0; pebble < 70; pebble++) {
    // A pebble reaches at most 6 from its centre, and centres keep 6 away from the edges, so none
    // is cut where the pattern repeats.
    const size = roll(2, 6);
    parts.push(
      `<ellipse cx="${Math.round(roll(6, side - 6))}" cy="${Math.round(roll(6, side - 6))}" rx="${size.toFixed(1)}" ry="${(size * 0.8).toFixed(1)}" fill="${pebbles[pebble % pebbles.length]}" opacity="0.6"/>`,
    );
  }
  return pattern(id, [side, side], ...parts);
}

/**
 * These definitions have to stand in the same SVG as the shapes that use them, because a url(#...)
 * is looked up by id there. The three gradients fade to nothing at their rim, and the filter's
 * area is enlarged by 20% on each side to give the blur room.
 */
export const patterns = `<defs>${[
  boards('hallBoards', ['#e9b878', '#e2ad6b', '#edc084', '#e6b271'], '#9a5f34'),
  boards('deckBoards', ['#d9a06a', '#d1965f', '#dfa974', '#c98d58'], '#7f4a2c'),
  boards('buffetBoards', ['#f0cf9c', '#ebc68f', '#f4d8aa', '#e8c088'], '#a87a46'),
  tiles('kitchenTiles', 52, '#f6efe0', '#d9e4dc', '#bfae98'),
  tiles('teaTiles', 58, '#e9dcc2', '#d9cfae', '#b8a584'),
  flagstones('flagstones', 13, ['#ddd0ba', '#d3c5ae', '#e6dac6', '#cfc3b0'], '#b3a289'),
  flagstones('cobbles', 11, ['#c9beb0', '#d5cabb', '#bdb2a6', '#cdc0ae'], '#9a8d80'),
  gravel('sand', '#ecd7a8', ['#dcc08a', '#f7e8c6', '#d2b27c']),
  gravel('soil', '#a9744a', ['#94613b', '#bd8a5e', '#86552f']),
  gravel('meadow', '#a6d477', ['#9bcb6c', '#b2dd84', '#94c465']),
].join(
  '',
)}<radialGradient id="light"><stop offset="0" stop-color="#d8f09a" stop-opacity="0.75"/><stop offset="1" stop-color="#d8f09a" stop-opacity="0"/></radialGradient><radialGradient id="shade"><stop offset="0" stop-color="#5fa35a" stop-opacity="0.6"/><stop offset="1" stop-color="#5fa35a" stop-opacity="0"/></radialGradient><radialGradient id="glow"><stop offset="0" stop-color="#fff0b0" stop-opacity="0.7"/><stop offset="1" stop-color="#fff0b0" stop-opacity="0"/></radialGradient><filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="7"/></filter></defs>`;

/**
 * Each value must repeat an id from `patterns` exactly; nothing checks the two against each other.
 */
export const fills = {
  hall: 'url(#hallBoards)',
  deck: 'url(#deckBoards)',
  buffet: 'url(#buffetBoards)',
  kitchen: 'url(#kitchenTiles)',
  tea: 'url(#teaTiles)',
  flagstones: 'url(#flagstones)',
  cobbles: 'url(#cobbles)',
  sand: 'url(#sand)',
  soil: 'url(#soil)',
  meadow: 'url(#meadow)',
} as const;
