/** Where a picture comes from. Every picture of the game is listed with one of these; the build draws and packs them. */
export type PictureSource = EmojiPicture | DrawnPicture | StackedPicture;

interface Common {
  /** Natural size in units of the game; emoji are square and take one number, 128 by default. */
  size?: number | [number, number];
  /** Left, top, right and bottom edges that keep their size when the picture is stretched. */
  border?: [number, number, number, number];
  /** Pixels for one unit; 1 by default, 2 for what is shown large or zoomed. */
  scale?: number;
  /** The name of what it is seen with: such pictures share sheets. By default that is its top folder. */
  seenWith?: string;
  /** How much of it the file keeps: up to 100, where nothing is lost that shows. By default as much as players notice. */
  quality?: number;
}

/** A picture of the licensed 3D set, named by its code points ("1f345"). */
export interface EmojiPicture extends Common {
  emoji: string;
  mirror?: boolean;
  /** Degrees counter-clockwise. */
  angle?: number;
  /** Turns all colours by so many degrees. */
  hue?: number;
  saturation?: number;
  lightness?: number;
}

/** A drawing of our own: the text of an SVG document, whose width and height give the natural size. */
export interface DrawnPicture extends Common {
  svg: string;
}

/** Several pictures over each other on one canvas, the first at the bottom. */
export interface StackedPicture extends Common {
  size: [number, number];
  /** Each at the place of its top left corner, as wide as it naturally is or as given; what reaches over is cut off. */
  layers: { picture: PictureSource; x: number; y: number; width?: number }[];
}

/** Pictures by path within their bundle, without the "/spriteFrame" that the game adds. */
export type PictureList = Record<string, PictureSource>;

export const inFolder = (folder: string, list: PictureList): PictureList =>
  Object.fromEntries(Object.entries(list).map(([name, picture]) => [`${folder}/${name}`, picture]));

/** Pictures that are seen together, and so come together. Those that have company already keep it. */
export const together = (name: string, list: PictureList): PictureList =>
  Object.fromEntries(Object.entries(list).map(([path, picture]) => [path, { seenWith: name, ...picture }]));

/** The pictures of one asset bundle. */
export interface BundlePictures {
  lists: PictureList[];
  /** Folders whose pictures are also asked for by name: each is an atlas under its own path. */
  atlases?: string[];
  /** What everybody sees first in the restaurant, by the names of its companies: it comes while players stand at the door. */
  first?: string[];
  /** What they see soon after: it comes when the restaurant stands. */
  next?: string[];
}

export const emoji = (code: string, options: Omit<EmojiPicture, 'emoji'> = {}): EmojiPicture => ({
  emoji: code,
  ...options,
});
