import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { PublicTool } from '#game/interface/PublicTool';
import { eEventMap } from '../../definitions/eEventMap';
import { guestComeState, taskTargetType } from '../../definitions/farmDefine';

/** Seconds between the warning and the rush hour. */
const warningTime = 5;

/** How popular the restaurant is: at its height the guests come in crowds. */
export class PopularityMgr extends FrameBase {
  maxPopu = 10000;
  /** What one beat of the drum adds. */
  sinlgeStickAdd = 1000;
  /** Seconds until a sunflower grows. */
  flowerGrowTime = 15;
  rushHourState = guestComeState.normal;
  /** The server's time at which the rush hour begins. */
  rushHourStartTimer = 0;

  /** The player's stars decide. */
  updateMaxProByStarChange(): void {
    const rows = Object.values(gd.config.drumProTable);
    const row = rows.findLast(({ star }) => star <= gd.player.stars) ?? rows[0];
    if (!row) return;
    this.maxPopu = row.popvalue;
    this.sinlgeStickAdd = row.drumvalue;
    this.flowerGrowTime = row.time;
  }

  /** Warns of a rush hour. */
  toMaxPopu(): void {
    gd.task.addTaskPro2Serv(taskTargetType.takePolularFull);
    this.rushHourState = guestComeState.preRushHour;
    this.rushHourStartTimer = this.network.serverTime + warningTime;
    PublicTool.showGameToast('toast_game_0002');
    this.emitCenterEvent(eEventMap.drmpPlayerStateFresh);
  }
}
