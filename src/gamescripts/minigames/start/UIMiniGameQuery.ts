/*
 * Fills the popup for one mini-game and starts that game, either as a free play or for a video.
 * playShow picks the way from the free plays left, and the click handlers act on the same miniGame
 * field.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, RichText } from '#engine';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { gameKinds, type PlayableGame } from '#game/minigames/kinds';

/**
 * Keyed by PlayableGame, so a new game without a text here fails type checking.
 */
const descriptions: Record<PlayableGame, string> = {
  [miniGameId.merge2]: 'minigame_tip_001',
  [miniGameId.match3]: 'minigame_tip_002',
  [miniGameId.link3]: 'minigame_tip_007',
};

/** Before a mini-game: what it is about, and how often it can be played today. */
export class UIMiniGameQuery extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part() nComplete!: Node;
  @part() nCompleteAd!: Node;
  @part(Label) lab_title!: Label;
  @part(RichText) rtxt!: RichText;
  @part(Label) txtSurFreeDes!: Label;
  @part(Label) txtSurFreeTimes!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;

  /**
   * Set it before playShow, which reads it once: a later change would start another game than the
   * one described.
   */
  miniGame: PlayableGame = miniGameId.merge2;

  override playShow(): void {
    super.playShow();
    const { miniGame: game } = this;
    const isFree = gd.miniGame.isHasNomalTime(game);
    this.lab_title.text = i18nMgr.getCfgTxt(`minigame_name_${game}`);
    this.rtxt.text = i18nMgr.getCfgTxt(descriptions[game]);
    this.nComplete.active = isFree;
    this.nCompleteAd.active = !isFree;
    this.txtSurFreeDes.text = i18nMgr.getCfgTxt(isFree ? 'adGain0009' : 'adGain0011');
    this.txtSurFreeTimes.text = String(
      isFree ? gd.miniGame.getSurNormalTime(game) : gd.miniGame.getSurAdTime(game),
    );
    // The ticket and the icon belong to the ad button, which is hidden while a free play is left.
    if (isFree) return;
    this.ticketNode.freshTick(gameKinds[game].adScene);
    this.adIcon.freshBtn(true);
  }

  onClickNext(): void {
    this.audioClick();
    this.hide();
  }

  onComplete(): void {
    this.audioClick();
    gd.miniGame.startGame(this.miniGame, false);
    this.hide();
  }

  onCompleteAd(): void {
    this.audioClick();
    const { miniGame: game } = this;
    // The ad button shows even with no ad plays left, so the count is checked on the click. The
    // popup closes only when startForVideo calls back; after the toast it stays open.
    if (gd.miniGame.isHasAdTime(game)) gd.miniGame.startForVideo(game, () => this.hide());
    else PublicTool.showGameToast('toast_game_0009');
  }
}
