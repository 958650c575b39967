import { ClipPlayer } from '#engine';
import { BaseNode } from './BaseNode';
import { CmtAnimClipFrameRes } from './CmtAnimClipFrameRes';
import { Logger } from './Logger';

/** Shows one animation of the common bundle for its whole life: standing, or walking. */
export class PbPubAnimateFrame extends BaseNode {
  protected m_path = '';
  protected m_animate: ClipPlayer | null = null;
  /** The clip for standing and the one for walking. */
  protected m_aniNames: string[] = [];

  /** Loads the animation and lets it stand. No answer comes when it can't be had. */
  freshRes(path: string, done?: () => void): void {
    if (path === this.m_path) return;
    this.m_path = path;
    CmtAnimClipFrameRes.getPrefabNode(path, (node) => {
      if (!node) return;
      if (!this.isValid) {
        node.destroy();
        return;
      }
      this.node.append(node);
      this.m_animate = node.get(ClipPlayer);
      for (const name of this.m_animate?.names ?? []) this.m_aniNames[name.includes('_walk') ? 1 : 0] = name;
      this.playByIndex(0);
      done?.();
    });
  }

  /** 0 stands, 1 walks. */
  playByIndex(index: number): void {
    const name = this.m_aniNames[index];
    if (name) this.playByName(name);
    else if (this.m_aniNames.length > 0)
      Logger.d(`PbPubAnimateFrame playByIndex warning, index=[${index}], names=`, this.m_aniNames);
  }

  playByName(name: string): void {
    this.m_animate?.play(name);
  }

  override onDestroy(): void {
    if (this.m_path) CmtAnimClipFrameRes.removePrefabNode(this.m_path);
    super.onDestroy();
  }
}
