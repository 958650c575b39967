/** What must hold across tables so that everything in the game can happen. */
import { guestGroupType } from '#content/tables/guests/kinds';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { texts } from '#content/texts/text';
import { gives } from './farm/yields';
import { eCurrencyId, ePropId, spItemId, vipItemId } from './goods/ids';
import { ItemTypeId, menuGetType } from './goods/kinds';
import { tables } from './index';
import { ingredientsIn } from './kitchen/ingredients';
import { decorationGot } from './places/decorations';
import { Place } from './places/ids';
import { placeKinds } from './places/kinds';
import { jobs } from './staff/jobs';
import type { Content, Table } from './table';

/**
 * Rows come from these imported tables, while the Content passed to a rule serves only for its
 * lookups hasRow and hasPicture.
 */
const { menu_1, staff, facility_0, position, seed, product_1, product_2, grid, item, guest_inf } = tables;
const { facility_buff, aSkill, bSkill, bSkill_1 } = tables;

/**
 * A rule returns one message for each fault, and an empty list when all is well. It reports and
 * doesn't throw, so one run can show the faults of every table.
 */
type Rule = (content: Content) => string[];

/** Ids that code or tutorial name. */
const namedElsewhere: Record<string, number[]> = {
  item: [eCurrencyId, ePropId, spItemId, vipItemId]
    .flatMap((ids) => Object.values<string | number>(ids))
    .filter((id) => typeof id === 'number'),
  menu_1: [700010001, 700010002, 700070154, 700011001, 700011002, 700011003, 700011004, 700011005],
  staff: [400020001, 400020005, 400250101, 400320101, 400010006, 400030006],
  facility_0: [600010008, 600030001, 600030101, 600120001],
  seed: [200010001, 200010005, 200010012, 200010028, 200020001, 200040001, 200040002, 200040003, 200040004],
  product_1: [300010001, 300010009, 300010030, 300020002],
  grid: [800010001, 800010201],
  decoration: [1602002002],
  task: [
    ...[1010001, 1010002, 1010003, 1010004, 1010007, 1010010, 1010012, 1010013, 1010015, 1010018],
    ...[1010019, 1010020, 1010027, 1010031, 1010036, 1010039, 1010049, 1010054],
  ],
};

/**
 * The keys of namedElsewhere go to hasRow as table names, so each must be spelled as the content
 * knows its table.
 */
const namedRowsExist: Rule = ({ hasRow }) =>
  Object.entries(namedElsewhere).flatMap(([table, ids]) =>
    ids
      .filter((id) => !hasRow(table, id))
      .map((id) => `${table}: row ${id} is named by the game and missing`),
  );

/** Folders of `icon_0` by the kind of item; everything else lies with the common icons. */
const folders: Record<number, string> = {
  [ItemTypeId.staffRole]: 'restaurant/staff/',
  [ItemTypeId.guest]: 'restaurant/guest/',
  [ItemTypeId.facilityDesk]: 'restaurant/tables/',
  [ItemTypeId.menu]: 'restaurant/icon/',
};

/**
 * Kinds without an entry in folders fall back to the common icons. An empty icon_0 isn't skipped
 * here: its path is then the bare folder, and that is what gets looked up.
 */
const itemsHavePictures: Rule = ({ hasPicture }) =>
  item.rows
    .map(({ id, type, icon_0 }) => ({ id, path: (folders[type] ?? 'icons_new/') + icon_0 }))
    .filter(({ path }) => !hasPicture(path))
    .map(({ id, path }) => `item ${id}, icon_0: no picture "${path}"`);

/** Icons whose folder or number their column can't tell: a task shows the item that it is about. */
const iconsHavePictures: Rule = ({ hasPicture }) =>
  [tables.task, tables.store, tables.recharge, tables.kobuLevel, tables['7days'], tables.adsicon].flatMap(
    ({ asset, key, rows }: Table<any>) =>
      rows.flatMap((row) => {
        // Only a task's folder depends on another row, the item in its label. For the other five
        // tables, and for a label without an item, kind stays undefined.
        const kind = asset === 'task' ? item.get(row.label)?.type : undefined;
        // A cell may name several pictures: "a,b" is checked as two paths in the same folder. An
        // empty cell still splits into one empty name, so the test of row.icon below is what keeps
        // it from being reported.
        return String(row.icon)
          .split(',')
          .map((icon) => (folders[kind ?? 0] ?? 'icons_new/') + icon)
          .filter((path) => row.icon && !hasPicture(path))
          .map((path) => `${asset} ${row[key]}, icon: no picture "${path}"`);
      }),
  );

