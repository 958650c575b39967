import { type ChessState, link_config } from './LinkGameDefine';
import type { LinkPosition } from './positions';

/** A tile on the board or in the tray. */
export interface LinkTile {
  id: number;
  /** Its kind, of `linkChessConfig`. */
  categoryId: number;
  floorIndex: number;
  posInfo: LinkPosition;
  state: ChessState;
  /** Its slot in the tray; -1 outside of it. */
  linePos: number;
  /** The slot that it had when it left the tray. */
  tempLinePos: number;
  /** Tiles with a higher one lie behind. */
  showPriority: number;
}

export const groupOf = (floor: number): number => Math.floor(floor / link_config.oneGroupFloorNum);
