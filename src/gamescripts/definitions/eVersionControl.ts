/** In which markets a table row shows: the `versionControl` column. */
export enum eVersionControl {
  allClose = 0,
  home = 1,
  abroad = 2,
  allShow = 3,
}
