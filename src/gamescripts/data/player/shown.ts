import { i18nMgr } from '#cfw/i18nMgr';
import { buildSettings } from '#globals/buildSettings';
import { defaultHeadPath, defaultHeads } from './defaultHeads';

/** The address of a head's picture; a built-in head stays the key that it is. */
export function headAddress(head: string): string {
  if (!defaultHeads.includes(head)) return head;
  const { scheme, homeResources } = buildSettings;
  return `${scheme}://${homeResources}/${defaultHeadPath(head)}`;
}

/** A player's name. The made-up players' names are keys: each language has its own. */
export function shownName(name: string): string {
  const key = /^default:(.+)$/.exec(name)?.[1];
  return (key && i18nMgr.getCfgTxt(key)) || name;
}
