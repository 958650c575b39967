import { eCurrencyId } from '#game/definitions/eCurrencyId';
import type { Goods } from '#protocol';
import type { PlayerData } from './PlayerData';

type Currency = 'gold' | 'diamond' | 'brush';

/** The player's money. Some of it is the player's already, but still lies on a table of the restaurant. */
export class Purse {
  /** What lies on the tables, by guest. */
  lockGoldMap = new Map<string, number>();

  constructor(private readonly player: Pick<PlayerData, 'db_info' | 'emitGold' | 'emitDiamond'>) {}

  /** What the player sees: without the money that still lies on the tables. */
  get gold(): number {
    const locked = [...this.lockGoldMap.values()].reduce((sum, amount) => sum + amount, 0);
    return Math.max(0, (this.player.db_info.gold ?? 0) - locked);
  }

  changeGold(value: number, isRelative = true, tells = true): void {
    this.change('gold', value, isRelative);
    if (tells) this.player.emitGold();
  }

  changeDiamond(value: number, isRelative = true, tells = true): void {
    this.change('diamond', value, isRelative);
    if (tells) this.player.emitDiamond();
  }

  changeBrush(value: number, isRelative = true): void {
    this.change('brush', value, isRelative);
  }

  private change(currency: Currency, value: number, isRelative: boolean): void {
    const record = this.player.db_info;
    record[currency] = value + (isRelative ? (record[currency] ?? 0) : 0);
  }

  /** Takes the totals of the currencies among the goods. Stars come by another way. */
  setCurrency(goods: readonly Pick<Goods, 'id' | 'num'>[]): void {
    for (const { id, num } of goods) {
      if (id === eCurrencyId.Gold) this.changeGold(num, false);
      else if (id === eCurrencyId.Diamond) this.changeDiamond(num, false);
      else if (id === eCurrencyId.Brush) this.changeBrush(num, false);
    }
  }

  lockGoldByHid(hid: string, amount: number): void {
    this.lockGoldMap.set(hid, amount);
  }

  /** The guest's money is picked up: gives how much it was. */
  unlockGoldByHid(hid: string): number {
    const amount = this.lockGoldMap.get(hid) ?? 0;
    this.lockGoldMap.delete(hid);
    return amount;
  }

  clearLockMap(): void {
    this.lockGoldMap.clear();
  }
}
