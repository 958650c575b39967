import { type Node, type Prefab, putToRest } from '#engine';

/** Nodes of the maps for reuse, by the key of their kind. */
export class mapNodePool {
  static _inst: mapNodePool | undefined;

  static get inst(): mapNodePool {
    mapNodePool._inst ??= new mapNodePool();
    return mapNodePool._inst;
  }

  private readonly _pool = new Map<string, Node[]>();

  /** The node that was put back longest ago, or a new one. */
  getNodeByKey(key: string, prefab: Prefab): Node {
    const resting = this._pool.get(key)?.filter(({ isValid }) => isValid) ?? [];
    const node = resting.shift();
    this._pool.set(key, resting);
    return node ?? prefab.create();
  }

  /** Takes the node off its map. Whoever put it there has cleaned it. */
  pushNodeByKey(key: string, node: Node): void {
    if (!node.isValid) return;
    putToRest(node);
    node.detach();
    const resting = this._pool.get(key) ?? [];
    if (!resting.includes(node)) resting.push(node);
    this._pool.set(key, resting);
  }
}
