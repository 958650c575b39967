import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Mail } from '#protocol';

/** Who sends a mail, and what it says to the player. */
export function letterOf({ mail_stype, content, content_en }: Mail) {
  const { ENtitle, icon } = gd.config.mailSend[mail_stype]!;
  return {
    sender: i18nMgr.getCfgTxt(ENtitle),
    head: GameMacro.resIconUrl(icon),
    text: i18nMgr.isEn() ? content_en : content,
  };
}
