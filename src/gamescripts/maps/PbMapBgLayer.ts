import { BaseNode } from '#cfw/BaseNode';
import { ResourcesControllder } from '#cfw/ResourcesControllder';
import { assets, Node, part, Sprite, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventMapManagerId } from '#game/definitions/eventIds';
import { NodeMgr } from '#game/interface/NodeMgr';

const side = 512;
/** So far beyond the edges of the view tiles are laid already. */
const margin = 128;

const pathOf = (key: string): string => `a_room_images/mapbg/${key}/spriteFrame`;

interface Span {
  from: number;
  to: number;
}

/**
 * The painted ground of the restaurant's map, in tiles. Only those around the camera have nodes. Rows count from the
 * bottom, columns from the left, both from 1.
 */
export class PbMapBgLayer extends BaseNode {
  /** A small picture of the whole ground, seen where a tile is still on its way. */
  @part(Sprite) sketch!: Sprite;

  private m_cols = 0;
  private m_rows = 0;
  /** The rows and columns that are there now. */
  private m_curkey = '';
  private readonly m_items = new Map<string, Sprite>();
  private readonly resting: Sprite[] = [];
  /** The player may look around. */
  private isOpen = false;

  override onEnable(): void {
    super.onEnable();
    // Both a move and a flight of the camera.
    this.hearModel(gd.mapmgr!, EventMapManagerId, () => this.cameraMoveFresh());
  }

  setMapSize(width: number, height: number): void {
    for (const key of [...this.m_items.keys()]) this.dropTile(key);
    this.m_curkey = '';
    this.m_cols = Math.ceil(width / side);
    this.m_rows = Math.ceil(height / side);
    this.sketch.node.resize(this.m_cols * side, this.m_rows * side);
  }

  /** From now on every tile brings its picture. The camera may have moved already. */
  open(): void {
    this.isOpen = true;
    this.m_curkey = '';
    this.cameraMoveFresh();
  }

  /** What isn't to be seen yet comes while the line has time. */
  setResLoadDir(): void {
    let waiting = this.m_rows * this.m_cols;
    const arrived = (): void => {
      waiting -= 1;
      if (waiting === 0 && this.isValid) this.emitCenterEvent(eEventMap.roomMapBgLoadDone);
    };
    for (let row = 1; row <= this.m_rows; row++) {
      for (let column = 1; column <= this.m_cols; column++)
        ResourcesControllder.prepareImageFrame(pathOf(`${row}_${column}`), arrived);
    }
  }

  // Nodes

  cameraMoveFresh(): void {
    const { cameraVec, mapScale } = NodeMgr.instance.cameraMgr!;
    const columns = this.around(cameraVec.x, view.width / mapScale, this.m_cols);
    const rows = this.around(cameraVec.y + this.m_rows * side, view.height / mapScale, this.m_rows);
    const key = [rows.from, rows.to, columns.from, columns.to].join();
    if (key === this.m_curkey) return;
    this.m_curkey = key;
    const wanted = new Set<string>();
    for (let row = rows.from; row <= rows.to; row++) {
      for (let column = columns.from; column <= columns.to; column++) {
        wanted.add(`${row}_${column}`);
        this.needTile(row, column);
      }
    }
    for (const shown of [...this.m_items.keys()]) if (!wanted.has(shown)) this.dropTile(shown);
  }

  /** The tiles along one axis that are seen or soon will be. */
  private around(middle: number, seen: number, count: number): Span {
    const reach = seen / 2 + margin;
    return {
      from: Math.max(1, Math.ceil((middle - reach) / side)),
      to: Math.min(count, Math.ceil((middle + reach) / side)),
    };
  }

  private needTile(row: number, column: number): void {
    const key = `${row}_${column}`;
    const tile = this.m_items.get(key) ?? this.layTile(key, row, column);
    const isWanted = this.isOpen || gd.config.mapPoints.room.startTiles.includes(key);
    tile.picture ??= (isWanted && assets.common.picture(pathOf(key))) || null;
  }

  private layTile(key: string, row: number, column: number): Sprite {
    const tile = this.resting.pop() ?? this.newTile();
    tile.node.place((column - 1) * side, (row - this.m_rows) * side);
    tile.picture = null;
    this.node.append(tile.node);
    this.m_items.set(key, tile);
    return tile;
  }

  private newTile(): Sprite {
    const node = new Node('tile', side, side);
    node.anchor(0, 1);
    return node.add(Sprite);
  }

  private dropTile(key: string): void {
    const tile = this.m_items.get(key)!;
    this.m_items.delete(key);
    tile.node.detach();
    this.resting.push(tile);
  }
}
