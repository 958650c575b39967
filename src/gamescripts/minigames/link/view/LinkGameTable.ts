/*
 * Plays a running link game on screen from what the model reports. A tap changes LinkModel first;
 * the steps that come back wait in eventStream and are played singly: dealEventStream takes one
 * and locks the queue, its handler moves or removes views, and dealStreamOver unlocks it for the
 * next. Scores, added time, explosions, combos and the end of the game skip this queue and are
 * shown as they arrive. Both paths share chessHashMap, with the views of the tiles in play, and
 * handleArrUIs, those of them that went to the tray.
 */
import { BaseComponent } from '#cfw/BaseComponent';
import { i18nMgr } from '#cfw/i18nMgr';
import { build, call, Label, type Node, type Prefab, part, prop, stopTweens, to, tween } from '#engine';
import {
  Link_EventId,
  LinkGameState,
  type LinkStep,
  link_ani_config,
  link_config,
} from '#game/minigames/link/LinkGameDefine';
import { LinkModel } from '#game/minigames/link/LinkModel';
import { playFigure } from '#game/minigames/playFigure';
import { risingPoints } from '#game/minigames/risingPoints';
import { showCount } from '#game/minigames/showCount';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { extraSign } from './extraSign';
import { LinkChessUI } from './LinkChessUI';

const { fly_move_time, shake_time } = link_ani_config;

/** The combo badge, and how far it floats away at the end. */
const comboRise = 100;
/** What stars and clocks bring rises from the middle of the board. */
const extraRise = 250;

/** The board and the tray. The model is ahead: its steps are shown one after the other. */
export class LinkGameTable extends BaseComponent {
  @prop cheessPrefab!: Prefab;
  @part() content!: Node;
  @part(Label) lblFloor!: Label;
  @part(Label) lblScore!: Label;
  @part() comboNode!: Node;
  @part(Label) lblCombo!: Label;
  @part() addScoreNode!: Node;
  @part() eftLayer!: Node;

  private eventStream: LinkStep[] = [];
  private onDealStream = false;
  /** All tiles that are seen, by id. */
  private readonly chessHashMap = new Map<number, LinkChessUI>();
  /** Those of the tray. */
  private handleArrUIs: LinkChessUI[] = [];
  /**
   * The badge's resting height, read before a tween moves it, so that a new combo can start from
   * there again. With the prefab's y of -366 the badge floats away to -266.
   */
  private comboPlace = 0;

  override onLoad(): void {
    this.comboPlace = this.comboNode.y;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(Link_EventId.Base_Event_Stream, (step) => this.handleEventStream(step));
    this.hear(Link_EventId.Fresh_Floor, () => this.onFreshFloor());
    this.hear(Link_EventId.On_Get_Score, ({ add, extra }) => this.onGetScore(add, extra));
    this.hear(Link_EventId.On_Add_Time, ({ time }) => this.createMidEft('linkgame_time', time));
    this.hear(Link_EventId.Chess_Boom, ({ ids }) => this.onChessBoom(ids));
    this.hear(Link_EventId.Double_Hit_Eft, (count) => this.onDoubleHitEft(count));
    this.hear(Link_EventId.Game_Over, () => this.onGameOver());
  }

  // The board

  freshGameBoard(): void {
    this.clearGameBoard();
    this.newGroup();
  }

  clearGameBoard(): void {
    this.content.clearChildren();
    this.forgetTiles();
    this.freshLabels();
  }

  /**
   * Tile nodes stay in content, so that those sent falling by onGameOver can still be seen;
   * clearGameBoard removes them. The queue and its lock are reset together, since a lock left set
   * would hold up the next game's steps.
   */
  private forgetTiles(): void {
    this.cancelAll();
    this.chessHashMap.clear();
    this.handleArrUIs = [];
    this.eventStream = [];
    this.onDealStream = false;
    stopTweens(this.comboNode);
    this.comboNode.active = false;
  }

  /** All tiles fall off the table. If the tray is full, that is seen first. */
  private onGameOver(): void {
    const isFull = this.handleArrUIs.length === link_config.handleMax;
    for (const view of this.chessHashMap.values()) view.fallOut(isFull ? shake_time : 0);
    // Must come after fallOut, which stops the node's tweens and would end the shaking at once.
    if (isFull) for (const view of this.handleArrUIs) view.shake();
    this.forgetTiles();
  }

  /** The floors that are seen from now on fall in. */
  private newGroup(): void {
    const { floors } = LinkModel.inst;
    // With three floors to a group, group 2 would begin at floor 6 and the loop would end after
    // floor 8.
    const top = floors!.nowPlayerHandleGroup * link_config.oneGroupFloorNum;
    for (let floor = top; floor < top + link_config.oneGroupFloorNum; floor++) {
      for (const tile of floors!.tilesOf(floor)) {
        const node = this.cheessPrefab.create();
        this.content.append(node);
        const view = node.get(LinkChessUI)!;
        view.chesInit(tile);
        view.fallIn();
        this.chessHashMap.set(tile.id, view);
      }
    }
    this.resortByShowPriority();
  }

  /** Deeper floors lie behind; the tray lies in front, and what flies to it above all. */
  private resortByShowPriority(): void {
    // Tray tiles are in chessHashMap too, so the second loop overwrites what the first gave them.
    // The tile in slot 0 gets 1, and one in flight gets handleMax + 1.
    const order = new Map<Node, number>();
    for (const view of this.chessHashMap.values()) order.set(view.node, -view.gridData.showPriority);
    for (const { node, gridData, isFlying } of this.handleArrUIs) {
      order.set(node, isFlying ? link_config.handleMax + 1 : gridData.linePos + 1);
    }
    this.content.sortChildren((a, b) => (order.get(a) ?? 0) - (order.get(b) ?? 0));
  }

