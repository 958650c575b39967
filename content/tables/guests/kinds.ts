/** The kind of a guest group, which decides its table: `mType` of `guest_inf`. */
export enum guestGroupType {
  normalGuest = 1,
  /** Set-meal table. */
  manyGuest = 2,
  huoguoGuest = 3,
  buffetGuest = 4,
}
