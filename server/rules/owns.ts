import type { Account } from './account';

/** Whether the player has something that can be had only once: a menu, a member of the staff, a decoration. */
export function owns({ menus, decorations, staff }: Account, id: number): boolean {
  return menus.owned.includes(id) || decorations.owned.includes(id) || id in staff;
}
