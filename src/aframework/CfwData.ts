import type { Node } from '#engine';

/** Interface nodes by their id. */
export class CfwData {
  static _allnodes: Record<string, { target: Node } | null> = {};

  static setUINode(node: Node): void {
    CfwData._allnodes[node.uuid] = { target: node };
  }

  static getUINode(id: string): Node | undefined {
    return CfwData._allnodes[id]?.target;
  }

  /** Lets the node go; its id stays known. */
  static destroyUINode(node: Node): void {
    CfwData._allnodes[node.uuid] = null;
  }

  static clearUINode(id: string): void {
    delete CfwData._allnodes[id];
  }
}
