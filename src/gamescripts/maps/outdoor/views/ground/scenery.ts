import type { Point } from '#engine';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';

/** A picture or a skeleton as the layout has it. */
export interface Scenery {
  /** The picture's or the skeleton's name, and the item's own. */
  nm?: string;
  nodeNm: string;
  p: Point;
  size?: { w: number; h: number };
  scaleX?: number;
  scale?: number;
  rotate?: number;
  layerNew?: number;
  /** Its place in the layer. */
  zindex1?: number;
}

const layerOf = ({ layerNew = 0 }: Scenery) => MapActiveCtr.outdoor!.getChildLayer(layerNew);

/** Shows a picture from the map's atlas, or else from its folder. */
export function placePicture(data: Scenery, folder: string, fromAtlas = false): void {
  const { create, obj } = MapActiveCtr.getResImage(data.nodeNm, layerOf(data));
  if (create) {
    const { nm = '', p, scaleX = 1, zindex1 } = data;
    obj.node.place(p.x, p.y);
    obj.node.scaleX = scaleX;
    if (zindex1 !== undefined) obj.node.index = zindex1;
    const frame = fromAtlas && MapActiveCtr.outdoor!.atlasDecorator?.frame(nm);
    if (frame) obj.spr.picture = frame;
    else obj.freshRes(folder + nm);
  }
  obj.show();
}

/** What runs under everything else in its layer. */
const lowest = 'heliu_1';

/** Shows a skeleton that moves for ever. */
export function placeSpine(data: Scenery, folder: string): void {
  const { create, obj } = MapActiveCtr.getDecorateSpine(data.nodeNm, layerOf(data));
  if (create) {
    const { nm = '', p, rotate = 0, scale = 1 } = data;
    obj.node.place(p.x, p.y);
    obj.node.angle = rotate;
    obj.node.scale = scale;
    if (nm === lowest) obj.node.index = 0;
    obj.setSkeleton(folder + nm, 'idle');
  }
  obj.show();
}
