import { extend, has, type NodeDescription, node, Pin, scene } from '#engine';
import { label, picture, plate, sceneRoots } from '#kit';
import { MainScene } from './MainScene';

/** Side of a tile of the town's picture, and how much of its size is shown. */
const tile = 512;
const scale = 0.5;
/** The tiles around the square by the river; rows count from below. */
const [firstRow, lastRow, firstColumn, lastColumn] = [1, 7, 5, 8];

function town(): NodeDescription {
  const tiles: NodeDescription[] = [];
  for (let row = firstRow; row <= lastRow; row++) {
    for (let column = firstColumn; column <= lastColumn; column++) {
      const x = (column - (firstColumn + lastColumn) / 2) * tile;
      const y = (row - (firstRow + lastRow) / 2) * tile;
      tiles.push(picture('', `a_room_images/mapbg/${row}_${column}`, { x, y }));
    }
  }
  return node('town', { scale }, ...tiles);
}

/** Who is there, and the time in town. */
const sign = (): NodeDescription =>
  plate(
    '',
    { size: [460, 170] },
    has(Pin, { top: 40, safe: true }),
    label('lab_name', { y: 32, size: [400, 60], style: 'heading', fontSize: 40 }),
    label('lab_clock', { y: -32, style: 'name' }),
  );

scene('gameres/res_sceneinit', 'mainscene', () => {
  const [maps, windows] = sceneRoots([town()], [sign()]) as [NodeDescription, NodeDescription];
  return [maps, extend(windows, {}, has(MainScene))];
});
