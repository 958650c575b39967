import { BaseNode } from '#cfw/BaseNode';
import { Label, part } from '#engine';
import { GlobalMgr } from '#globals/GlobalMgr';

/** One server of the debug panel. */
export class LoadingDebugToggle extends BaseNode {
  @part(Label) serverName!: Label;
  /** Its place in the server list. */
  serverIndex = 0;
  chosen: (() => void) | undefined;

  onClickToggle(): void {
    GlobalMgr.debugServerInfo = GlobalMgr.serverList[this.serverIndex];
    this.chosen?.();
  }
}
