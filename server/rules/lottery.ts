import { eCurrencyId } from '#content/tables/goods/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { boostByVideo } from './boost';
import type { Good } from './cells';
import { Counter, counterRecord, useCounter } from './counters';
import { grant, isCurrency, pay } from './goods';
import { fiveDraws } from './privileges';
import { drawPrize, televisionChances, wheelChances } from './prizes';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { payByVideo } from './videos';

/** The lucky wheel, paid with diamonds, and the television lottery, paid with videos. */
export interface LotteryState {
  /**
   * Money that was won in a single draw: the player may still have it increased by a video. Whoever never says is
   * paid at the next draw or login.
   */
  waiting: WaitingGift | null;
}

interface WaitingGift extends Good {
  /** What a video adds, as a share. */
  share: number;
}

const Type = { wheel: 1, television: 2 } as const;
const priceOfTheWheel = 200;
const five = 5;

function payWaitingGift(turn: Turn): void {
  const { lottery } = turn.account;
  if (!lottery.waiting) return;
  const { id, num } = lottery.waiting;
  lottery.waiting = null;
  grant(turn, [{ id, num }]);
}

function payForTelevision(turn: Turn, draws: number, transId: string): void {
  demand(draws === 1 || (draws === five && fiveDraws(turn).left > 0));
  useCounter(turn, draws === five ? Counter.fiveDraws : Counter.televisionDraws);
  payByVideo(turn, transId);
}

/** The draws that are left: every answer about the television lottery brings them. */
function allowance(turn: Turn, draws: number) {
  const { left, used } = fiveDraws(turn);
  return {
    daily_time: counterRecord(turn, draws === five ? Counter.fiveDraws : Counter.televisionDraws),
    lottery5_times: left,
    lottery5_used_times: used,
  };
}

export const lottery: Subject = {
  create: () => ({ lottery: { waiting: null } }),

  rules: {
    C2s_Lottery_Start(turn, { type, mul, trans_id }) {
      const { account, env } = turn;
      const isTelevised = type === Type.television;
      payWaitingGift(turn);
      if (isTelevised) {
        payForTelevision(turn, mul, trans_id);
      } else {
        demand(type === Type.wheel && mul === 1);
        pay(turn, [{ id: eCurrencyId.Diamond, num: priceOfTheWheel }]);
      }

      const chances = isTelevised ? televisionChances : wheelChances(env);
      const reward = Array.from({ length: mul }, () => {
        const { good, info, share } = drawPrize(turn, chances);
        if (isCurrency(info.gid) && mul === 1) account.lottery.waiting = { ...good, share };
        // At once, so that the next draw knows what the player has by now.
        else grant(turn, [good]);
        return info;
      });
      turn.tell('progressed', isTelevised ? taskTargetType.watchLottery : taskTargetType.spinWheel, mul);
      return {
        result: 0,
        type,
        reward,
        need_confirm: account.lottery.waiting !== null,
        ...(isTelevised ? allowance(turn, mul) : {}),
      };
    },

    C2s_Lottery_Confirm(turn, { ad_plus, trans_id }) {
      const { waiting } = turn.account.lottery;
      demand(waiting);
      const { share, ...gift } = waiting;
      const goods = ad_plus ? boostByVideo(turn, [gift], share, trans_id) : [gift];
      turn.account.lottery.waiting = null;
      grant(turn, goods);
      return { result: 0, reward: goods.map(({ id, num }) => ({ gid: id, count: num, duplicate: false })) };
    },
  },

  refusals: {
    C2s_Lottery_Start: (turn, { type, mul }) => ({
      type,
      ...(type === Type.television ? allowance(turn, mul) : {}),
    }),
  },

  on: { loggedIn: payWaitingGift },
};
