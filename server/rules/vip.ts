import { vipDays } from '#content/server/vipCards';
import { ItemTypeId } from '#content/tables/goods/kinds';
import type { Account } from './account';
import { dayLength } from './calendar';
import { goodsOf } from './cells';
import { changeTotal, grant } from './goods';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** An end of the VIP time that never comes. */
const neverEnds = -1;

export const isVipCard = (item: number): boolean => item in vipDays;

export const isVipForEver = ({ player }: Account): boolean => player.vipEnd === neverEnds;

/** Whether the player has the time without videos now. */
export function isVip({ account, now }: Turn): boolean {
  return isVipForEver(account) || account.player.vipEnd >= now;
}

/** A card stays in the bag as a badge; its days begin at once, or after those that are left. */
function receiveCard(turn: Turn, card: number, num: number): void {
  const { player } = turn.account;
  changeTotal(turn, card, num);
  if (player.vipEnd === neverEnds) return;
  const days = vipDays[card]! * num;
  player.vipEnd = days > 0 ? Math.max(player.vipEnd, turn.now) + days * dayLength : neverEnds;
}

/** Once the time is over, the badges go. */
function returnCards(turn: Turn): void {
  const { player, bag } = turn.account;
  if (player.vipEnd === neverEnds || player.vipEnd >= turn.now) return;
  for (const card of Object.keys(vipDays).map(Number)) changeTotal(turn, card, -(bag.goods[card]?.num ?? 0));
}

/** Packs are opened when they are received; VIP cards are packs as well. */
export const packs: Subject = {
  on: { entered: returnCards, ticked: returnCards },
  receive: {
    [ItemTypeId.giftPack](turn, id, num) {
      if (isVipCard(id)) return receiveCard(turn, id, num);
      const contents = goodsOf(turn.env.tables.rechargeConfig.get(id)?.reward ?? '');
      grant(
        turn,
        contents.map((good) => ({ id: good.id, num: good.num * num })),
      );
    },
  },
};
