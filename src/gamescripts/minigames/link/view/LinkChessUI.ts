import { BaseComponent } from '#cfw/BaseComponent';
import { call, type Node, type Point, part, Sprite, stopTweens, to, tween, wait } from '#engine';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import {
  ChessState,
  LinkGameState,
  link_ani_config,
  link_config,
  linkChessConfig,
} from '#game/minigames/link/LinkGameDefine';
import { LinkModel } from '#game/minigames/link/LinkModel';
import type { LinkTile } from '#game/minigames/link/LinkTile';
import { ChessPosType, columnOf, rowOf } from '#game/minigames/link/positions';
import { GameAudioMgr } from '#globals/GameAudioMgr';

const { colMaxNum, rowMaxNum, girdWidth, girdHeight, offSetPixel_x, offSetPixel_y } = link_config;
const { fly_move_time, re_move_time, init_fly_time, shake_time, fall_time } = link_ani_config;

/** The tray's first slot, the way to the next, and the size of tiles there. */
const tray = { x: -250, y: -480, step: girdWidth - 10, scale: 0.87 };

/** Where the top floor of a group is drawn; each one below it lies a little further to the right and down. */
const topFloor: Point = { x: -20, y: 20 };

/** A new group falls from so high, floor after floor. */
const fallHeight = 440;
const fallPause = 0.07;

/** A tile as it is seen, on the board or in the tray. */
export class LinkChessUI extends BaseComponent {
  @part(Sprite) chessImg!: Sprite;
  @part() mask!: Node;

  gridData!: LinkTile;
  isFlying = false;

  chesInit(tile: LinkTile): void {
    this.gridData = tile;
    this.node.position = this.getGridPos();
    AtlasMgr.instance.setLinkChessIcon(this.chessImg, linkChessConfig[tile.categoryId]!.k_icon);
    this.freshState();
  }

  freshState(): void {
    const { state } = this.gridData;
    this.mask.active = state === ChessState.shelter || state === ChessState.forbid;
  }

  /** How many floors of its group lie above it. */
  private get depth(): number {
    return this.gridData.floorIndex % link_config.oneGroupFloorNum;
  }

  getGridPos(): Point {
    const { posType, posIndex } = this.gridData.posInfo;
    const middle = posType === ChessPosType.corner ? 1 : 0.5;
    return {
      x: (columnOf(posIndex) + middle - colMaxNum / 2) * girdWidth + topFloor.x + offSetPixel_x * this.depth,
      y: (rowMaxNum / 2 - rowOf(posIndex) - middle) * girdHeight + topFloor.y - offSetPixel_y * this.depth,
    };
  }

  /** The deepest floor lands first. */
  fallIn(): void {
    const { y } = this.node;
    this.node.y = y + fallHeight;
    const pause = (link_config.oneGroupFloorNum - 1 - this.depth) * fallPause;
    tween(this.node, wait(pause), to(init_fly_time, { y }, 'backOut'));
  }

  // The tray

  private moveToSlot(slot: number, seconds: number, ...after: Parameters<typeof tween>[1][]): void {
    stopTweens(this.node);
    const place = { x: tray.x + slot * tray.step, y: tray.y, scale: tray.scale };
    tween(this.node, to(seconds, place), ...after);
  }

  /** To the slot that it got. It may have left that again already: the board is behind the game. */
  flyToTray(done: () => void): void {
    const { linePos, tempLinePos } = this.gridData;
    this.isFlying = true;
    const landed = (): void => {
      this.isFlying = false;
      done();
    };
    this.moveToSlot(linePos < 0 ? tempLinePos : linePos, fly_move_time, call(landed));
  }

  /** Makes room for others, or closes up. */
  resetSlot(): void {
    const { linePos } = this.gridData;
    if (linePos >= 0 && !this.isFlying) this.moveToSlot(linePos, re_move_time);
  }

  // The end

  shake(): void {
    const { x } = this.node;
    const ways = [-7, 7, -7, 7, -4, 0];
    tween(this.node, ...ways.map((way) => to(shake_time / ways.length, { x: x + way })));
  }

  fallOut(delay: number): void {
    const { y } = this.node;
    stopTweens(this.node);
    tween(this.node, wait(delay), to(fall_time, { y: y - fallHeight, opacity: 0 }, 'quartIn'));
  }

  onClick(): void {
    const { state, floorIndex, id } = this.gridData;
    if (LinkModel.inst.gameState !== LinkGameState.Start || state !== ChessState.normal) return;
    GameAudioMgr.playLinkClick();
    LinkModel.inst.onClickChess(floorIndex, id);
  }
}
