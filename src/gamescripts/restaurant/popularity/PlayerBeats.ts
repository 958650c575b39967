import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { taskTargetType } from '#game/definitions/farmDefine';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** The player's hands on a drum. */
export class PlayerBeats {
  private last: number | undefined;

  /** Whether the drum sounds: what follows the last beat too quickly doesn't count. */
  beat(): boolean {
    const now = clock.steady();
    const pause = gd.config.gameConfig.polular.doubleClickInter * 1000;
    if (this.last !== undefined && now - this.last <= pause) return false;
    this.last = now;
    GameAudioMgr.playDrum();
    gd.task.tempAddTskPro(taskTargetType.playDrum);
    return true;
  }
}
