import { number, rowOf } from '#content/tables/cells';
import { jobs } from '#content/tables/staff/jobs';
import { table } from '#content/tables/table';

/** Where the harvesting worker of each land begins the round. */
export const rounds = table(
  'grid_npc_1',
  'landId',
  { landId: number('土地'), staffType: number('职业'), gridId: rowOf('grid', '地块') },
  [
    { landId: 1, staffType: jobs.fieldHand.role, gridId: 800010001 },
    { landId: 2, staffType: jobs.fruitPicker.role, gridId: 800020001 },
    { landId: 3, staffType: jobs.fisher.role, gridId: 800030001 },
    { landId: 4, staffType: jobs.herder.role, gridId: 800040001 },
  ],
);
