/** An amount of one item. */
export interface Good {
  id: number;
  num: number;
}

/** The entries of a table's list cell, such as "100010002,150|1000010001,10"; 0 and "" hold none. */
function entriesOf(cell: string | number): number[][] {
  if (!cell) return [];
  return String(cell)
    .split('|')
    .filter((entry) => entry !== '')
    .map((entry) => entry.split(',').map(Number));
}

export function goodsOf(cell: string | number): Good[] {
  return entriesOf(cell).map(([id = 0, num = 0]) => ({ id, num }));
}

/** The numbers of a flat list cell, such as "500010001,500010002". */
export function numbersOf(cell: string | number): number[] {
  return entriesOf(cell)[0] ?? [];
}
