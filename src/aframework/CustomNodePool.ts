import { type Node, putToRest } from '#engine';

/** Nodes that wait to be used again, the last one first. */
export class CustomNodePool {
  protected __list: Node[] = [];

  constructor(readonly name: string) {}

  /** A node that runs as soon as it gets a parent, or nothing. */
  get(): Node | undefined {
    let node = this.__list.pop();
    while (node && !node.isValid) node = this.__list.pop();
    if (node) node.active = true;
    return node;
  }

  /** Puts a node to rest, with all that lies in it. */
  put(node: Node | null | undefined): void {
    if (!node?.isValid || this.__list.includes(node)) return;
    putToRest(node);
    node.active = false;
    node.detach();
    this.__list.push(node);
  }

  clear(): void {
    for (const node of this.__list.splice(0)) node.destroy();
  }

  size(): number {
    return this.__list.length;
  }
}
