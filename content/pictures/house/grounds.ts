/** Decorations of yard, garden and farm. */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { block, onRightSide, outline, tub } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { dice } from '#content/pictures/draw/textures';
import { blossom, bush, flowerBed, grass, leafy, rock, shadowOf, spruce, sunflower } from './garden';
import { at, groundShadow, lantern, rectangle, roundShadow, seam, sheet } from './shapes';

/**
 * Paints one decoration around the origin of the pen. Functions that take measures or colours
 * return a Drawing, so plain and configured decorations are used alike.
 */
export type Drawing = (pen: Pen) => void;

/**
 * Line colour of eyes and mouths.
 */
const dark = '#4a2a2a';

// Fences and walls run to the lower left.

export const fence =
  (long: number, wood: Colour, { pointed = false, cap = wood } = {}): Drawing =>
  (pen) => {
    // In this file the shadow comes first, since later shapes cover earlier ones.
    groundShadow(pen, 12, long);
    // Two rails, drawn before the posts and set slightly behind their front face, so that the
    // posts pass in front.
    for (const z of [14, 32]) block(pen, [-4, -long / 2, z], [-1, long / 2, z + 5], darker(wood, 0.08));
    // A post every 20, beginning at the far end: a length of 120 gives seven, from -60 to 60. With
    // a length that is no multiple of 20 the last post stands short of the end of the rails.
    for (let y = -long / 2; y <= long / 2 + 1; y += 20) {
      block(pen, [-2, y - 5, 0], [3, y + 5, 44], wood);
      // The point is a flat triangle on the front face, 10 high; otherwise a cap one unit wider
      // than the post on each side closes it. The cap takes the wood's colour unless told
      // otherwise.
      if (pointed) pen.path(outline([3, y - 5, 44], [3, y + 5, 44], [3, y, 54]), cap, { line: 1.5 });
      else block(pen, [-3, y - 6, 44], [4, y + 6, 48], cap);
    }
  };

export const hedge =
  (long: number, green: Colour, blossoms: readonly Colour[]): Drawing =>
  (pen) => {
    groundShadow(pen, 26, long);
    // Bushes 58 wide stand only 26 apart, so they merge into one hedge, the nearer over the
    // farther. A length of 120 gives five, at -50, -24, 2, 28 and 54.
    for (let y = -long / 2 + 10; y <= long / 2; y += 26) bush(pen, ...at(0, y), 58, green, blossoms);
  };

export const brickWall =
  (long: number, brick: Colour, cap: Colour, ivy = false): Drawing =>
  (pen) => {
    groundShadow(pen, 18, long);
    block(pen, [-8, -long / 2, 0], [8, long / 2, 40], brick);
    // Joints lie on the face at x = 8, the one that is seen. Courses are 8 high.
    for (let z = 8; z < 40; z += 8) {
      seam(pen, [8, -long / 2, z], [8, long / 2, z], darker(brick, 0.24), 1.4, 0.6);
      // Bricks are 16 long. The remainder shifts every other course by half a brick: at z = 8 the
      // first upright joint is 8 from the end, at z = 16 it is 16.
      for (let y = -long / 2 + (z % 16 ? 8 : 16); y < long / 2; y += 16)
        seam(pen, [8, y, z - 8], [8, y, z], darker(brick, 0.24), 1.4, 0.6);
    }
    // The coping juts out 3 on both faces and 2 at both ends, and comes after the joints so that
    // it lies on top of them.
    block(pen, [-11, -long / 2 - 2, 40], [11, long / 2 + 2, 46], cap);
    if (!ivy) return;
    // A fixed seed, with rolls taken in a fixed order: adding or moving a roll rearranges all the
    // leaves after it.
    const roll = dice(5);
    // One leaf for every 5 of length, placed at x = 9, just in front of the bricks. Heights up to
    // 48 let some climb over the coping, which ends at 46.
    for (let index = 0; index < long / 5; index++) {
      const [x, y] = at(9, roll(-long / 2, long / 2), roll(6, 48));
      pen.ellipse(x, y, roll(11, 17), roll(9, 13), index % 3 ? '#7fbf62' : '#5fa552', { line: 1.2 });
      // Every fifth leaf gets a flower. Its head is 11 * 1.1, about 12, above its foot, so
      // starting 12 lower puts it on the middle of the leaf.
      if (index % 5 === 0) blossom(pen, x, y + 12, '#f5b0d8', 1.1);
    }
  };

export const rubbleWall =
  (long: number): Drawing =>
  (pen) => {
    groundShadow(pen, 22, long);
    const roll = dice(9);
    // Height of the course and size of its stones, which shrink upwards. The remainder of the
    // height by 4 shifts the courses by 0, 6 and 9, so their gaps do not line up. Stones follow
    // each other at 0.86 of their size and so overlap; the upper courses rest on the lower ones.
    for (const [row, size] of [
      [0, 30],
      [14, 25],
      [27, 20],
    ] as const)
      for (let y = -long / 2 + 8 + (row % 4) * 3; y < long / 2; y += size * 0.86) {
        const [px, py] = at(0, y, row);
        // The roll has to stay below 3 for the index to hit one of the three tones. It comes
        // before the two rolls for the size, and that order shapes the wall.
        const tone = ['#c9c1b4', '#b5ab9c', '#d9d0c0'][Math.floor(roll(0, 3))]!;
        pen.ellipse(px, py - 6, size * roll(0.95, 1.15), size * roll(0.66, 0.8), tone);
      }
  };

