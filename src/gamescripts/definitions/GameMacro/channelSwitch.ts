import { eVersionControl } from '../eVersionControl';

export { eVersionControl };

/** What the channel switch asks of the running platform adapter. */
export interface ChannelKinds {
  isQemb(): boolean;
  isTapTapMainand(): boolean;
  isDevTest(): boolean;
  isVelmo(): boolean;
  isTarko(): boolean;
  isQembGoogle(): boolean;
}

let channel: ChannelKinds | undefined;

/** The platform holder names its adapter here once it has one; until then no row of a single market shows. */
export function setChannel(adapter: ChannelKinds | undefined): void {
  channel = adapter;
}

/** Whether a table row with this `versionControl` shows in the running build. */
export function isShowDailyTask(versionControl: eVersionControl): boolean {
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
