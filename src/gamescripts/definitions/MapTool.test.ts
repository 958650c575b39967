/*
 * Pins down how list cells are parsed, how seat ids are joined and split, and the results of the
 * grid sums and the shuffle. The methods are static and need no setup; the shuffle takes its draw
 * as an argument, which makes its result repeatable.
 */
import { expect, test } from 'vitest';
import { MapTool } from './MapTool';

test('list cells', () => {
  expect(MapTool.strToGoods('100010002,150|1000010001,10')).toEqual([
    { id: 100010002, num: 150 },
    { id: 1000010001, num: 10 },
  ]);
  expect(MapTool.strToGoods('100010002')).toEqual([{ id: 100010002, num: Number.NaN }]);
  // The empty entries read as null and are dropped.
  expect(MapTool.getMatrixArr('1,2||3|')).toEqual([[1, 2], [3]]);
  expect(MapTool.getMatrixArr('|')).toEqual([]);
  expect(MapTool.getMatrixArrU('100010001,%d|100010004,100')).toEqual([
    ['100010001', '%d'],
    ['100010004', '100'],
  ]);
  // An empty part isn't dropped: `Number('')` is 0.
  expect(MapTool.getSingleArr('7,,8')).toEqual([7, 0, 8]);
  expect(MapTool.getSingleArr('0')).toEqual([0]);
  expect(MapTool.getSubMenu('700010001,700010002')).toEqual([700010001, 700010002]);
  for (const none of [0, '', null, undefined]) {
    expect(MapTool.getSingleArr(none)).toBeNull();
    expect(MapTool.getMatrixArr(none)).toBeNull();
    expect(MapTool.strToGoods(none)).toBeNull();
    expect(MapTool.getSubMenu(none)).toBeNull();
  }
  // Only `getSubMenu` treats the text "0" as no list.
  expect(MapTool.getSubMenu('0')).toBeNull();
});

test('seat ids', () => {
  const seat = MapTool.getDefaultRoleHid(10002, 2);
  expect([MapTool.getTablePidByHid(seat), MapTool.getSeatIndexByHid(seat)]).toEqual([10002, 2]);
  expect(MapTool.getSeatIndexByHid('10002')).toBeNaN();
});

test('the grid: cells of 60 start at the middle of the top', () => {
  expect([MapTool.countPx(0, 0), MapTool.countPy(0, 0, 7)]).toEqual([30, 180]);
  expect([MapTool.countPx(1, 3), MapTool.countPy(1, 3, 7)]).toEqual([90, 60]);
  // The diagonal rounds up to 5607; divided by half a cell's diagonal, about 42.43, that is 132.2.
  expect(MapTool.countRowNum(60, 60, 4210, 3702)).toBe(133);
});

test('a shuffle keeps what it mixes and swaps with the rounded draw', () => {
  // Index 3 swaps with round(1.5) = 2, then index 2 with 1; index 1 draws itself and stays.
  expect(MapTool.shuffleAlgorithm(['a', 'b', 'c', 'd'], () => 0.5)).toEqual(['a', 'd', 'b', 'c']);
  const never = () => {
    throw new Error('drawn');
  };
  expect(MapTool.shuffleAlgorithm([1], never)).toEqual([1]);
});
