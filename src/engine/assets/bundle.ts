import type { FigureDocument } from '#engine/figure/document';
import { type Prefab, prefabsOf } from '#engine/prefab/prefab';
import { type SceneDescription, scenesOf } from '#engine/prefab/scene';
import type { Asset } from './asset';
import type { ClipDocument } from './clip';
import { Atlas, JsonAsset, Picture, Sheet, SoundAsset } from './kinds';
import { Loads } from './loads';
import type { AssetEntry, BundleManifest, DocumentEntry } from './manifest';

/** The data of a skeleton with its animations; its pictures lie in the same bundle. */
export class FigureAsset extends JsonAsset<FigureDocument> {
  constructor(
    path: string,
    json: FigureDocument,
    readonly bundle: Bundle,
  ) {
    super(path, json);
  }
}

/** An animation made of pictures or of moving nodes. */
export class ClipAsset extends JsonAsset<ClipDocument> {}

/** Where bundles come from: the page's server, or the built folder on disk. Every promise may fail. */
export interface AssetSource {
  /** The bundle's manifest, or nothing for a bundle that was never built. */
  manifest(bundle: string): Promise<BundleManifest | undefined>;
  /** Brings in the code that describes the bundle's prefabs and scenes. */
  code(bundle: string): Promise<void>;
  /** The bundle is going to be asked for: its files may be on their way by then. */
  expect?(bundle: string): void;
  json(url: string): Promise<unknown>;
  /** Has the picture file ready to be drawn; for one that is seen later, so that there is something of it at once then. */
  sheet(sheet: Sheet, isForLater?: boolean): Promise<void>;
  /** The address of a file of a bundle. */
  url(bundle: string, file: string): string;
}

export type Answer<T> = (error: Error | undefined, result: T | undefined) => void;
export type AssetType<T extends Asset = Asset> = abstract new (...values: any[]) => T;

/** Answers later, never inside the call, and outside of the promise, so that a caller's error isn't swallowed. */
export function answer<T>(promise: Promise<T>, done: Answer<T>): void {
  promise.then(
    (result) => queueMicrotask(() => done(undefined, result)),
    (error: Error) => queueMicrotask(() => done(error, undefined)),
  );
}

/** As soon as players enter the game, or a little later. */
export type Soon = 'first' | 'next';

/** Assets that are shipped and released together. What isn't used yet exists only as a line of its manifest. */
export class Bundle {
  private _loaded = new Map<string, Promise<Asset>>();
  private ready = new Map<string, Asset>();
  private pictures = new Map<string, Picture>();
  /** Files that hold several documents: whoever wants one wants others soon. */
  private shared = new Loads<Record<string, unknown>>();
  private sheets: Sheet[];
  /** What everybody will see. */
  readonly expected: Record<Soon, readonly Sheet[]>;
  private entries: Map<string, AssetEntry>;

  constructor(
    readonly name: string,
    manifest: BundleManifest,
    private readonly source: AssetSource,
  ) {
    this.sheets = manifest.sheets.map((file) => new Sheet(source.url(name, file)));
    const sheetsOf = (files: readonly string[] = []): Sheet[] =>
      files.map((file) => this.sheets[manifest.sheets.indexOf(file)]!);
    this.expected = { first: sheetsOf(manifest.first), next: sheetsOf(manifest.next) };
    this.entries = new Map(manifest.assets.map((entry) => [entry.path, entry]));
    for (const entry of manifest.assets) {
      if (entry.type !== 'picture') continue;
      const sheet = this.sheets[entry.sheet]!;
      sheet.scale = Math.min(sheet.scale ?? Number.POSITIVE_INFINITY, entry.scale ?? 1);
    }
  }

  /** All paths in their order, prefabs last; with a folder, what lies in it or below. */
  paths(folder = ''): string[] {
    const all = [...this.entries.keys(), ...prefabsOf(this.name).map((prefab) => prefab.path)];
    return folder ? all.filter((path) => path.startsWith(`${folder}/`)) : all;
  }

  /** A picture, known at once; its pixels come when it is first drawn. */
  picture(path: string): Picture | undefined {
    const known = this.pictures.get(path);
    if (known) return known;
    const entry = this.entries.get(path);
    if (entry?.type !== 'picture') return undefined;
    const picture = new Picture(this.sheets[entry.sheet]!, entry);
    this.pictures.set(path, picture);
    return picture;
  }

  atlas(path: string): Atlas | undefined {
    const entry = this.entries.get(path);
    if (entry?.type !== 'atlas') return undefined;
    const frames = Object.entries(entry.frames).map(([name, of]) => [name, this.picture(of)!] as const);
    return new Atlas(path, new Map(frames));
  }

