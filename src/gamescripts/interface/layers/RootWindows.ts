import type { BaseNode } from '#cfw/BaseNode';
import type { MutexNode } from '#cfw/MutexNode';
import type { WindowRecord } from '#cfw/windowRecord';
import type { Prefab } from '#engine';

/** Windows on the persistent root: they lie above maps, bars and popups. Each is made once and kept until it is closed. */
export class RootWindows {
  private readonly made = new Map<string, BaseNode>();
  /** Counts the games that have ended: what was opened in one doesn't come in the next. */
  private ended = 0;

  /** `loader` brings the bundles, and tells how that goes. */
  constructor(private readonly loader: MutexNode) {}

  get<T extends BaseNode>({ uiName }: WindowRecord<T>): T | undefined {
    const window = this.made.get(uiName);
    return window?.isValid ? (window as T) : undefined;
  }

  /** Shows the window; `ready` hands it over. */
  open<T extends BaseNode>(record: WindowRecord<T>, ready: (window: T) => void): void {
    const show = (window: T): void => {
      window.setupUi();
      window.playShow();
      window.setZindex(window.uiZindex);
      ready(window);
    };
    const known = this.get(record);
    const { ended } = this;
    if (known) show(known);
    else
      this.loader.showBundleNode(record.bundleName, record.prefabPath, (prefab) => {
        if (ended === this.ended) show(this.get(record) ?? this.make(record, prefab));
      });
  }

  private make<T extends BaseNode>({ uiName }: WindowRecord<T>, prefab: Prefab): T {
    const window = prefab.create().getByName(uiName) as T;
    globalThis.persistRoot!.persisitNode.append(window.node);
    this.made.set(uiName, window);
    return window;
  }

  close(record: WindowRecord): void {
    const window = this.get(record);
    this.made.delete(record.uiName);
    window?.node.destroy();
  }

  closeAll(): void {
    this.ended += 1;
    const windows = [...this.made.values()];
    this.made.clear();
    for (const { node, isValid } of windows) if (isValid) node.destroy();
  }
}
