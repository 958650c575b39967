import {
  assets,
  ClipAsset,
  ClipPlayer,
  clock,
  FigureAsset,
  FigurePlayer,
  type Node,
  Picture,
  type Sprite,
} from '#engine';
import { CmtImageRes } from './CmtImageRes';
import { CmtSpineRes } from './CmtSpineRes';
import { Functions } from './Functions';
import { requestsOf } from './LatestRequest';
import { Logger } from './Logger';

export interface SpineOptions {
  spineNode: Node;
  aniName?: string;
  /** Plays on and on; otherwise the skeleton vanishes after one pass. */
  loop?: boolean;
  /** Gets null when the node is gone. */
  loadCb?: (player: FigurePlayer | null) => void;
  /** Runs after each pass. */
  playCb?: (player: FigurePlayer) => void;
}

export interface AnimationOptions {
  aniNode: Node;
  loadCb?: (player: ClipPlayer) => void;
}

/** Pictures, skeletons and clips of the common bundle, loaded by path onto whatever shows them. */
export class ResourcesControllder {
  static readonly imageRes = new CmtImageRes();
  static readonly spineRes = new CmtSpineRes();

  /** Gives the picture, or null when it can't be had. A path with an empty part gets no answer. */
  static loadImageFrame(path: string, callback: (picture: Picture | null) => void): void {
    if (isUsable(path)) assets.common.load(path, Picture, (_error, picture) => callback(picture ?? null));
  }

  /** The same for a picture that is seen later. */
  static prepareImageFrame(path: string, callback: (picture: Picture | null) => void): void {
    if (isUsable(path)) assets.common.prepare(path, (_error, picture) => callback(picture ?? null));
  }

  /** Shows the picture on the sprite, which keeps a reference on it; a failed load leaves the sprite as it is. */
  static autoFreshSpriteFrame(path: string, sprite: Sprite, done?: (shown: boolean) => void): void {
    ResourcesControllder.showImage(path, sprite, true, done);
  }

  /** The same; without counting, other references keep the picture. */
  static showImage(path: string, sprite: Sprite, counts: boolean, done?: (shown: boolean) => void): void {
    if (!isUsable(path)) return;
    const arrived = requestsOf<boolean>(sprite).start(done);
    const show = (picture: Picture | null): void =>
      arrived(() => {
        if (!picture || !sprite.isValid) return false;
        if (sprite.picture !== picture) sprite.picture = picture;
        if (counts) ResourcesControllder.imageRes.bindAsset(picture, sprite);
        return true;
      });
    const known = assets.common.picture(`${path}/spriteFrame`);
    // Where nothing is to be seen yet, it comes when it is drawn, which may be never.
    if (known && !sprite.picture && !done) {
      show(known);
      return;
    }
    // What is drawn anew doesn't blink: a picture that is there shows at once.
    if (assets.common.loaded(`${path}/spriteFrame`, Picture)) sprite.picture = known!;
    ResourcesControllder.loadImageFrame(`${path}/spriteFrame`, show);
  }

  /** Gives a new picture of the image at a web address, or null. It belongs to the caller alone. */
  static _loadRemoteFrame(address: string, callback: (picture: Picture | null) => void): void {
    if (!/^https?:\/\//i.test(address)) {
      Logger.d('error: loadRemoteImage url err, ', address);
      callback(null);
      return;
    }
    assets.loadRemotePicture(address, (error, picture) => {
      if (error) Logger.d('error: loadRemoteImage err, ', error);
      callback(picture ?? null);
    });
  }

  static _loadSpineData(path: string, callback: (data: FigureAsset | null) => void): void {
    assets.common.load(path, FigureAsset, (error, data) => {
      if (error) Logger.e('Error: ResoucesMgr load spinedata err, ', path, error);
      callback(data ?? null);
    });
  }

  /** Shows a skeleton on the node. The one before vanishes at once. */
  static freshSpine(path: string, options: SpineOptions): void {
    const { spineNode, aniName = '', loop = false, loadCb, playCb } = options;
    if (!isThere(spineNode)) return;
    spineNode.active = false;
    const player = spineNode.need(FigurePlayer);
    player.asset = null;
    const arrived = requestsOf<FigurePlayer | null>(spineNode).start(loadCb);
    ResourcesControllder._loadSpineData(path, (data) =>
      arrived(() => {
        if (!isThere(spineNode)) return null;
        player.asset = data;
        player.play(aniName, loop);
        player.onPass = () => {
          if (!loop) player.asset = null;
          playCb?.(player);
        };
        ResourcesControllder.spineRes.bindAsset(data, spineNode);
        spineNode.active = true;
        return player;
      }),
    );
  }

  static _loadAnimationData(paths: string | readonly string[], callback: (clips: ClipAsset[]) => void): void {
    assets.common.loadAll([paths].flat(), ClipAsset, (error, clips) => {
      if (clips) callback(clips);
      else Logger.e('Error: ResoucesMgr load animation err, ', paths, error);
    });
  }

  /** Replaces the clips that the node can play. */
  static freshAnimation(paths: string | readonly string[], options: AnimationOptions): void {
    const { aniNode, loadCb } = options;
    if (!isThere(aniNode)) return;
    const player = aniNode.need(ClipPlayer);
    player.clips = [];
    const arrived = requestsOf<ClipPlayer>(aniNode).start(loadCb);
    ResourcesControllder._loadAnimationData(paths, (clips) => {
      if (!isThere(aniNode)) return;
      arrived(() => {
        player.clips = clips;
        aniNode.active = true;
        return player;
      });
    });
  }

  /** Tells some seconds later how much is loaded. What nobody uses is let go without being asked. */
  static clearBundleResMap(): void {
    clock.later(3000, () => Logger.d('ResourcesControllder loaded assets: ', assets.loadedCount));
  }
}

function isUsable(path: string): boolean {
  const usable = !Functions.isNull(path) && !path.split('/').includes('');
  if (!usable) Logger.d('ResourcesControllder loadImageFrame stop, url包含空字符: ', path);
  return usable;
}

function isThere(node: Node | undefined): node is Node {
  if (!node?.isValid) Logger.w('Warning: ResoucesMgr freshSpine spineNode is empty!');
  return !!node?.isValid;
}
