/*
 * Sets up small scenes on the engine's stage and says which colours must then be seen at single
 * points. The test pictures are made from rows of letters, either handed over as pixels or wrapped
 * into a bitmap file, so that loading is tried as well. The page calls show, lets frames pass
 * until everything is there, calls change if there is one, draws once more and compares. Scenes
 * are put straight on engine.root, which has to be emptied between them. The pictures are made
 * once and shared, so a scene that frees one must leave it fit to be shown again.
 */
import {
  Camera,
  engine,
  has,
  Label,
  Layer,
  type Node,
  type NodeDescription,
  node,
  Picture,
  Sheet,
  Spotlight,
  Sprite,
  build as wired,
} from '#engine';
import type { PictureEntry } from '#engine/assets/manifest';

/** Colours of the test pictures and of what a drawing must show at a point. `none` is the empty stage. */
export const colors = {
  red: 0xff0000,
  green: 0x00ff00,
  blue: 0x0000ff,
  yellow: 0xffff00,
  white: 0xffffff,
  black: 0x000000,
  none: 0x2c4a3e,
} as const;
type ColorName = keyof typeof colors;

/** What is put on the stage, and the colours that must then be seen, each at a point from the bottom left. */
export interface Drawing {
  show(): void;
  /** What happens once all of it is there, letters too. */
  change?(): void;
  /**
   * A number stands for a mixed colour, such as grey or half-seen white. The comparison lets each
   * channel differ by up to 6.
   */
  expected: [x: number, y: number, color: ColorName | number][];
}

/** Rows of letters, each letter a square of ten pixels: r, g, b, y, w, k; "." is empty. */
function pixelsOf(rows: string[]): { width: number; height: number; data: Uint8ClampedArray } {
  const names: Record<string, ColorName> = {
    r: 'red',
    g: 'green',
    b: 'blue',
    y: 'yellow',
    w: 'white',
    k: 'black',
  };
  // The first row sets the width, so all rows must be equally long: two rows of two letters make
  // 20 by 20 pixels.
  const [width, height] = [rows[0]!.length * 10, rows.length * 10];
  const data = new Uint8ClampedArray(width * height * 4);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      // Pixel 15, 3 belongs to row 0, letter 1. A letter without a name, such as the dot, stays
      // undefined and becomes clear below.
      const name = names[rows[Math.floor(y / 10)]![Math.floor(x / 10)]!];
      const color = name ? colors[name] : 0;
      // Four bytes for each pixel, row after row from the top: in a picture 20 wide, pixel 15, 3
      // starts at (3 * 20 + 15) * 4 = 300.
      data.set([color >> 16, (color >> 8) & 255, color & 255, name ? 255 : 0], (y * width + x) * 4);
    }
  }
  return { width, height, data };
}

/**
 * The entry comes last, so what a test gives replaces the plain case of one picture that fills its
 * whole sheet.
 */
const pictureOn = (sheet: Sheet, width: number, height: number, entry: Partial<PictureEntry>): Picture =>
  new Picture(sheet, {
    type: 'picture',
    path: 'test/spriteFrame',
    sheet: 0,
    rect: [0, 0, width, height],
    size: [width, height],
    ...entry,
  });

function draw(rows: string[], entry: Partial<PictureEntry> = {}): Picture {
  const pixels = pixelsOf(rows);
  return pictureOn(new Sheet('', pixels), pixels.width, pixels.height, entry);
}

/** Whole numbers of four bytes each, the lowest first. */
const words = (...values: number[]): number[] =>
  values.flatMap((value) => [0, 8, 16, 24].map((bits) => (value >> bits) & 255));

/** The same from a picture file, with two pixels for each unit. */
function drawFile(rows: string[], entry: Partial<PictureEntry> = {}): Picture {
  const { width, height, data } = pixelsOf(rows);
  // The head is 54 bytes long: 2, six words, 4 and six words more. That is why the file's size is
  // 54 plus the pixels, and the pixels begin at 54. The height is negative because a bitmap
  // otherwise starts with its lowest row and would stand upside down.
  const head = [
    66,
    77,
    ...words(54 + data.length, 0, 54, 40, width, -height),
    1,
    0,
    32,
    0,
    ...words(0, 0, 0, 0, 0, 0),
  ];
  // A bitmap stores blue first, so the first and third byte of each pixel change places: red 255,
  // 0, 0, 255 becomes 0, 0, 255, 255.
  const pixels = data.map((_, at) => data[at + ([2, 0, -2, 0][at % 4] ?? 0)]!);
  // Every byte becomes an argument of one call, and engines limit their number. The picture below,
  // 100 by 80, already needs 32054, so much larger ones would need another way.
  const file = String.fromCharCode(...head, ...pixels);
  const sheet = new Sheet(`data:image/bmp;base64,${btoa(file)}`);
  sheet.scale = 2;
  // Two pixels make one unit, so the size is half the pixels unless the entry says otherwise.
  return pictureOn(sheet, width, height, { scale: 2, size: [width / 2, height / 2], ...entry });
}

