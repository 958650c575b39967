import { Logger } from '#cfw/Logger';

/** Goods that the dishes in progress will take, by item id. The server still counts them as the player's. */
export class HearthItemPool {
  static _inst: HearthItemPool | undefined;

  static get inst(): HearthItemPool {
    HearthItemPool._inst ??= new HearthItemPool();
    return HearthItemPool._inst;
  }

  readonly _pool = new Map<number, number>();

  getLockNum(id: number): number {
    return this._pool.get(id) ?? 0;
  }

  lockItem(id: number, amount: number): void {
    this._pool.set(id, this.getLockNum(id) + amount);
  }

  unlockItem(id: number, amount: number): void {
    const locked = this.getLockNum(id);
    if (locked > 0) this._pool.set(id, Math.max(0, locked - amount));
    else Logger.i(`解锁item出现异常${id},${amount}`);
  }

  clear(): void {
    this._pool.clear();
  }
}
