import type { BaseNode } from './BaseNode';

/** Declares under which name, from which bundle and from which prefab the window manager opens a window class. */
export const setConfig =
  (uiName: string, bundleName = '', prefabPath = '') =>
  (type: typeof BaseNode | (abstract new () => BaseNode)): void => {
    Object.assign(type, { uiName, bundleName, prefabPath });
  };
