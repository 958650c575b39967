import { facilityStars, income, nice } from '#content/tables/balance';
import { channel } from '#content/tables/channels';
import { item, type Words } from '#content/tables/goods/item';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { type FacilityRow, facilityColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { placeKinds } from './kinds';
import { type Place, placeList } from './places';

/** What each level is made of, from the first day to the last. */
const materials: Record<Place['kind']['material'], Words[]> = {
  wood: [
    ['云杉木', 'Spruce'],
    ['白桦木', 'Birch'],
    ['竹编', 'Bamboo'],
    ['枫木', 'Maple'],
    ['藤编', 'Rattan'],
    ['橡木', 'Oak'],
    ['樱桃木', 'Cherry'],
    ['胡桃木', 'Walnut'],
    ['青瓷', 'Celadon'],
    ['铜饰', 'Brass-bound'],
    ['红木', 'Rosewood'],
    ['描金', 'Gilded'],
    ['琉璃', 'Glazed'],
    ['星光', 'Starlight'],
  ],
  fire: [
    ['黄泥', 'Clay'],
    ['红砖', 'Brick'],
    ['青石', 'Bluestone'],
    ['铸铁', 'Cast-iron'],
    ['紫铜', 'Copper'],
    ['彩釉', 'Glazed'],
    ['白瓷', 'Porcelain'],
    ['黑曜', 'Obsidian'],
    ['精钢', 'Steel'],
    ['描金', 'Gilded'],
    ['琉璃', 'Crystal'],
    ['星火', 'Starfire'],
  ],
  stone: [
    ['溪石', 'Creekstone'],
    ['砂岩', 'Sandstone'],
    ['青石', 'Bluestone'],
    ['花岗', 'Granite'],
    ['陶艺', 'Terracotta'],
    ['彩釉', 'Glazed'],
    ['青瓷', 'Celadon'],
    ['白玉', 'White jade'],
    ['紫铜', 'Copper'],
    ['描金', 'Gilded'],
    ['玛瑙', 'Agate'],
    ['琉璃', 'Crystal'],
    ['珍珠', 'Pearl'],
    ['星辰', 'Starry'],
  ],
};

/** The looks of a place are spread evenly over its levels, if it has fewer. */
function lookOf({ kind, look = kind.look, levels }: Place, level: number): string {
  if (kind.looks === 'one for each level') return `${look}_${level}`;
  const count = kind.looks ?? 3;
  return `${look}_${Math.max(1, Math.ceil((level / Math.max(levels, count)) * count))}`;
}

const iconOf = (place: Place, level: number) =>
  lookOf({ ...place, look: place.kind.icon ?? place.look }, level);

/** How many uses tables, and the buffet with its ten seats, stand before they want cleaning. */
const usesUntilDirty: Record<number, number> = {
  [placeKinds.tableFor2.type]: 8,
  [placeKinds.hotPotTable.type]: 8,
  [placeKinds.setMealTable.type]: 8,
  [placeKinds.teaTableFor1.type]: 8,
  [placeKinds.buffet.type]: 40,
};

/** Minutes of income that a level costs at most: gifts come on top, so that nobody waits half an hour. */
const mostMinutes = 30;
/** What the gold of a place's levels would rise to without that. */
const farGold = 20_000_000;

/**
 * Between the second and the last level the stars rise by the same share each time, the gold by less at first: for long,
 * the next thing to buy is only minutes away, and later half an hour at most. Only the last level is a goal for weeks.
 */
function priceOf(
  { prices: [first, second, last], levels }: Place,
  level: number,
): [stars: number, gold: number] {
  if (level <= 1) return first;
  if (level === 2) return second;
  if (level === levels) return last;
  const share = (level - 2) / (levels - 2);
  const between = (from: number, to: number, way: number) => nice(from * (to / from) ** way);
  const stars = between(second[0], last[0], share);
  const most = Math.max(second[1], nice(mostMinutes * income(stars)));
  return [stars, Math.min(between(second[1], farGold, share ** 1.5), most)];
}

const idOf = (place: Place, level: number) => 600000000 + place.facility * 100 + Math.max(1, level);

/** What its views show: stoves, drum, cat and mill take figures of these names, all others pictures. */
function picturesOf(place: Place, level: number) {
  const name = lookOf(place, level);
  const parts = { image_1: name, image_2: '', image_3: '', image_4: '', image_5: '' };
  switch (place.kind) {
    case placeKinds.drum:
      return { ...parts, image_2: `${name}_stand` };
    case placeKinds.teaBench:
      return { ...parts, image_2: name };
    case placeKinds.teaCounter:
      return { ...parts, image_2: 'spine/fa_2_30_1' };
    case placeKinds.vegetableSink:
    case placeKinds.dishSink:
      return { ...parts, image_1: `spine/${name}` };
    default:
      return parts;
  }
}

function levelRow(place: Place, level: number): FacilityRow {
  const { kind } = place;
  const [unlocktStar, buyMoney] = priceOf(place, level);
  const id = idOf(place, level);
  return {
    id,
    name: nameOf(place, level)[0],
    deskLevel: level,
    position: place.id,
    desc: `itemB${id}`,
    fa_buff: place.effects(level),
    name3: '',
    getStar: buyMoney ? facilityStars(unlocktStar) : 0,
    unlocktStar,
    buyMoney,
    clean: usesUntilDirty[kind.type] ?? 0,
    showType: kind.showType,
    ...picturesOf(place, level),
    icon: iconOf(place, level),
    versionControl: place.closed ? channel.nowhere : channel.everywhere,
  };
}

function nameOf({ kind, name }: Place, level: number): Words {
  const [zh, en] = kind === placeKinds.scenicSpot ? name : kind.noun;
  const list = materials[kind.material];
  const [materialZh, materialEn] = list[Math.min(list.length, Math.max(1, level)) - 1]!;
  return [`${materialZh}${zh}`, `${materialEn} ${en.toLowerCase()}`];
}

/** Every place has its levels; the notice board, which can't be raised, has one of level 0. */
const levelsOf = ({ levels }: Place) =>
  levels ? Array.from({ length: levels }, (_, index) => index + 1) : [0];

export const facilityItems = placeList.flatMap((place) =>
  levelsOf(place).map((level) => {
    const { kind, levels } = place;
    const desc = level > levels / 2 ? kind.fine : kind.plain;
    return item(
      idOf(place, level),
      ItemTypeId.facilityDesk,
      nameOf(place, level),
      desc,
      iconOf(place, level),
      1,
    );
  }),
);

export const facilities = table(
  'facility_0',
  'id',
  facilityColumns,
  placeList
    .flatMap((place) => levelsOf(place).map((level) => levelRow(place, level)))
    .sort((a, b) => a.id - b.id),
);

export const facilityAt = (position: number, level: number): FacilityRow | undefined =>
  facilities.rows.find((row) => row.position === position && row.deskLevel === level);
