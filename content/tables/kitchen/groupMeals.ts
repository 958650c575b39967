import { type MenuSource, meal } from './menu';

/** Set meals by the number of diners: one dish for each. */
export const setMeals: Record<4 | 6 | 8, MenuSource[]> = {
  4: [
    meal(
      700020401,
      'set_home',
      650,
      ['四人家常宴', 'Home cooking for four'],
      ['四双筷子，谁也别客气。', 'Four pairs of chopsticks and no manners required.'],
      [700010001, 700010002, 700010006, 700010015],
    ),
    meal(
      700020402,
      'set_garden',
      1200,
      ['四人田园宴', 'Garden table for four'],
      ['从菜园到餐桌，只走了三十步。', 'Thirty steps from the garden to the table.'],
      [700010005, 700010010, 700010014, 700010016],
    ),
  ],
  6: [
    meal(
      700020601,
      'set_reunion',
      2000,
      ['六人老友宴', 'Old friends, table of six'],
      ['菜上齐了，话才说到一半。', 'All the dishes are here, and the stories are only half told.'],
      [700010007, 700010011, 700010017, 700010018, 700010019, 700010010],
    ),
    meal(
      700020602,
      'set_river',
      7000,
      ['六人河畔宴', 'Riverside table for six'],
      ['一半来自水里，一半来自岸上。', 'Half from the water, half from the bank.'],
      [700010005, 700010020, 700010022, 700010023, 700010015, 700010009],
    ),
  ],
  8: [
    meal(
      700020801,
      'set_harvest',
      4200,
      ['八人丰收宴', 'Harvest feast for eight'],
      ['桌子不够大，盘子要叠着放。', 'The table is too small, so the plates go in layers.'],
      [700010007, 700010009, 700010012, 700010017, 700010019, 700010020, 700010024, 700010025],
    ),
    meal(
      700020802,
      'set_grand',
      14000,
      ['八人云杉大宴', 'The grand spruce banquet'],
      [
        '镇上的大事，都是在这张桌上定下来的。',
        'Everything that matters in this town was decided over this meal.',
      ],
      [700010020, 700010022, 700010023, 700010025, 700010027, 700010028, 700010029, 700010030],
    ),
  ],
};
