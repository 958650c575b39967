import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { LinkFloors } from './LinkFloors';
import {
  ChessState,
  Link_EventId,
  LinkGameState,
  type LinkStep,
  link_config,
  link_point_config,
  special,
} from './LinkGameDefine';
import { groupOf, type LinkTile } from './LinkTile';

const { baseTime, baseScore, doubleHitTime, maxDoubleHit, spChessExtraPoint, spChessExtraTime } =
  link_point_config;

const triple = 3;

/** One game of tiles: three like ones in the tray vanish, a full tray or the clock ends it. The board shows what it does. */
export class LinkModel {
  static readonly inst = new LinkModel();

  /** These three keep their last values after the end. */
  score = 0;
  time = 0;
  gameState = LinkGameState.Over;
  /** Empty between games. */
  floors: LinkFloors | undefined;
  /** The tray, slot by slot. */
  handleArr: LinkTile[] = [];
  doubleHitCount = 0;
  /** What the clock showed at the last triple; 0: no combo is on. */
  private doubleHitTimer = 0;

  startLevel(): void {
    this.gameState = LinkGameState.Start;
    this.score = 0;
    this.time = baseTime;
    this.doubleHitCount = 0;
    this.doubleHitTimer = 0;
    this.handleArr = [];
    this.floors = new LinkFloors();
  }

  /** The player takes a tile that lies free. */
  onClickChess(floor: number, id: number): void {
    const tile = this.floors?.findChessByFloorId(floor, id);
    if (!tile || this.isFull) return;
    this.take([tile]);
    this.moveChessDownHandle(tile);
    this.showFloors();
    this.checkGameOver();
  }

  private get isFull(): boolean {
    return this.handleArr.length >= link_config.handleMax;
  }

  private take(tiles: readonly LinkTile[]): void {
    this.floors!.remove(tiles);
  }

  /** Another group may have to be shown after this. */
  private showFloors(): void {
    if (this.floors!.checkFloor()) this.step({ type: 'Add_Floor' });
    else EventCenter.instance.emit(Link_EventId.Fresh_Floor);
  }

  private step(step: LinkStep): void {
    EventCenter.instance.emit(Link_EventId.Base_Event_Stream, step);
  }

  // The tray

  /** Like tiles stand side by side. */
  private moveChessDownHandle(tile: LinkTile): void {
    const last = this.handleArr.findLastIndex(({ categoryId }) => categoryId === tile.categoryId);
    this.handleArr.splice(last < 0 ? this.handleArr.length : last + 1, 0, tile);
    tile.state = ChessState.line;
    this.resetHandleArr();
    this.step({ type: 'CHESS_DOWN_HANDLE', data: tile.id });
    this.checkTriple(tile.categoryId);
  }

  private resetHandleArr(): void {
    this.handleArr.forEach((tile, slot) => {
      tile.linePos = slot;
    });
  }

  private checkTriple(kind: number): void {
    const alike = this.handleArr.filter(({ categoryId }) => categoryId === kind);
    if (alike.length < triple) return;
    for (const tile of alike) {
      tile.state = ChessState.disappear;
      tile.tempLinePos = tile.linePos;
      tile.linePos = -1;
    }
    this.handleArr = this.handleArr.filter((tile) => !alike.includes(tile));
    this.resetHandleArr();
    this.onDisChess(kind);
    this.doubleHit();
    this.step({ type: 'CHESS_DISAPPEAR_EVENT', data: alike.map(({ id }) => id) });
  }

  // What a triple brings

  private onDisChess(kind: number): void {
    this.addScore(kind);
    if (kind === special.clock) this.addTime(spChessExtraTime);
    if (kind === special.bomb) this.boomChess();
  }

  private addScore(kind: number): void {
    const combo = this.doubleHitCount;
    const points = baseScore * (1 + combo + Math.round(combo / 3));
    const add = kind === special.star ? points * spChessExtraPoint : points;
    this.score += add;
    EventCenter.instance.emit(Link_EventId.On_Get_Score, { add, extra: add - points });
  }

  private addTime(time: number): void {
    this.time += time;
    EventCenter.instance.emit(Link_EventId.On_Add_Time, { time });
  }

  /** A bomb clears three like tiles of the board, covered ones too. They count like a triple of the tray. */
  private boomChess(): void {
    const tiles = this.getCanBoomChess();
    if (!tiles) return;
    this.take(tiles);
    this.onDisChess(tiles[0]!.categoryId);
    this.doubleHit();
    EventCenter.instance.emit(Link_EventId.Chess_Boom, { ids: tiles.map(({ id }) => id) });
    this.showFloors();
  }

  /** The top floor is searched first, then the one below with it, if that is seen. */
  private getCanBoomChess(): LinkTile[] | undefined {
    const { nowPlayerHandleFloor: floor } = this.floors!;
    const top = this.floors!.tilesOf(floor);
    const below = groupOf(floor) === groupOf(floor + 1) ? this.floors!.tilesOf(floor + 1) : [];
    return tripleOf(top) ?? tripleOf([...top, ...below]);
  }

  // The combo

  private doubleHit(): void {
    this.doubleHitTimer = this.time;
    this.doubleHitCount = Math.min(maxDoubleHit, this.doubleHitCount + 1);
    if (this.doubleHitCount > 1) {
      EventCenter.instance.emit(Link_EventId.Double_Hit_Eft, this.doubleHitCount);
    }
  }

  private checkDoubleHit(): void {
    if (this.doubleHitTimer === 0 || this.doubleHitTimer - this.time <= doubleHitTime) return;
    this.doubleHitTimer = 0;
    this.doubleHitCount = 0;
    EventCenter.instance.emit(Link_EventId.Double_Hit_Eft, 0);
  }

  // The clock and the end

  /** A second has passed. */
  timeStep(): void {
    if (this.gameState !== LinkGameState.Start) return;
    this.time -= 1;
    this.checkDoubleHit();
    this.checkGameOver();
  }

  /** A full tray is reported when the board has shown it. */
  private checkGameOver(): void {
    if (this.time < 0) {
      this.gameOver();
      this.realGameOver();
    } else if (this.isFull) this.gameOver();
  }

  gameOver(): void {
    this.gameState = LinkGameState.Over;
  }

  /** Reports the game, once, and clears the board. */
  realGameOver(): void {
    if (!this.floors) return;
    this.clearGameData();
    gd.miniGame.sendGetLink3Reward(this.score);
    EventCenter.instance.emit(Link_EventId.Game_Over);
  }

  /** The window has closed: whatever still runs is of no interest. */
  leave(): void {
    this.gameOver();
    this.clearGameData();
  }

  private clearGameData(): void {
    this.floors = undefined;
    this.handleArr = [];
    this.doubleHitCount = 0;
  }
}

/** The first three tiles of the lowest kind that has as many. */
function tripleOf(tiles: readonly LinkTile[]): LinkTile[] | undefined {
  const kinds = [...new Set(tiles.map(({ categoryId }) => categoryId))].sort((a, b) => a - b);
  return kinds
    .map((kind) => tiles.filter(({ categoryId }) => categoryId === kind).slice(0, triple))
    .find(({ length }) => length === triple);
}
