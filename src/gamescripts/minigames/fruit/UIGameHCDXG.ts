/*
 * Ties the box, the gift card, the result and the debug panel together. The box reports back
 * through two callbacks: scoreChanged redraws the points, cleared opens the result once the pieces
 * have burst. Events of gd.miniGame either start a new game or refresh the rewards in both places
 * that show them. The state of the game is in HCDXG_Controller, which is shared, so it is reset
 * when the window is disabled.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Env } from '#cfw/Env';
import { Label, type Node, part, Sprite } from '#engine';
import { PhysicsWorld } from '#engine/physics/index';
import { gd } from '#game/data/DataDrive';
import { eRankType } from '#game/definitions/eRankType';
import { EventMiniGameId, eEventMiniGame } from '#game/definitions/eventIds';
import { miniGameId } from '#game/definitions/farmDefine/functions';
import { NodeMgr } from '#game/interface/NodeMgr';
import { askToLeave } from '#game/minigames/askToLeave';
import { showCount } from '#game/minigames/showCount';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { HCDXG_Box } from './HCDXG_Box';
import { FruitMaxType, HCDXG_Controller } from './HCDXG_Controller';
import { HCDXG_Debug } from './HCDXG_Debug';
import { HCDXG_Gift } from './HCDXG_Gift';
import { HCDXG_UIGameOver } from './HCDXG_UIGameOver';
import { landBundle, landName } from './lands';

/** The fruit game, over the map. */
export class UIGameHCDXG extends BaseNode {
  @part(HCDXG_Box) box!: HCDXG_Box;
  @part(Sprite) scenery!: Sprite;
  @part(Label) txtScore!: Label;
  /** All kinds, from the smallest to the largest. */
  @part() ladder!: Node;
  @part(HCDXG_Gift) objGfit!: HCDXG_Gift;
  @part(HCDXG_UIGameOver) objOver!: HCDXG_UIGameOver;
  @part(HCDXG_Debug) debugUI!: HCDXG_Debug;

  override initialize(): void {
    this.resetWidget();
    this.addBlockInputEvents();
    this.objOver.setupUi();
    this.box.scoreChanged = () => this.showScore();
    this.box.cleared = () => this.showResult();
    this.setupDebug();
    // Whoever plays on has seen the gifts.
    this.box.touchLayer.on('touch-start', () => this.objGfit.hide(), this);
    gd.guide.setHCDXGGuideOver();
    // Comes after the callbacks are set, because box.restart reports the score of 0 through
    // scoreChanged.
    this.restart();
  }

  override onEnable(): void {
    super.onEnable();
    GameAudioMgr.pauseLoopAll();
    gd.miniGame.httpStarGameTime = 0;
    this.hearModel(gd.miniGame, EventMiniGameId, ({ code }) => {
      // Only the start event begins a new game; any other code from this event redraws the
      // rewards.
      if (code === eEventMiniGame.Merge2_StartGame) this.restart();
      else this.freshRewards();
    });
  }

  override onDisable(): void {
    super.onDisable();
    // Back to Wait with a score of 0: pieces and finger do nothing until the next restart.
    HCDXG_Controller.reset();
    GameAudioMgr.resumeLoopAll();
  }

  /** Only developers see it, unless they don't want to. */
  private setupDebug(): void {
    const { debugUI, box } = this;
    debugUI.world = box.get(PhysicsWorld)!;
    // Ends the game the same way as a full box, with the reward request and the bursting pieces.
    debugUI.endGame = () => box.gameOver();
    debugUI.setupUi();
    debugUI.setCActive(Env.isDev && !NodeMgr.instance.hideHxdxgDebugButton);
  }

  private restart(): void {
    this.objOver.hide();
    this.objGfit.hide();
    // Must run before the pictures are chosen: it draws the new landId, from which landName and
    // getIconFrame follow.
    this.box.restart();
    this.scenery.source = `${landBundle}:scene_${landName()}/back`;
    this.ladder.children.forEach((step, index) => {
      // Kinds count from 1 while children count from 0, so the first step shows kind 1 and the
      // eleventh kind 11.
      if (index < FruitMaxType) step.get(Sprite)!.source = this.box.getIconFrame(index + 1);
    });
  }

  private showScore(): void {
    showCount(this.txtScore, HCDXG_Controller.currScore);
  }

  private freshRewards(): void {
    this.objGfit.freshRewards();
    this.objOver.freshRewards();
  }

  /**
   * Called by the box after the last burst: with 10 pieces that is 0.2 + 10 * 0.07 = 0.9 seconds
   * after the game ended. The service may have answered by then, so the rewards are filled in here
   * as well as on its event.
   */
  private showResult(): void {
    this.objGfit.hide();
    this.objOver.playShow();
    this.objOver.setInfo();
    this.objOver.freshRewards();
  }

  /** The game goes on behind the question; what it has won is paid. */
  onClickExit(): void {
    GameAudioMgr.playClick();
    // Agreeing doesn't close the window but leads to the result; the next press, with the game
    // over, leaves. If the pile ends the game while the question is open, gameOver returns at once
    // and nothing is sent twice.
    if (HCDXG_Controller.isGamePlaying()) askToLeave(() => this.box.gameOver());
    else gd.miniGame.leaveGame(miniGameId.merge2);
  }

  onClickGiftBox(): void {
    GameAudioMgr.playClick();
    if (this.objGfit.node.active) this.objGfit.hide();
    else this.objGfit.show();
  }

  onClickRank(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.mainMutex.showGameRank(eRankType.merge2);
  }
}
