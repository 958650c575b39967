import { Logger } from '#cfw/Logger';
import type { CallbackName } from '#host/bridge/callbacks';
import { unpackRecord } from '#host/bridge/records';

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
