/*
 * Keeps just those ground tiles shown that lie in or near the view, together with the pictures,
 * skeletons and plots listed for them. Each refresh turns the camera node's position and scale
 * into a range of rows and columns, and stops there if the range is the same as before. Otherwise
 * it stamps the tiles in range with a new pass number, hides those with an older stamp and sorts
 * the plots by height. The pass number is kept in `MapActiveCtr`, the stamps here.
 */
import type { BaseNode } from '#cfw/BaseNode';
import type { PbResSprite } from '#cfw/PbResSprite';
import { view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { PbMapBlock_StBase } from '#game/maps/outdoor/views/blocks/PbMapBlock_StBase';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import { placePicture, placeSpine, type Scenery } from './scenery';

const side = 512;
/** So far beyond the edges of the view tiles are laid already. */
const margin = 256;

interface TileItem {
  ctype: number;
  data: Scenery & { landid?: number; id?: number; f_tree?: string; f_keng?: string };
}

const { Image, Spine, Public_Image, Public_Spine, Block } = MapActiveCtr.eOutDoorAllType;

/** The farm's painted ground, in tiles, each with what stands on it. Rows count from the top, both from 1. */
export class UIBgLayers extends UIOutdoorBase {
  /**
   * The range shown last, as first row, last row, first column, last column, for example
   * "1-3-1-4".
   */
  private currkey = '';
  /** When each tile was shown last. */
  private readonly m_historyKeys = new Map<string, number>();

  private tileAt(key: string): PbResSprite {
    const { p, f_bg } = gd.config.outdoorMapData.bglayers[key]!;
    const { create, obj } = MapActiveCtr.getResImage(key, MapActiveCtr.outdoor!.bgLayer);
    // Position and picture are set once, when the tile is new. With this anchor it hangs to the
    // right of and below its point.
    if (create) {
      obj.node.anchor(0, 1);
      obj.node.place(p.x, p.y);
      obj.freshRes(`outdoor_images/mapbg/${f_bg}`);
    }
    return obj;
  }

  override freshActive(): void {
    const { node, mapScale } = NodeMgr.instance.cameraMgr!;
    const tile = side * mapScale;
    const [halfWidth, halfHeight] = [view.width / 2 + margin, view.height / 2 + margin];
    // Rounding up makes numbers from 1: with tiles of 512, depth 512 is still in tile 1 and 513 in
    // tile 2. Depths of zero or less give 1.
    const at = (depth: number): number => Math.max(1, Math.ceil(Math.max(0, depth) / tile));
    const rows = [at(-node.y - halfHeight), at(-node.y + halfHeight)] as const;
    // For example, at scale 1 with a view 1280 wide and the node at x 1000, the half width is 896,
    // so the range runs from 104 to 1896, which is columns 1 to 4.
    const columns = [at(node.x - halfWidth), at(node.x + halfWidth)] as const;
    const key = [...rows, ...columns].join('-');
    // While the range stays the same nothing below runs, so the plots are not refreshed by this
    // call either.
    if (key === this.currkey) return;
    this.currkey = key;
    MapActiveCtr.opt_index += 1;
    for (let row = rows[0]; row <= rows[1]; row++)
      for (let column = columns[0]; column <= columns[1]; column++) this.showTile(`${row}_${column}`);
    // Tiles in range have just been stamped with the current number, so a lower one means that the
    // tile has left the range. Deleting entries of a Map while walking through it is allowed.
    for (const [shown, pass] of this.m_historyKeys) if (pass < MapActiveCtr.opt_index) this.hideTile(shown);
    this.sortBlocks();
  }

  private showTile(key: string): void {
    // The range has no upper limit, so it can reach past the last tile of the layout; such keys
    // are skipped.
    if (!gd.config.outdoorMapData.bglayers[key]) return;
    this.tileAt(key).show();
    this.m_historyKeys.set(key, MapActiveCtr.opt_index);
    for (const item of this.itemsOf(key)) this.showItem(item);
  }

  private itemsOf(key: string): readonly TileItem[] {
    return (gd.config.outdoorMapData.mapalls as Record<string, TileItem[]>)[key] ?? [];
  }

  private showItem({ ctype, data }: TileItem): void {
    if (ctype === Block) {
      if (!gd.debug.closeBlocks) this.showBlock(data);
    } else if (gd.debug.closeDecorator) return;
    else if (ctype === Image) placePicture(data, 'outdoor_images/landblock1/', true);
    else if (ctype === Public_Image) placePicture(data, 'publicMapRes/', true);
    else if (ctype === Spine) placeSpine(data, 'spines/outdoor/');
    else if (ctype === Public_Spine) placeSpine(data, 'spines/public/');
  }

  private showBlock(data: TileItem['data']): void {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const made = MapActiveCtr.getCreateBlock(data.id!, outdoor!.getChildLayer(eOutDoorNewLayer.Blocks));
    // There may be no figure for a plot, and then nothing is shown for it.
    if (!made) return;
    const block = made.obj as PbMapBlock_StBase;
    // The ids are set before `setData`, and only on a new figure; the refresh below runs for old
    // and new ones alike.
    if (made.create) {
      block.landId = data.landid!;
      block.blockId = data.id!;
      block.setData(data);
    }
    block.freshActive();
  }

  /** What stands lower on the map lies in front. */
  private sortBlocks(): void {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    outdoor!.getChildLayer(eOutDoorNewLayer.Blocks).sortChildren((one, other) => other.y - one.y);
  }

  private hideTile(key: string): void {
    if (!gd.debug.openBackgroundRender) MapActiveCtr.getRImage(key)?.hide();
    for (const { ctype, data } of this.itemsOf(key)) {
      // Pictures and skeletons are both kept under the item's own name, so one lookup follows the
      // other whatever the type.
      const item: BaseNode | undefined =
        ctype === Block
          ? MapActiveCtr.getBlock(gd.debug.closeBlocks ? 0 : data.id!)
          : (MapActiveCtr.getRImage(data.nodeNm) ?? MapActiveCtr.getSSpine(data.nodeNm));
      item?.hide();
    }
    this.m_historyKeys.delete(key);
  }
}
