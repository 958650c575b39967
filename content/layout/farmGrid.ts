import * as farm from './farm';
import type { GridMap } from './grid';
import { ground } from './plan';

export const farmGrid: GridMap = {
  size: farm.size,
  cell: farm.cell,
  groundAt: ground(farm.origin),
  isOpen: farm.isOpen,
  taken: farm.taken,
  sheltered: farm.sheltered,
};
