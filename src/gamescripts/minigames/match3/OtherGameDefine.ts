import type { eEventMap } from '#game/definitions/eEventMap';
import type { GridData } from './GridData';

/** A kind of piece. The four basic ones fall from above; the others only come from merges. */
export interface ChessKind {
  i_id: number;
  /** Its picture in "restaurant/xxl". */
  k_icon: string;
  /** Points for a group that became this kind. */
  addScore: number;
}

const kinds: ChessKind[] = ['low_1', 'low_2', 'low_3', 'low_4', 'high_1', 'high_2', 'high_3', 'high_4'].map(
  (k_icon, index) => ({ i_id: 1001 + index, k_icon, addScore: 2 ** (index + 1) }),
);

export const xxlChessConfig: Record<number, ChessKind> = Object.fromEntries(
  kinds.map((kind) => [kind.i_id, kind]),
);

/** Seconds, and the number of basic kinds. */
export const xxl_config = {
  swithTime: 0.1,
  disapperTime: 0.15,
  /** For each cell of a fall. */
  fallTime: 0.075,
  hintActionTime: 0.5,
  gridTypeNum: 4,
} as const;

export const xxl_more_config = { baseId: 1001, hignId: 1005, maxHignId: 1008 } as const;

/** The kinds that are counted on the screen and reported at the end. */
export const xxlHighGridsIds = [1005, 1006, 1007, 1008] as const;

export enum GridState {
  Normal = 1,
  /** A merge has taken it off the board. */
  Disappear = 2,
}

export enum GridActionType {
  SWTITCH_TO_TARGET = 1,
  FALL_TO_TARGET = 2,
  DISAPPER_NORMAL = 3,
  BORN = 4,
  TYPE_CHANGE = 5,
  HINT = 7,
}

/** How a move is praised. */
export enum xxl_eft_typeId {
  good = 1,
  extra = 2,
}

/** What the board model tells its view. */
export const XXL_EventId = {
  EVENT_HANDLE_ACTION_GROUP_RESULT: 'EVENT_HANDLE_ACTION_GROUP_RESULT',
  PLAY_GRID_EFT: 'PLAY_GRID_EFT',
  ACTION_GRID_CLEAR_HINT: 'ACTION_GRID_CLEAR_HINT',
  EVENT_XXL_GRIDS_COUNT_UPDATE: 'EVENT_XXL_GRIDS_COUNT_UPDATE',
  EVENT_XXL_LEFT_TIME_UPDATE: 'EVENT_XXL_LEFT_TIME_UPDATE',
  xxlFreshGame: 'xxlFreshGame',
  xxlRestarthGame: 'xxlRestarthGame',
  xxlPlayEftItem: 'xxlPlayEftItem',
  xxlScoreUpdate: 'xxlScoreUpdate',
} as const;

/** What one merge or one refill did to the board. */
export interface GridActionResult {
  delGrids?: GridData[];
  updateGrids?: GridData[];
  fallGrids?: GridData[];
  newGrids?: GridData[];
}

export interface GridActionEventData {
  gridId: number;
  actionType: GridActionType;
}

/** What the view plays at once. It calls the completion after the last of its animations. */
export interface GridActionGroupData {
  actionDatas: GridActionEventData[];
  actionCompleteCallback?: () => void;
}

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [XXL_EventId.EVENT_HANDLE_ACTION_GROUP_RESULT]: GridActionGroupData;
    /** The pieces that burst. */
    [XXL_EventId.PLAY_GRID_EFT]: { eftetGridIds: number[] };
    [XXL_EventId.ACTION_GRID_CLEAR_HINT]: undefined;
    [XXL_EventId.EVENT_XXL_GRIDS_COUNT_UPDATE]: undefined;
    [XXL_EventId.EVENT_XXL_LEFT_TIME_UPDATE]: undefined;
    [XXL_EventId.xxlFreshGame]: undefined;
    [XXL_EventId.xxlRestarthGame]: undefined;
    [XXL_EventId.xxlPlayEftItem]: xxl_eft_typeId;
    /** The points, and the kind of piece that brought them. */
    [XXL_EventId.xxlScoreUpdate]: { add: number; chessId: number };
    [eEventMap.closeXXLoutView]: undefined;
  }
}
