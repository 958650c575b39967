/*
 * Drags a seed from its cell onto the map. The picture's own node is moved, not a copy, so each
 * drag has to end in putBack, which takes off the listeners and returns the node to its cell. On a
 * drop plotAt looks for a plot under the finger, and plant either sends the seed or asks first.
 */
import { NodeFunc } from '#cfw/NodeFunc';
import type { Node, Point, Touch } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import type { PbPlantItem } from './PbPlantItem';

/** Takes a seed's picture out of its cell, and plants the seed on the plot where the finger lets it go. */
export class SeedDrag {
  constructor(private readonly cell: PbPlantItem) {}

  private get picture(): Node {
    return this.cell.img_icon.node;
  }

  /**
   * Taking the listener off first means that a cell reloaded many times still has one at most.
   */
  listen(listens: boolean): void {
    this.picture.off('touch-start', this.take, this);
    if (listens) this.picture.on('touch-start', this.take, this);
  }

  /** The window gives way to the map. */
  private take(touch: Touch): void {
    // The picture leaves the cell before the window is told to close, so it doesn't go with it and
    // can be followed to the end of the touch.
    NodeFunc.uiCanvasNode()!.append(this.picture);
    this.follow(touch);
    this.picture.on('touch-move', this.follow, this);
    this.picture.on('touch-end', this.drop, this);
    this.picture.on('touch-cancel', this.putBack, this);
    tellScreens(eEventMapBag.ClosePlantUI);
  }

  private follow({ position }: Touch): void {
    this.picture.position = NodeFunc.convertToCenter(position);
  }

  private drop({ position }: Touch): void {
    const plot = plotAt(position);
    const seedId = this.cell.curData!.data.id;
    // Beside the plots nothing is planted; the picture goes back either way.
    if (plot) plant(plot, seedId);
    this.putBack();
  }

  private putBack(): void {
    this.picture.off('touch-move', this.follow, this);
    this.picture.off('touch-end', this.drop, this);
    this.picture.off('touch-cancel', this.putBack, this);
    this.cell.node.append(this.picture);
    this.picture.position = { x: 0, y: 0 };
  }
}

/** The first plot that is near enough. */
function plotAt({ x, y }: Point) {
  // The reach grows with the map: a distance of 60 at a scale of 1.5 takes drops nearer than 90.
  // Where reaches overlap, the order of stBlocks decides.
  const reach = gd.config.gameConfig.outdoor.plantGragDistance * NodeMgr.instance.cameraMgr!.mapScale;
  return MapActiveCtr.stBlocks.find((plot) => {
    const place = plot.mapWordPostion();
    return plot.node.active && Math.hypot(place.x - x, place.y - y) < reach;
  });
}

/** What grows there already isn't cleared without a question. */
function plant({ landId, blockId }: { landId: number; blockId: number }, seedId: number): void {
  const { outDoor } = gd.map;
  const cropId = outDoor.getAreaBlock(landId, blockId)?.cropid ?? 0;
  // An unknown or empty plot counts as 0 and is planted at once, as is one where the same seed
  // grows.
  if (cropId > 0 && cropId !== seedId) {
    // The names shift here: the plot's landId becomes blockId, and its blockId becomes gridId.
    const change = { blockId: landId, gridId: blockId, plantId: seedId, cropId };
    NodeMgr.instance.firstMutex.showCoverPlant(change);
  } else outDoor.plots.sendPlatSeed(landId, blockId, seedId);
}
