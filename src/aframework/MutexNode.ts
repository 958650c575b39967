import { assets, Component, type Node, type Prefab } from '#engine';
import { AssetMgr } from './AssetMgr';
import { BaseNode } from './BaseNode';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import type { BundleLoadEvent } from './frameworkEvents';
import { Logger } from './Logger';
import { NodeFunc } from './NodeFunc';
import type { WindowRecord } from './windowRecord';

const { BUNDLE_LOAD_START, BUNDLE_LOAD_PERCENT, BUNDLE_LOAD_COMPLETE } = Define.EVENTS;

export interface ShowOptions<T extends BaseNode = BaseNode> {
  type: WindowRecord<T>;
  /** The window is there, and will be shown in the next frame. */
  afterShowFunc?: (window: T) => void;
  /** The window has just been shown. */
  laterShowFunc?: (window: T) => void;
  /** For the window to call when its show animation has finished. */
  completeFunc?: () => void;
  /** It becomes the current window, and the one before is hidden; so by default. */
  mutex?: boolean;
  /** A new window goes on the interface's layer of its `uiZindex` instead of the maps'. */
  uiLayer?: boolean;
  /** A new window goes under this node. */
  parent?: Node;
}

/** A window on its way to the screen. Until it is there, this stands for it. */
class Opening {
  readonly isValid = false;
  /** It isn't wanted any more. */
  dropped = false;

  constructor(readonly uiName: string) {}
}

/**
 * Opens windows and keeps them for the next time. At most one of them is the current window; others may wait until none
 * is, the latest first.
 */
export class MutexNode extends Component {
  m_waitMuteList: { classType: WindowRecord; data: unknown }[] = [];
  curPanel: BaseNode | Opening | null = null;
  currUIName = '';
  /** The windows that were made here, hidden ones too. */
  m_tipMap = new Map<string, BaseNode>();
  private openings = new Set<Opening>();

  showUI<T extends BaseNode>(options: ShowOptions<T>): void {
    const { type, mutex = true } = options;
    const opening = new Opening(type.uiName);
    if (mutex) {
      const { curPanel, currUIName } = this;
      this.curPanel = opening;
      this.currUIName = type.uiName;
      this.takeDown(curPanel, currUIName);
      // The closing of the one before has opened another one.
      if (this.curPanel !== opening) return;
    }
    this.openings.add(opening);
    const window = this.getUI(type);
    if (window) this.show(window, options, opening);
    else {
      const arrived = (prefab: Prefab): void => this.arrive(prefab, options, opening);
      this.loadPrefab(type.bundleName, type.prefabPath, arrived, () => this.giveUp(opening));
    }
  }

  private arrive<T extends BaseNode>(prefab: Prefab, options: ShowOptions<T>, opening: Opening): void {
    // Nobody waits for it any more. Its prefab is there for the next time.
    const window = opening.dropped ? undefined : (this.getUI(options.type) ?? this.create(prefab, options));
    if (window) this.show(window, options, opening);
    else this.giveUp(opening);
  }

  /** Makes the window, unless the scene that it belongs in has gone meanwhile. */
  private create<T extends BaseNode>(
    prefab: Prefab,
    { type, parent, uiLayer }: ShowOptions<T>,
  ): T | undefined {
    const place = parent ?? (uiLayer ? NodeFunc.uiCanvasNode() : NodeFunc.canvasNode());
    if (!place?.isValid) {
      Logger.w('MutexNode: no place for ', type.uiName);
      return undefined;
    }
    const window = prefab.create().getByName(type.uiName) as T;
    const layerAt = uiLayer ? NodeFunc.getCanvasUILayer : NodeFunc.getCanvasDefaultLayer;
    (parent ?? layerAt(window.uiZindex)).append(window.node);
    this.m_tipMap.set(type.uiName, window);
    window.setupUi();
    return window;
  }

  private show<T extends BaseNode>(window: T, options: ShowOptions<T>, opening: Opening): void {
    window.showComplete = options.completeFunc ?? null;
    if (this.curPanel === opening) this.curPanel = window;
    options.afterShowFunc?.(window);
    this.after(0, () => {
      this.openings.delete(opening);
      if (opening.dropped || !window.isValid) return;
      window.playShow();
      options.laterShowFunc?.(window);
    });
  }

  /** Nothing comes of it. */
  private giveUp(opening: Opening): void {
    this.openings.delete(opening);
    if (this.curPanel === opening) this.endCurrent();
  }

  hideUI(type: WindowRecord, animated = false): void {
    const wasOpening = this.drop(type.uiName);
    const window = this.getUI(type);
    if (animated) window?.playHide();
    else window?.hide();
    // One that was never to be seen doesn't report its closing.
    if (wasOpening && this.currUIName === type.uiName) this.endCurrent();
  }

  /** Hides the current window, also one that is still on its way. */
  hideMutextNode(): void {
    const { curPanel, currUIName } = this;
    if (!curPanel) return;
    this.takeDown(curPanel, currUIName);
    // Its closing may have opened another one.
    if (this.curPanel === curPanel) this.endCurrent();
  }

  private takeDown(panel: BaseNode | Opening | null, uiName: string): void {
    this.drop(uiName);
    if (panel instanceof BaseNode) panel.hide();
  }

