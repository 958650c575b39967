import { assets, ClipAsset, ClipPlayer, clock, Node, Prefab } from '#engine';
import { Define } from './Define';
import { Functions } from './Functions';
import { Logger } from './Logger';

const keptMilliseconds = Define.RES_IMAGE_DEC_WAIT_TIME * 1000;

/**
 * An animation that is loaded once for all who show it, and let go some seconds after the last of them. It is a prefab,
 * or, where the path has none, the clips whose names begin with it: "hen_idle" and "hen_walk" for "hen".
 */
class AnimationRes {
  refCount = 0;
  private create: (() => Node) | undefined;
  private stopRelease: (() => void) | undefined;

  constructor(private readonly path: string) {}

  take(callback: (node: Node | null) => void): void {
    this.refCount += 1;
    this.stopRelease?.();
    if (this.create) callback(this.create());
    else this.load(callback);
  }

  letGo(): void {
    this.refCount = Math.max(0, this.refCount - 1);
    if (this.refCount > 0) return;
    this.stopRelease?.();
    this.stopRelease = clock.later(keptMilliseconds, () => {
      this.create = undefined;
      for (const path of this.paths) assets.common.release(path);
    });
  }

  private get paths(): string[] {
    const all = assets.common.paths();
    if (all.includes(this.path)) return [this.path];
    return all.filter(
      (path) => path.startsWith(`${this.path}_`) && !path.includes('_', this.path.length + 1),
    );
  }

  private load(callback: (node: Node | null) => void): void {
    const arrived = (error: Error | undefined, create: () => Node): void => {
      if (error) Logger.e('ResAniPrefab 加载预制体失败!!', this.path, error);
      else if (this.refCount > 0) this.create = create;
      callback(error ? null : create());
    };
    const paths = this.paths;
    if (paths[0] === this.path || paths.length === 0) {
      assets.common.load(this.path, Prefab, (error, prefab) => arrived(error, () => prefab!.create()));
      return;
    }
    assets.common.loadAll(paths, ClipAsset, (error, clips) =>
      arrived(error, () => {
        const node = new Node(this.path.split('/').at(-1));
        node.add(ClipPlayer, { clips });
        return node;
      }),
    );
  }
}

/** Animations that many show at once. */
export class CmtAnimClipFrameRes {
  static quotes = new Map<string, AnimationRes>();

  /** Hands out a new node that plays the animation, or null. Whoever asked gives the path back once. */
  static getPrefabNode(path: string, callback: (node: Node | null) => void): void {
    if (Functions.isNull(path)) return;
    const animation = CmtAnimClipFrameRes.quotes.get(path) ?? new AnimationRes(path);
    CmtAnimClipFrameRes.quotes.set(path, animation);
    animation.take(callback);
  }

  /** One who asked for the animation needs it no more. */
  static removePrefabNode(path: string): void {
    if (Functions.isNull(path)) return;
    const animation = CmtAnimClipFrameRes.quotes.get(path);
    if (animation) animation.letGo();
    else Logger.e('CmtAnimClipFrameRes removePrefabNode err, 无法被释放,', path);
  }
}