  /** An asset that has been loaded before, at once. */
  loaded<T extends Asset>(path: string, type: AssetType<T>): T | undefined {
    const asset = this.ready.get(path);
    return asset instanceof type ? asset : undefined;
  }

  load<T extends Asset>(path: string, type: AssetType<T>, done: Answer<T>): void {
    answer(this.loadAs(path, type), done);
  }

  /** The same for a picture that is seen later. */
  prepare(path: string, done: Answer<Picture>): void {
    answer(this.loadAs(path, Picture, true), done);
  }

  /** Loads several assets of one type, all or none. */
  loadAll<T extends Asset>(paths: readonly string[], type: AssetType<T>, done: Answer<T[]>): void {
    answer(Promise.all(paths.map((path) => this.loadAs(path, type))), done);
  }

  private async loadAs<T extends Asset>(path: string, type: AssetType<T>, isForLater?: boolean): Promise<T> {
    const asset = await this.complete(path, isForLater);
    if (!(asset instanceof type)) throw new Error(`${this.name}/${path} is no ${type.name}`);
    return asset;
  }

  private async complete(path: string, isForLater = false): Promise<Asset> {
    // Also one that was there before: nobody may have shown it for a while.
    const picture = this.picture(path);
    if (picture) await this.source.sheet(picture.sheet, isForLater);
    return this._load(path);
  }

  /** Loads everything in a folder, of any type; one that fails is left out of the result. */
  loadFolder(
    folder: string,
    progress: (finished: number, total: number) => void,
    done: Answer<Asset[]>,
  ): void {
    const paths = this.paths(folder);
    let finished = 0;
    const loads = paths.map(async (path) => {
      const asset = await this.complete(path).catch((error: Error) => {
        console.error(error.message);
        return undefined;
      });
      finished += 1;
      queueMicrotask(() => progress(finished, paths.length));
      return asset;
    });
    const all = Promise.all(loads).then((assets) => assets.filter((asset) => asset !== undefined));
    answer(all, done);
  }

  private async _load(path: string): Promise<Asset> {
    const running = this._loaded.get(path);
    if (running) return running;
    const loading = this.make(path);
    this._loaded.set(path, loading);
    try {
      const asset = await loading;
      this.ready.set(path, asset);
      return asset;
    } catch (error) {
      this._loaded.delete(path);
      throw error;
    }
  }

  private async make(path: string): Promise<Asset> {
    const prefab: Prefab | undefined = prefabsOf(this.name).find((other) => other.path === path);
    if (prefab) return prefab;
    const entry = this.entries.get(path);
    if (!entry) throw new Error(`Bundle ${this.name} has no "${path}"`);
    if (entry.type === 'picture') return this.picture(path)!;
    if (entry.type === 'atlas') {
      const atlas = this.atlas(path)!;
      const sheets = new Set(atlas.names.map((name) => atlas.frame(name)!.sheet));
      await Promise.all([...sheets].map((sheet) => this.source.sheet(sheet)));
      return atlas;
    }
    if (entry.type === 'note') return new JsonAsset(path, entry.json);
    if (entry.type === 'sound') {
      return new SoundAsset(path, this.source.url(this.name, entry.file), entry.loop);
    }
    const json = await this.read(entry);
    if (entry.type === 'figure') return new FigureAsset(path, json as FigureDocument, this);
    if (entry.type === 'clip') return new ClipAsset(path, json as ClipDocument);
    return new JsonAsset(path, json);
  }

  private async read({ path, file, isShared }: DocumentEntry): Promise<unknown> {
    const url = this.source.url(this.name, file);
    if (!isShared) return this.source.json(url);
    const documents = await this.shared.get(
      url,
      () => this.source.json(url) as Promise<Record<string, unknown>>,
    );
    return documents[path];
  }

  scene(name: string): SceneDescription | undefined {
    return scenesOf(this.name).get(name);
  }

  /** Frees one asset, whoever may use it. */
  release(path: string): void {
    this.ready.get(path)?.free();
    this.ready.delete(path);
    this._loaded.delete(path);
  }

  /** Frees everything; what is asked for later is loaded anew. */
  releaseAll(): void {
    for (const path of [...this.ready.keys()]) this.release(path);
    for (const picture of this.pictures.values()) picture.free();
    this.shared.clear();
  }

  get loadedCount(): number {
    return this.ready.size;
  }

  /** A loaded asset by its id. */
  byId(uuid: string): Asset | undefined {
    return [...this.ready.values(), ...this.pictures.values()].find((asset) => asset.uuid === uuid);
  }
}
