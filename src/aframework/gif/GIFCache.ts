/*
 * Fetches GIFs over HTTP, decodes them and shares the frames through one map, so that a later load
 * of the same address needs no download. A load runs from the lookup through download and decoding
 * to the entry, and the frames go to the caller through `answer`. A failed download or decoding
 * leaves no new entry, so the next load tries again.
 */
import { type Answer, services } from '#engine';
import { answer } from '#engine/assets/bundle';
import { FileType, GIF, type GIFFrames } from './GIF';

interface GIFEntry {
  /** How often its frames were taken. */
  referenceCount: number;
  type: FileType;
  frameData: GIFFrames | undefined;
}

/** Loads animated GIFs and keeps them by their address. */
export class GIFCache {
  static instance: GIFCache | undefined;

  static getInstance(): GIFCache {
    GIFCache.instance ??= new GIFCache();
    return GIFCache.instance;
  }

  gifFrameMap = new Map<string, GIFEntry>();

  load(address: string, done: Answer<GIFFrames>): void {
    answer(this._load(address), done);
  }

  private async _load(address: string): Promise<GIFFrames> {
    // With frames at hand nothing is awaited, so the lookup below is sure to find them and `bytes`
    // isn't needed. Otherwise two loads may both download; the later one drops its bytes and takes
    // the frames of the first.
    const bytes = this.hasFrame(address) ? undefined : await download(address);
    // Somebody else may have loaded it meanwhile.
    const frames = this.get(address)?.frameData ?? decode(bytes!);
    this.addItemFrame(address, frames);
    return frames;
  }

  add(key: string, entry: GIFEntry): void {
    if (!this.has(key)) this.gifFrameMap.set(key, entry);
  }

  get(key: string): GIFEntry | undefined {
    return this.gifFrameMap.get(key);
  }

  has(key: string): boolean {
    return this.gifFrameMap.has(key);
  }

  hasFrame(key: string): boolean {
    return this.get(key)?.frameData !== undefined;
  }

  addItemFrame(key: string, frameData: GIFFrames): void {
    // A new entry starts at 0 because the taking is counted below: a first load gives 1, a second
    // 2.
    this.add(key, { referenceCount: 0, type: FileType.GIF, frameData });
    const entry = this.get(key)!;
    entry.referenceCount += 1;
    entry.frameData = frameData;
  }

  addItemType(key: string, type: FileType): void {
    this.add(key, { referenceCount: 0, type, frameData: undefined });
    this.get(key)!.type = type;
  }

  /** Forgets a file and frees its pictures, whoever may still show them. */
  relase(key: string): void {
    for (const picture of this.get(key)?.frameData?.spriteFrames ?? []) picture.free();
    this.gifFrameMap.delete(key);
  }

  releaseAll(): void {
    for (const key of [...this.gifFrameMap.keys()]) this.relase(key);
  }
}

const download = (address: string): Promise<Uint8Array> =>
  new Promise((resolve, reject) => {
    services.http.download(
      address,
      () => {},
      (bytes) => (bytes ? resolve(bytes) : reject(new Error(`There is no file at ${address}`))),
    );
  });

function decode(bytes: Uint8Array): GIFFrames {
  let decoded: GIFFrames | undefined;
  // `handle` has to answer before it returns, since `decoded` is read straight after it.
  new GIF().handle(bytes, (error, frames) => {
    if (error) throw error;
    decoded = frames;
  });
  return decoded!;
}
