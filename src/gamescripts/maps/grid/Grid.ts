/*
 * Keeps the types of one cell and, worked out from them, whether people can walk there. The
 * methods that change types all end in setTypes, which renews both together, so canWalk needn't
 * search the list.
 */
import type { Point } from '#engine';
import { farmMapGridType } from '#game/definitions/farmDefine';

const { noWalk, buildTake } = farmMapGridType;

/** One cell of a map. */
export class Grid {
  /**
   * Change it through the methods, since a direct write leaves isFree as it was.
   */
  type: farmMapGridType[] = [];
  private isFree = true;

  constructor(
    readonly rowNum: number,
    readonly colNum: number,
    private readonly middle: Point,
  ) {}

  /** The point of the map in its middle. */
  getPosition(): Point {
    // A copy, so callers can't shift the cell.
    return { ...this.middle };
  }

  setTypes(types: readonly farmMapGridType[]): void {
    this.type = [...types];
    this.isFree = !types.includes(noWalk) && !types.includes(buildTake);
  }

  addType(type: farmMapGridType): void {
    if (!this.checkType(type)) this.setTypes([...this.type, type]);
  }

  clearGridType(type: farmMapGridType): void {
    this.setTypes(this.type.filter((other) => other !== type));
  }

  checkType(type: farmMapGridType): boolean {
    return this.type.includes(type);
  }

  canWalk(): boolean {
    return this.isFree;
  }
}
