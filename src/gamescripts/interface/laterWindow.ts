import type { BaseNode } from '#cfw/BaseNode';
import { type WindowRecord, windowRecord } from '#cfw/windowRecord';
import type { BaseTipNode } from './popups/BaseTipNode';

const later = new Set<WindowRecord>();

/**
 * A window that isn't built yet: who opens it is told that it opens soon. Once it is there, its line becomes a
 * `windowRecord` of its class.
 */
export function laterWindow<T extends BaseNode = BaseTipNode>(
  uiName: string,
  bundleName: string,
  prefabPath: string,
): WindowRecord<T> {
  const record = windowRecord<T>(uiName, bundleName, prefabPath);
  later.add(record);
  return record;
}

export const isLater = (record: WindowRecord): boolean => later.has(record);