  private onFreshFloor(): void {
    for (const view of this.chessHashMap.values()) view.freshState();
    this.freshLabels();
  }

  private freshLabels(): void {
    showCount(this.lblFloor, LinkModel.inst.floors?.nowPlayerHandleFloor ?? 0);
    showCount(this.lblScore, LinkModel.inst.score);
  }

  // Steps in their order

  private handleEventStream(step: LinkStep): void {
    this.eventStream.push(step);
    this.dealEventStream();
  }

  private dealEventStream(): void {
    if (this.onDealStream) return;
    const step = this.eventStream.shift();
    if (!step) return;
    // Set before the handler runs, because a handler can finish at once: onChessDissappear reaches
    // dealStreamOver in the same call if another tile is waiting. Set afterwards, it would
    // overwrite that release.
    this.onDealStream = true;
    if (step.type === 'CHESS_DOWN_HANDLE') this.onChessDownHandle(step.data);
    else if (step.type === 'CHESS_DISAPPEAR_EVENT') this.onChessDissappear(step.data);
    else this.onAddNewFloor();
  }

  /** The end of a game is reported when its last step has been seen. */
  private readonly dealStreamOver = (): void => {
    this.onDealStream = false;
    if (this.eventStream.length > 0) this.dealEventStream();
    else if (LinkModel.inst.gameState === LinkGameState.Over) LinkModel.inst.realGameOver();
  };

  /** Gives the eye a moment, unless quick fingers have taken the next tile already. */
  private readonly tilesMoved = (): void => {
    // The whole queue is searched, not only its head. With a match and then a tile waiting, the
    // match starts at once and the tile right after it; with the match alone, fly_move_time passes
    // first.
    const isBehind = this.eventStream.some(({ type }) => type === 'CHESS_DOWN_HANDLE');
    if (isBehind) this.dealStreamOver();
    else this.after(fly_move_time, this.dealStreamOver);
  };

  /**
   * The step lasts until the tile lands, as tilesMoved is its landing callback. The flight starts
   * first because it sets isFlying, which keeps resetSlot from redirecting this tile and lets the
   * sort put it in front.
   */
  private onChessDownHandle(id: number): void {
    const view = this.chessHashMap.get(id)!;
    this.handleArrUIs.push(view);
    view.flyToTray(this.tilesMoved);
    this.freshOtherHandle();
    this.resortByShowPriority();
  }

  /**
   * Slots come from each tile's linePos in the model, not from the order of this list. Tiles in
   * flight, and those with a linePos below 0, are left alone.
   */
  private freshOtherHandle(): void {
    for (const view of this.handleArrUIs) view.resetSlot();
  }

  private onChessDissappear(ids: readonly number[]): void {
    for (const id of ids) this.remove(id, 'match_clear');
    GameAudioMgr.playLinkMerge(LinkModel.inst.doubleHitCount);
    this.freshOtherHandle();
    this.tilesMoved();
  }

  private remove(id: number, figure: string): void {
    const view = this.chessHashMap.get(id);
    if (!view) return;
    this.chessHashMap.delete(id);
    this.handleArrUIs = this.handleArrUIs.filter((other) => other !== view);
    playFigure(this.eftLayer, figure, view.node.position);
    view.node.destroy();
  }

  /**
   * The queue resumes one fly_move_time after the new tiles are due to get their views. Any
   * sooner, a waiting CHESS_DOWN_HANDLE could name an id that chessHashMap doesn't hold yet.
   */
  private onAddNewFloor(): void {
    this.freshLabels();
    this.after(fly_move_time, () => this.newGroup());
    this.after(2 * fly_move_time, this.dealStreamOver);
  }

  // What is shown at once

  private onGetScore(add: number, extra: number): void {
    this.freshLabels();
    risingPoints(this.addScoreNode, add);
    if (extra > 0) this.createMidEft('linkgame_score', extra);
  }

  private onChessBoom(ids: readonly number[]): void {
    for (const id of ids) this.remove(id, 'link_bomb');
  }

  /** What a special tile has brought rises over the board. */
  private createMidEft(key: string, amount: number): void {
    const sign = build(extraSign(`${i18nMgr.getCfgTxt(key)} +${amount}`));
    this.eftLayer.append(sign);
    tween(
      sign,
      to(0.7, { y: extraRise * 0.8 }, 'sineOut'),
      to(0.3, { y: extraRise, opacity: 0 }),
      call(() => sign.destroy()),
    );
  }

  private onDoubleHitEft(count: number): void {
    const { comboNode } = this;
    // Ends a farewell still under way, whose last call would otherwise hide the badge of the new
    // combo.
    stopTweens(comboNode);
    if (count > 1) {
      this.lblCombo.text = `${count} ${i18nMgr.getCfgTxt('linkgame_combo')}`;
      Object.assign(comboNode, { active: true, y: this.comboPlace, opacity: 255, scale: 1.3 });
      tween(comboNode, to(0.25, { scale: 1 }, 'backOut'));
      playFigure(this.eftLayer, 'merge', comboNode.position, 'idle', 1.4);
    } else {
      tween(
        comboNode,
        to(1, { y: this.comboPlace + comboRise, opacity: 0 }),
        call(() => {
          comboNode.active = false;
        }),
      );
    }
  }
}
