/**
 * How a content table is defined: its columns say what each cell holds, its rows are typed by them.
 * The build writes {`ItemX`: captions, `Items`: rows}; server and tests read the rows as they stand here.
 */

/** What a column's check may ask about the rest of the content. */
export interface Content {
  hasRow(table: string, key: number | string): boolean;
  hasText(key: string): boolean;
  /** Path within the `resources` bundle, without "/spriteFrame". */
  hasPicture(path: string): boolean;
}

export interface Column<Cell> {
  /** The designers' header text. */
  caption: string;
  /** What is wrong with a cell; nothing when it is right. */
  fault?(cell: Cell, content: Content): string | undefined;
}

export type Columns = Record<string, Column<any>>;

export type RowOf<C extends Columns> = {
  [Name in keyof C]: C[Name] extends Column<infer Cell> ? Cell : never;
};

export class Table<Row extends object = Record<string, unknown>> {
  private byKey?: Map<unknown, Row>;

  constructor(
    /** The name of the JSON document, and the table's name everywhere. */
    readonly asset: string,
    readonly key: keyof Row & string,
    readonly columns: Columns,
    readonly rows: readonly Row[],
  ) {}

  get(key: number | string): Row | undefined {
    this.byKey ??= new Map(this.rows.map((row) => [row[this.key], row]));
    return this.byKey.get(key);
  }
}

export function table<C extends Columns>(
  asset: string,
  key: keyof C & string,
  columns: C,
  rows: readonly RowOf<C>[],
): Table<RowOf<C>> {
  return new Table<RowOf<C>>(asset, key, columns, rows);
}
