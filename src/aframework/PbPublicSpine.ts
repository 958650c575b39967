import type { FigurePlayer, Node } from '#engine';
import { BaseNode } from './BaseNode';
import { ResourcesControllder } from './ResourcesControllder';
import { setConfig } from './setConfig';

const dimOpacity = 100;

/** Shows a skeleton of the common bundle by its path. */
@setConfig('PbPublicSpine')
export class PbPublicSpine extends BaseNode {
  protected _resPath = '';
  /** Plays the skeleton, once that is loaded. */
  protected _spken: FigurePlayer | null = null;
  private loop = true;
  /** What the skeleton was told on its way. */
  private awaited: ((player: FigurePlayer) => void) | undefined;

  /** The node that carries the skeleton. */
  get sken(): Node {
    return this.node.child('spine')!;
  }

  getSpAni(): FigurePlayer | null {
    return this._spken;
  }

  /** Shows another skeleton. The path that it has already changes nothing and gets no answer. */
  setSkeleton(
    path: string,
    aniName: string,
    loaded?: () => void,
    loop = true,
    playCb?: (player: FigurePlayer) => void,
  ): void {
    if (path === this._resPath) return;
    this._resPath = path;
    this._spken = null;
    this.loop = loop;
    this.awaited = undefined;
    const loadCb = (player: FigurePlayer | null): void => {
      this._spken = player;
      // One that couldn't be had may be asked for again.
      if (!player?.asset) this._resPath = '';
      if (player) this.awaited?.(player);
      this.awaited = undefined;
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

  /** Tells the skeleton what to do, as soon as it is there. */
  private tell(order: (player: FigurePlayer) => void): void {
    if (this._spken) order(this._spken);
    else this.awaited = order;
  }

  /** Goes over to the animation, unless it is the one that plays. */
  setAnimation(name: string): void {
    this.tell((player) => player.animation !== name && player.play(name, this.loop));
  }

  /** Starts the animation from its beginning. */
  forceSetAnimation(name: string): void {
    this.tell((player) => player.play(name, this.loop));
  }

  /** Goes over to the animation and tells of the end of each pass. */
  setAnimationCall(name: string, done?: (player: FigurePlayer) => void, loop = false): void {
    this.tell((player) => {
      if (player.animation === name) return;
      player.play(name, loop);
      if (done) player.onPass = done;
    });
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
