/*
 * Keeps the decorations that an account owns and the one shown at each changed spot. Buying only
 * pays and grants the decoration as a good; the receive handler then enters it in owned and adds
 * its stars, so a decoration granted by another subject is treated alike. Replacing costs nothing
 * and writes just the spot.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { decorationGot } from '#content/tables/places/decorations';
import type { DecorateCave } from '#protocol';
import type { Account } from './account';
import { isOffered } from './builds';
import { numbersOf } from './cells';
import { grant, pay } from './goods';
import { owns } from './owns';
import { demand } from './refusal';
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

  rules: {
    C2s_Buy_Decorate_Item(turn, { id }) {
      const { account, env } = turn;
      const row = env.tables.decoration.get(id);
      // Ownership is checked before paying because the receive handler drops a second copy
      // silently, and the price would be gone for nothing.
      demand(
        row?.getType === decorationGot.inShop &&
          row.price > 0 &&
          isOffered(account.identity, row) &&
          !owns(account, id),
      );
      demand(account.player.stars >= row.unlockStar);
      pay(turn, [{ id: row.cType, num: row.price }]);
      grant(turn, [{ id, num: 1 }]);
      return { result: 0, id };
    },

    C2s_Replace_Decorate_Item({ account, env }, { caveId, decorateId }) {
      const row = env.tables.decoration.get(decorateId);
      // A row whose cType is 0 may be shown without being owned.
      demand(row && (row.cType === 0 || owns(account, decorateId)));
      // The spot must exist and be listed for this decoration: with a showList of "11,12", spot 13
      // is refused.
      demand(env.tables.location.get(caveId) && numbersOf(row.showList).includes(caveId));
      account.decorations.spots[caveId] = decorateId;
      return { result: 0, caveInfo: { id: caveId, decorateItem: decorateId } };
    },
  },

  refusals: {
    C2s_Buy_Decorate_Item: (_turn, { id }) => ({ id }),
  },

  receive: {
    [ItemTypeId.decoration](turn, id) {
      const { owned } = turn.account.decorations;
      // Keeps the stars from being added again when a decoration is granted twice.
      if (owned.includes(id)) return;
      owned.push(id);
      grant(turn, [{ id: eCurrencyId.Stars, num: turn.env.tables.decoration.get(id)?.addStar ?? 0 }]);
    },
  },
};
