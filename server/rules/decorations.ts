import { itemKind } from '#content/tables/goods/item';
import type { DecorateCave } from '#protocol';
import type { Account } from './account';
import { grant } from './goods';
import { itemId } from './items';
import type { Subject } from './subject';

export interface DecorationState {
  owned: number[];
  /** The one shown at each spot that was changed. */
  spots: Record<number, number>;
}

/** The changed spots as the client keeps them. */
export function spotRecords({ decorations }: Account): DecorateCave[] {
  return Object.entries(decorations.spots).map(([id, decorateItem]) => ({ id: Number(id), decorateItem }));
}

export const decorations: Subject = {
  create: () => ({ decorations: { owned: [], spots: {} } }),

  receive: {
    [itemKind.decoration](turn, id) {
      const { owned } = turn.account.decorations;
      if (owned.includes(id)) return;
      owned.push(id);
      grant(turn, [{ id: itemId.stars, num: turn.env.tables.decoration.get(id)?.addStar ?? 0 }]);
    },
  },
};
