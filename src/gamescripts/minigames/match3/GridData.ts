import { GridState } from './OtherGameDefine';

/** A piece on the board. */
export class GridData {
  gridState = GridState.Normal;
  /** Where the view draws it first: its cell, or one above the board. */
  bornX: number;
  bornY: number;

  constructor(
    readonly id: number,
    /** Column from the left, row from the top. */
    public x: number,
    public y: number,
    public gridType: number,
  ) {
    this.bornX = x;
    this.bornY = y;
  }

  canMove(): boolean {
    return this.gridState === GridState.Normal;
  }

  moveTo(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  mergeLevelUp(): void {
    this.gridType += 1;
  }
}
