/*
 * Builds the node trees of the dining furniture: counter, guest tables and the pass. The tables
 * share one recipe, forGuests, which turns the measurements of a piece of furniture into stools,
 * dish places and tap areas; the view class supplies the behaviour. diningViews then maps each
 * kind of facility to its prefab, while the pass is exported by itself.
 */
import { type Furniture, footOf, furniture, pass as passTable } from '#content/layout/furniture';
import { type Content, has, type NodeDescription, node, type Prefab, prefab } from '#engine';
import { facilityShowType } from '#game/definitions/farmDefine';
import { tapArea } from '#game/maps/views/tapArea';
import { pictured, plant, thing } from '#game/restaurant/views/figure';
import { TrashCleanBtnUI } from '#game/restaurant/views/TrashCleanBtnUI';
import { picture, redDot } from '#kit';
import { CounterUI } from './CounterUI';
import { DrinkTableUI } from './DrinkTableUI';
import { passDish } from './dishes.prefab';
import { FoodTableUI } from './FoodTableUI';
import type { GuestTableUI } from './GuestTableUI';
import { HotPotTableUI, TableUI } from './TableUI';

const bundle = 'gameres/restaurant';

const stoolFoot = footOf([44, 44]);

/** Stools, dishes before the guests, and places to tap. */
function forGuests({ size: [a, b], seats = [], dishes = [] }: Furniture): NodeDescription[] {
  // The tap areas grow with the table. A size of [100, 60] gives half = 80, so the area for
  // picking up is 180 by 170 and the cleaning button sits at x -102.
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

/**
 * The kind is part of the name because several kinds share a view class. Each kind used here needs
 * an entry in furniture: forGuests takes it apart while this module loads and would throw on
 * undefined.
 */
const table = (kind: facilityShowType, view: new () => GuestTableUI, ...contents: Content[]): Prefab =>
  pictured(`${view.name}_${kind}`, view, ...forGuests(furniture[kind]!), ...contents);

const counter = pictured(
  'CounterUI',
  CounterUI,
  tapArea('shakeClick', { x: -80, y: 9, size: [80, 70] }, 1, redDot('shakeRed', { x: 16, y: 22 })),
);

const hotPot = furniture[facilityShowType.huoguoTable1]!;
/**
 * HotPotTableUI doesn't fill the single dish places. It switches showFoodNode as a whole and hangs
 * the pot's animation on guodiNode.
 */
const hotPotTable = table(
  facilityShowType.huoguoTable1,
  HotPotTableUI,
  picture('showFoodNode', 'restaurant/tables/hot_pot_food', { y: -footOf(hotPot.size), anchor: [0.5, 0] }),
  node('guodiNode', hotPot.pot),
);

/**
 * Partial, so a lookup can give undefined for kinds that aren't dining furniture.
 */
export const diningViews: Partial<Record<facilityShowType, Prefab>> = {
  [facilityShowType.barTable]: counter,
  [facilityShowType.normalTable2]: table(facilityShowType.normalTable2, TableUI),
  [facilityShowType.normalTable4]: table(facilityShowType.normalTable4, TableUI),
  [facilityShowType.normalTable6]: table(facilityShowType.normalTable6, TableUI),
  [facilityShowType.setMealTable1]: table(facilityShowType.setMealTable1, TableUI),
  [facilityShowType.huoguoTable1]: hotPotTable,
  [facilityShowType.teaDrinkTable2]: table(facilityShowType.teaDrinkTable2, DrinkTableUI),
  [facilityShowType.teaDrinkTable4]: table(facilityShowType.teaDrinkTable4, DrinkTableUI),
};

/**
 * FoodTableUI plays its effect in eftLayer at a position taken from a dish. That fits only while
 * the nodes dishes and eftLayer have the same origin, so neither should be moved alone. eftLayer
 * comes later to lie over the dishes.
 */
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
