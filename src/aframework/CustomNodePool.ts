import { type Node, stopTweens } from '#engine';

/** Nodes that wait to be used again, the last one first. */
export class CustomNodePool {
  #nodes: Node[] = [];

  constructor(readonly name: string) {}

  /** A node that runs as soon as it gets a parent, or nothing. */
  get(): Node | undefined {
    const node = this.#nodes.pop();
    if (node) node.active = true;
    return node;
  }

  /** Puts a node to rest. What moved it moves it no more. */
  put(node: Node | null | undefined): void {
    if (!node?.isValid || this.#nodes.includes(node)) return;
    stopTweens(node);
    node.active = false;
    node.detach();
    this.#nodes.push(node);
  }

  clear(): void {
    for (const node of this.#nodes.splice(0)) node.destroy();
  }

  size(): number {
    return this.#nodes.length;
  }
}