/**
 * Every decoration needs its picture, however it is got, and an empty image isn't excused.
 */
const decorationsHavePictures: Rule = ({ hasPicture }) =>
  tables.decoration.rows
    .filter(({ image }) => !hasPicture(`decorate/${image}`))
    .map(({ id, image }) => `decoration ${id}, image: no picture "decorate/${image}"`);

/**
 * Places without an icon are left out first. A buffet place with icon "x" is then looked up as
 * "x_1", "x_2" and "x_3", and "x" itself isn't asked for.
 */
const lockedPlacesHavePictures: Rule = ({ hasPicture }) =>
  position.rows
    .filter(({ icon }) => icon)
    // The buffet shows one of three pictures at each seat.
    .flatMap(({ id, type, icon }) =>
      type === placeKinds.buffet.type ? [1, 2, 3].map((n) => ({ id, icon: `${icon}_${n}` })) : [{ id, icon }],
    )
    .filter(({ icon }) => !hasPicture(`restaurant/tables/${icon}`))
    .map(({ id, icon }) => `position ${id}, icon: no picture "restaurant/tables/${icon}"`);

/** A place shows pictures of these names, or figures that have a picture of the same name for lists. */
const facilitiesHavePictures: Rule = ({ hasPicture }) =>
  facility_0.rows.flatMap(({ id, image_1, image_2, image_3, image_4, image_5 }) =>
    [image_1, image_2, image_3, image_4, image_5]
      .filter((image) => image && !image.startsWith('spine/') && !hasPicture(`restaurant/tables/${image}`))
      .map((image) => `facility_0 ${id}: no picture "restaurant/tables/${image}"`),
  );

/** Every dish can be cooked, and its ingredients are to be had by the time that it opens. */
const dishesCanBeCooked: Rule = () => {
  // The fewest stars at which a product can be had, by seed or from the workshop. With seeds at
  // 300 and 500, and a recipe at 200 whose raw product opens at 400, the result is min(300, 500,
  // 400) = 300. A product without any source gives Infinity, as Math.min does for no arguments,
  // and so counts as later than every menu. Recipes must not lead back to their own product, or
  // the recursion wouldn't end.
  const openAt = (product: number): number => {
    const seeds = seed.rows.filter((row) => gives(row, product));
    const raw = product_2.rows.find((row) => gives(row, product));
    const stars = seeds.map(({ unlockStar }) => unlockStar);
    // A recipe is of use only once both it and its raw product are open, hence the later of the
    // two.
    if (raw) stars.push(Math.max(raw.unlockStar, openAt(raw.productId)));
    return Math.min(...stars);
  };
  return menu_1.rows.flatMap((menu) => {
    const faults: string[] = [];
    // A set meal needs no hearth of its own, since its parts are menus that pass through this same
    // check.
    if (!menu.setMune && !position.rows.some(({ type }) => type === menu.cooking)) {
      faults.push(`menu_1 ${menu.id}, cooking: no place of kind ${menu.cooking}`);
    }
    for (const n of [1, 2, 3, 4, 5, 6] as const) {
      const product = menu[`productId_${n}`];
      // Empty ingredient slots are skipped. Only bought menus are compared, because unlockStar
      // isn't what brings the others to the player.
      if (product && menu.getType === menuGetType.normal && openAt(product) > menu.unlockStar) {
        faults.push(`menu_1 ${menu.id}, productId_${n}: ${product} opens later than the menu`);
      }
    }
    // A menu that is no set meal splits into one empty string, which becomes id 0. An id without a
    // row counts as open from 0 stars, so such menus add no fault here.
    for (const part of menu.setMune.split(',')) {
      if ((menu_1.get(Number(part))?.unlockStar ?? 0) > menu.unlockStar) {
        faults.push(`menu_1 ${menu.id}, setMune: ${part} opens later than the meal`);
      }
    }
    return faults;
  });
};

