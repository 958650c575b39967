import { ClipPlayer } from '#engine';
import { BaseNode } from './BaseNode';
import { CmtAnimClipFrameRes } from './CmtAnimClipFrameRes';
import { Logger } from './Logger';

/** Shows one animation of the common bundle for its whole life: standing, or walking. */
export class PbPubAnimateFrame extends BaseNode {
  #path = '';
  #player: ClipPlayer | null = null;
  /** The clip for standing and the one for walking. */
  #names: string[] = [];

  /** Loads the animation and lets it stand. No answer comes when it can't be had. */
  freshRes(path: string, done?: () => void): void {
    if (path === this.#path) return;
    this.#path = path;
    CmtAnimClipFrameRes.getPrefabNode(path, (node) => {
      if (!node) return;
      if (!this.isValid) {
        node.destroy();
        return;
      }
      this.node.append(node);
      this.#player = node.get(ClipPlayer);
      for (const name of this.#player?.names ?? []) this.#names[name.includes('_walk') ? 1 : 0] = name;
      this.playByIndex(0);
      done?.();
    });
  }

  /** 0 stands, 1 walks. */
  playByIndex(index: number): void {
    const name = this.#names[index];
    if (name) this.playByName(name);
    else if (this.#names.length > 0)
      Logger.d(`PbPubAnimateFrame playByIndex warning, index=[${index}], names=`, this.#names);
  }

  playByName(name: string): void {
    this.#player?.play(name);
  }

  override onDestroy(): void {
    if (this.#path) CmtAnimClipFrameRes.removePrefabNode(this.#path);
    super.onDestroy();
  }
}
