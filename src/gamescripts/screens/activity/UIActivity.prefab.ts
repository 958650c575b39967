/*
 * Builds the activity centre: a sheet with the scrolling offer rows, and over it the popup of full
 * moon dishes. The popup starts inactive and is part of the same prefab, so `UIActivity` can find
 * it and hand it to the row that opens it.
 */
import { extend, has, type NodeDescription, Pin, prefab } from '#engine';
import { button, grid, icon, label, plate, popup, scroll, sheet, template } from '#kit';
import { offerRows, rowWidth } from './offerRows';
import { margin, UIActivity } from './UIActivity';
import { UIActivityView } from './UIActivityView';

const dish = template(
  'node_item',
  { size: [160, 190] },
  plate('', { size: [160, 190] }),
  icon('icon', { y: 22, size: [112, 112] }),
  label('lab', { y: -62, size: [148, 50], style: 'name', fontSize: 23 }),
);

const dishes = (): NodeDescription =>
  extend(
    popup(
      UIActivityView,
      {
        name: 'uiActivityView',
        size: [600, 640],
        title: 'layout_moonEvent',
        ribbon: 'yellow',
        values: { closeEmit: false },
      },
      grid('', { y: 30, size: [520, 400], gap: 14 }, dish),
      button('', { y: -238, click: 'clickJump', caption: 'privilegeui_005' }),
    ),
    { active: false },
  );

/**
 * At this height the scroll gets 1000 - 78 - 24 = 898. `UIActivity` later changes the paper's
 * height, and the pins hold the same margins as in its sum.
 */
const height = 1000;
const { top, bottom } = margin;

prefab('gameres/actitycentre', 'prefabs/UIActivity', () =>
  extend(
    sheet(
      UIActivity,
      { height, paper: 'paper', title: 'activityui_001', values: { uiZindex: 4 } },
      extend(
        scroll('', { size: [rowWidth, height - top - bottom], gap: 8, padding: 0 }, ...offerRows),
        {},
        has(Pin, { top, bottom }),
      ),
    ),
    {},
    dishes(),
  ),
);
