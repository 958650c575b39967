import { eEventMapBag } from '#game/definitions/EventBagId';
import { eRankType } from '#game/definitions/eRankType';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type Rank_Data } from '#protocol';
import { FrameBase } from './FrameBase';
import { headAddress, shownName } from './player/shown';
import { tellScreens } from './tellScreens';

const shown = (record: Rank_Data): Rank_Data => ({
  ...record,
  nickname: shownName(record.nickname),
  headimgurl: headAddress(record.headimgurl),
});

/** `rank` of somebody who isn't among the best players; those of a mini-game have 0. */
const unranked = -1;

/** The rank boards that came last: one of the players, and one of a mini-game. The answers don't say which. */
export class RankData extends FrameBase {
  _m_rankData: GameMessages['C2s_Rsp_Get_rank'] | null = null;
  /** Of a mini-game: its best scores ever and today, with the player's own. */
  all_ranks: Rank_Data[] = [];
  daily_ranks: Rank_Data[] = [];
  my_all_rank: Rank_Data | null = null;
  my_daily_rank: Rank_Data | null = null;
  /** Asks again for the board that hasn't come yet. */
  private askAgain: (() => void) | undefined;

  constructor() {
    super();
    this.addCenterEvent('NetLoginSuccess', () => this.askAgain?.());
  }

  get m_rankData(): GameMessages['C2s_Rsp_Get_rank'] | null {
    return this._m_rankData;
  }

  /** The player's own record among the best players. */
  get ownPlace(): Rank_Data | undefined {
    const own = this._m_rankData?.my_data;
    return own && own.rank !== unranked ? own : undefined;
  }

  sendGetRank(rank_name = eRankType.stars): void {
    this.ask(() => this.network.sendCmdData(CMD.C2s_Get_rank, { rank_name }));
  }

  sendGetGameRank(rank_name: eRankType): void {
    this.ask(() => this.network.sendCmdData(CMD.C2s_Get_DailyRank, { rank_name }));
  }

  private ask(ask: () => void): void {
    this.askAgain = ask;
    ask();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Get_rank) {
      const { my_data, rank_datas } = data;
      this.askAgain = undefined;
      this._m_rankData = { my_data: my_data && shown(my_data), rank_datas: rank_datas.map(shown) };
      tellScreens(eEventMapBag.FreshRank);
    } else if (cmd === CMD.C2s_Rsp_Get_DailyRank) {
      this.askAgain = undefined;
      this.all_ranks = data.rank_data_all.map(shown);
      this.daily_ranks = data.rank_data_daily.map(shown);
      this.my_all_rank = data.my_data_all && shown(data.my_data_all);
      this.my_daily_rank = data.my_data_daily && shown(data.my_data_daily);
      tellScreens(eEventMapBag.FreshGameRank);
    }
  }
}
