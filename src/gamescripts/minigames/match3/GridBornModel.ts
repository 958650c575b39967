import { random } from '#engine';
import { xxl_config } from './OtherGameDefine';

const values = Array.from({ length: xxl_config.gridTypeNum }, (_, index) => index + 1);

/** Deals boards on which no three equal pieces lie in line. */
export const GridBornModel = {
  getRandomArr(): number[] {
    const order = [...values];
    for (let i = 0; i < order.length; i++) {
      const other = random.whole(0, order.length);
      [order[i], order[other]] = [order[other]!, order[i]!];
    }
    return order;
  },

  /** Values from 1 on, by row and column. */
  generateGrids(rows: number, columns: number): number[][] {
    const table: number[][] = [];
    for (let row = 0; row < rows; row++) {
      const line: number[] = [];
      table.push(line);
      for (let column = 0; column < columns; column++) {
        const left = pairOf(line[column - 1], line[column - 2]);
        const above = pairOf(table[row - 1]?.[column], table[row - 2]?.[column]);
        line.push(GridBornModel.getRandomArr().find((value) => value !== left && value !== above)!);
      }
    }
    return table;
  },
};

/** The value that two neighbours share: a third one would make a line. */
const pairOf = (near: number | undefined, far: number | undefined): number | undefined =>
  near === far ? near : undefined;
