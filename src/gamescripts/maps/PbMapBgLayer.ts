import { BaseNode } from '#cfw/BaseNode';
import { ResourcesControllder } from '#cfw/ResourcesControllder';
import { assets, engine, Node, type Picture, part, Sprite, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { eEventMap } from '../definitions/eEventMap';
import { EventMapManagerId } from '../definitions/eventIds';

const side = 512;
/** So far beyond the edges of the view tiles are laid already. */
const margin = 128;

/** Seconds until a tile that didn't come is asked for again. */
const retryTime = 5;

/** What is loaded for later leaves room on the line, and waits so many seconds for what is to be seen. */
const loadsAtOnce = 2;
const longestWait = 10;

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
  private readonly sprfMap = new Map<string, Picture>();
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

  // Pictures

  /** Loads what is seen first, and tells. */
  setResLoadDir(firstDone: () => void): void {
    this.load(ResourcesControllder.loadImageFrame, gd.config.mapPoints.room.startTiles, firstDone);
  }

  /** From now on every tile brings its picture, as soon as the camera moves. */
  open(): void {
    this.isOpen = true;
  }

  /** For later, when the line has time. */
  prepareRest(): void {
    const all = Array.from({ length: this.m_rows * this.m_cols }, (_, index) =>
      [Math.floor(index / this.m_cols) + 1, (index % this.m_cols) + 1].join('_'),
    );
    const rest = all.filter((key) => !gd.config.mapPoints.room.startTiles.includes(key));
    const done = (): void => this.emitCenterEvent(eEventMap.roomMapBgLoadDone);
    this.load(ResourcesControllder.prepareImageFrame, rest, done, loadsAtOnce);
  }

  /** One that doesn't come holds nobody up: it is asked for again later. */
  private load(
    request: typeof ResourcesControllder.loadImageFrame,
    keys: readonly string[],
    done?: () => void,
    atOnce = keys.length,
  ): void {
    const left = [...keys];
    let waiting = keys.length;
    const missing: string[] = [];
    const next = (): void => {
      const key = left.shift();
      if (!key) return;
      request(pathOf(key), (picture) => {
        if (!this.isValid) return;
        if (picture) this.arrived(key, picture);
        else missing.push(key);
        waiting -= 1;
        if (left.length > 0) engine.whenComplete(longestWait, next);
        if (waiting > 0) return;
        if (missing.length > 0) this.after(retryTime, () => this.load(request, missing));
        done?.();
      });
    };
    for (let i = 0; i < atOnce; i++) next();
  }

  private arrived(key: string, picture: Picture): void {
    this.sprfMap.set(key, picture);
    const tile = this.m_items.get(key);
    if (tile) tile.picture = picture;
  }

  // Nodes

  cameraMoveFresh(): void {
    const { cameraVec, mapScale } = NodeMgr.instance.cameraMgr!;
    const columns = this.around(cameraVec.x, view.width / mapScale, this.m_cols);
    const rows = this.around(cameraVec.y + this.m_rows * side, view.height / mapScale, this.m_rows);
    const key = [rows.from, rows.to, columns.from, columns.to, this.isOpen].join();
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
    tile.picture ??= (this.isOpen && assets.common.picture(pathOf(key))) || null;
  }

  private layTile(key: string, row: number, column: number): Sprite {
    const tile = this.resting.pop() ?? this.newTile();
    tile.node.place((column - 1) * side, (row - this.m_rows) * side);
    tile.picture = this.sprfMap.get(key) ?? null;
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
