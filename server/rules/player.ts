import { eCurrencyId } from '#content/tables/goods/ids';
import type { Db_info, Draft } from '#protocol';
import type { Account } from './account';
import { goodsOf } from './cells';
import { noteContestant } from './contestants';
import { grant } from './goods';
import { isHead } from './heads';
import { demand } from './refusal';
import { startingGoods } from './startingGoods';
import type { Subject } from './subject';

export interface PlayerState {
  nickname: string;
  headurl: string;
  gold: number;
  diamond: number;
  stars: number;
  brush: number;
  /** Tutorial step by line slot. */
  guide: number[];
  registered: number;
  /** Days with a login, 1 on the first, and the day that was counted last. */
  loginDays: number;
  loginDay: number;
  /** End of the time without videos; below 0 for ever. */
  vipEnd: number;
  /** The next star level whose reward can be taken, from 1. */
  starLevel: number;
}

const longestNickname = 16;
/** What ends a line or turns the direction of writing would reach beyond the name, into the screens around it. */
const unfitForNames = /[\p{Cc}\p{Zl}\p{Zp}\u202A-\u202E\u2066-\u2069]/gu;
const visible = /[^\s\p{Default_Ignorable_Code_Point}\u2800]/u;
/** Screens take a name that begins so for the key of a text, such as a made-up player's name. */
const keyOfText = /^default:/;
const headRefused = 3;

/** The tutorial's lines by slot: a step is its line's number times 100 and more. */
const guideLines = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 18, 19, 20];
const lastGuideSteps = [
  110, 212, 302, 402, 503, 603, 702, 803, 905, 1002, 1102, 1203, 1303, 1403, 1604, 1702, 1804, 1908, 2005,
];

function selfInfo({ identity, player, ledger }: Account): Draft<Db_info> {
  return {
    id: identity.uid,
    nickname: player.nickname,
    headurl: player.headurl,
    gold: player.gold,
    diamond: player.diamond,
    stars: player.stars,
    brush: player.brush,
    guide_info: player.guide,
    login_time: player.loginDays,
    regist_time: player.registered,
    offline_time: ledger.lastStay.until,
    vip_ad_free: player.vipEnd,
    star_level: player.starLevel,
    rn_status: 3,
  };
}

export const player: Subject = {
  create({ profile, env, account }) {
    const goods = startingGoods(profile, env);
    const amountOf = (id: number) => goods.find((good) => good.id === id)?.num ?? 0;
    const player: PlayerState = {
      nickname: '',
      headurl: '',
      gold: amountOf(eCurrencyId.Gold),
      diamond: amountOf(eCurrencyId.Diamond),
      stars: amountOf(eCurrencyId.Stars),
      brush: amountOf(eCurrencyId.Brush),
      guide: profile === 'new' ? [] : [...lastGuideSteps],
      registered: Math.floor(env.now() / 1000),
      loginDays: 1,
      loginDay: account.calendar.day,
      vipEnd: 0,
      starLevel: 1,
    };
    return { player };
  },

  rules: {
    C2s_Heartbeat: ({ now }) => ({ time: now }),

    C2s_Get_self_info(turn) {
      turn.tell('loggedIn');
      return { db_info: selfInfo(turn.account) };
    },

    C2s_Change_nickname_headimgurl(turn, { nickname, headurl }) {
      const { player } = turn.account;
      const name = nickname.replace(unfitForNames, '');
      demand([...name].length <= longestNickname && !keyOfText.test(name));
      demand(headurl === '' || isHead(headurl), headRefused);
      if (visible.test(name)) player.nickname = name;
      player.headurl = headurl || player.headurl;
      noteContestant(turn);
      return { result: 0, nickname: player.nickname, headurl: player.headurl };
    },

    C2s_Fin_Guide({ account: { player } }, { guide_id, value }) {
      demand(guideLines[guide_id] === Math.floor(value / 100));
      while (player.guide.length < guide_id) player.guide.push(0);
      player.guide[guide_id] = value;
      return {};
    },

    C2s_Get_StarLevel_Reward(turn, { level }) {
      const { account, env } = turn;
      const row = env.tables.kobuLevel.get(level);
      demand(row && level === account.player.starLevel && account.player.stars >= row.star);
      const rewards = goodsOf(row.reward);
      grant(turn, rewards);
      account.player.starLevel += 1;
      return { result: 0, rewards };
    },
  },

  on: {
    entered({ account: { player, calendar } }) {
      if (player.loginDay >= calendar.day) return;
      player.loginDay = calendar.day;
      player.loginDays += 1;
    },
  },
};