/** Something shiny along a fence. */
export const hung =
  (base: Drawing, long: number, item: (pen: Pen, x: number, y: number, index: number) => void): Drawing =>
  (pen) => {
    // The base goes first so that the string hangs in front of it. The length given here should be
    // that of the base, as nothing checks that they agree.
    base(pen);
    // The string runs at x = 4 and height 42, just in front of the posts of a fence and below
    // their tops.
    const [x1, y1] = at(4, -long / 2, 42);
    const [x2, y2] = at(4, long / 2, 42);
    // One bow for every 20 of length, the spacing of fence posts: 120 gives six. A length under 10
    // rounds to none, and then neither string nor items appear.
    const count = Math.round(long / 20);
    let line = `M${x1} ${y1}`;
    for (let index = 0; index < count; index++) {
      const [from, to] = [index / count, (index + 1) / count];
      const middle = (from + to) / 2;
      // The control point hangs 11 below the straight line, which makes the curve itself sag by
      // half of that, 5.5.
      line += `Q${x1 + (x2 - x1) * middle} ${y1 + (y2 - y1) * middle + 11} ${x1 + (x2 - x1) * to} ${y1 + (y2 - y1) * to}`;
    }
    pen.line(line, '#7a4a30', 1.6);
    for (let index = 0; index < count; index++) {
      // The middle of each bow. The item hangs 6 below the straight line there, at the lowest
      // point of the string.
      const share = (index + 0.5) / count;
      item(pen, x1 + (x2 - x1) * share, y1 + (y2 - y1) * share + 6, index);
    }
  };

/**
 * Here y is the top, where the bell hangs from the string. It takes no index, as all bells look
 * the same.
 */
export const bell = (pen: Pen, x: number, y: number): void => {
  pen.path(`M${x - 5} ${y + 8}Q${x - 4} ${y} ${x} ${y}Q${x + 4} ${y} ${x + 5} ${y + 8}Z`, '#e0924a', {
    line: 1.2,
  });
  pen.ellipse(x, y + 9, 3, 3, '#8a4a2a', { line: 0 });
};
/**
 * The index from hung picks the colour, so four colours repeat along the string. The pale glow is
 * painted before the bulb.
 */
export const lightBulb = (pen: Pen, x: number, y: number, index: number): void => {
  const colour = ['#ffd24f', '#ff8f78', '#7fd0c0', '#f5b0e0'][index % 4]!;
  pen.ellipse(x, y + 4, 20, 20, colour, { line: 0, shade: 0, alpha: 0.3 });
  pen.ellipse(x, y + 4, 7, 9, colour, { line: 1.1 });
};

// Gates stand across the way.

const gatePosts = (pen: Pen, wood: Colour, high: number): void => {
  // Shared by the gates with a beam. The posts stand at -58 and 58 across the way, each on a
  // darker, wider foot.
  groundShadow(pen, 20, 130);
  for (const y of [-58, 58]) {
    block(pen, [-8, y - 8, 0], [8, y + 8, 10], darker(wood, 0.15));
    block(pen, [-6, y - 6, 10], [6, y + 6, high], wood);
  }
  // The beam comes after the posts to cover their tops, and reaches 10 beyond them on both sides.
  block(pen, [-7, -74, high], [7, 74, high + 9], wood);
};

export const woodenGate: Drawing = (pen) => {
  gatePosts(pen, '#c58a52', 118);
  // The board hangs in front of the way, 10 below the beam, which starts at 118.
  block(pen, [2, -22, 84], [6, 22, 108], '#eabf84');
  // The middle of the board's front face: 96 is halfway between 84 and 108. The stroke rises to
  // the right because the beam's direction does so in the picture.
  const [x, y] = at(6, 0, 96);
  pen.line(`M${x - 10} ${y + 5}L${x + 10} ${y - 5}`, '#8a5137', 3);
};

/**
 * Draws the bow and returns the points along it, so that the caller can hang things on it without
 * working out the curve again.
 */
const arch = (
  pen: Pen,
  wide: number,
  thick: number,
  colour: Colour,
  base = 70,
  high = 78,
): [number, number][] => {
  // Thirteen points, 15 degrees apart. With the defaults and a width of 58 they go from y = -58 at
  // height 70, over 148 in the middle, to y = 58 at height 70.
  const points = Array.from({ length: 13 }, (_, index): [number, number] => {
    const turn = (index / 12) * Math.PI;
    return at(0, -Math.cos(turn) * wide, base + Math.sin(turn) * high);
  });
  // A darker stroke 4 thicker under the coloured one leaves an edge of 2 on both sides, which
  // serves as the outline.
  pen.line(`M${points.map((point) => point.join(' ')).join('L')}`, darker(colour, 0.42), thick + 4);
  pen.line(`M${points.map((point) => point.join(' ')).join('L')}`, colour, thick);
  return points;
};

export const wheatArch: Drawing = (pen) => {
  groundShadow(pen, 20, 130);
  // The posts end at 72 and the arch starts at 70, so there is no gap between them.
  for (const y of [-58, 58]) block(pen, [-7, y - 7, 0], [7, y + 7, 72], '#d79a5c');
  for (const [index, [x, y]] of arch(pen, 58, 15, '#f0c454').entries()) {
    // Two ears at each point, leaning apart by 24 degrees either way. The turn also follows the
    // bow: -84 at the first point, 0 at the top, 84 at the last, before that lean is added.
    for (const side of [-1, 1])
      pen.at(x, y, () => pen.ellipse(side * 9, -6, 9, 21, index % 2 ? '#ffdc7a' : '#f2b93c', { line: 1.2 }), {
        angle: (index - 6) * 14 + side * 24,
      });
  }
};

