import { engine } from '../core/engine';
import type { Node } from '../core/node';
import type { NodeDescription } from './describe';
import { build } from './prefab';

/** The nodes that a scene puts on the stage, each of them a root. */
export type SceneDescription = () => NodeDescription[];

const scenes = new Map<string, SceneDescription>();

/** Makes a scene known under its bundle and name. */
export function scene(bundle: string, name: string, describe: SceneDescription): void {
  scenes.set(`${bundle}/${name}`, describe);
}

export const sceneOf = (bundle: string, name: string): SceneDescription | undefined =>
  scenes.get(`${bundle}/${name}`);

const persistent = new Set<Node>();

/** The node stays when scenes change, above all others. */
export function keepAcrossScenes(node: Node): void {
  persistent.add(node);
}

/** Replaces the scene on the stage. Nodes that stay keep their place above the new ones. */
export function showScene(describe: SceneDescription): void {
  for (const node of [...engine.root.children]) if (!persistent.has(node)) node.destroy();
  const staying = engine.root.children.length;
  for (const root of describe().map(build)) {
    engine.root.insert(root, Math.max(0, engine.root.children.length - staying));
  }
}
