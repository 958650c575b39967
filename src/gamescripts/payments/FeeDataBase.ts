import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CryptoUtils } from '#cfw/CryptoUtils';
import type { StoreRow } from '#content/tables/rows';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { PlatCore } from '#platform/PlatCore';

/** So long a purchase keeps others from starting, unless it ends before (ms). */
const longestPurchase = 60_000;
/** So long after a purchase the unfinished ones are taken up again (ms). */
const checkDelay = 30_000;

/** The currency of all amounts, which are whole cents. */
export const currency = 'US';

export const centsOf = ({ price }: StoreRow): number => Math.round(price * 100);

/** How a channel sells the store's rows that cost money: one purchase at a time. */
export abstract class FeeDataBase extends BaseNoOnLoadMgr {
  /** Those rows by their own id (the mall id), and by the id that the phone's store knows them by. */
  _cfgstores: Partial<Record<number, StoreRow>> = {};
  _cfgstores_: Partial<Record<string, StoreRow>> = {};
  _storeids: string[] = [];
  /** A purchase is under way. */
  m_feePause = false;
  private m_feePauseTimeout: (() => void) | undefined;
  private m_queryTimeout: (() => void) | undefined;

  /** The player has come into the game. */
  init(): void {
    const rows = Object.values(gd.config.store).filter(
      ({ currencytype }) => currencytype === GameMacro.StoreCurrencyType.Dollar,
    );
    this._cfgstores = Object.fromEntries(rows.map((row) => [row.id, row]));
    this._cfgstores_ = Object.fromEntries(rows.map((row) => [row.storeID, row]));
    this._storeids = rows.map(({ storeID }) => storeID);
  }

  abstract startPay(mallId: number, plat?: string): void;

  /** Asks the phone's store for its products. It also tells again of what was paid and isn't closed yet. */
  querySkuDetailsAsync(): void {
    PlatCore.instance.platform.querySkuDetailsAsync(CryptoUtils.encryptBase64(this._storeids.join(',')));
  }

  setPayPause(): void {
    this.m_feePause = true;
    this.m_feePauseTimeout?.();
    this.m_feePauseTimeout = clock.later(longestPurchase, () => this.recoverPayPuase());
  }

  recoverPayPuase(): void {
    this.m_feePause = false;
    this.m_queryTimeout?.();
    this.m_queryTimeout = clock.later(checkDelay, () => this.suppleOrder());
  }

  /** Lets the next purchase start, without waiting for the end of this one. */
  clearPayPauseTimeout(): void {
    this.m_feePauseTimeout?.();
    this.recoverPayPuase();
  }

  /** Takes up what is unfinished. */
  suppleOrder(): void {}

  /** The connection is back: what it has interrupted goes on. */
  onReconnect(): void {
    this.suppleOrder();
  }
}