/**
 * The side lobes come first and the middle one covers their inner edges. Drawn 30 wide and scaled
 * to the width asked for; x and y are where it rests.
 */
const pumpkin = (pen: Pen, x: number, y: number, width: number): void => {
  const size = width / 30;
  pen.at(
    x,
    y,
    () => {
      pen.ellipse(-9, -10, 16, 20, '#f08a34').ellipse(9, -10, 16, 20, '#f08a34');
      pen.ellipse(0, -10, 17, 22, '#ffa04a');
      pen.line('M0 -20Q1 -26 5 -27', '#6a9a48', 3.4);
    },
    { scaleX: size, scaleY: size },
  );
};

export const harvestGate: Drawing = (pen) => {
  gatePosts(pen, '#b5703f', 118);
  const roll = dice(11);
  // Leaves every 9 along the whole beam, 17 in all, at x = 8 just in front of its face. The height
  // wavers around 122, between the beam's edges at 118 and 127.
  for (let y = -74; y <= 74; y += 9) {
    const [px, py] = at(8, y, 122 + roll(-5, 6));
    const colours = ['#f08a34', '#e5543c', '#ffd24f', '#8fbf5a'];
    // The order of the rolls is height, width, thickness, colour; changing it changes the whole
    // garland.
    pen.ellipse(px, py, roll(13, 18), roll(10, 14), colours[Math.floor(roll(0, 4))]!, { line: 1.3 });
  }
  // These two sit on the beam above the posts, whose places at -58 and 58 they share. The lantern
  // hangs from the beam's lower edge at 118.
  pumpkin(pen, ...at(10, -58, 126), 26);
  pumpkin(pen, ...at(10, 58, 126), 26);
  lantern(pen, ...at(8, 0, 118), '#ffa04a', 1);
  pumpkin(pen, ...at(22, 66), 36);
  pumpkin(pen, ...at(34, 44), 26);
  pumpkin(pen, ...at(20, -46), 32);
};

// Trees.

export const tree =
  (crown: Colour, dots: readonly Colour[] = [], height = 190): Drawing =>
  (pen) =>
    leafy(pen, 0, 0, height, crown, dots);

/**
 * Only fixes the height, so that a spruce can be passed around as a Drawing.
 */
export const spruceTree =
  (height: number): Drawing =>
  (pen) =>
    spruce(pen, 0, 0, height);

export const festiveFir: Drawing = (pen) => {
  // Baubles and star are placed in plain picture units for this height. At 190 the scale is 190 /
  // 160, about 1.19, which puts the tip near -176, right under the star's lowest points at -178.
  // Another height needs new places.
  spruce(pen, 0, 0, 190, 1);
  const colours = ['#ff6b57', '#ffd24f', '#7fd0f0', '#f5b0e0'];
  const baubles = [
    [-30, -36],
    [4, -30],
    [32, -40],
    [-18, -66],
    [16, -70],
    [-8, -98],
    [14, -112],
    [-4, -134],
    [2, -158],
  ] as const;
  for (const [index, [x, y]] of baubles.entries())
    pen.ellipse(x, y, 11, 11, colours[index % 4]!, { line: 1.3 });
  pen.path('M0 -206L4.6 -196L15 -195L7 -188L10 -178L0 -184L-10 -178L-7 -188L-15 -195L-4.6 -196Z', '#ffd24f');
};

export const palm: Drawing = (pen) => {
  shadowOf(pen, 90);
  pen.path('M-9 2Q-2 -60 -14 -122L-2 -124Q10 -60 11 2Q0 7 -9 2Z', '#c99a66');
  // Rings of the trunk, 14 apart, from -14 up to -112.
  for (let y = -14; y > -116; y -= 14) pen.line(`M-7 ${y}Q1 ${y + 5} 8 ${y - 1}`, '#9a6a44', 1.8, 0.7);
  // Leaves fan out from the top of the trunk. The outermost angles, -112 and 108, divide by 4 and
  // take the darker green; the four between them take the lighter one.
  for (const angle of [-112, -70, -26, 22, 62, 108])
    pen.at(-8, -124, () => pen.path('M0 0Q14 -40 4 -76Q-16 -44 0 0Z', angle % 4 ? '#6fb65a' : '#5fa552'), {
      angle,
    });
  // The nuts come last to cover the point where the leaves meet.
  pen.ellipse(-13, -120, 13, 13, '#a8703f').ellipse(0, -118, 13, 13, '#b57d49');
};

// Farm corners.

export const haystack: Drawing = (pen) => {
  shadowOf(pen, 110);
  pen.path('M-50 0Q-52 -46 0 -66Q52 -46 50 0Q0 24 -50 0Z', '#f0c860');
  pen.line(
    'M-36 -4Q-34 -30 -14 -48M-14 8Q-16 -24 -4 -56M10 10Q12 -20 4 -54M34 2Q32 -26 16 -44',
    '#b9803a',
    2.2,
    0.55,
  );
  // A fork stuck in the hay: the handle starts inside the heap, then come the crossbar and three
  // tines.
  pen.line('M24 -30L58 -74M52 -80L62 -68M56 -82L66 -70M60 -84L70 -74', '#9a6a44', 3.6);
};

