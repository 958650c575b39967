/*
 * Checks the rules that tie the definitions to other parts: which rows each channel shows, which
 * role belongs to which group, the drawing order, and that label keys have texts. The channel
 * cases install a fake platform in the global `w_cpt`, which is cleared after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { allTexts } from '#content/texts/index';
import {
  farmDefine,
  farmEditorDefine,
  isKitchenNpc,
  isRestaurantNpc,
  isRoomNpc,
  mapModelType,
} from './farmDefine';
import { GameMacro } from './GameMacro';
import { ServerMacro } from './ServerMacro';

afterEach(() => {
  globalThis.w_cpt = undefined;
});

const kinds = ['isQemb', 'isTapTapMainand', 'isDevTest', 'isVelmo', 'isTarko', 'isQembGoogle'] as const;

test.each([
  [undefined, [3]],
  ['isQemb', [1, 3]],
  ['isTapTapMainand', [1, 3]],
  ['isDevTest', [1, 2, 3]],
  ['isVelmo', [2, 3]],
  ['isTarko', [2, 3]],
  ['isQembGoogle', [2, 3]],
] as const)('rows that a channel shows: %s', (kind, shown) => {
  // Exactly one probe answers true, so each case tests a single channel.
  const platform = Object.fromEntries(kinds.map((name) => [name, () => name === kind]));
  // The undefined case leaves the global unset, as when no platform is there.
  if (kind) globalThis.w_cpt = { PlatCore: { instance: { platform } } } as never;
  // 4 is no member of `eVersionControl` and checks the default branch.
  expect([0, 1, 2, 3, 4].filter(GameMacro.isShowDailyTask)).toEqual(shown);
});

test('who belongs where', () => {
  // Numbers 1 to 101, so that role 99 is covered.
  const roles = Array.from({ length: 101 }, (_, role) => role + 1);
  expect(roles.filter(isKitchenNpc)).toEqual([1, 2, 3, 4, 5]);
  expect(roles.filter(isRestaurantNpc)).toEqual([6, 7, 8]);
  expect(roles.filter(isRoomNpc)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 31, 32, 99]);
  expect(roles.filter(GameMacro.landIdByRoleType)).toEqual([12, 13, 14, 15, 21, 22, 23, 24]);
  expect(roles.filter(GameMacro.isSeedMove)).toEqual([6, 7]);
});

test('drawing order follows the map height', () => {
  expect(farmEditorDefine.maxZindex(mapModelType.room)).toBe(185);
  expect(farmEditorDefine.maxZindex(mapModelType.farm)).toBe(173);
});

test('every label has its text', () => {
  const { worldState, DecorateType } = GameMacro;
  const keys = [worldState, DecorateType, ServerMacro.LandAreaType, farmDefine.cookFun].flatMap(
    Object.values,
  );
  const texts = allTexts();
  // Comparing the list of missing keys makes a failure name them.
  expect(keys.filter((key) => !texts.has(key))).toEqual([]);
});
