/*
 * Builds the `itemType` table: the Chinese name goes straight into the row, the English one
 * through a text. Its key pads the number to two digits, so type 1 has "itemType_01" and type 10
 * "itemType_10".
 */
import { itemTypeColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/**
 * The numbers are those of `ItemTypeId`, which has no member for 15 and 20. Types 11 and 17 share
 * their words but keep separate texts.
 */
const names: [typeId: number, zh: string, en: string][] = [
  [1, '货币', 'Currency'],
  [2, '种子', 'Seed'],
  [3, '食材', 'Ingredient'],
  [4, '员工', 'Staff'],
  [5, '客人', 'Guest'],
  [6, '设施', 'Facility'],
  [7, '菜谱', 'Recipe'],
  [8, '地块', 'Plot'],
  [9, '人气', 'Popularity'],
  [10, '员工经验', 'Staff training'],
  [11, '种子养料', 'Seed care'],
  [12, '菜谱经验', 'Recipe practice'],
  [13, '礼包', 'Gift pack'],
  [14, '鼓棒', 'Drumstick'],
  [15, '厨师用品', "Chef's goods"],
  [16, '装饰', 'Decoration'],
  [17, '种子养料', 'Seed care'],
  [18, '工坊用具', 'Workshop tool'],
  [19, '跳过券', 'Skip ticket'],
  [20, '奖品', 'Prize'],
  [21, '兑换物', 'Token'],
  [22, '菜谱碎片', 'Recipe scrap'],
  [23, '残缺菜谱', 'Incomplete recipe'],
];

export const itemTypes = table(
  'itemType',
  'typeId',
  itemTypeColumns,
  names.map(([typeId, zh, en]) => ({
    typeId,
    name: zh,
    ENname: text(`itemType_${String(typeId).padStart(2, '0')}`, zh, en),
  })),
);