export const hayBed: Drawing = (pen) => {
  shadowOf(pen, 124);
  pen.path('M-58 -6Q-54 -34 -16 -36L30 -30Q58 -24 56 -2Q10 28 -58 -6Z', '#f0c860');
  pen.line('M-44 -2Q-20 14 6 16M-34 -22Q-4 -24 20 -18M20 8Q38 6 48 -2', '#b9803a', 2.2, 0.5);
  // The blanket lies over the stalks just drawn, then come its stripes, and the pillow goes on
  // last.
  pen.path('M-10 -32L34 -28Q54 -22 50 -6Q24 8 0 4Q-12 -12 -10 -32Z', '#5fa8c0');
  pen.line('M2 -30Q0 -12 12 2M18 -29Q16 -12 28 0M33 -26Q32 -12 42 -5', '#fff1d8', 2.6, 0.8);
  pen.ellipse(-28, -28, 36, 20, '#fff6e6');
};

/**
 * Without a roof the well is an open ring with a bucket on its rim; with one it also gets posts, a
 * beam and a bucket on a rope.
 */
export const well =
  (stone: Colour, roof?: Colour, coins = false): Drawing =>
  (pen) => {
    roundShadow(pen, 86);
    tub(pen, [0, 0, 0], { width: 74, foot: 78, height: 30, colour: stone, inside: '#5f9fb0' });
    // Front halves of two ellipses, showing the courses of stone. The half width of 38 lies
    // between those of the top, 37, and the foot, 39, so the lines end at the edge of the wall.
    for (const z of [10, 20]) pen.line(`M-38 ${-z}A38 19 0 0 0 38 ${-z}`, darker(stone, 0.25), 1.5, 0.6);
    pen.line('M-24 2L-24 12M-4 8L-4 18M18 5L18 15M-14 -4L-14 6M10 -2L10 8', darker(stone, 0.25), 1.5, 0.5);
    pen.line('M-20 -32Q0 -26 18 -33', '#d8f4f6', 2.4, 0.8);
    // Coins are drawn after the water and its gleam, so they stay visible.
    if (coins)
      for (const [x, y] of [
        [-12, -26],
        [6, -22],
        [17, -28],
      ] as const)
        pen.ellipse(x, y, 9, 5, '#ffd24f', { line: 1 });
    // The open well ends here; what follows belongs to the roofed one only.
    if (!roof) {
      pen
        .path('M30 -18L30 -4Q36 1 42 -4L42 -18Z', '#c98f58')
        .ellipse(36, -18, 12, 5, '#8a5a3a', { line: 1.2 });
      return;
    }
    // The posts reach up to -88, behind the roof painted later, which hides their tops.
    pen.bar([-34, -26], [-34, -88], 6, '#b5793f').bar([34, -26], [34, -88], 6, '#b5793f');
    pen.bar([-34, -70], [34, -70], 5, '#d79a5c');
    pen.line('M4 -70L4 -52', '#e6cf9f', 2.4);
    pen
      .path('M-5 -52L-3 -38Q4 -34 11 -38L13 -52Z', '#c98f58')
      .ellipse(4, -52, 18, 6, '#8a5a3a', { line: 1.2 });
    // The dark underside goes first. The two slopes then cover its upper part and cross at the
    // ridge, with the lighter right one on top.
    pen.path('M-50 -80L0 -122L50 -80L36 -74L0 -104L-36 -74Z', darker(roof, 0.2));
    pen
      .path('M-52 -78L-2 -124L14 -116L-36 -70Z', roof)
      .path('M52 -78L2 -124L-14 -116L36 -70Z', lighter(roof, 0.1));
  };

export const signpost =
  (arms: Colour[], { pinwheel = false, crooked = 0 } = {}): Drawing =>
  (pen) => {
    // The shadow stays outside the turned part: a crooked post leans, its shade on the ground does
    // not.
    shadowOf(pen, 46);
    pen.at(
      0,
      0,
      () => {
        pen.bar([0, 0], [0, -98], 8, '#a8703f');
        // Arms go down the post 21 apart: -88, -67, -46, -25. A fifth would be at -4, level with
        // the ground.
        arms.forEach((colour, index) => {
          const y = -88 + index * 21;
          // Odd arms are mirrored to point left. A crooked post also tilts its arms 1.8 times as
          // much, so -6 degrees becomes -10.8.
          pen.at(
            0,
            y,
            () => {
              pen.path('M-10 -8L26 -8L36 0L26 8L-10 8Z', colour);
              pen.line('M-2 -2L20 -2M-2 3L14 3', '#fff6e0', 2.2, 0.9);
            },
            { scaleX: index % 2 ? -1 : 1, angle: (index % 2 ? 5 : -6) * (crooked ? 1.8 : 1) },
          );
        });
        if (!pinwheel) return;
        // Four blades at quarter turns, one colour each, turned around a point above the end of
        // the post; the hub then covers their inner ends.
        for (let blade = 0; blade < 4; blade++)
          pen.at(
            0,
            -112,
            () =>
              pen.path('M0 0Q4 -16 20 -18Q18 -4 0 0Z', ['#ff6b57', '#ffd24f', '#6fc0e8', '#8fd07a'][blade]!),
            { angle: blade * 90 },
          );
        pen.ellipse(0, -112, 7, 7, '#fff6e0');
      },
      { angle: crooked },
    );
  };

