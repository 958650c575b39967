import { traderOffers, traderWares } from '#content/server/traderWares';
import { gameConfig } from '#content/tables/settings/game';
import type { Good } from './cells';
import { drawOne } from './draws';
import { featureStars } from './features';
import { grant, pay } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { payByVideo } from './videos';

/** What the travelling trader offers on one visit. */
export interface TraderState {
  /** The how-manieth visit since 1970. */
  visit: number;
  offers: Offer[];
}

interface Offer {
  id: number;
  items_get: Good[];
  items_pay: Good[];
  /** Whether it can still be had for goods, and for a video. */
  exchange: boolean;
  ad: boolean;
}

const { GrocerStayTime: stay, GrocerInterTime: pause } = gameConfig;
const rhythm = stay + pause;

/** The trader packs up before the visit ends, and doesn't come in any more by then (seconds). */
const tooLate = 110;

const mostPrices = 3;

const startOf = (visit: number): number => visit * rhythm;

/** The visit that still pays off, or the next one. */
const visitAt = (now: number): number => Math.floor((now + tooLate + pause) / rhythm);

/** What the player's own seeds bring: nobody is asked for what can't be had. */
function ownProducts({ account, env: { tables } }: Turn): number[] {
  const seeds = tables.seed.rows.filter(({ seedId }) => seedId in account.bag.goods);
  return [...new Set(seeds.map(({ product_1 }) => product_1))];
}

/** So much of up to three ingredients as makes up the worth. */
function priceOf(turn: Turn, worth: number): Good[] {
  const { random, tables } = turn.env;
  const products = ownProducts(turn);
  const count = Math.min(products.length, 1 + Math.floor(random() * mostPrices));
  return Array.from({ length: count }, () => {
    const id = drawOne(products, random())!;
    products.splice(products.indexOf(id), 1);
    return { id, num: Math.ceil(worth / count / tables.product_1.get(id)!.price) };
  });
}

function packUp(turn: Turn, visit: number): TraderState {
  const wares = [...traderWares];
  const offers = Array.from({ length: traderOffers }, (_, index) => {
    const ware = drawOne(wares, turn.env.random())!;
    wares.splice(wares.indexOf(ware), 1);
    const id = visit * 10 + index;
    const items_pay = priceOf(turn, ware.worth);
    return { id, items_get: ware.goods, items_pay, exchange: items_pay.length > 0, ad: ware.video };
  });
  return { visit, offers };
}

export const trader: Subject = {
  create: () => ({ trader: { visit: 0, offers: [] } }),

  rules: {
    C2s_Get_Trader_Info(turn) {
      const { account, now } = turn;
      const visit = visitAt(now);
      if (account.trader.visit !== visit) account.trader = packUp(turn, visit);
      const startTimer = startOf(visit);
      return {
        startTimer,
        endTimer: startTimer + stay,
        nextTimer: startOf(visit + 1),
        change_items: account.trader.offers,
      };
    },

    /** Each offer can be had once for goods and once for a video. */
    C2s_Buy_Trader_Id(turn, { id, ad, trans_id }) {
      const { account, now } = turn;
      const start = startOf(account.trader.visit);
      const offer = account.trader.offers.find((offer) => offer.id === id);
      demand(account.player.stars >= featureStars.trader && now >= start && now < start + stay);
      demand(offer?.[ad ? 'ad' : 'exchange']);
      if (ad) payByVideo(turn, trans_id);
      else pay(turn, offer.items_pay);
      offer[ad ? 'ad' : 'exchange'] = false;
      grant(turn, offer.items_get);
      return { result: 0, change_item: offer };
    },
  },
};
