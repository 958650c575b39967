import { random } from '#engine';
import { baseCategoryIds, ChessState, link_config, linkChessConfig, spChessId } from './LinkGameDefine';
import { groupOf, type LinkTile } from './LinkTile';
import { isCovered, layFloor } from './positions';

const { colMaxNum, rowMaxNum, oneGroupFloorNum, levelPair_max, crossPer } = link_config;
const cellsOfFloor = colMaxNum * rowMaxNum;

/** Groups that are always dealt, the one in play included. */
const readyGroups = 4;
const pairsOfGroup = oneGroupFloorNum / 2;

/** Like tiles lie in threes. */
const triple = 3;

const wholeBetween = (min: number, max: number): number => Math.round(random.between(min, max));

/** Kinds and places of a floor's tiles while they are dealt. */
type Deal = number[];

/**
 * The stack of floors, the first on top. Two at a time are dealt below the others, so that the board never runs dry; every
 * kind lies on such a pair in threes.
 */
export class LinkFloors {
  /** The tiles that still lie on each floor. */
  readonly levelMap = new Map<number, LinkTile[]>();
  /** The highest floor with tiles: it and the one below are in play. */
  nowPlayerHandleFloor = 0;
  /** The basic kinds in use. One more comes with each pair. */
  private readonly nowCategorys = random.shuffled(baseCategoryIds).slice(0, link_config.baseCategory);
  private nextId = 1;

  constructor() {
    for (let pair = 0; pair < readyGroups * pairsOfGroup; pair++) this.createGroupLevel();
  }

  // Dealing

  /** Two more floors below the others. */
  private createGroupLevel(): void {
    const upper = this.levelMap.size;
    const [upperTriples, lowerTriples] = this.triplesOfPair(upper === 0);
    const deals = this.createLevelMap(upperTriples, lowerTriples);
    for (const [index, deal] of deals.entries()) this.layTiles(upper + index, deal);
    this.categoryStep();
  }

  private triplesOfPair(isFirst: boolean): [upper: number, lower: number] {
    const { groupPair_min, groupPair_max, first_min, first_max } = link_config;
    const { pair_random_base, pair_random_scope } = link_config;
    if (isFirst) {
      const upper = wholeBetween(first_min, first_max);
      return [upper, upper + 1];
    }
    const total = wholeBetween(groupPair_min, groupPair_max);
    const upper = Math.floor(total * (pair_random_base + random.next() * pair_random_scope));
    return [Math.min(levelPair_max, upper), Math.min(levelPair_max, total - upper)];
  }

  /** Kinds for both floors. Some of the triples lie on both, so that who wants them has to dig. */
  private createLevelMap(upperTriples: number, lowerTriples: number): [upper: Deal, lower: Deal] {
    const upper: Deal = [];
    const lower: Deal = [];
    const split = Math.floor(((upperTriples + lowerTriples) * crossPer) / 2);
    const specials: [upper: Deal, lower: Deal] = [[], []];
    for (const kind of spChessId) {
      if (random.next() < linkChessConfig[kind]!.probability!) random.pick(specials).push(kind);
    }
    let next = random.whole(0, this.nowCategorys.length);
    const nextKind = (): number => this.nowCategorys[next++ % this.nowCategorys.length]!;
    const deal = (triples: number, specials: Deal, own: Deal, other: Deal): void => {
      for (let index = 0; index < triples; index++) {
        const kind = specials.shift() ?? nextKind();
        const crossing = index <= split ? random.whole(1, triple) : 0;
        for (let tile = 0; tile < triple; tile++) {
          const goesOver = own.length >= cellsOfFloor || (tile < crossing && other.length < cellsOfFloor);
          (goesOver ? other : own).push(kind);
        }
      }
    };
    deal(upperTriples, specials[0], upper, lower);
    deal(lowerTriples, specials[1], lower, upper);
    return [upper, lower];
  }

  private layTiles(floorIndex: number, deal: Deal): void {
    const above = this.positionsOf(floorIndex - 1);
    const kinds = random.shuffled(deal);
    const positions = layFloor(deal.length, above).sort((a, b) => b.posIndex - a.posIndex);
    const tiles = positions.map((posInfo, index): LinkTile => {
      const place = { id: this.nextId++, categoryId: kinds[index]!, floorIndex, posInfo };
      const showPriority = 100 * floorIndex + index;
      return { ...place, showPriority, state: ChessState.forbid, linePos: -1, tempLinePos: -1 };
    });
    this.levelMap.set(floorIndex, tiles);
    if (this.checkCanHandleFloor(floorIndex)) this.checkFloorChessStateByFloor(floorIndex);
  }

  /** One more basic kind joins, until all are in use. */
  private categoryStep(): void {
    const unused = baseCategoryIds.filter((kind) => !this.nowCategorys.includes(kind));
    if (unused.length > 0) this.nowCategorys.push(random.pick(unused));
  }

  // What lies where

  private positionsOf(floor: number) {
    return this.tilesOf(floor).map(({ posInfo }) => posInfo);
  }

  get nowPlayerHandleGroup(): number {
    return groupOf(this.nowPlayerHandleFloor);
  }

  tilesOf(floor: number): readonly LinkTile[] {
    return this.levelMap.get(floor) ?? [];
  }

  findChessByFloorId(floor: number, id: number): LinkTile | undefined {
    return this.tilesOf(floor).find((tile) => tile.id === id);
  }

  remove(tiles: readonly LinkTile[]): void {
    for (const { floorIndex } of tiles) {
      this.levelMap.set(
        floorIndex,
        this.tilesOf(floorIndex).filter((tile) => !tiles.includes(tile)),
      );
    }
  }

  // What can be taken

  private checkCanHandleFloor(floor: number): boolean {
    return floor < this.nowPlayerHandleFloor + 2;
  }

  private checkFloorChessStateByFloor(floor: number): void {
    const above = this.positionsOf(floor - 1);
    for (const tile of this.tilesOf(floor)) {
      tile.state = isCovered(tile.posInfo, above) ? ChessState.shelter : ChessState.normal;
    }
  }

  /** Tiles were taken: sees what lies free now. Tells whether the group was cleared and the next one follows. */
  checkFloor(): boolean {
    const group = this.nowPlayerHandleGroup;
    this.nowPlayerHandleFloor = [...this.levelMap.keys()].find((floor) => this.tilesOf(floor).length > 0)!;
    this.checkFloorChessStateByFloor(this.nowPlayerHandleFloor);
    this.checkFloorChessStateByFloor(this.nowPlayerHandleFloor + 1);
    if (this.nowPlayerHandleGroup === group) return false;
    for (let pair = 0; pair < pairsOfGroup; pair++) this.createGroupLevel();
    return true;
  }
}
