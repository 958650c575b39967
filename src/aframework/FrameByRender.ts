import type { Node } from '#engine';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { Define } from './Define';

const { eFrameByRenderType } = Define;

interface Refresh {
  /** The item is dropped when this node is gone by then. */
  target: Node;
  /** A newer item takes the place of an older one with the same key. */
  key: string;
}

/** A picture that its holder is to load. */
export interface SpriteRefresh extends Refresh {
  obj: { freshRes(path: string): void };
  path?: string;
}

/** A skeleton that its holder is to show. */
export interface SpineRefresh extends Refresh {
  obj: {
    setSkeleton(
      path: string,
      aniName: string,
      loaded?: () => void,
      loop?: boolean,
      playCb?: () => void,
    ): void;
  };
  path?: string;
  aniName?: string;
  loop?: boolean;
  playCb?: () => void;
}

type Item =
  | { type: Define.eFrameByRenderType.ResSprite; data: SpriteRefresh }
  | { type: Define.eFrameByRenderType.ResSpine; data: SpineRefresh }
  | { type: Define.eFrameByRenderType.Callback; data: Refresh };

/** Spreads refreshes over frames, so that many at once don't cost one long frame. */
export class FrameByRender extends BaseNoOnLoadMgr {
  /** In the order in which their keys were first queued. */
  m_renders = new Map<string, Item>();
  /** Refreshes in one frame. */
  renderCount = 3;

  addItem(item: Item): void {
    if (item.data?.key) this.m_renders.set(item.data.key, item);
  }

  addResSprite(data: SpriteRefresh): void {
    this.addItem({ type: eFrameByRenderType.ResSprite, data });
  }

  addResSpine(data: SpineRefresh): void {
    this.addItem({ type: eFrameByRenderType.ResSpine, data });
  }

  /** Runs in every frame. */
  render(): void {
    for (const [key, item] of [...this.m_renders].slice(0, this.renderCount)) {
      this.m_renders.delete(key);
      if (item.data.target?.isValid) refresh(item);
    }
  }
}

function refresh({ type, data }: Item): void {
  if (type === eFrameByRenderType.ResSprite) {
    data.obj.freshRes(data.path ?? '');
  } else if (type === eFrameByRenderType.ResSpine) {
    data.obj.setSkeleton(data.path ?? '', data.aniName ?? '', undefined, data.loop, data.playCb);
  }
}

/** The queue that the global tick works off. */
export const FrRenderMgr = new FrameByRender();
