/** What a seed or the workshop gives: up to three products with their numbers. */
export type Yields = [product: number, count: number][];

interface YieldCells {
  product_1: number;
  value_1: number;
  product_2: number;
  value_2: number;
  product_3: number;
  value_3: number;
}

export function yieldCells([first = [0, 0], second = [0, 0], third = [0, 0]]: Yields): YieldCells {
  return {
    product_1: first[0],
    value_1: first[1],
    product_2: second[0],
    value_2: second[1],
    product_3: third[0],
    value_3: third[1],
  };
}

/** The products that there are. */
export const yieldsOf = (row: YieldCells): { id: number; num: number }[] =>
  [
    { id: row.product_1, num: row.value_1 },
    { id: row.product_2, num: row.value_2 },
    { id: row.product_3, num: row.value_3 },
  ].filter(({ id, num }) => id && num);

export const gives = (row: YieldCells, product: number): boolean =>
  [row.product_1, row.product_2, row.product_3].includes(product);
