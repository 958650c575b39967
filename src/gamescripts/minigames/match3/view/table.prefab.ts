/*
 * Describes the match-3 board with its counters, clock and score, and defines the two prefabs that
 * XXL_GameTable gets by reference to fill it. Positions count from the middle of the board, whose
 * size comes from columns and rows times the cell size, so a different grid moves the plates above
 * it as well. Buttons name their handlers by string, and a counter also sends its kind less 1000,
 * as text.
 */
import { Button, has, type NodeDescription, node, Prefab, Sprite } from '#engine';
import { boardColumns, boardRows, cellSize } from '#game/minigames/match3/GridUtil';
import { xxlHighGridsIds } from '#game/minigames/match3/OtherGameDefine';
import { colors, icon, label, picture, plate } from '#kit';
import { GridCell } from './GridCell';
import { XXL_GameTable } from './XXL_GameTable';

const bundle = 'gameres/xxl';
/**
 * Width and height of the cells alone. The well is 16 larger on each side and the clipping node 8,
 * while touchRect has exactly this size, so the margins take no part in it.
 */
const board: [number, number] = [boardColumns * cellSize, boardRows * cellSize];
/** Of the well around the tiles: new pieces come out from behind it. */
const rim = 8;

/**
 * The icon gets a size but no picture here, so whoever creates a piece has to set what it shows.
 */
const chess = new Prefab(bundle, 'prefabs/xxl_chessUI', () =>
  node('xxl_chessUI', {}, has(GridCell), icon('chessImg', { size: [84, 84] })),
);
/**
 * As large as one cell, so that tiles laid a cell apart meet without a gap.
 */
const tile = new Prefab(bundle, 'prefabs/xxl_chessBoard', () =>
  picture('xxl_chessBoard', 'restaurant/xxl/tile', { size: [cellSize, cellSize] }),
);

/** A high kind with how many of it there are. */
const counter = (kind: number, index: number): NodeDescription =>
  plate(
    `g${kind}`,
    { look: 'card', x: (index - 1.5) * 158, size: [146, 70] },
    has(Button, { click: ['onClickHighGirds', String(kind - 1000)] }),
    picture('', `restaurant/xxl/high_${index + 1}`, { x: -38, y: 2, size: [56, 56] }),
    label('count', { x: 30, y: 2, size: [66, 40], style: 'name' }),
  );

/** The board with all that is counted. Its middle is the board's. */
export const gameTable = (y: number): NodeDescription =>
  node(
    'gameTable',
    { y },
    has(XXL_GameTable, { cheessPrefab: chess, chessBoardBg: tile }),
    plate('', { look: 'well', size: [board[0] + 32, board[1] + 32] }),
    node('chessBoardBgParent'),
    node(
      'chosenMark',
      { size: [cellSize + 8, cellSize + 8], active: false },
      has(Sprite, { source: 'theme/white_round', mode: 'sliced', tint: colors.gold }),
    ),
    node('chessBoard', { size: [board[0] + 2 * rim, board[1] + 2 * rim], clips: true }),
    node('touchRect', { size: board }),
    node('showCountNode', { y: board[1] / 2 + 62 }, ...xxlHighGridsIds.map(counter)),
    plate(
      '',
      { x: -160, y: board[1] / 2 + 150, size: [290, 76] },
      has(Button, { click: 'onClickTimeBtn' }),
      label('', { x: -70, size: [120, 34], style: 'small', caption: 'xxl_left_step' }),
      label('lblTime', { x: 68, size: [120, 60], style: 'heading', fontSize: 44 }),
    ),
    plate(
      '',
      { x: 160, y: board[1] / 2 + 150, size: [290, 76] },
      label('', { x: -70, size: [120, 34], style: 'small', caption: 'linkgame_score' }),
      label('lblScore', { x: 68, size: [120, 60], style: 'heading', fontSize: 40 }),
      node('scoreAddNode', { x: 68, y: 48 }),
    ),
    node('eftLayer'),
  );