const quarters = draw(['rg', 'by']);
/**
 * White takes on exactly the colour of a tint, so this one picture serves for squares of every
 * colour.
 */
const white = draw(['w']);
const frame = draw(['rgr', 'gwg', 'rgr'], { border: [10, 10, 10, 10] });
/**
 * The same pattern as frame, with twice the pixels: its border of 10 units is 20 pixels wide, two
 * letters.
 */
const fine = draw(['rrggrr', 'rrggrr', 'ggwwgg', 'ggwwgg', 'rrggrr', 'rrggrr'], {
  scale: 2,
  size: [30, 30],
  border: [10, 10, 10, 10],
});
/** So large that its small copy still has clear colours, and not alone in its file. */
const filed = drawFile(
  [
    'kkkkkkkkkk',
    'krrrrggggk',
    'krrrrggggk',
    'krrrrggggk',
    'kbbbbyyyyk',
    'kbbbbyyyyk',
    'kbbbbyyyyk',
    'kkkkkkkkkk',
  ],
  { rect: [10, 10, 80, 60], size: [40, 30], border: [10, 10, 10, 10] },
);
/** Twice as wide as what is packed of it: ten empty units on each side. */
const trimmed = draw(['rg'], { size: [40, 10], trim: [10, 0, 20, 10] });

const put = (...descriptions: NodeDescription[]): Node[] =>
  descriptions.map((description) => {
    const made = wired(description);
    // Later descriptions are appended behind earlier ones and so are drawn over them.
    engine.root.append(made);
    return made;
  });

/**
 * x and y mean the middle: at 100, 100 with side 100 it covers 50 to 150 both ways.
 */
const square = (name: string, x: number, y: number, tint: ColorName, side = 100): NodeDescription =>
  node(name, { x, y, size: [side, side] }, has(Sprite, { picture: white, tint: colors[tint] }));