/**
 * The width of 110 is fixed, so beds differ by colours and by seed, which decides where the
 * flowers stand.
 */
export const bed =
  (colours: readonly Colour[], seed: number): Drawing =>
  (pen) =>
    flowerBed(pen, 110, colours, seed);

export const sunflowerBed: Drawing = (pen) => {
  pen.ellipse(0, 0, 116, 54, '#a8703f', { shade: 0.4 });
  // The three at the back come first, so that the two in front cover their stems.
  for (const [x, y, height] of [
    [-30, -8, 78],
    [4, -14, 88],
    [36, -6, 76],
    [-14, 8, 70],
    [20, 12, 72],
  ] as const)
    sunflower(pen, x, y, height);
};

export const tulipBed: Drawing = (pen) => {
  pen.ellipse(0, 0, 116, 54, '#a8703f', { shade: 0.4 });
  const colours = ['#ff7a6a', '#ffd24f', '#f59ac8', '#fff0e0'];
  // Rows go from back to front, so that nearer tulips cover the stems behind.
  for (let row = -2; row <= 2; row++)
    for (let place = -3; place <= 3; place++) {
      // Places are 14 apart. The remainder is -1 in row -1 and 1 in row 1, which shifts these rows
      // by half a place, one to the left and one to the right.
      const [x, y] = [place * 14 + (row % 2) * 7, row * 9 + 2];
      // Keeps the tulips inside an ellipse slightly smaller than the soil. In row 2, y is 20:
      // place 2 gives 0.27 + 0.69 and stays, place 3 gives 0.60 + 0.69 and is left out.
      if ((x / 54) ** 2 + (y / 24) ** 2 > 1) continue;
      pen.line(`M${x} ${y}L${x} ${y - 18}M${x} ${y}Q${x + 6} ${y - 6} ${x + 7} ${y - 12}`, '#5a9a48', 2.2);
      // The colour index is place + row + 8, where the 8 keeps it from going negative: the
      // smallest sum is -5. Adding both makes the colours run diagonally.
      pen.path(
        `M${x - 6} ${y - 28}L${x - 3} ${y - 24}L${x} ${y - 30}L${x + 3} ${y - 24}L${x + 6} ${y - 28}Q${x + 7} ${y - 16} ${x} ${y - 15}Q${x - 7} ${y - 16} ${x - 6} ${y - 28}Z`,
        colours[(place + row + 8) % 4]!,
        { line: 1.2 },
      );
    }
};

// Lamps.

export const lampPost =
  (post: Colour, lamp: (pen: Pen) => void): Drawing =>
  (pen) => {
    shadowOf(pen, 40);
    pen.ellipse(0, -1, 22, 11, darker(post, 0.1));
    // The post ends at -112. The lamp is painted afterwards in the same coordinates, so each lamp
    // has to be drawn to fit that height.
    pen.bar([0, -4], [0, -112], 6, post);
    lamp(pen);
  };

export const oilLamp = (pen: Pen): void => {
  // The bracket starts at the top of the post and hooks over to the right, where the lamp hangs.
  pen.line('M0 -112Q2 -128 20 -126L22 -120', '#6a5148', 4);
  pen.ellipse(22, -104, 56, 56, '#ffe08a', { line: 0, shade: 0, alpha: 0.3 });
  pen.path('M14 -114L30 -114L33 -94L11 -94Z', '#ffe08a').bar([13, -116], [31, -116], 4, '#6a5148');
  pen.bar([11, -92], [33, -92], 4, '#6a5148');
};
export const ironLamp = (pen: Pen): void => {
  // The glow lies behind the iron and the glass. In each lamp here that has one, it comes before
  // the body.
  pen.ellipse(0, -126, 64, 64, '#ffe08a', { line: 0, shade: 0, alpha: 0.3 });
  pen.line('M0 -100Q-14 -100 -13 -110M0 -100Q14 -100 13 -110', '#4a5560', 3.4);
  pen.path('M-11 -138L11 -138L8 -112L-8 -112Z', '#ffe9a8').path('M-15 -138L15 -138L0 -152Z', '#4a5560');
  // The bar is drawn last so that it divides the pane.
  pen.line('M0 -137L0 -113', '#4a5560', 2);
};
export const moonLamp = (pen: Pen): void => {
  pen.ellipse(0, -130, 70, 70, '#ffe08a', { line: 0, shade: 0, alpha: 0.32 });
  // Two arcs between the same points: the long way round with radius 23, then back with radius 19,
  // which cuts out the hollow of the crescent.
  pen.path('M6 -152A23 23 0 1 0 22 -120A19 19 0 0 1 6 -152Z', '#ffd95e');
  pen.line('M-8 -130q3 3 6 0', dark, 1.8);
};
export const festiveLamp = (pen: Pen): void => {
  // The crossbar lies on the top of the post and reaches 26 to each side, so the outer lanterns at
  // 22 hang just inside its ends.
  pen.bar([-26, -112], [26, -112], 5, '#d0604a');
  lantern(pen, -22, -110, '#ff6b57', 1.05);
  lantern(pen, 22, -110, '#ffb24a', 1.05);
  lantern(pen, 0, -142, '#ff6b57', 1.1);
};

