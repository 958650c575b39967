import { Functions } from '#cfw/Functions';
import type { Db_info, Goods } from '#protocol';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import { EventPlayerDataId, eEventPlayerData } from '../../definitions/eventIds';
import { ServerMacro } from '../../definitions/ServerMacro';
import { FrameBase } from '../FrameBase';
import { headAddress } from './shown';

const longestName = 5;

/** Who the player is and what the player's purse holds, as the server says. Before the first login all of it is empty. */
export abstract class PlayerRecord extends FrameBase {
  db_info: Partial<Db_info> = {};
  /** Money by guest that the server has paid already, but that still lies on a table of the restaurant. */
  lockGoldMap = new Map<string, number>();

  get userId(): string {
    return String(this.db_info.id ?? '');
  }
  get nickname(): string {
    return this.db_info.nickname ?? '';
  }
  get splitNickName(): string {
    return Functions.splitLongString(longestName, this.nickname);
  }
  get headurl(): string {
    return headAddress(this.db_info.headurl ?? '');
  }
  get sex(): number {
    return this.db_info.sex ?? 0;
  }
  get city(): string {
    return this.db_info.city ?? '';
  }
  get region(): string {
    return this.db_info.region ?? '';
  }
  get country(): string {
    return this.db_info.country ?? '';
  }
  get realname(): string {
    return this.db_info.realname ?? '';
  }
  get realage(): number {
    return this.db_info.realage ?? 0;
  }
  get rn_status(): ServerMacro.RnStatus {
    return this.db_info.rn_status ?? ServerMacro.RnStatus.None;
  }
  /** The tutorial's step by line slot. */
  get guide_info(): number[] {
    return [...(this.db_info.guide_info ?? [])];
  }
  /** Server seconds. */
  get offlineTime(): number {
    return this.db_info.offline_time ?? 0;
  }
  /** Days with a login, 1 on the first. */
  get loginTime(): number {
    return this.db_info.login_time ?? 0;
  }
  /** Server seconds. */
  get registTime(): number {
    return this.db_info.regist_time ?? 0;
  }
  /** Server seconds; below 0 the VIP time never ends. */
  get vipEndTimer(): number {
    return this.db_info.vip_ad_free ?? 0;
  }
  /** The next star level whose reward can be taken. */
  get starLevel(): number {
    return this.db_info.star_level ?? 0;
  }

  // The purse

  /** What the player sees: without the money that still lies on the tables. */
  get gold(): number {
    const locked = [...this.lockGoldMap.values()].reduce((sum, amount) => sum + amount, 0);
    return Math.max(0, (this.db_info.gold ?? 0) - locked);
  }
  get diamond(): number {
    return this.db_info.diamond ?? 0;
  }
  get stars(): number {
    return this.db_info.stars ?? 0;
  }
  get brush(): number {
    return this.db_info.brush ?? 0;
  }

  changeGold(value: number, isRelative = true, tells = true): void {
    this.change('gold', value, isRelative);
    if (tells) this.emitGold();
  }

  changeDiamond(value: number, isRelative = true, tells = true): void {
    this.change('diamond', value, isRelative);
    if (tells) this.emitDiamond();
  }

  changeBrush(value: number, isRelative = true): void {
    this.change('brush', value, isRelative);
  }

  private change(currency: 'gold' | 'diamond' | 'brush', value: number, isRelative: boolean): void {
    this.db_info[currency] = value + (isRelative ? (this.db_info[currency] ?? 0) : 0);
  }

  /** Takes the totals of the currencies among the goods. Stars come by another way. */
  setCurrency(goods: readonly Pick<Goods, 'id' | 'num'>[]): void {
    for (const { id, num } of goods) {
      if (id === eCurrencyId.Gold) this.changeGold(num, false);
      else if (id === eCurrencyId.Diamond) this.changeDiamond(num, false);
      else if (id === eCurrencyId.Brush) this.changeBrush(num, false);
    }
  }

  emitGold(): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Gold);
  }
  emitDiamond(): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Diamond);
  }
  emitStar(growth?: { oriValue: number; upValue: number }): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Star, growth);
  }

  // Money on the tables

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
