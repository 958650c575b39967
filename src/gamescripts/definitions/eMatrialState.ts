/** What the player knows of a research menu's ingredient: `states` of the server's record. */
export enum eMatrialState {
  /** Its silhouette. */
  sketch = 1,
  noneT = 2,
  adT = 3,
  know = 4,
  none = 21,
  noneO = 22,
  ad = 31,
  adO = 32,
}

/** The grade of a research menu: `level` of `kobuDrink`. */
export enum eResearchLevel {
  S = 'S',
  A = 'A',
  B = 'B',
}
