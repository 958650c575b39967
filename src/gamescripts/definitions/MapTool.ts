import { facilityCaveType } from '#content/tables/places/facilityKinds';
import { random } from '#engine/core/random';
import { farmEditorDefine } from './farmDefine/grid';

/** A table cell that holds a list: entries joined by "|", the parts of an entry by ",". 0 and "" hold none. */
export type ListCell = string | number | null | undefined;

export interface Good {
  id: number;
  num: number;
}

const hearthCookIndexes: Partial<Record<facilityCaveType, number>> = {
  [facilityCaveType.hearth_zhu]: 0,
  [facilityCaveType.hearth_kao]: 1,
  [facilityCaveType.hearth_chao]: 2,
  [facilityCaveType.hearth_zheng]: 3,
  [facilityCaveType.hearth_teaMake]: 0,
  [facilityCaveType.hearth_mian]: 0,
};

/** Reads the list cells of the tables and the ids made of two numbers, and does the sums of the isometric grid. */
export class MapTool {
  /** A flat list of numbers. */
  static getSingleArr(cell: ListCell): number[] | null {
    return MapTool.getSingleArrU(cell)?.map(Number) ?? null;
  }

  /** A flat list, its parts as they stand. */
  static getSingleArrU(cell: ListCell): string[] | null {
    return cell ? String(cell).split(',') : null;
  }

  /** A list of entries, each a list of numbers. Empty entries are left out. */
  static getMatrixArr(cell: ListCell): number[][] | null {
    return entriesOf(cell, MapTool.getSingleArr);
  }

  static getMatrixArrU(cell: ListCell): string[][] | null {
    return entriesOf(cell, MapTool.getSingleArrU);
  }

  /** One entry of an item id and a count. */
  static strToGood(entry: ListCell): Good | null {
    const parts = MapTool.getSingleArr(entry);
    return parts && { id: parts[0]!, num: parts[1] ?? Number.NaN };
  }

  static strToGoods(cell: ListCell): Good[] | null {
    return entriesOf(cell, MapTool.strToGood);
  }

  /** The dishes of a set meal; none for "0" either. */
  static getSubMenu(cell: ListCell): number[] | null {
    return cell === '0' ? null : MapTool.getSingleArr(cell);
  }

  /** The position id in a seat's id. */
  static getTablePidByHid(hid: string): number {
    return Number.parseInt(hid.split('_')[0]!, 10);
  }

  /** The index in a seat's id. */
  static getSeatIndexByHid(hid: string): number {
    return Number.parseInt(hid.split('_')[1] ?? '', 10);
  }

  /** The id of a position's seat, or of the figure that stands in for whoever is to work there. */
  static getDefaultRoleHid(pid: number, index: number): string {
    return `${pid}_${index}`;
  }

  /** Where a cook stands by the kind of the hearth; undefined for anything else. */
  static getHearthCookIndex(kind: facilityCaveType): number | undefined {
    return hearthCookIndexes[kind];
  }

  static mathBevel(a: number, b: number): number {
    return Math.sqrt(a * a + b * b);
  }

  /** Rows of the square grid of cells (w × h) that covers a map (W × H). */
  static countRowNum(w: number, h: number, W: number, H: number): number {
    return Math.ceil(Math.ceil(MapTool.mathBevel(W, H)) / MapTool.mathBevel(w / 2, h / 2));
  }

  static countColNum(w: number, h: number, W: number, H: number): number {
    return MapTool.countRowNum(w, h, W, H);
  }

  /** A cell's place, from the map's top left corner. */
  static countPx(row = 0, col = 0): number {
    const half = farmEditorDefine.gridWidth / 2;
    return half * (col - row) + half;
  }

  static countPy(row: number, col: number, rowNum: number): number {
    const half = farmEditorDefine.gridHeight / 2;
    return -(row + col) * half - half + rowNum * half;
  }

  /** Mixes the list itself. The draw is rounded, so that the first and the last candidate come up half as often. */
  static shuffleAlgorithm<T>(list: T[], draw: () => number = () => random.next()): T[] {
    for (let i = list.length - 1; i > 0; i--) {
      const j = Math.round(draw() * i);
      if (j !== i) [list[i], list[j]] = [list[j]!, list[i]!];
    }
    return list;
  }
}

function entriesOf<T>(cell: ListCell, read: (entry: string) => T | null): T[] | null {
  if (!cell) return null;
  return String(cell)
    .split('|')
    .map(read)
    .filter((entry) => entry !== null);
}
