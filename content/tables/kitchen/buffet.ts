/*
 * Numbers the buffet places from 1 in the order of their star counts.
 */
import { unlockBuffetColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/**
 * The position gives the id: place 3 opens at 4500 stars.
 */
const stars = [1500, 3000, 4500, 6000, 7500, 9000, 10500, 12000, 15000];

export const buffetPlaces = table(
  'unlockBuffet',
  'buffetId',
  unlockBuffetColumns,
  stars.map((unlockStar, index) => ({ buffetId: index + 1, unlockStar })),
);
