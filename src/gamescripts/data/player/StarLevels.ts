import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { CMD, type GameMessages } from '#protocol';
import type { PlayerData } from './PlayerData';

/** The levels that the player's stars reach, and the reward of each. */
export class StarLevels extends ModelPart {
  constructor(private readonly player: Pick<PlayerData, 'db_info' | 'stars' | 'starLevel'>) {
    super();
  }

  /** The first level whose stars the player doesn't have yet, or the last one. */
  getLevel(): number {
    const levels = Object.values(gd.config.kobuLevel);
    const next = levels.find(({ star }) => star > this.player.stars) ?? levels.at(-1);
    return next?.level ?? 1;
  }

  isLevelMax(level?: number): boolean {
    return (level || this.getLevel()) >= Object.keys(gd.config.kobuLevel).length;
  }

  /** Whether the player has the stars of the last level. */
  isStarMax(): boolean {
    const levels = Object.values(gd.config.kobuLevel);
    return this.player.stars >= (levels.at(-1)?.star ?? 0);
  }

  sendGetLevelReward(level: number): void {
    this.network.sendCmdData(CMD.C2s_Get_StarLevel_Reward, { level });
  }

  receiveLevelReward({ result, rewards }: GameMessages['C2s_Rsp_Get_StarLevel_Reward']): void {
    if (result !== 0) return;
    this.updataStarLevel(this.player.starLevel + 1);
    tellScreens(eEventMapBag.RspFreshLevelReward, { goods: rewards });
  }

  updataStarLevel(level: number): void {
    this.player.db_info.star_level = level;
  }
}
