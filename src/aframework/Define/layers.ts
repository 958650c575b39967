/** The layer that a window lies on, from the back to the front. */
export enum UILayerZindex {
  None = 0,
  Bottom = 1,
  LowTip = 2,
  Cetner = 3,
  HighTipLow = 4,
  HighTip = 5,
  Guide = 6,
  Top = 7,
  Global = 8,
  System = 9,
  /** No layer: the end. */
  Over = 10,
}
