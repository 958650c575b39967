import { eVersionControl } from '#game/definitions/eVersionControl';
import { runningPlatform } from '#globals/runningPlatform';

export { eVersionControl };

/** Whether a table row with this `versionControl` shows in the running build. Without one, no row of a single market does. */
export function isShowDailyTask(versionControl: eVersionControl): boolean {
  const channel = runningPlatform();
  switch (versionControl) {
    case eVersionControl.allShow:
      return true;
    case eVersionControl.home:
      return !!channel && (channel.isQemb() || channel.isTapTapMainand() || channel.isDevTest());
    case eVersionControl.abroad:
      return (
        !!channel && (channel.isVelmo() || channel.isTarko() || channel.isDevTest() || channel.isQembGoogle())
      );
    default:
      return false;
  }
}
