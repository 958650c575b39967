/*
 * Turns a typed code into rewards, or into a number and a message that tell why not. refusalOf
 * only judges; the request then either counts a miss where the code is unknown, or books the code
 * and grants the rewards. Each account remembers its used codes and misses, while the world, which
 * players share, lists who used the codes that are limited in number.
 */
import { giftCodes } from '#content/server/giftCodes';
import { grant } from './goods';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** Guessing ends here: after so many misses, further codes count as unknown until the time (seconds) is over. */
const mostMisses = 10;
const missesCountFor = 600;

const codeForm = /^[A-Z0-9]{4,20}$/;

export interface GiftCodeState {
  used: string[];
  misses: number;
  missesSince: number;
}

const Refused = { unknown: 1, malformed: 2, used: 3, expired: 4, usedUp: 5 } as const;
const reasons: Record<number, string> = {
  [Refused.unknown]: '兑换码不存在',
  [Refused.malformed]: '兑换码格式错误',
  [Refused.used]: '已经使用过',
  [Refused.expired]: '兑换码已过期',
  [Refused.usedUp]: '兑换码已被领完',
};

/** Why the player can't use a code now; 0 when nothing speaks against it. */
function refusalOf({ account, env, now }: Turn, code: string): number {
  const { used, misses, missesSince } = account.giftCodes;
  if (!codeForm.test(code)) return Refused.malformed;
  const gift = Object.hasOwn(giftCodes, code) ? giftCodes[code]! : undefined;
  // While the wait lasts even a right code is called unknown, so the answer doesn't tell the two
  // apart.
  if (!gift || (misses >= mostMisses && now < missesSince + missesCountFor)) return Refused.unknown;
  if (used.includes(code)) return Refused.used;
  // Local midnight at the start of that day: the code last works on the day before.
  if (gift.before && now >= new Date(`${gift.before}T00:00`).getTime() / 1000) return Refused.expired;
  const users = env.world.giftCodeUsers[code] ?? [];
  return users.length >= gift.players && !users.includes(account.identity.uid) ? Refused.usedUp : 0;
}

function countMiss({ account: { giftCodes: state }, now }: Turn): void {
  // The wait runs from the first miss and isn't lengthened by later ones: ten misses begun at
  // second 1000 block codes until 1600.
  if (now >= state.missesSince + missesCountFor) {
    state.misses = 0;
    state.missesSince = now;
  }
  state.misses += 1;
}

export const giftCodeRules: Subject = {
  create: () => ({ giftCodes: { used: [], misses: 0, missesSince: 0 } }),
  rules: {
    C2s_Use_gift_code(turn, request) {
      const { account, env } = turn;
      const code = request.code.trim().toUpperCase();
      const result = refusalOf(turn, code);
      if (result !== 0) {
        if (result === Refused.unknown) countMiss(turn);
        // From used upwards a gift was found, so the lookup can't fail; unknown and malformed must
        // keep the lower numbers.
        const mul_type = result >= Refused.used && giftCodes[code]!.players > 1;
        return { result, code: request.code, mul_type, msg: reasons[result] };
      }
      const { rewards, players } = giftCodes[code]!;
      // Earlier servers stored the world before the account: a player who is listed but wasn't paid may come again.
      const users = env.world.giftCodeUsers[code] ?? [];
      if (Number.isFinite(players) && !users.includes(account.identity.uid)) {
        env.world.giftCodeUsers[code] = [...users, account.identity.uid];
        env.world.changes += 1;
      }
      account.giftCodes.used.push(code);
      grant(turn, rewards);
      return { result: 0, code: request.code, mul_type: players > 1, rewards };
    },
  },
};
