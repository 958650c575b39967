import type { AssetSource } from '#engine/assets/bundle';
import type { Sheet } from '#engine/assets/kinds';
import type { AssetEntry, BundleManifest } from '#engine/assets/manifest';

interface Request {
  address: string;
  settle: (error?: Error) => void;
}

/** Everything that is on its way in this turn has arrived, and whoever waited for it has been told. */
export const settled = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));

/** Bundles without files. When `isSlow`, a test decides what arrives, in which order, and what fails. */
export class FakeAssets implements AssetSource {
  isSlow = false;
  private manifests = new Map<string, BundleManifest>();
  private documents = new Map<string, unknown>();
  private waiting: Request[] = [];
  private arrived = new Set<string>();

  /** An asset by its address "bundle:path"; a picture's comes without "/spriteFrame". */
  add(type: Exclude<AssetEntry['type'], 'note'>, address: string, document?: unknown): this {
    const [bundle, path] = address.split(':') as [string, string];
    const manifest = this.manifests.get(bundle) ?? { assets: [], sheets: [] };
    this.manifests.set(bundle, manifest);
    if (type === 'picture') {
      const sheet = manifest.sheets.push(path) - 1;
      manifest.assets.push({ type, path: `${path}/spriteFrame`, sheet, rect: [0, 0, 8, 8], size: [8, 8] });
    } else if (type === 'atlas') {
      manifest.assets.push({ type, path, frames: document as Record<string, string> });
    } else manifest.assets.push({ type, path, file: path });
    this.documents.set(address, document);
    return this;
  }

  /** Lets what waits come, or only what has this in its address. */
  async arrive(part = ''): Promise<void> {
    await this._settle(part);
  }

  async fail(part = ''): Promise<void> {
    await this._settle(part, new Error('gone'));
  }

  private async _settle(part: string, error?: Error): Promise<void> {
    const due = this.waiting.filter(({ address }) => address.includes(part));
    this.waiting = this.waiting.filter((request) => !due.includes(request));
    for (const { settle } of due) settle(error);
    await settled();
  }

  private async fetch(address: string): Promise<void> {
    if (!this.isSlow || this.arrived.has(address)) return;
    await new Promise<void>((resolve, reject) => {
      this.waiting.push({ address, settle: (error) => (error ? reject(error) : resolve()) });
    });
    this.arrived.add(address);
  }

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    await this.fetch(bundle);
    return this.manifests.get(bundle);
  }

  async code(): Promise<void> {}

  async json(url: string): Promise<unknown> {
    await this.fetch(url);
    return this.documents.get(url);
  }

  async sheet({ url }: Sheet): Promise<void> {
    await this.fetch(url);
  }

  url(bundle: string, file: string): string {
    return `${bundle}:${file}`;
  }
}
