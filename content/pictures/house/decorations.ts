/** Everything that can be put up for looks: by spot, in the order of the shop. */
import type { PictureList } from '#content/pictures/source';
import type { Drawing } from './grounds';
import * as g from './grounds';
import * as i from './indoors';
import { standing } from './standing';

/**
 * Size and height hold for all looks of a spot and are passed on to standing; the looks are drawn
 * one at a time within them.
 */
interface Spot {
  size: [number, number];
  height: number;
  /**
   * The position gives the look its number in the picture's name, so a look inserted before others
   * renames those after it. Some entries are finished drawings, others are calls that return one
   * for the given colours.
   */
  looks: Drawing[];
}

/**
 * The first digit of a key is the number of the map: 1001 to 1010 belong to map 1, 2001 to 2017 to
 * map 2. It is read below as the first character of the key, so the numbers have to keep to four
 * digits for this to hold.
 */
const spots: Record<number, Spot> = {
  1001: {
    size: [30, 190],
    height: 60,
    looks: [
      g.fence(180, '#b58a5f'),
      g.fence(180, '#fbf6ea', { pointed: true }),
      g.hedge(180, '#6fb65a', ['#ffb3a0', '#fff0c0', '#f5b0d8']),
    ],
  },
  1002: { size: [60, 170], height: 160, looks: [g.woodenGate, g.wheatArch, g.harvestGate] },
  1003: {
    size: [110, 110],
    height: 230,
    looks: [g.spruceTree(240), g.tree('#f5c842', [], 220), g.tree('#f8b8c8', ['#fff0f4', '#f595b0'], 220)],
  },
  1004: { size: [120, 120], height: 70, looks: [g.haystack, g.hayBed] },
  1005: { size: [90, 90], height: 116, looks: [g.well('#c4bbad'), g.well('#c4bbad', '#d0604a')] },
  1006: {
    size: [70, 70],
    height: 130,
    looks: [
      g.signpost(['#c98f58', '#d79a5c', '#c98f58'], { crooked: 7 }),
      g.signpost(['#4f9db3', '#e5664c', '#e5a04a'], { pinwheel: true }),
    ],
  },
  1007: {
    size: [116, 116],
    height: 80,
    looks: [g.bed(['#fff6e0', '#ffd24f', '#c9a0ee'], 3), g.sunflowerBed, g.tulipBed],
  },
  1008: {
    size: [66, 66],
    height: 150,
    looks: [
      g.lampPost('#a8703f', g.oilLamp),
      g.lampPost('#5f6f80', g.moonLamp),
      g.lampPost('#d0604a', g.festiveLamp),
    ],
  },
  1009: { size: [130, 130], height: 80, looks: [g.steppingStones, g.rockery, g.lotusStones] },
  1010: { size: [90, 90], height: 120, looks: [g.strawSam, g.strawSally] },

  2001: {
    size: [40, 210],
    height: 54,
    looks: [
      g.rubbleWall(200),
      g.brickWall(200, '#d07a5a', '#e6cfae'),
      g.brickWall(200, '#d8cdbb', '#efe4cf', true),
    ],
  },
  2002: {
    size: [30, 200],
    height: 60,
    looks: [
      g.fence(190, '#b0835a'),
      g.fence(190, '#d9c06a', { cap: '#8fb35a' }),
      g.hung(g.fence(190, '#c98f58'), 190, g.bell),
      g.hung(g.fence(190, '#7a5a4a'), 190, g.lightBulb),
    ],
  },
  2003: { size: [184, 184], height: 10, looks: [i.strawMat, i.checked, i.cloudCarpet, i.homecoming] },
  2004: {
    size: [172, 172],
    height: 4,
    looks: [
      i.tiles('#c4bcb0', '#d6cfc4'),
      i.tiles('#fbfaf4', '#7fb3d6', i.blueFlower),
      i.tiles('#fff1cf', '#f0cf8a', i.sunTile),
    ],
  },
  2005: { size: [40, 124], height: 100, looks: [i.hooks, i.copperPans] },
  2006: { size: [50, 110], height: 114, looks: [i.spiceShelf, i.cabinet] },
  2007: { size: [50, 146], height: 116, looks: [i.handPainted, i.carved, i.neon] },
  2008: { size: [80, 80], height: 90, looks: [g.stump, g.stoneLion, g.wavingBear] },
  2009: {
    size: [110, 110],
    height: 190,
    looks: [g.spruceTree(170), g.tree('#f07a4a', [], 190), g.tree('#6fb65a', ['#ffb93c', '#ffd87a'], 190)],
  },
  2010: { size: [110, 110], height: 200, looks: [g.tree('#8fca6a', [], 170), g.palm, g.festiveFir] },
  2011: { size: [70, 70], height: 150, looks: [g.pottedPlant, g.bamboo, g.cactus] },
  2012: { size: [116, 116], height: 80, looks: [g.bigRock, g.gravelGarden, g.fountain] },
  2013: { size: [50, 116], height: 64, looks: [g.bench('#d79a5c'), g.bench('#b5673f', true)] },
  2014: {
    size: [70, 70],
    height: 150,
    looks: [g.lampPost('#a8703f', g.oilLamp), g.lampPost('#4a5560', g.ironLamp)],
  },
  2015: { size: [100, 100], height: 120, looks: [g.well('#a9b3b0'), g.well('#cfc6d8', '#6f7fc0', true)] },
  2016: {
    size: [74, 74],
    height: 110,
    looks: [g.signpost(['#d79a5c']), g.signpost(['#e5664c', '#4f9d8f', '#e5a04a'])],
  },
  2017: {
    size: [80, 80],
    height: 150,
    looks: [
      i.hanging('#b5793f', i.paperLantern),
      i.hanging('#b5793f', i.rattanLamp),
      i.hanging('#8a6a4a', i.brassLamp),
      i.hanging('#5f6f80', i.stars),
      i.hanging('#b5473a', i.redLantern),
    ],
  },
};

/**
 * Every look yields two entries, and the two flatMap calls flatten them into one list of pairs:
 * spot 1002 with three looks gives six pictures. Taking looks out of the spot leaves form with
 * just size and height, which is what standing receives.
 */
export const decorations: PictureList = Object.fromEntries(
  Object.entries(spots).flatMap(([id, { looks, ...form }]) =>
    looks.flatMap((draw, index) => {
      // Spot 2005 with index 1 gives 2005 * 1000 + 1 + 1 = 2005002. The last three digits belong
      // to the look, so names stay distinct as long as a spot has fewer than a thousand looks.
      const name = `decor_${Number(id) * 1000 + index + 1}`;
      // Each map begins with the first looks; spots number their map.
      const seenWith = `decorations ${id[0]} ${index + 1}`;
      // The drawing is used twice: centred under decorate, and as an icon under icons_new, where
      // scale 1 stands after the spread and so overrides any scale from standing. The labels
      // differ as well. Third looks on map 1 share the label decorations 1 3, whichever spot they
      // belong to, while the icons of both maps share a single one.
      return [
        [`decorate/${name}`, { ...standing({ ...form, centred: true }, draw), seenWith }],
        [`icons_new/${name}`, { ...standing(form, draw), scale: 1, seenWith: 'decoration icons' }],
      ];
    }),
  ),
);