export const drawings: Record<string, Drawing> = {
  'a text that changes after its page was drawn with other pictures': {
    show: () =>
      put(
        node('text', { x: 200, y: 200 }, has(Label, { text: 'I.', size: 100, color: colors.red })),
        node('beside', { x: 500, y: 200, size: [100, 100] }, has(Sprite, { picture: quarters })),
      ),
    // With the dot gone the text is narrower and has to be centred anew, so that the stroke lies
    // on x 200. The picture beside it must stay unharmed.
    change: () => {
      engine.root.child('text')!.get(Label)!.text = 'I';
    },
    expected: [
      [200, 200, 'red'],
      [475, 225, 'red'],
      [525, 175, 'yellow'],
    ],
  },
  'plain, turned and mirrored': {
    // y grows upwards, so red, the upper left quarter, is seen at 75, 125. A turn of 90 goes
    // against the clock and brings red to the lower left. The anchor 0, 1 holds the upper left
    // corner, hence nothing at x 95. The natural one is 20 units wide and ends at 310. The whole
    // one keeps its shape in a box of 200 by 100 and covers only 450 to 550.
    show: () =>
      put(
        node('plain', { x: 100, y: 100, size: [100, 100] }, has(Sprite, { picture: quarters })),
        node('turned', { x: 300, y: 100, size: [100, 100], angle: 90 }, has(Sprite, { picture: quarters })),
        node(
          'mirrored',
          { x: 500, y: 100, size: [100, 100], scaleX: -1 },
          has(Sprite, { picture: quarters }),
        ),
        node(
          'anchored',
          { x: 100, y: 300, size: [100, 100], anchor: [0, 1] },
          has(Sprite, { picture: quarters }),
        ),
        node('natural', { x: 300, y: 300 }, has(Sprite, { picture: quarters, natural: true })),
        node(
          'whole',
          { x: 500, y: 300, size: [200, 100] },
          has(Sprite, { picture: quarters, mode: 'whole' }),
        ),
      ),
    expected: [
      [75, 125, 'red'],
      [125, 125, 'green'],
      [75, 75, 'blue'],
      [125, 75, 'yellow'],
      [275, 125, 'green'],
      [275, 75, 'red'],
      [475, 125, 'green'],
      [525, 75, 'blue'],
      [125, 275, 'red'],
      [175, 225, 'yellow'],
      [95, 275, 'none'],
      [295, 305, 'red'],
      [315, 305, 'none'],
      [455, 345, 'red'],
      [440, 345, 'none'],
    ],
  },
  'sliced with edges that keep their size': {
    // The wide ones start at x 50, and their corners end at 60, so 90 is already green; simply
    // stretched, the corner would reach 150. The small one is 10 wide, less than its two borders
    // together, and still has to show its corner.
    show: () =>
      put(
        node('sliced', { x: 200, y: 100, size: [300, 100] }, has(Sprite, { picture: frame, mode: 'sliced' })),
        node('fine', { x: 200, y: 300, size: [300, 100] }, has(Sprite, { picture: fine, mode: 'sliced' })),
        node('small', { x: 500, y: 100, size: [10, 10] }, has(Sprite, { picture: frame, mode: 'sliced' })),
      ),
    expected: [
      [55, 145, 'red'],
      [90, 145, 'green'],
      [200, 100, 'white'],
      [345, 55, 'red'],
      [55, 345, 'red'],
      [90, 345, 'green'],
      [200, 300, 'white'],
      [496, 104, 'red'],
    ],
  },
  tiled: {
    // The node covers 60 to 140 by 80 to 120, which holds four copies across and two down, each 20
    // units wide.
    show: () =>
      put(
        node('tiled', { x: 100, y: 100, size: [80, 40] }, has(Sprite, { picture: quarters, mode: 'tiled' })),
      ),
    expected: [
      [65, 115, 'red'],
      [75, 115, 'green'],
      [85, 115, 'red'],
      [65, 85, 'blue'],
      [135, 85, 'yellow'],
    ],
  },
  'filled from each side': {
    // Filling cuts the picture off and doesn't squeeze it. With 0.4 from the left, 50 to 90 is
    // seen and 88 is still red; squeezed, green would begin at 70.
    show: () =>
      put(
        ...(['left', 'right', 'bottom', 'top'] as const).map((fillFrom, i) =>
          node(
            fillFrom,
            { x: 100 + i * 150, y: 100, size: [100, 100] },
            has(Sprite, { picture: quarters, mode: 'filled', fill: 0.4, fillFrom }),
          ),
        ),
        node(
          'trimmed',
          { x: 100, y: 300, size: [80, 20] },
          has(Sprite, { picture: trimmed, mode: 'filled', fill: 0.5 }),
        ),
      ),
    expected: [
      [55, 145, 'red'],
      [88, 145, 'red'],
      [95, 145, 'none'],
      [205, 145, 'none'],
      [295, 145, 'green'],
      [355, 55, 'blue'],
      [355, 95, 'none'],
      [505, 145, 'red'],
      [505, 105, 'none'],
      [75, 300, 'none'],
      [90, 300, 'red'],
      [110, 300, 'none'],
    ],
  },
  'trimmed, grey and tinted': {
    // The trimmed picture is 40 units wide and shown at 80, so its ten empty units become 20:
    // colours are seen only from 80 to 120.
    show: () =>
      put(
        node('trimmed', { x: 100, y: 100, size: [80, 20] }, has(Sprite, { picture: trimmed })),
        node('grey', { x: 300, y: 100, size: [80, 20] }, has(Sprite, { picture: trimmed, grey: true })),
        node('tinted', { x: 500, y: 100, size: [80, 20] }, has(Sprite, { picture: white, tint: 0x336699 })),
      ),
    expected: [
      [70, 100, 'none'],
      [90, 100, 'red'],
      [110, 100, 'green'],
      [130, 100, 'none'],
      [290, 100, 0x464646],
      [310, 100, 0x8a8a8a],
      [500, 100, 0x336699],
    ],
  },
  'opacity of all parents': {
    // 127.5 is half of 255, and the two halves multiply to a quarter. White over black then gives
    // 255 / 4, about 64, which is 0x40.
    show: () =>
      put(
        square('ground', 100, 100, 'black'),
        node(
          'half',
          { x: 100, y: 100, opacity: 127.5 },
          node('inner', { opacity: 127.5 }, square('white', 0, 0, 'white', 50)),
        ),
      ),
    expected: [
      [100, 100, 0x404040],
      [60, 60, 'black'],
    ],
  },
  'masks, nested and turned': {
    // The inner mask is a square of 100 standing on its corner at 250, 200, so it reaches about
    // 70.7 along the axes. 250, 265 lies inside only because it is turned, and 205, 245 outside
    // for the same reason. At 310 the inner mask would still be open, but the outer one ends at
    // 300.
    show: () =>
      put(
        node(
          'outer',
          { x: 200, y: 200, size: [200, 200], clips: true },
          square('ground', 0, 0, 'white', 400),
          node(
            'inner',
            { x: 50, size: [100, 100], angle: 45, clips: true },
            square('content', 0, 0, 'red', 400),
          ),
        ),
        square('beside', 450, 200, 'blue'),
      ),
    expected: [
      [90, 200, 'none'],
      [110, 110, 'white'],
      [250, 200, 'red'],
      [250, 265, 'red'],
      [205, 245, 'white'],
      [310, 200, 'none'],
      [450, 200, 'blue'],
    ],
  },
  'a shade with a hole': {
    // The hole is measured from the node's middle, with y at its lower edge: it covers 150 to 250
    // by 200 to 300. 152, 298 would be inside, but the rounded corner of 30 keeps it dark.
    show: () =>
      put(
        square('ground', 200, 200, 'white', 400),
        node(
          'light',
          { x: 200, y: 200, size: [400, 400] },
          has(Spotlight, { shade: 255, corner: 30, hole: { x: -50, y: 0, width: 100, height: 100 } }),
        ),
      ),
    expected: [
      [200, 250, 'white'],
      [152, 298, 'black'],
      [200, 190, 'black'],
      [260, 250, 'black'],
    ],
  },
  'order after many changes': {
    show: () => {
      const [stack] = put(
        node(
          'stack',
          { x: 200, y: 200 },
          ...(['red', 'green', 'blue'] as const).map((name, i) => square(name, i * 30, 0, name)),
        ),
      );
      // The ticks between the steps draw what has been reached so far, so that each change meets a
      // drawn stage and not only the end is seen.
      engine.tick();
      const [red, green, blue] = stack!.children as [Node, Node, Node];
      blue.index = 0;
      // Far beyond the last place, which must simply mean the last: the order is now blue, green,
      // red.
      red.index = 100000;
      engine.tick();
      green.detach();
      engine.tick();
      // A node, which hides the picture of the same name in this function. It starts on the root
      // and is moved into the stack by insert.
      const [white] = put(square('white', 0, 0, 'white', 20));
      stack!.insert(white!, 1);
      stack!.append(green);
      green.y = 60;
      // Before this the order is blue, white, red, green. Only green has a y other than 0, so it
      // comes first, and the others keep their order.
      stack!.sortChildren((a, b) => b.y - a.y);
      // Now green, blue, white, red.
    },
    expected: [
      [200, 200, 'red'],
      [255, 230, 'blue'],
      [230, 280, 'green'],
      [230, 240, 'red'],
      [185, 280, 'green'],
    ],
  },
  'pictures of nodes that get children, lose them and change': {
    show: () => {
      const [first, second, third] = put(
        square('first', 100, 100, 'red'),
        square('second', 300, 100, 'red'),
        square('third', 500, 100, 'red'),
      ) as [Node, Node, Node];
      engine.tick();
      // put first lays the child on the root; append then takes it from there, so it has one
      // parent at a time.
      first.append(put(square('child', 20, 0, 'green', 20))[0]!);
      second.get(Sprite)!.mode = 'sliced';
      second.get(Sprite)!.picture = frame;
      third.get(Sprite)!.enabled = false;
      engine.tick();
      first.children[0]!.destroy();
      first.angle = 45;
      second.get(Sprite)!.mode = 'plain';
      // The new Sprite takes the place of one that is destroyed in the same frame; its quarters
      // must be seen and nothing of the frame.
      second.get(Sprite)!.destroy();
      second.add(Sprite, { picture: quarters });
      third.active = false;
      engine.tick();
      // Switched on and coloured while the node is still inactive, so the change must not be lost
      // when the node comes back.
      third.get(Sprite)!.enabled = true;
      third.get(Sprite)!.tint = colors.blue;
      third.active = true;
      // The red Sprite is still on this node, and green is what has to be seen.
      first.add(Sprite, { picture: white, tint: colors.green });
    },
    expected: [
      [100, 100, 'green'],
      [100, 165, 'green'],
      [55, 145, 'none'],
      [275, 125, 'red'],
      [325, 75, 'yellow'],
      [500, 100, 'blue'],
    ],
  },
  'the map through its camera below the interface': {
    show: () => {
      // The scale of 0.5 brings the house to 2000, 1500 with a side of 100, just where the camera
      // looks, so it is first seen in the middle of the screen at 360, 640.
      const [map, lamp] = put(
        node(
          'Canvas',
          {},
          node('world', { scale: 0.5 }, square('house', 4000, 3000, 'red', 200)),
          node('eye', { x: 2000, y: 1500 }, has(Camera)),
        ),
        square('lamp', 1770, 960, 'blue'),
        square('button', 360, 640, 'green', 40),
      );
      map!.layer = Layer.Map;
      engine.tick();
      // Changes its layer only after it was drawn once. Seen through the moved camera, it lies at
      // 360 + 1770 - 2030 = 100 and 640 + 960 - 1500 = 100.
      lamp!.layer = Layer.Map;
      // Moving the camera right shifts the map left: the house now covers 280 to 380, so 285 is
      // red and 395 empty.
      map!.child('eye')!.x += 30;
    },
    expected: [
      [360, 640, 'green'],
      [300, 640, 'red'],
      [285, 640, 'red'],
      [395, 640, 'none'],
      [100, 100, 'blue'],
    ],
  },
  'a released picture that is shown again': {
    show: () => {
      const [kept, pooled] = put(
        node('kept', { x: 100, y: 100, size: [100, 100] }, has(Sprite, { picture: quarters })),
        node('pooled', { x: 300, y: 100, size: [100, 100] }, has(Sprite, { picture: trimmed })),
      ) as [Node, Node];
      engine.tick();
      pooled.detach();
      // Freed while kept still shows it, whose colours have to stay; trimmed is freed while its
      // only node is off the stage.
      quarters.free();
      trimmed.free();
      // Time enough without being seen for the pixels to be given up, as the page's texture memory
      // has a budget of 0. Appending the node must bring them back.
      engine.run(6);
      engine.root.append(pooled);
      engine.tick();
      kept.x += 0;
    },
    expected: [
      [75, 125, 'red'],
      [290, 100, 'red'],
      [310, 100, 'green'],
    ],
  },
  'pictures that come from a file finer than the screen': {
    // The entry's rect leaves out the black rim, so black at a point would mean a wrong cut.
    // Everything is shown four times as large as its 40 by 30 units, except for the tiles, which
    // stay 40 wide: red at 30, green at 50, red again at 70. A fill of 0.25 ends at 220 + 40 =
    // 260.
    show: () =>
      put(
        node('plain', { x: 100, y: 100, size: [160, 120] }, has(Sprite, { picture: filed })),
        node('grey', { x: 300, y: 100, size: [160, 120] }, has(Sprite, { picture: filed, grey: true })),
        node('sliced', { x: 500, y: 100, size: [160, 120] }, has(Sprite, { picture: filed, mode: 'sliced' })),
        node('tiled', { x: 100, y: 300, size: [160, 120] }, has(Sprite, { picture: filed, mode: 'tiled' })),
        node(
          'filled',
          { x: 300, y: 300, size: [160, 120] },
          has(Sprite, { picture: filed, mode: 'filled', fill: 0.25 }),
        ),
      ),
    expected: [
      [90, 110, 'red'],
      [110, 110, 'green'],
      [90, 90, 'blue'],
      [110, 90, 'yellow'],
      [290, 110, 0x464646],
      [490, 110, 'red'],
      [575, 45, 'yellow'],
      [30, 355, 'red'],
      [50, 355, 'green'],
      [70, 355, 'red'],
      [150, 325, 'red'],
      [150, 310, 'blue'],
      [255, 310, 'red'],
      [265, 310, 'none'],
    ],
  },
  'a picture at once that nobody had seen for long': {
    show: () => put(node('window', { x: 100, y: 100, size: [160, 120] }, has(Sprite, { picture: filed }))),
    // After this the page draws a single frame before it looks, so the colours must be there at
    // once and not when the file has been loaded again.
    change: () => {
      const window = engine.root.child('window')!;
      window.detach();
      engine.run(7);
      engine.root.append(window);
    },
    expected: [
      [60, 130, 'red'],
      [140, 130, 'green'],
      [60, 70, 'blue'],
      [140, 70, 'yellow'],
    ],
  },
};