/** On its page each kind of menu stands by its ids, so that what is still locked comes last. */
const menusOpenInOrder: Rule = () => {
  const bought = menu_1.rows.filter(({ getType }) => getType === menuGetType.normal);
  // For each bought menu, those of the same type and subpage whose order by id contradicts the
  // order by stars: the product of the two differences is then negative. Equal stars give 0 and
  // don't clash. With stars 100, 900, 200, 300 in the order of ids, the second clashes with two
  // menus, and the third and fourth with one each, so only the second is reported. When just two
  // are swapped, both are.
  const clashes = new Map(
    bought.map((menu) => [
      menu.id,
      bought.filter(
        ({ id, mType, showType_2, unlockStar }) =>
          mType === menu.mType &&
          showType_2 === menu.showType_2 &&
          (id - menu.id) * (unlockStar - menu.unlockStar) < 0,
      ),
    ]),
  );
  // A menu at the wrong place clashes with many, and each of them with that one alone.
  return [...clashes]
    .filter(([, others]) => others.length > 0)
    .filter(([, others]) => others.every(({ id }) => clashes.get(id)!.length <= others.length))
    .map(([id]) => `menu_1 ${id}, unlockStar: doesn't fit its place among the ids`);
};

/** Up to the last main task there is always a dish, a decoration or a new face ahead, and not only the next level. */
const somethingNewIsNear: Rule = () => {
  // Both limits are star counts. The last start that is still checked is 14,000, as its stretch of
  // 1000 ends exactly at the last task.
  const lastTask = 15_000;
  const farthest = 1000;
  const forSale: number[] = [menuGetType.normal, menuGetType.exchange];
  const opens = [
    ...menu_1.rows.filter(({ getType }) => forSale.includes(getType)),
    ...tables.decoration.rows.filter(({ getType }) => getType === decorationGot.inShop),
    ...staff.rows.filter(({ getType }) => getType === menuGetType.normal),
  ].map(({ unlockStar }) => unlockStar);
  // The added 0 stands for a new player. A gap of exactly 1000 passes: if things open at 900 and
  // next at 2100, nothing lies in 901 to 1900, and the gap after 900 is reported.
  return [...opens, 0]
    .filter((stars) => stars + farthest <= lastTask)
    .filter((stars) => !opens.some((next) => next > stars && next <= stars + farthest))
    .map((stars) => `nothing new opens for ${farthest} stars after ${stars}`);
};

/**
 * Role and place must match in the same row; somebody of the right role who works elsewhere
 * doesn't fill the job.
 */
const everyJobIsFilled: Rule = () =>
  Object.entries(jobs)
    .filter(
      ([, { role, place }]) =>
        !staff.rows.some(({ staffType, workType }) => staffType === role && workType === place),
    )
    .map(([name]) => `staff: nobody for the job ${name}`);

const everyGuestCanBeServed: Rule = () => {
  // Which type of menu each kind of group orders. A kind without an entry here matches no menu, so
  // its guests are reported; a new kind needs its line.
  const meals: Record<number, number> = {
    [guestGroupType.normalGuest]: menuMtype.singleMenu,
    [guestGroupType.manyGuest]: menuMtype.setMeal,
    [guestGroupType.huoguoGuest]: menuMtype.huoGuo,
    [guestGroupType.buffetGuest]: menuMtype.buffet,
  };
  return guest_inf.rows
    .filter(({ mType }) => !menu_1.rows.some((menu) => menu.mType === meals[mType]))
    .map(({ id, mType }) => `guest_inf ${id}: nothing on the menu for groups of kind ${mType}`);
};

