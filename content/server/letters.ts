import { gifts } from '#content/tables/goods/reward';

/** What a mail says, in the two languages of the mailbox, and what it brings. */
export interface Letter {
  /** Kind of sender, a row of sendIcon. */
  sender: number;
  text: string;
  english: string;
  gifts: { id: number; num: number }[];
}

const grandpa = 3;

/** The mails that the game itself writes. */
export const letters = {
  welcome: {
    sender: grandpa,
    text: '你来啦！灶火我已经替你生好了，门口那张柜台也擦过两遍。先摆一张桌子，再请个手脚麻利的伙计，客人自己会闻着香味找上门。包裹里是我攒下的一点心意，拿去用，别舍不得。\n——爷爷',
    english:
      'There you are! I lit the stove for you and wiped the counter twice. Put up a table, find a quick pair of hands, and the guests will follow their noses. In the parcel is a little something I saved up. Use it, don’t be shy.\nGrandpa',
    gifts: gifts({ gold: 1000, diamonds: 50, sunshine: 10, dew: 10 }),
  },
} satisfies Record<string, Letter>;