  /** The window isn't to come any more. Tells whether it was on its way. */
  private drop(uiName: string): boolean {
    const dropped = [...this.openings].filter((opening) => opening.uiName === uiName && !opening.dropped);
    for (const opening of dropped) opening.dropped = true;
    return dropped.length > 0;
  }

  private endCurrent(): void {
    this.curPanel = null;
    this.currUIName = '';
    this.after(0, () => this.ansyShowMutex());
  }

  /** The window of that class that was made here, shown or not. */
  getUI<T extends BaseNode>(type: WindowRecord<T>): T | undefined {
    const window = this.m_tipMap.get(type.uiName);
    return window?.isValid ? (window as T) : undefined;
  }

  isShowing(type: WindowRecord): boolean {
    return this.getUI(type)?.node.active ?? false;
  }

  // Waiting windows

  /** Queues a window that is shown when none is current. Its `setInfo` gets the data. */
  pushMutexNode(type: WindowRecord, data?: unknown): void {
    this.m_waitMuteList.push({ classType: type, data });
    this.ansyShowMutex();
  }

  /** Shows a window at once in place of the current one, before all that wait. */
  showMutexNode(type: WindowRecord, data?: unknown): void {
    this.hideMutextNode();
    this.pushMutexNode(type, data);
  }

  /** Shows the latest of the waiting windows, if none is current. */
  ansyShowMutex(): void {
    const next = this.curPanel ? undefined : this.m_waitMuteList.pop();
    if (!next) return;
    const laterShowFunc = (window: BaseNode & { setInfo?: (data: unknown) => void }): void =>
      window.setInfo?.(next.data);
    this.showUI({ type: next.classType, mutex: true, uiLayer: true, laterShowFunc });
  }

  /** A window reports by its component's name that it closed. */
  checkPlayNext(name: string): void {
    if (this.curPanel instanceof BaseNode && this.curPanel.name === name) this.hideMutextNode();
  }

  clearWaitList(hide = true): void {
    this.m_waitMuteList = [];
    if (hide) this.hideMutextNode();
  }

  clearAllMutes(): void {
    this.clearWaitList();
  }

  /** Destroys all windows that were made here. Their bundles stay loaded. */
  clearAll(): void {
    this.clearWaitList();
    for (const opening of this.openings) opening.dropped = true;
    const windows = [...this.m_tipMap.values()];
    this.m_tipMap.clear();
    for (const window of windows) window.node.destroy();
  }

  destroyNode(type: WindowRecord): void {
    this._destroyNode(type);
  }

  /** Destroys the window and frees all assets of its bundle, also those of other windows made from it. */
  _destroyNode(type: WindowRecord): void {
    const window = this.m_tipMap.get(type.uiName);
    if (!window) return;
    Logger.d('删除', type.bundleName, '之前: ', assets.loadedCount);
    // A window may ask for its own destruction while it is being destroyed.
    this.m_tipMap.delete(type.uiName);
    window.node.destroy();
    if (this.curPanel === window) this.endCurrent();
    AssetMgr.instance.bundleObject(type.bundleName)?.removeBundle();
    Logger.d('删除[', type.bundleName, ']之后: ', assets.loadedCount);
  }

  // Bundles

  /** Gives a prefab that is no declared window, after loading its bundle. */
  showBundleNode(bundleName: string, prefabPath: string, callback: (prefab: Prefab) => void): void {
    this.loadPrefab(bundleName, prefabPath, callback);
  }

  private loadPrefab(
    bundleName: string,
    path: string,
    done: (prefab: Prefab) => void,
    failed?: () => void,
  ): void {
    const loader = AssetMgr.instance.bundleObject(bundleName);
    const load = (): void =>
      loader?.loadPrefab(path, done, () => {
        EventCenter.instance.emit(BUNDLE_LOAD_COMPLETE, { bundleName, percent: 1, complete: false });
        failed?.();
      });
    if (loader?.isAllLoaded()) load();
    else this.loadBundle(bundleName, load, failed);
  }

  /** Loads a bundle and tells everybody how it goes; `complete` stays false when it fails. */
  loadBundle(bundleName: string, done: () => void, failed?: () => void): void {
    const loader = AssetMgr.instance.bundleObject(bundleName);
    if (!loader) {
      Logger.e('MutexNode: unknown bundle ', bundleName);
      failed?.();
      return;
    }
    if (loader.isAllLoaded()) {
      this.after(0, done);
      return;
    }
    const record = { bundleName, percent: 0, complete: false };
    const tell = (event: BundleLoadEvent): void => EventCenter.instance.emit(event, record);
    const goOn = (): void => tell(BUNDLE_LOAD_PERCENT);
    const end = (): void => {
      this.cancel(goOn);
      tell(BUNDLE_LOAD_COMPLETE);
    };
    loader.setFreshListener((percent) => {
      record.percent = percent;
      goOn();
    });
    loader.setCompleteListener(() => {
      record.complete = true;
      end();
      this.after(0, done);
    });
    loader.setFailListener(() => {
      end();
      failed?.();
    });
    // Whoever shows that it loads hears so as long as it does.
    this.every(1, goOn);
    loader.startAllLoad();
    tell(BUNDLE_LOAD_START);
  }
}
