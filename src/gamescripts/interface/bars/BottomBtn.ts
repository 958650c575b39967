/** The buttons of the bottom bar. */
export enum BottomBtn {
  QuickMove = 0,
  Staff = 1,
  Menu = 2,
  Sheshi = 3,
  Bag = 4,
  Target = 5,
  Decorate = 6,
}
