import type { CallbackName } from '#cfw/bridge/callbacks';
import { unpackRecord } from '#cfw/bridge/records';
import { Logger } from '#cfw/Logger';

/** A record that the host sent; nothing for a damaged one, which is logged without what it says. */
export function readHostRecord(callback: CallbackName, text: string): any {
  try {
    const record = unpackRecord(text);
    if (typeof record === 'object' && record !== null) return record;
  } catch {
    // Logged below.
  }
  Logger.w('无法解析平台数据: ', callback);
  return undefined;
}
