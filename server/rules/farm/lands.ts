import type { MassifBlock } from '#protocol';
import type { Account } from '#server/rules/account';
import type { Good } from '#server/rules/cells';
import type { Content } from '#server/rules/environment';

export interface FarmState {
  /** The lands by id: 1 vegetable field, 2 orchard, 3 fish pond, 4 pasture. */
  lands: Record<number, Land>;
}

export interface Land {
  /** Who harvests and who carries, 0 for nobody. */
  workers: [number, number];
  /** The land's warehouse, by item. */
  store: Record<number, number>;
  /** The plots that are unlocked, by id. */
  plots: Record<number, Plot>;
}

export interface Plot {
  /** The seed planted, 0 for none. */
  seed: number;
  planted: number;
  ripe: number;
}

export const landIds = [1, 2, 3, 4];

/** A plot as the client keeps it, locked or not. */
export function blockRecord({ farm }: Account, { tables }: Content, id: number): MassifBlock | undefined {
  const row = tables.grid.get(id);
  const plot = row && farm.lands[row.block]!.plots[id];
  return (
    row && {
      id,
      seedType: row.seedType,
      isUnlock: plot !== undefined,
      blockType: row.block,
      startTm: plot?.planted ?? 0,
      endTm: plot?.ripe ?? 0,
      cropid: plot?.seed ?? 0,
    }
  );
}

export const stockOf = ({ store }: Land): Good[] =>
  Object.entries(store).map(([id, num]) => ({ id: Number(id), num }));

export function landRecord(account: Account, content: Content, land: number) {
  const state = account.farm.lands[land]!;
  const rows = content.tables.grid.rows.filter(({ block }) => block === land);
  return {
    id: land,
    role_ids: state.workers,
    store: stockOf(state),
    blocks: rows.map(({ gridId }) => blockRecord(account, content, gridId)!),
    landAreaType: land,
  };
}

/** Puts goods into a warehouse, or with negative numbers takes them; gives the new totals, 0 for what is used up. */
export function changeStore({ store }: Land, changes: readonly Good[]): Good[] {
  for (const { id, num } of changes) store[id] = (store[id] ?? 0) + num;
  const ids = [...new Set(changes.map(({ id }) => id))];
  const totals = ids.map((id) => ({ id, num: store[id]! }));
  for (const { id, num } of totals) if (num <= 0) delete store[id];
  return totals;
}
