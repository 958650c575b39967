/** One line of the help rewards: a menu, and how many times other players used it. */
export interface MutualItem {
  menuId: number;
  userNum: number;
}
