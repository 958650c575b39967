/** The kinds of cells that content tables hold. List cells are texts: entries joined by "|", their parts by ",". */
import type { Column } from './table';

export const number = (caption: string): Column<number> => ({
  caption,
  fault: (cell) => (Number.isFinite(cell) ? undefined : `${cell} is not a number`),
});

/** Plain text: a note for designers, or a word that the code reads. */
export const word = (caption: string): Column<string> => ({ caption });

/** The key of a text; an empty cell shows nothing. */
export const textKey = (caption: string): Column<string> => ({
  caption,
  fault: (cell, content) => (!cell || content.hasText(cell) ? undefined : `no text "${cell}"`),
});

/** The key of one row of another table; 0 for none. */
export const rowOf = (table: string, caption: string): Column<number> => ({
  caption,
  fault: (cell, content) => (!cell || content.hasRow(table, cell) ? undefined : `no row ${cell} in ${table}`),
});

/** Keys of another table's rows, joined by commas; empty for none. */
export const rowsOf = (table: string, caption: string): Column<string> => ({
  caption,
  fault: (cell, content) => {
    const missing = cell ? cell.split(',').find((key) => !content.hasRow(table, Number(key))) : undefined;
    return missing === undefined ? undefined : `no row ${missing} in ${table}`;
  },
});

/** Numbers joined by commas; empty for none. With a length, every filled cell must have it. */
export const numbers = (caption: string, length?: number): Column<string> => ({
  caption,
  fault: (cell) => {
    if (!cell) return undefined;
    const parts = cell.split(',');
    if (parts.some((part) => part.trim() === '' || Number.isNaN(Number(part)))) return `"${cell}" is no list`;
    return length && parts.length !== length ? `"${cell}" needs ${length} numbers` : undefined;
  },
});

/** Items with their counts, as in "100010002,150|1000010001,10"; a count may be "%d", filled in when it is paid. */
export const goods = (caption: string): Column<string> => ({
  caption,
  fault: (cell, content) => {
    for (const entry of cell ? cell.split('|') : []) {
      const [id, count, ...more] = entry.split(',');
      if (more.length || !(Number(count) > 0 || count === '%d')) return `"${entry}" is no item with a count`;
      if (!content.hasRow('item', Number(id))) return `no item ${id}`;
    }
    return undefined;
  },
});

/** The name of a picture in a folder of the `resources` bundle; empty for none. */
export const picture = (folder: string, caption: string): Column<string> => ({
  caption,
  fault: (cell, content) =>
    !cell || content.hasPicture(folder + cell) ? undefined : `no picture "${folder}${cell}"`,
});

/** The same kind of column under several names, as in image_1 to image_5. */
export function each<Name extends string, Cell>(names: readonly Name[], column: Column<Cell>) {
  return Object.fromEntries(names.map((name) => [name, column])) as Record<Name, Column<Cell>>;
}
