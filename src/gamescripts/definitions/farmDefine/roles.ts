import { RoleType } from '#content/tables/staff/kinds';

export const isKitchenNpc = (role: RoleType): boolean => role >= RoleType.cook && role <= RoleType.drumPlayer;

export const isRestaurantNpc = (role: RoleType): boolean =>
  role >= RoleType.hearthCut && role <= RoleType.hearthWash;

/** The staff and the visitors of the restaurant's map, without its guests. */
export const isRoomNpc = (role: RoleType): boolean =>
  role < RoleType.midType ||
  role === RoleType.teaSeller ||
  role === RoleType.researcher ||
  role === RoleType.trader;

/** The farm's workers. */
export const isVegeFieldNpc = (role: RoleType): boolean =>
  role >= RoleType.deliver && role <= RoleType.breading_send_man;

/** Figures drawn frame by frame, not by a skeleton. */
export const frameRoleTypes: readonly RoleType[] = [RoleType.guest];