// Stones and water.

export const steppingStones: Drawing = (pen) => {
  for (const [x, y, width] of [
    [-52, 14, 40],
    [-18, 4, 44],
    [18, -4, 38],
    [50, -18, 42],
  ] as const) {
    // A darker copy 3 lower shows below the stone as its edge and gives it thickness.
    pen.ellipse(x, y + 3, width, width / 2, '#8d8478').ellipse(x, y, width, width / 2, '#d0c8bb');
    pen.ellipse(x - 5, y - 3, width / 2, width / 6, '#efe9de', { line: 0, shade: 0, alpha: 0.6 });
  }
  grass(pen, -34, 20, '#5a9a48');
};

export const rockery: Drawing = (pen) => {
  rock(pen, -26, -8, 64, '#b0a899');
  rock(pen, 24, -12, 70, '#a89f90');
  // The tallest rock stands in the middle, its top near -61, so the stream starting at -52 springs
  // from its face.
  rock(pen, 2, -26, 78, '#c4bcae');
  // The same path twice, a broad blue stroke and then a thin pale one as the gleam; change both
  // together.
  pen
    .line('M2 -52Q6 -38 -2 -26Q-6 -16 0 2', '#a9e0ea', 7)
    .line('M2 -52Q6 -38 -2 -26Q-6 -16 0 2', '#e8fafa', 2.4);
  // The pool reaches up to about -3 and the stream ends at 2, so the pool has to come later to
  // cover that end.
  pen.ellipse(4, 12, 74, 30, '#7fd0d6', { lineColour: '#5f9fa8' });
  rock(pen, -38, 14, 34, '#c4bcae');
  bush(pen, 42, 10, 36, '#6fb65a', ['#fff0c0']);
  // The little spruce is drawn last because its foot, at -44, stands on the rocks.
  spruce(pen, 18, -44, 52, 1);
};

export const lotusStones: Drawing = (pen) => {
  // Reuses the plain stones, so a change to those shows here as well. The flowers go over them.
  steppingStones(pen);
  for (const [x, y, colour] of [
    [-30, -14, '#ffb0c4'],
    [30, 14, '#ffd0a0'],
    [4, -24, '#ffb0c4'],
  ] as const) {
    pen.ellipse(x, y - 8, 50, 40, '#ffe08a', { line: 0, shade: 0, alpha: 0.35 });
    // Petals from the outside in, with the upright one last and in front. Their feet are only 0.4
    // * dx apart, so 11 becomes 4.4 and the flower stays closed at the base.
    for (const [dx, angle] of [
      [-11, -50],
      [11, 50],
      [-6, -24],
      [6, 24],
      [0, 0],
    ] as const)
      pen.at(x + dx * 0.4, y, () => pen.path('M0 0Q-9 -10 0 -22Q9 -10 0 0Z', colour, { line: 1.2 }), {
        angle,
      });
    pen.ellipse(x, y - 8, 7, 9, '#fff3b8', { line: 0 });
  }
};

export const bigRock: Drawing = (pen) => {
  rock(pen, 0, 0, 96, '#bdb4a6');
  grass(pen, -40, 8, '#5a9a48');
  grass(pen, 38, 10, '#5a9a48');
};

export const gravelGarden: Drawing = (pen) => {
  // The brown sheet is 10 larger than the gravel on it, which leaves a frame of 5 all round.
  sheet(pen, 0, rectangle(0, 0, 110, 110), '#b5793f');
  sheet(pen, 0, rectangle(0, 0, 100, 100), '#f4ead6');
  // Raked lines, 9 apart, ending 4 before the frame.
  for (let x = -42; x <= 42; x += 9) seam(pen, [x, -46, 0], [x, 46, 0], '#d0c2a6', 1.8, 0.9);
  // Filled with the colour of the gravel, the rings wipe out the straight lines around the rock.
  // The larger has to come first, or its filling would hide the smaller.
  for (const size of [62, 48])
    pen.ellipse(-12, -4, size, size / 2, '#f4ead6', { lineColour: '#d0c2a6', shade: 0 });
  rock(pen, -12, -2, 36, '#a89f90');
  rock(pen, 34, 4, 26, '#bdb4a6');
  // A rake left lying at the edge: the handle, the head and its teeth.
  pen.line('M-60 8L-24 26M-62 3L-57 13M-68 6L-63 16', '#a8703f', 3);
};

export const fountain: Drawing = (pen) => {
  roundShadow(pen, 116);
  tub(pen, [0, 0, 0], { width: 108, height: 16, colour: '#d6cdbf', inside: '#7fd0d6' });
  pen.ellipse(0, -15, 94, 42, '#7fd0d6', { line: 1.4 });
  // Built from the bottom up: the column stands from 12 to 42 and the bowl starts at 40, so they
  // overlap and no gap shows.
  tub(pen, [0, 0, 12], { width: 16, foot: 26, height: 30, colour: '#d6cdbf' });
  tub(pen, [0, 0, 40], { width: 58, foot: 22, height: 12, colour: '#e4dccf', inside: '#9fdfe4' });
  // Side mirrors the water. On each side one jet falls from the top into the bowl, and a second
  // runs from the edge of the bowl into the basin.
  for (const side of [-1, 1])
    pen.line(
      `M0 -78Q${side * 16} -82 ${side * 20} -56M${side * 27} -50Q${side * 38} -46 ${side * 36} -20`,
      '#d8f6f8',
      4,
      0.9,
    );
  pen.line('M0 -56L0 -80', '#d8f6f8', 5, 0.95);
  pen.line('M-30 -12Q-18 -6 -8 -8M14 -6Q28 -8 34 -14', '#f0fdfd', 2.4, 0.8);
};

