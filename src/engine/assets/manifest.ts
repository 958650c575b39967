/** What a built bundle holds. The content tool writes it, the engine reads it, and nothing else knows the format. */

export interface BundleManifest {
  /** The bundle's assets in their order: a folder's load reports and returns them so. */
  assets: AssetEntry[];
  /** Picture files that the entries' `sheet` counts into, relative to the bundle. */
  sheets: string[];
  /** Those that everybody sees first in the game, and those that follow. */
  first?: string[];
  next?: string[];
  /** The files of its code, beside the page: those that aren't there before it. */
  scripts?: string[];
}

/** All bundles of a build, by their folders. */
export type Catalogue = Record<string, BundleManifest>;

export type AssetEntry = PictureEntry | AtlasEntry | SoundEntry | DocumentEntry | NoteEntry;

export interface DocumentEntry {
  type: 'json' | 'figure' | 'clip';
  path: string;
  file: string;
  /** The file holds several documents, by their paths. */
  isShared?: true;
}

/** A small document that stands right here. */
export interface NoteEntry {
  type: 'note';
  path: string;
  json: unknown;
}

export interface SoundEntry {
  type: 'sound';
  path: string;
  file: string;
  /** The stretch that is repeated, in seconds; all of it when left out. */
  loop?: [number, number];
}

/** One picture: a rectangle of a sheet, which may have been packed without its empty border. */
export interface PictureEntry {
  type: 'picture';
  /** Ends in "/spriteFrame", as every picture's path does. */
  path: string;
  sheet: number;
  /** x, y, width, height in the sheet, from its top left corner. */
  rect: [number, number, number, number];
  /** The picture's natural size, in units of the game. */
  size: [number, number];
  /** Where the packed part lies in the natural picture (from its top left corner); left out when nothing was cut. */
  trim?: [number, number, number, number];
  /** Pixels of the sheet for one unit of the game; 1 when left out. */
  scale?: number;
  /** Left, top, right and bottom edges that keep their size when the picture is stretched, in units of the game. */
  border?: [number, number, number, number];
}

/** Pictures that belong together and are asked for by name. */
export interface AtlasEntry {
  type: 'atlas';
  path: string;
  /** Frame name to the path of its picture in the same bundle. */
  frames: Record<string, string>;
}
