/*
 * Builds the `product_2` rows of the workshop. Each recipe uses up one unit of its raw product,
 * and its outputs are spread over three numbered pairs of cells, with 0 where there is none.
 */
import { type Product2Row, product2Columns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { type Yields, yieldCells } from './yields';

/** What one unit of a farm product becomes at the millstone. */
const recipe = (productId: number, time: number, unlockStar: number, outputs: Yields): Product2Row => ({
  productId,
  name: `itemA${productId}`,
  productType: 1,
  cost: 1,
  ...yieldCells(outputs),
  desc: `itemB${productId}`,
  getType: 1,
  unlockStar,
  time,
  grow_0: '',
  grow_2: '',
});

/**
 * Position matters: a leading `[0, 0]` leaves `product_1` empty and puts the output in
 * `product_2`.
 */
export const workshopRecipes = table('product_2', 'productId', product2Columns, [
  recipe(300010001, 6, 0, [[300050001, 2]]),
  recipe(300010009, 10, 450, [
    [0, 0],
    [300050002, 1],
  ]),
  recipe(300020002, 12, 600, [
    [0, 0],
    [300050003, 1],
  ]),
  recipe(300010030, 20, 1500, [
    [300050004, 1],
    [300050005, 1],
    [300050006, 1],
  ]),
]);
