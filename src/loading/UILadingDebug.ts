import { BaseNode } from '#cfw/BaseNode';
import { copyNode, type Node, part, Toggle } from '#engine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { runningPlatform } from '#globals/runningPlatform';
import { LoadingDebugToggle } from './LoadingDebugToggle';
import { NormalServerList } from './LoginRoad';
import type { UILoading } from './UILoading';

/** Lets testers choose a server and an account. */
export class UILadingDebug extends BaseNode {
  loading!: UILoading;
  /** What the servers' toggles are made from. */
  @part() toggle!: Node;
  readonly m_toggles = new Map<string, LoadingDebugToggle>();

  override playShow(): void {
    super.playShow();
    GlobalMgr.serverList.forEach(({ server_name = '' }, index) => {
      if (NormalServerList.includes(server_name) || this.m_toggles.has(server_name)) return;
      const copy = copyNode(this.toggle);
      this.toggle.parent?.append(copy);
      copy.active = true;
      const toggle = copy.get(LoadingDebugToggle)!;
      toggle.setupUi();
      toggle.serverName.text = server_name;
      toggle.serverIndex = index;
      toggle.chosen = () => this.showChoice();
      this.m_toggles.set(server_name, toggle);
    });
    this.showChoice();
  }

  /** Marks the server that a login would go to. */
  private showChoice(): void {
    for (const [name, { node }] of this.m_toggles) {
      const toggle = node.get(Toggle);
      if (toggle) toggle.checked = name === GlobalMgr.currServerName;
    }
  }

  /** The guest of the last time. */
  onClickRandYK(): void {
    this.signIn((done) => runningPlatform()?.ykRankSignIn(done, false));
  }

  /** A new guest. */
  onClickRandYKNew(): void {
    this.signIn((done) => runningPlatform()?.ykRankSignIn(done));
  }

  /** The guest of this device. */
  onClickDeviceLogin(): void {
    this.signIn((done) => runningPlatform()?.deviceSignIn(done));
  }

  private signIn(signIn: (done: () => void) => void): void {
    GameAudioMgr.playClick();
    signIn(() => this.loading.road.__onclickLogin());
  }
}
