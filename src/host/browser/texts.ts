/*
 * Holds the wording of the phone's panels in three languages and hands out the table for the
 * language that the game has now. `texts` looks the language up at each call, so a panel built
 * after a change speaks the new one, while strings taken earlier stay as they were. The simplified
 * Chinese table gives the others their shape and also stands in for languages without a table.
 */
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';

const { Language } = Define;

/**
 * This table has no declared type, because its own shape is the type of the other two. A key added
 * here must be added to them as well, or they no longer compile. `left` begins with the unit of
 * seconds, so it reads properly only behind a number.
 */
const zh = {
  ad: '广告',
  brand: '松果牌砂锅',
  slogan: '小火慢炖，香飘整条街',
  left: '秒后得奖励',
  proving: '正在确认奖励',
  watched: '看完啦',
  ready: '谢谢观看，奖励已经备好。',
  claim: '领取奖励',
  unproven: '连不上服务器，奖励还没能确认。',
  again: '再试一次',
  back: '返回游戏',

  store: '松果商店',
  game: '云杉灶坊',
  pay: '付款',
  free: '这里的卡只用来试玩，不花真钱。',
  paying: '正在付款…',
  cards: {
    good: { name: '松果卡', what: '每次都能付款' },
    empty: { name: '空空卡', what: '每次都会被拒绝' },
    slow: { name: '慢慢卡', what: '下次进游戏时才到账' },
  },
  outcomes: {
    paid: '付款成功，谢谢惠顾！',
    late: '钱已经在路上了。下次进游戏时，东西就会送到。',
    unknown: '联系不上商店。如果已经付了钱，下次进游戏时东西就会送到。',
    declined: '这笔付款没有成功，什么都没有买。',
    cancelled: '',
  },

  update: '有新版本',
  updateText: '新版本已经装好，重新打开就能玩到。',
  end: '厨房打烊了',
  endText: '想念灶火的时候，随时回来。',
  reopen: '重新打开',
  later: '以后再说',

  profile: '名字和头像',
  profileText: '云杉灶坊想知道你的名字和头像，好让别的玩家在排行榜上认出你。',
  refuse: '不用了',
  allow: '可以',

  tools: '测试工具',
  channel: '渠道',
  hasVideos: '有广告视频',
  canSignIn: '可以登录',
  isLate: '视频和登录来得晚',
  log: '统计记录',
  noLog: '还没有记录',
};

/**
 * The type makes the compiler refuse a missing or misspelt key, also inside `cards` and
 * `outcomes`. Nothing fills a gap at run time: the fallback in `texts` swaps whole tables, not
 * single strings.
 */
const zh_tw: typeof zh = {
  ad: '廣告',
  brand: '松果牌砂鍋',
  slogan: '小火慢燉，香飄整條街',
  left: '秒後得獎勵',
  proving: '正在確認獎勵',
  watched: '看完啦',
  ready: '謝謝觀看，獎勵已經備好。',
  claim: '領取獎勵',
  unproven: '連不上伺服器，獎勵還沒能確認。',
  again: '再試一次',
  back: '返回遊戲',

  store: '松果商店',
  game: '雲杉灶坊',
  pay: '付款',
  free: '這裡的卡只用來試玩，不花真錢。',
  paying: '正在付款…',
  cards: {
    good: { name: '松果卡', what: '每次都能付款' },
    empty: { name: '空空卡', what: '每次都會被拒絕' },
    slow: { name: '慢慢卡', what: '下次進遊戲時才到帳' },
  },
  outcomes: {
    paid: '付款成功，謝謝惠顧！',
    late: '錢已經在路上了。下次進遊戲時，東西就會送到。',
    unknown: '聯繫不上商店。如果已經付了錢，下次進遊戲時東西就會送到。',
    declined: '這筆付款沒有成功，什麼都沒有買。',
    cancelled: '',
  },

  update: '有新版本',
  updateText: '新版本已經裝好，重新打開就能玩到。',
  end: '廚房打烊了',
  endText: '想念灶火的時候，隨時回來。',
  reopen: '重新打開',
  later: '以後再說',

  profile: '名字和頭像',
  profileText: '雲杉灶坊想知道你的名字和頭像，好讓別的玩家在排行榜上認出你。',
  refuse: '不用了',
  allow: '可以',

  tools: '測試工具',
  channel: '渠道',
  hasVideos: '有廣告影片',
  canSignIn: '可以登入',
  isLate: '影片和登入來得晚',
  log: '統計記錄',
  noLog: '還沒有記錄',
};

/**
 * Some of these lines lean on their neighbours: `profileText` says "them" of the name and picture
 * in its title, and `isLate` says "both" of the videos and the sign-in. They must be shown
 * together to make sense.
 */
const en: typeof zh = {
  ad: 'Ad',
  brand: 'Pinecone Pots',
  slogan: 'Slow fire, happy street',
  left: 's to your reward',
  proving: 'Checking your reward',
  watched: 'All done!',
  ready: 'Thanks for watching. Your reward is ready.',
  claim: 'Claim',
  unproven: 'The server could not be reached, so your reward is not confirmed yet.',
  again: 'Try again',
  back: 'Back',

  store: 'Pinecone Store',
  game: 'Spruce Kitchen',
  pay: 'Pay',
  free: 'These cards are for trying things out. No real money is spent.',
  paying: 'Paying…',
  cards: {
    good: { name: 'Pinecone card', what: 'Always pays' },
    empty: { name: 'Empty card', what: 'Is always declined' },
    slow: { name: 'Slow card', what: 'Pays when you come back' },
  },
  outcomes: {
    paid: 'Paid. Thank you!',
    late: 'The money is on its way. Your purchase arrives when you next enter the game.',
    unknown:
      'The store could not be reached. If you have paid, your purchase arrives when you next enter the game.',
    declined: 'The payment did not go through. Nothing was bought.',
    cancelled: '',
  },

  update: 'A new version',
  updateText: 'It is installed already. Open the game again to play it.',
  end: 'The kitchen is closed',
  endText: 'Come back whenever you miss the fire.',
  reopen: 'Open again',
  later: 'Later',

  profile: 'Name and picture',
  profileText: 'Spruce Kitchen would like to know them, so that other players find you on the rank boards.',
  refuse: 'No, thanks',
  allow: 'Allow',

  tools: 'For testers',
  channel: 'Channel',
  hasVideos: 'Videos to watch',
  canSignIn: 'Sign-in works',
  isLate: 'Both come late',
  log: 'Analytics',
  noLog: 'Nothing reported yet',
};

/**
 * Keyed by the game's own language codes. For a code other than these three the lookup gives
 * undefined, in spite of the declared type, and `texts` then answers with `zh`.
 */
const all: Record<string, typeof zh> = { [Language.EN]: en, [Language.ZH_CN]: zh, [Language.ZH_TW]: zh_tw };

/** The panels speak the game's language. */
export const texts = (): typeof zh => all[i18nMgr.lang] ?? zh;
