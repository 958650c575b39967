import type { BaseNode } from './BaseNode';

/**
 * How a window is opened: the name of its class and root node, its bundle, and its prefab's path there. Whoever opens a
 * window knows its record only; the class comes with the bundle. Of `T` only the type is known here:
 *
 *     import type { UIBag } from './UIBag';
 *     export const bagWindow = windowRecord<UIBag>('UIBag', 'bag', 'prefabs/UIBag');
 *
 * A class that is declared with `setConfig` is such a record too.
 */
export interface WindowRecord<T extends BaseNode = BaseNode> {
  readonly uiName: string;
  readonly bundleName: string;
  readonly prefabPath: string;
  /** Never there: it carries the type. */
  readonly window?: T;
}

export const windowRecord = <T extends BaseNode>(
  uiName: string,
  bundleName: string,
  prefabPath: string,
): WindowRecord<T> => ({ uiName, bundleName, prefabPath });
