import { BaseNode } from '#cfw/BaseNode';
import { ResourcesControllder } from '#cfw/ResourcesControllder';
import { type ClipPlayer, type Node, part } from '#engine';

const folder = 'frameAnimation/animation';

/** What a guest is seen doing. */
const actions = ['b_idle', 'b_walk', 'f_idle', 'f_walk', 'b_sit', 'f_sit', 'b_eat', 'f_eat'];

/** Shows a guest by the name of its looks. */
export class PbAnimateRoleFrame extends BaseNode {
  @part() frame!: Node;

  private animation: ClipPlayer | undefined;
  private fileBaseName: string | undefined;

  setRoleSpinePath(baseName: string, onLoaded: () => void): void {
    this.animation = undefined;
    this.fileBaseName = baseName;
    const paths = actions.map((action) => `${folder}/${baseName}_${action}`);
    const loadCb = (player: ClipPlayer): void => {
      // It may have been given back meanwhile, or be another guest now.
      if (this.fileBaseName !== baseName) return;
      this.animation = player;
      onLoaded();
    };
    ResourcesControllder.freshAnimation(paths, { aniNode: this.frame, loadCb });
  }

  /** "f_walk"; nothing before the clips are there. */
  playAnimation(action: string): void {
    this.animation?.play(`${this.fileBaseName}_${action}`);
  }

  onRecycle(): void {
    this.fileBaseName = undefined;
    this.animation?.stop();
    if (this.animation) this.animation.clips = [];
    this.animation = undefined;
    this.frame.active = false;
  }
}
