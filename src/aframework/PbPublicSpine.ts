import type { FigurePlayer, Node } from '#engine';
import { BaseNode } from './BaseNode';
import { ResourcesControllder } from './ResourcesControllder';
import { setConfig } from './setConfig';

const dimOpacity = 100;

/** Shows a skeleton of the common bundle by its path. */
@setConfig('PbPublicSpine')
export class PbPublicSpine extends BaseNode {
  #path = '';
  #loop = true;
  #player: FigurePlayer | null = null;

  /** The node that carries the skeleton. */
  get sken(): Node {
    return this.node.child('spine')!;
  }

  /** The skeleton, once it is loaded. */
  getSpAni(): FigurePlayer | null {
    return this.#player;
  }

  /** Shows another skeleton. The path that it has already changes nothing and gets no answer. */
  setSkeleton(
    path: string,
    aniName: string,
    loaded?: () => void,
    loop = true,
    playCb?: (player: FigurePlayer) => void,
  ): void {
    if (path === this.#path) return;
    this.#path = path;
    this.#loop = loop;
    const loadCb = (player: FigurePlayer | null): void => {
      this.#player = player;
      loaded?.();
    };
    ResourcesControllder.freshSpine(path, { spineNode: this.sken, aniName, loop, loadCb, playCb });
  }

  /** Plays one pass, after which nothing is to be seen. */
  setSkeletonOnece(
    path: string,
    aniName: string,
    loaded?: () => void,
    played?: (player: FigurePlayer) => void,
  ): void {
    this.setSkeleton(path, aniName, loaded, false, played);
  }

  /** Goes over to the animation, unless it is the one that plays. */
  setAnimation(name: string): void {
    if (this.#player?.animation !== name) this.forceSetAnimation(name);
  }

  /** Starts the animation from its beginning. */
  forceSetAnimation(name: string): void {
    this.#player?.play(name, this.#loop);
  }

  /** Goes over to the animation and tells of the end of each pass. */
  setAnimationCall(name: string, done?: (player: FigurePlayer) => void, loop = false): void {
    const player = this.#player;
    if (!player || player.animation === name) return;
    player.play(name, loop);
    if (done) player.onPass = done;
  }

  comSetScaleX(flip: boolean): void {
    this.sken.scaleX = flip ? -1 : 1;
  }

  switchOpacity(dim: boolean): void {
    this.node.opacity = dim ? dimOpacity : 255;
  }

  override resetClear(): void {
    super.resetClear();
    this.sken.scale = 1;
    this.sken.opacity = 255;
  }

  override onDestroy(): void {
    ResourcesControllder.spineRes.release(this.sken);
    super.onDestroy();
  }
}
