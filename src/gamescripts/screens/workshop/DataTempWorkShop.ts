import { gd } from '#game/data/DataDrive';
import type { UIWorkShop } from './UIWorkShop';

/** What the player has chosen for the mill, until it is confirmed. The open window and its cells share it. */
export class DataTempWorkShop {
  /** More lines the mill hasn't got. */
  static readonly SELECT_ITEM_COUNT = 4;
  /** The window that was built last. */
  static uiWorkShop: UIWorkShop | undefined;
  /** Hears of each change. */
  static selectFreshListener: (() => void) | undefined;

  /** In the order of choosing. */
  private static readonly chosen = new Set<number>();

  /** Begins with what the mill is set to. */
  static initSelectInfos(): void {
    DataTempWorkShop.clear();
    for (const id of gd.map.outDoor.workshop.factory1.setting) DataTempWorkShop.setSelect(id, true);
    DataTempWorkShop.callSelectFresh();
  }

  static clear(): void {
    DataTempWorkShop.chosen.clear();
  }

  static isSelect(id: number): boolean {
    return DataTempWorkShop.chosen.has(id);
  }

  static isCanSelect(): boolean {
    return DataTempWorkShop.selectSize < DataTempWorkShop.SELECT_ITEM_COUNT;
  }

  static get selectSize(): number {
    return DataTempWorkShop.chosen.size;
  }

  static setSelect(id: number, isChosen: boolean): void {
    if (isChosen) DataTempWorkShop.chosen.add(id);
    else DataTempWorkShop.chosen.delete(id);
    DataTempWorkShop.callSelectFresh();
  }

  static selects(): number[] {
    return [...DataTempWorkShop.chosen];
  }

  static callSelectFresh(): void {
    DataTempWorkShop.selectFreshListener?.();
  }
}
