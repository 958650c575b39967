/*
 * Describes the prefabs of the two animal areas, both made by one recipe from a size, a place for
 * the board and some contents. The names of the nodes match the part fields of the area classes,
 * so a name has to be changed in both places.
 */
import { type Content, has, type NodeDescription, node, type Placement, prefab } from '#engine';
import { bundle } from '#game/maps/outdoor/views/land';
import { tapArea } from '#game/maps/views/tapArea';
import { label, picture, plate } from '#kit';
import { PbMapAreaFarm } from './PbMapAreaFarm';
import { PbMapAreaFishPond } from './PbMapAreaFishPond';

/** The board at the way: how many live here, and what the next place takes. */
const board = (place: Placement, caption: string): NodeDescription =>
  plate(
    '',
    { ...place, look: 'card', size: [196, 84] },
    label('', { x: -82, y: 19, align: 'left', fontSize: 20, caption }),
    label('txtCapacity', { x: 82, y: 19, align: 'right', fontSize: 22 }),
    picture('', 'theme/star_on', { x: -66, y: -17, size: [30, 30] }),
    label('nextStar', { x: 82, y: -17, align: 'right', fontSize: 22 }),
  );

/**
 * The contents stand between the animals' node and the board. Each caller passes its component
 * there, and the pond also the node for its leaves.
 */
const area = (name: string, size: [number, number], sign: Placement, ...contents: Content[]) =>
  prefab(bundle, `prefabs/${name}`, () =>
    node(
      name,
      {},
      tapArea('clickRect', { size }, 0),
      node('blocks'),
      ...contents,
      board(sign, 'message_0014'),
    ),
  );

export const areaPrefabs = [
  area('PbMapAreaFarm', [860, 620], { x: -225, y: -445 }, has(PbMapAreaFarm)),
  area(
    'PbMapAreaFishPond',
    [760, 440],
    { x: 215, y: -350 },
    has(PbMapAreaFishPond),
    node('nLeafs', { x: 150, y: 130 }),
  ),
];
