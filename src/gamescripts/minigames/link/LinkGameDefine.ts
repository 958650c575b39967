export enum LinkGameState {
  Start = 1,
  Over = 2,
  Pause = 3,
  /** The tiles can't be seen yet. */
  Dealing = 4,
}

export enum ChessState {
  /** On the board, free to take. */
  normal = 1,
  /** A tile of the floor above lies on it. */
  shelter = 2,
  /** On a floor that isn't in play yet. */
  forbid = 3,
  /** In the tray. */
  line = 4,
  /** Gone from the tray with two like it. */
  disappear = 5,
}

export const link_config = {
  colMaxNum: 6,
  rowMaxNum: 6,
  /** Slots of the tray. */
  handleMax: 7,
  /** Floors that are seen at once. */
  oneGroupFloorNum: 4,
  /** Kinds of tiles at the start. */
  baseCategory: 4,
  /** Triples of a pair of floors, and of the very first floor. */
  groupPair_min: 10,
  groupPair_max: 24,
  first_min: 4,
  first_max: 6,
  /** No floor has room for more. */
  levelPair_max: 12,
  /** How much of a pair lies on its upper floor. */
  pair_random_base: 0.2,
  pair_random_scope: 0.6,
  /** How many of a pair's triples lie on both floors. */
  crossPer: 0.2,
  /** So much of a floor may lie under the one above. */
  cornerPer: 0.8,
  girdWidth: 92,
  girdHeight: 92,
  /** Each floor of a group is drawn that much further to the right and down. */
  offSetPixel_x: 5,
  offSetPixel_y: 5,
} as const;

/** Times are ticks of the clock, one a second. */
export const link_point_config = {
  baseTime: 200,
  /** For three tiles, before the combo. */
  baseScore: 3,
  /** A combo lives so long without another triple. */
  doubleHitTime: 2,
  maxDoubleHit: 49,
  /** Stars count so many times. */
  spChessExtraPoint: 3,
  /** What clocks add. */
  spChessExtraTime: 15,
} as const;

/** Seconds. */
export const link_ani_config = {
  fly_move_time: 0.1,
  re_move_time: 0.1,
  init_fly_time: 0.5,
  /** A full tray shakes before all tiles fall. */
  shake_time: 0.36,
  fall_time: 0.4,
} as const;

/** A kind of tile, and its picture in "restaurant/link". Special kinds come to a pair of floors by chance. */
export interface LinkChessKind {
  k_icon: string;
  probability?: number;
}

export const linkChessConfig: Readonly<Record<number, LinkChessKind>> = {
  1001: { k_icon: 'icon_juzi' },
  1002: { k_icon: 'icon_chengzi' },
  1003: { k_icon: 'icon_dami' },
  1004: { k_icon: 'icon_li' },
  1005: { k_icon: 'icon_mangguo' },
  1006: { k_icon: 'icon_nangua' },
  1007: { k_icon: 'icon_yumi' },
  1008: { k_icon: 'icon_niunai' },
  1009: { k_icon: 'icon_pingguo' },
  1010: { k_icon: 'icon_tudou' },
  1011: { k_icon: 'icon_xianggu' },
  1012: { k_icon: 'icon_xigua' },
  2001: { k_icon: 'icon_xingxing', probability: 0.25 },
  2002: { k_icon: 'icon_baozha', probability: 0.25 },
  2003: { k_icon: 'icon_naozhong', probability: 0.25 },
};

export const special = { star: 2001, bomb: 2002, clock: 2003 } as const;

const kinds = Object.keys(linkChessConfig).map(Number);
export const spChessId: readonly number[] = kinds.filter((kind) => linkChessConfig[kind]!.probability);
export const baseCategoryIds: readonly number[] = kinds.filter((kind) => !spChessId.includes(kind));

/** What the model tells the board. */
export const Link_EventId = {
  /** Steps that are shown one after the other. */
  Base_Event_Stream: 'Base_Event_Stream',
  Fresh_Floor: 'Fresh_Floor',
  On_Get_Score: 'On_Get_Score',
  On_Add_Time: 'On_Add_Time',
  Chess_Boom: 'Chess_Boom',
  /** The combo has reached two or more; 0: it has ended. */
  Double_Hit_Eft: 'Double_Hit_Eft',
  Game_Over: 'Game_Over',
} as const;

export type LinkStep =
  /** A tile has gone into the tray. */
  | { type: 'CHESS_DOWN_HANDLE'; data: number }
  /** Three have left it. */
  | { type: 'CHESS_DISAPPEAR_EVENT'; data: readonly number[] }
  /** The next floors are seen. */
  | { type: 'Add_Floor' };

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [Link_EventId.Base_Event_Stream]: LinkStep;
    [Link_EventId.Fresh_Floor]: undefined;
    [Link_EventId.On_Get_Score]: { add: number; extra: number };
    [Link_EventId.On_Add_Time]: { time: number };
    [Link_EventId.Chess_Boom]: { ids: readonly number[] };
    [Link_EventId.Double_Hit_Eft]: number;
    [Link_EventId.Game_Over]: undefined;
  }
}
