import { engine } from '#engine/core/engine';
import type { Node } from '#engine/core/node';
import type { NodeDescription } from './describe';
import { build } from './prefab';

/** The nodes that a scene puts on the stage, each of them a root. */
export type SceneDescription = () => NodeDescription[];

const scenes = new Map<string, Map<string, SceneDescription>>();

/** Makes a scene known under its bundle and name. */
export function scene(bundle: string, name: string, describe: SceneDescription): void {
  const own = scenes.get(bundle) ?? new Map<string, SceneDescription>();
  scenes.set(bundle, own.set(name, describe));
}

/** A bundle's scenes by name. */
export const scenesOf = (bundle: string): ReadonlyMap<string, SceneDescription> =>
  scenes.get(bundle) ?? new Map();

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