// Company.

const scarecrow =
  (hat: Colour, coat: Colour, skirt?: Colour): Drawing =>
  (pen) => {
    shadowOf(pen, 50);
    pen.bar([0, 0], [0, -50], 6, '#a8703f').bar([-38, -72], [38, -72], 6, '#a8703f');
    // Straw sticks out at the hands. The sleeves end at 34 and the straw starts at 36, so the coat
    // does not hide it.
    pen.line('M-42 -76L-36 -68M-44 -71L-36 -71M42 -76L36 -68M44 -71L36 -71', '#f0c860', 3);
    pen.path('M-34 -80L34 -80L34 -64L16 -64L17 -36Q0 -28 -17 -36L-16 -64L-34 -64Z', coat);
    // The skirt starts at -46, above the lower hem of the coat at -36, and covers it.
    if (skirt) pen.path('M-15 -46L15 -46L24 -18Q0 -8 -24 -18Z', skirt);
    pen.path('M-8 -58L-2 -58L-2 -50L-8 -50Z', '#fff0c0', { line: 1.2 });
    pen.ellipse(0, -98, 36, 34, '#f7dfae');
    pen.line('M-9 -100q2 -4 5 0M5 -100q2 -4 5 0M-7 -91Q0 -86 7 -91', dark, 2);
    pen.ellipse(-11, -94, 6, 4, '#f5a08a', { line: 0 }).ellipse(11, -94, 6, 4, '#f5a08a', { line: 0 });
    // The brim and crown come after the face and cover the top of the head; the band then hides
    // where they join.
    pen.ellipse(0, -110, 56, 17, hat).path('M-15 -111Q-13 -130 0 -131Q13 -130 15 -111Q0 -105 -15 -111Z', hat);
    pen.line('M-15 -113Q0 -107 15 -113', '#d0503c', 3.4);
  };
export const strawSam = scarecrow('#e0b050', '#5f8fb8');
export const strawSally = scarecrow('#f4d078', '#f59a9a', '#fff0d8');

export const stump: Drawing = (pen) => {
  roundShadow(pen, 66);
  tub(pen, [0, 0, 0], { width: 52, foot: 60, height: 30, colour: '#b57d49', inside: '#f0cf9a' });
  // Rings of the cut. They are filled with the colour of the wood, so only their outlines show,
  // and the larger has to go first.
  pen
    .ellipse(0, -30, 34, 16, '#f0cf9a', { lineColour: '#b57d49' })
    .ellipse(0, -30, 16, 7.4, '#f0cf9a', { lineColour: '#b57d49' });
  pen.line('M-12 -10q4 4 8 0M6 -9q4 4 8 0M-4 0Q2 5 8 1', dark, 2);
  blossom(pen, 32, 6, '#ffb3a0', 1.3);
};

export const stoneLion: Drawing = (pen) => {
  groundShadow(pen, 52, 52);
  block(pen, [-24, -24, 0], [24, 24, 20], '#b9b0a2', { top: '#d9d0c2' });
  const stone = '#cfc6b8';
  // The body is placed to sit on the plinth, which is 20 high.
  pen.blob('-20,-20 -24,-44 -8,-58 12,-54 20,-36 20,-18 0,-8', stone);
  pen.ellipse(-12, -16, 16, 12, stone).ellipse(8, -12, 16, 12, stone);
  // Nine curls, 40 degrees apart, in a ring around the head. The face drawn next covers their
  // inner halves and leaves a mane.
  for (let curl = 0; curl < 9; curl++) {
    const turn = (curl / 9) * Math.PI * 2;
    pen.ellipse(-4 + Math.cos(turn) * 21, -68 + Math.sin(turn) * 19, 18, 17, '#b9ad9c', { line: 1.5 });
  }
  pen.ellipse(-4, -67, 38, 34, stone);
  pen.line('M-16 -72q3 -4 6 0M0 -72q3 -4 6 0', dark, 2.4).ellipse(-5, -66, 9, 6, '#8d8478', { line: 1.1 });
  pen.path('M-14 -61Q-5 -54 5 -61Q2 -51 -5 -51Q-12 -51 -14 -61Z', '#8a5a5a', { line: 1.3 });
};

export const wavingBear: Drawing = (pen) => {
  shadowOf(pen, 66);
  const fur = '#c98f58';
  // The raised arm goes first, so that its lower end disappears behind the body.
  pen.bar([20, -46], [34, -72], 14, fur);
  pen.ellipse(0, -28, 52, 56, fur).ellipse(0, -24, 32, 36, '#f4dcb4', { line: 0 });
  pen.ellipse(-14, -2, 20, 13, fur).ellipse(14, -2, 20, 13, fur);
  // Ears before the head, so that only their outer parts show.
  pen.ellipse(-21, -92, 18, 18, fur).ellipse(21, -92, 18, 18, fur);
  pen.ellipse(0, -74, 56, 48, fur).ellipse(0, -66, 25, 18, '#f4dcb4', { line: 1.2 });
  pen.ellipse(0, -70, 9, 6, dark, { line: 0 }).line('M-6 -64Q0 -59 6 -64', dark, 1.9);
  pen.ellipse(-12, -79, 5.4, 6.4, dark, { line: 0 }).ellipse(12, -79, 5.4, 6.4, dark, { line: 0 });
  pen.path('M-26 -46L-34 -24L-12 -18L-8 -40Z', '#fff6e6');
  pen.line('M-26 -36L-14 -32M-28 -30L-16 -26', '#d0503c', 2.2);
  // The scarf is drawn last, at -50, where the lower edge of the head meets the body, and hides
  // that join.
  pen.bar([-20, -50], [20, -50], 7, '#e5543c');
};

