import { tileSize } from '#content/pictures/games/measures';
import { Button, has, type NodeDescription, node, Prefab } from '#engine';
import { label, picture, plate } from '#kit';
import { LinkChessUI } from './LinkChessUI';
import { LinkGameTable } from './LinkGameTable';

const bundle = 'gameres/link3';

/**
 * The picture given here is only a first one: chesInit puts in the icon of the tile's category.
 * The mask is switched by freshState, which shows it for tiles in the shelter or forbid state.
 */
const chess = new Prefab(bundle, 'prefabs/Link_chess', () =>
  node(
    'Link_chess',
    { size: tileSize },
    has(LinkChessUI),
    has(Button, { click: 'onClick', zoom: 0.92 }),
    picture('chessImg', `${bundle}:tiles/icon_juzi`, { size: tileSize }),
    picture('mask', `${bundle}:tiles/shade`, { size: tileSize }),
  ),
);

/** How far above the middle of the board. */
export const countersY = 364;

/** What is counted above the board: its caption and its number. */
export const counter = (x: number, caption: string, name: string, ...contents: NodeDescription[]) =>
  plate(
    '',
    { x, size: [204, 72] },
    label('', { x: -50, size: [92, 32], style: 'small', caption }),
    label(name, { x: 46, size: [96, 56], style: 'heading', fontSize: 38 }),
    ...contents,
  );

/** The board with its tray below. Its middle is the board's. */
export const gameTable = (y: number): NodeDescription =>
  node(
    'gameTable',
    { y },
    has(LinkGameTable, { cheessPrefab: chess }),
    picture('', `${bundle}:board/cloth`, { x: -8, y: 8 }),
    picture('', `${bundle}:board/tray`, { x: -4, y: -482 }),
    node(
      '',
      { y: countersY },
      counter(0, 'linkgame_score', 'lblScore', node('addScoreNode', { x: 46, y: 20 })),
      counter(216, 'linkgame_level', 'lblFloor'),
    ),
    node('content'),
    node('eftLayer'),
    plate(
      'comboNode',
      { look: 'bubble', x: -216, y: -366, size: [200, 66], active: false },
      label('lblCombo', { size: [170, 44], style: 'big', fontSize: 30 }),
    ),
  );