/** One sits at the buffet's belt alone, and belt and tea pool want some choice. */
const buffetAndTeaHaveEnough: Rule = () => {
  // Dishes that are won or researched don't count towards the minimum, since a player may never
  // get them.
  const bought = (kind: number) =>
    menu_1.rows.filter((row) => row.mType === kind && row.getType === menuGetType.normal).length;
  // The members of a group are joined by commas, so a single comma in setGuest already means a
  // second guest.
  return [
    ...guest_inf.rows
      .filter(({ mType, setGuest }) => mType === guestGroupType.buffetGuest && setGuest.includes(','))
      .map(({ id }) => `guest_inf ${id}, setGuest: more than one guest for a seat at the buffet`),
    ...(bought(menuMtype.buffet) < 4 ? ['menu_1: fewer than four buffet dishes'] : []),
    ...(bought(menuMtype.tea) < 5 ? ['menu_1: fewer than five drinks'] : []),
  ];
};

/**
 * Filtering makes a new array, so sorting it leaves the table's own order alone. The result is
 * sorted by level, and placesHaveEffects takes index n - 1 for level n, which holds while levels
 * start at 1 and have no gaps.
 */
const levelsOf = (place: number) =>
  facility_0.rows.filter((row) => row.position === place).sort((a, b) => a.deskLevel - b.deskLevel);

/**
 * Three levels are the least for a place. The counter needs eight, in step with neededEffects,
 * which asks for an effect at its level 8.
 */
const placesHaveLevels: Rule = () =>
  position.rows
    // The notice board stands as it is; a place without a kind is in no build.
    .filter(({ id, type }) => type && id !== Place.orderBoard)
    .filter(({ id }) => levelsOf(id).length < (id === Place.counter ? 8 : 3))
    .map(({ id }) => `position ${id}: too few levels in facility_0`);

/** Levels rise one by one, and never get cheaper. */
const levelsRise: Rule = () =>
  position.rows.flatMap(({ id }) =>
    levelsOf(id).flatMap((row, index, rows) => {
      // The lowest level has nothing to be compared with and passes.
      const before = rows[index - 1];
      if (!before) return [];
      const faults: string[] = [];
      // Gaps and duplicates both fail: in 1, 3 the 3 is reported, in 1, 2, 2 the second 2.
      if (row.deskLevel !== before.deskLevel + 1)
        faults.push(`facility_0 ${row.id}, deskLevel: not the next`);
      // Stars and price are compared separately, so a higher price doesn't make up for fewer
      // stars. Equal values pass.
      if (row.unlocktStar < before.unlocktStar || row.buyMoney < before.buyMoney) {
        faults.push(`facility_0 ${row.id}: cheaper than the level before`);
      }
      return faults;
    }),
  );

/**
 * Levels that cost nothing may come without an effect.
 */
const everyLevelBringsSomething: Rule = () =>
  facility_0.rows
    .filter(({ buyMoney, fa_buff }) => buyMoney > 0 && !fa_buff)
    .map(({ id }) => `facility_0 ${id}, fa_buff: nothing for its price`);

/** What the simulation has only from a level of a place; effect 101 adds a post or a seat. */
const neededEffects: [place: number, effect: number, ...levels: number[]][] = [
  [Place.counter, 101, 1, 5, 8],
  ...[130001, 140001, 230001, 90002, 90003, 90004, 90005, 90006, Place.stage, Place.teaCounter].map(
    (place): [number, number, number] => [place, 101, 1],
  ),
  ...[Place.firstTable, 20002, Place.firstHotPot].flatMap((table): [number, number, number][] => [
    [table, 201, 1],
    [table, 202, 2],
    [table, 203, 13],
  ]),
  [Place.teaCounter, 3101, 1],
  [Place.teaCounter, 3102, 2],
  ...[1, 2, 3, 4, 5].map((level): [number, number, number] => [Place.researchTable, 3200 + level, level]),
  [Place.drum, 1701, 1, 8],
  [Place.luckyCat, 1802, 1],
  [Place.luckyCat, 1902, 1, 14],
];
/**
 * The cell is split before the search so that whole ids are compared: 101 isn't found in "1101". A
 * level that doesn't exist is reported like one without the effect.
 */
const placesHaveEffects: Rule = () =>
  neededEffects.flatMap(([place, effect, ...levels]) =>
    levels
      .filter((level) => !levelsOf(place)[level - 1]?.fa_buff.split(',').includes(`${effect}`))
      .map((level) => `facility_0, position ${place}: level ${level} lacks effect ${effect}`),
  );

