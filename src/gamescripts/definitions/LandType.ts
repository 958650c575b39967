/** What the planting screens are opened for. */
export interface LandType {
  /** The land. */
  blockId: number;
  /** The block on it; none when the whole land is meant. */
  gridId?: number;
  /** The seed: growing on the block, or about to be planted. */
  plantId?: number | null;
  /** The crop now on the block. */
  cropId?: number;
}
