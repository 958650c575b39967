import type { BaseNode } from '#cfw/BaseNode';
import { Logger } from '#cfw/Logger';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, Prefab } from '#engine';

const bundleName = 'globals';
const folder = 'res/commtips/prefabs';

/** Gives a prefab of the windows that lie above everything; a missing one shows nothing. */
export function loadGlobalPrefab(name: string, done: (prefab: Prefab) => void): void {
  assets.loadBundle(bundleName, (_error, bundle) => {
    bundle?.load(`${folder}/${name}`, Prefab, (error, prefab) => {
      if (prefab) done(prefab);
      else Logger.e('Global window can not be loaded', name, error);
    });
  });
}

/** Makes a window on the persistent root, at rest. */
export function placeWindow<T extends BaseNode>(type: new () => T, prefab: Prefab): T {
  const node = PoolMgr.instance.getNode(prefab);
  node.active = false;
  globalThis.persistRoot?.persisitNode.append(node);
  const window = node.get(type)!;
  window.setupUi();
  return window;
}

/** A window that exists once: it is made when it is first needed, and stays. */
export class GlobalWindow<T extends BaseNode> {
  private window: T | undefined;
  /** What is to be shown when the window is there. */
  private awaited: ((window: T) => void) | undefined;

  constructor(private readonly type: () => new () => T) {}

  /** The window, if it has been made. */
  get made(): T | undefined {
    return this.window?.isValid ? this.window : undefined;
  }

  /** Hands the window over: at once when it exists, else when its prefab has arrived, and then to the last who asked. */
  use(done: (window: T) => void): void {
    if (this.made) {
      done(this.made);
      return;
    }
    this.awaited = done;
    const type = this.type();
    loadGlobalPrefab(type.name, (prefab) => {
      this.window = this.made ?? placeWindow(type, prefab);
      const { awaited } = this;
      this.awaited = undefined;
      awaited?.(this.window);
    });
  }

  /** The window, if there is one to hide. One that is still to arrive stays hidden. */
  dismissed(): T | undefined {
    this.awaited = undefined;
    return this.made;
  }
}