/** Storage and research take the n-th effect of the place for its n-th level. */
const countedByLevel: Rule = () =>
  [Place.coldStore, Place.researchTable]
    .flatMap(levelsOf)
    .filter(({ fa_buff }) => !/^\d+$/.test(fa_buff))
    .map(({ id }) => `facility_0 ${id}, fa_buff: must be one effect`);

/** Screens put a number into these descriptions, and show a share as whole per cent. */
const numbersCanBeShown: Rule = () => {
  // 0.07 times 100 isn't quite 7.
  const isWhole = (share: number) => share >= 1 || Math.round(share * 100) / 100 === share;
  // One "%d" splits a text into exactly two parts; none gives one part, two give three, and a
  // missing text fails as well. A share of 0.125 is refused, because 12.5 rounds to 13 and 0.13
  // isn't 0.125. In bSkill_1 parseFloat reads just the number at the head of a level's cell, the
  // skill's value.
  return [
    ...[facility_buff, aSkill, bSkill].flatMap(({ asset, rows }: Table<any>) =>
      rows
        .filter(({ desc }) => texts.get(desc)?.zh.split('%d').length !== 2)
        .map(({ id }) => `${asset} ${id}, desc: needs one "%d"`),
    ),
    ...[facility_buff, aSkill].flatMap(({ asset, rows }: Table<any>) =>
      rows.filter(({ value }) => !isWhole(value)).map(({ id }) => `${asset} ${id}, value: no whole per cent`),
    ),
    ...bSkill_1.rows.flatMap((row) =>
      Object.entries(row)
        .filter(([name, cell]) => name.startsWith('level_') && cell && !isWhole(Number.parseFloat(`${cell}`)))
        .map(([name]) => `bSkill_1 ${row.id}, ${name}: no whole per cent`),
    ),
  ];
};

/**
 * The set reports each kind of plot once, however many plots share it.
 */
const seedsOfEveryKind: Rule = () =>
  [...new Set(grid.rows.map(({ seedType }) => seedType))]
    .filter((kind) => !seed.rows.some(({ seedType }) => seedType === kind))
    .map((kind) => `seed: nothing grows on plots of kind ${kind}`);

/**
 * A product reported here also makes openAt in dishesCanBeCooked return Infinity, so bought dishes
 * that need it are reported along with it.
 */
const productsComeFromSomewhere: Rule = () =>
  product_1.rows
    .filter(({ productId }) => ![...seed.rows, ...product_2.rows].some((row) => gives(row, productId)))
    .map(({ productId }) => `product_1 ${productId}: no seed and no recipe gives it`);

const productsAreOfUse: Rule = () => {
  // Dishes count here however they are got, unlike in the rules that look at bought ones only.
  const used = new Set(menu_1.rows.flatMap((menu) => ingredientsIn(menu).map(({ id }) => id)));
  return product_1.rows
    .filter(({ productId }) => !used.has(productId) && !product_2.get(productId))
    .map(({ productId }) => `product_1 ${productId}: goes into no dish, and not into the mill`);
};

/**
 * A rule runs only when it stands in this list. The rules share no results, so their order decides
 * nothing but the order of the messages.
 */
const all: Rule[] = [
  namedRowsExist,
  itemsHavePictures,
  iconsHavePictures,
  decorationsHavePictures,
  lockedPlacesHavePictures,
  facilitiesHavePictures,
  dishesCanBeCooked,
  menusOpenInOrder,
  somethingNewIsNear,
  everyJobIsFilled,
  everyGuestCanBeServed,
  buffetAndTeaHaveEnough,
  placesHaveLevels,
  levelsRise,
  everyLevelBringsSomething,
  placesHaveEffects,
  countedByLevel,
  numbersCanBeShown,
  seedsOfEveryKind,
  productsComeFromSomewhere,
  productsAreOfUse,
];

/**
 * Runs every rule even after one has found faults, and joins their messages into one list; an
 * empty list means that all of them hold.
 */
export const rules: Rule = (content) => all.flatMap((rule) => rule(content));
