import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';
import { ingredientsOf } from '#game/restaurant/menus/ingredientsOf';
import type { Order } from '#game/restaurant/orders/Order';
import type { Lack } from '#game/restaurant/roles/dishes';

/** What dishes need. It lies ready from the first move of the cook until the server has taken it off. */
export class Ingredients {
  /** Menus whose ingredients are locked, by the hid of an order, of a dish for the belt or of a tea. */
  private readonly lockMenuMap = new Map<string, number[]>();

  checkMenuProduct(menuId: number): Lack {
    const lackOfItem = ingredientsOf(menuId).flatMap(({ id, num }) => {
      const missing = num - gd.bag.getItemNum(id);
      return missing > 0 ? [{ subMenuId: menuId, proId: id, proNum: missing }] : [];
    });
    return { full: lackOfItem.length === 0, lackOfItem };
  }

  /** For all dishes of a set meal. */
  checkOrderMenProduct(menuId: number): Lack {
    const parts = MapTool.getSubMenu(gd.config.menu_1[menuId]?.setMune) ?? [menuId];
    const lackOfItem = parts.flatMap((part) => this.checkMenuProduct(part).lackOfItem);
    return { full: lackOfItem.length === 0, lackOfItem };
  }

  lockFormProduct(menuId: number, key: string): void {
    this.lockMenuMap.set(key, [...(this.lockMenuMap.get(key) ?? []), menuId]);
    for (const { id, num } of ingredientsOf(menuId)) gd.bag.lockItem(id, num);
  }

  unlockFormProduct(menuId: number, key: string): void {
    const locked = this.lockMenuMap.get(key) ?? [];
    const index = locked.indexOf(menuId);
    if (index < 0) return;
    for (const { id, num } of ingredientsOf(menuId)) gd.bag.unlockItem(id, num);
    if (locked.length === 1) this.lockMenuMap.delete(key);
    else this.lockMenuMap.set(key, locked.toSpliced(index, 1));
  }

  /** Everything that is locked under a key. */
  unlockAllOf(key: string): void {
    for (const menuId of this.lockMenuMap.get(key) ?? []) this.unlockFormProduct(menuId, key);
  }

  unLockOrderProduct({ hid, buffetOrderHid }: Order): void {
    this.unlockAllOf(hid);
    if (buffetOrderHid) this.unlockAllOf(buffetOrderHid);
  }
}
