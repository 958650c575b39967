import type { GridDocument } from '#content/layout/grid';
import type { Point, Size } from '#engine';
import { MapTool } from '#game/definitions/MapTool';
import { Grid } from './Grid';

/**
 * The cells of a map: a slanted square that covers its picture. Rows run down to the left, columns down to the right,
 * from the cell at the top. Points of the map count from the picture's top left corner, with y upwards.
 */
export class MapGrid {
  readonly rows: Grid[][];
  /** Rows, and as many columns. */
  readonly count: number;
  private readonly halfCell: Size;
  /** The middle of the first cell. */
  private readonly top: Point;

  constructor({ width, height }: Size, { gridWidth, gridHeight, grids }: GridDocument) {
    this.count = MapTool.countRowNum(gridWidth, gridHeight, width, height);
    this.halfCell = { width: gridWidth / 2, height: gridHeight / 2 };
    this.top = {
      x: this.halfCell.width + width / 2,
      y: (this.count - 1) * this.halfCell.height - height / 2,
    };
    const numbers = Array.from({ length: this.count }, (_, i) => i);
    this.rows = numbers.map((row) =>
      numbers.map((column) => new Grid(row, column, this.middle(row, column))),
    );
    for (const { rowNum, colNum, types } of grids) this.cell(rowNum, colNum)?.setTypes(types);
  }

  private middle(row: number, column: number): Point {
    const { width, height } = this.halfCell;
    return { x: this.top.x + width * (column - row), y: this.top.y - height * (column + row) };
  }

  cell(row: number, column: number): Grid | undefined {
    return this.rows[row]?.[column];
  }

  /** The cell under a point of the map. */
  cellAt({ x, y }: Point): Grid | undefined {
    const across = (x - this.top.x) / this.halfCell.width;
    const down = (this.top.y - y) / this.halfCell.height;
    return this.cell(Math.round((down - across) / 2), Math.round((down + across) / 2));
  }
}
