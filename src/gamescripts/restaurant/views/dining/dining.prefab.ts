import { type Furniture, footOf, furniture, pass as passTable } from '#content/layout/furniture';
import { type Component, type Content, has, type NodeDescription, node, type Prefab, prefab } from '#engine';
import { picture, redDot } from '#kit';
import { facilityShowType } from '../../../definitions/farmDefine';
import { plant, tapArea, thing } from '../figure';
import { TrashCleanBtnUI } from '../TrashCleanBtnUI';
import { CounterUI } from './CounterUI';
import { passDish } from './dishes.prefab';
import { FoodTableUI } from './FoodTableUI';
import { HotPotTableUI, TableUI } from './TableUI';

const bundle = 'gameres/restaurant';

/** A facility that shows a picture and more. */
const pictured = (name: string, view: new () => Component, ...contents: Content[]): Prefab =>
  prefab(bundle, `prefabs/${name}`, () =>
    thing(name, view, plant('showPlant', { anchor: [0.5, 0] }), ...contents),
  );

const stoolFoot = footOf([44, 44]);

/** Stools, dishes before the guests, and places to tap. */
function forGuests({ size: [a, b], seats = [], dishes = [] }: Furniture): NodeDescription[] {
  const half = (a + b) / 2;
  return [
    node('tableFoodNode', {}, ...dishes.map(({ x, y }) => node('', { x, y, active: false }))),
    tapArea('pickMoneyBtn', { y: 10, size: [half * 2 + 20, half + 90] }, 4),
    tapArea(
      'cleanBtn',
      { x: -half - 22, y: 14, size: [70, 70], active: false },
      5,
      has(TrashCleanBtnUI),
      node('showPlace', { y: -14 }),
    ),
    node('ground', {}, ...seats.map(({ x, y }) => plant('', { x, y: y - stoolFoot, anchor: [0.5, 0] }))),
  ];
}

const table = (kind: facilityShowType, view: new () => TableUI = TableUI, ...contents: Content[]): Prefab =>
  pictured(`TableUI_${kind}`, view, ...forGuests(furniture[kind]!), ...contents);

export const tables: Partial<Record<facilityShowType, Prefab>> = Object.fromEntries(
  [
    facilityShowType.normalTable2,
    facilityShowType.normalTable4,
    facilityShowType.normalTable6,
    facilityShowType.setMealTable1,
  ].map((kind) => [kind, table(kind)]),
);

const hotPot = furniture[facilityShowType.huoguoTable1]!;
export const hotPotTable = table(
  facilityShowType.huoguoTable1,
  HotPotTableUI,
  picture('showFoodNode', 'restaurant/tables/hot_pot_food', { y: -footOf(hotPot.size), anchor: [0.5, 0] }),
  node('guodiNode', hotPot.pot),
);

export const counter = pictured(
  'CounterUI',
  CounterUI,
  tapArea('shakeClick', { x: -2, y: 48, size: [80, 70] }, 1, redDot('shakeRed', { x: 16, y: 22 })),
);

export const foodPass = prefab(bundle, 'prefabs/FoodTableUI', () =>
  thing(
    'FoodTableUI',
    FoodTableUI,
    picture('', 'restaurant/tables/pass', { y: -footOf(passTable.size), anchor: [0.5, 0] }),
    node('dishes', {}, ...passTable.slots.map((place, index) => passDish(`dishPoint${index}`, place))),
    node('eftLayer'),
    tapArea('sendFoodBtn', { ...passTable.sendButton, size: [110, 100], scale: 0.8 }, 5),
  ),
);
