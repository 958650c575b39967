import { i18nMgr } from '#cfw/i18nMgr';

const mark = (latin: string, chinese: string) => (): string => (i18nMgr.isEn() ? latin : chinese);

/** What joins texts, as the player's language writes it. */
export const marks = {
  colon: mark(': ', '：'),
  /** Between two statements. */
  comma: mark(', ', '，'),
  /** Between the names of a list. */
  and: mark(', ', '、'),
};
