/*
 * Checks that `itemPicture` puts an item's icon name behind the folder of its kind, and that a
 * kind without a folder, here `npcExp`, gets the common one.
 */
import { beforeAll, expect, it } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { ModelGame } from '#tests/support/modelGame';
import { itemPicture } from './itemLook';

beforeAll(() => {
  new ModelGame();
});

it.each([
  ['a dish', ItemTypeId.menu, 'restaurant/icon/'],
  ['one of the staff', ItemTypeId.staffRole, 'restaurant/staff/'],
  ['furniture', ItemTypeId.facilityDesk, 'restaurant/tables/'],
  ['a card', ItemTypeId.npcExp, 'icons_new/'],
])('finds the picture of %s, whoever shows it', (_name, kind, folder) => {
  // Any item of the kind will do; if the config had none, taking `id` from undefined would fail
  // the test.
  const { id, icon_0 } = Object.values(gd.config.item).find(({ type }) => type === kind)!;
  expect(itemPicture(id)).toBe(folder + icon_0);
});