export const pottedPlant: Drawing = (pen) => {
  roundShadow(pen, 46);
  // Leaves all spring from the height of the rim, 28. The outer ones come first and the upright
  // one last; the pot follows and hides their feet.
  for (const [angle, colour] of [
    [-58, '#5fa552'],
    [58, '#5fa552'],
    [-30, '#6fb65a'],
    [30, '#6fb65a'],
    [0, '#8fca6a'],
  ] as const)
    pen.at(0, -28, () => pen.path('M0 0Q-15 -28 0 -56Q15 -28 0 0Z', colour), { angle });
  tub(pen, [0, 0, 0], { width: 38, foot: 28, height: 28, colour: '#e0804f', inside: '#7a4a30' });
};

export const bamboo: Drawing = (pen) => {
  groundShadow(pen, 40, 60);
  for (const [x, top, colour] of [
    [-24, -118, '#7fbf5a'],
    [-10, -146, '#8fca62'],
    [6, -130, '#6fb052'],
    [20, -150, '#8fca62'],
  ] as const) {
    pen.bar([x, -14], [x + 2, top], 8, colour);
    // Joints every 25, starting at -38 and ending below the top: a cane up to -118 has four.
    for (let y = -38; y > top; y -= 25) pen.line(`M${x - 4} ${y}L${x + 5} ${y}`, darker(colour, 0.3), 2.2);
    // Leaves are measured down from the top of each cane and alternate right and left, so they fit
    // canes of different heights.
    for (const [dy, angle] of [
      [10, 65],
      [22, -65],
      [40, 80],
      [56, -80],
    ] as const)
      pen.at(x, top + dy, () => pen.path('M0 0Q-6 -14 0 -28Q6 -14 0 0Z', '#7fc05a', { line: 1.2 }), {
        angle,
      });
  }
  // The box is drawn after the canes, which start at -14, so it hides their lower ends.
  block(pen, [-16, -28, 0], [16, 28, 18], '#b5793f', { top: '#7a4a30' });
};

export const cactus: Drawing = (pen) => {
  roundShadow(pen, 44);
  const green = '#6fb87a';
  // Each arm is a dark stroke under a narrower green one, which leaves an outline of 2 on both
  // sides. The trunk comes afterwards and covers the inner ends.
  pen.line('M-10 -58L-28 -58L-28 -82', darker(green, 0.42), 15).line('M-10 -58L-28 -58L-28 -82', green, 11);
  pen.line('M10 -46L27 -46L27 -72', darker(green, 0.42), 14).line('M10 -46L27 -46L27 -72', green, 10);
  pen.path('M-14 -24L-14 -88Q-13 -104 0 -104Q13 -104 14 -88L14 -24Z', green);
  pen.line('M-5 -96L-5 -28M5 -96L5 -28', darker(green, 0.22), 1.8, 0.7);
  pen.ellipse(0, -104, 18, 13, '#ff8fb0').ellipse(0, -104, 7, 5, '#ffe08a', { line: 0 });
  // The pot is 26 high and the trunk ends at -24, so drawing it last hides the cut.
  tub(pen, [0, 0, 0], { width: 42, foot: 30, height: 26, colour: '#5fa8b8', inside: '#e6cf9f' });
};

export const bench =
  (wood: Colour, carved = false): Drawing =>
  (pen) => {
    groundShadow(pen, 40, 104);
    // The legs are 6 deep, from -42 to -36 and from 36 to 42, and so stand evenly from both ends.
    // The seat is drawn over their tops.
    for (const y of [-42, 36])
      block(pen, [-14, y, 0], [14, y + 6, 20], carved ? '#4a5560' : darker(wood, 0.2));
    block(pen, [-18, -50, 20], [18, 50, 26], wood);
    if (!carved) {
      // Seams at -6 and 6 divide the seat, 36 wide, into three planks of 12.
      seam(pen, [-6, -50, 26], [-6, 50, 26], darker(wood, 0.25));
      seam(pen, [6, -50, 26], [6, 50, 26], darker(wood, 0.25));
      return;
    }
    // The back stands on the rear edge of the seat, so its front face is at x = -13, where the
    // inlay goes.
    block(pen, [-18, -50, 26], [-13, 50, 58], wood);
    // Four diamonds, 22 apart. Each goes from 34 to 50 in height, centred on a back that reaches
    // from 26 to 58.
    for (const y of [-34, -12, 10, 32])
      onRightSide(
        pen,
        -13,
        [
          [y - 7, 42],
          [y, 34],
          [y + 7, 42],
          [y, 50],
        ],
        '#f4d89a',
      );
    // The armrest at the near end is drawn last, as it stands in front of the seat and the back.
    block(pen, [-14, 44, 26], [16, 49, 42], wood);
  };
