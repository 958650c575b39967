import { deviceServices, type Storage, services } from '#engine/services/services';

/** Where the list is kept between two runs. */
const storageKey = 'HotUpdateSearchPaths';

/** Addresses of files in memory; the page and Node.js both read them with `fetch`. */
const addresses = new WeakMap<Uint8Array, string>();

/** Folders among the device's files where assets are looked up before the game's own, the first one first. */
class SearchPaths {
  private storage: Storage | undefined;
  private _folders: readonly string[] = [];

  get folders(): readonly string[] {
    const storage = deviceServices()?.storage;
    if (storage !== this.storage) {
      this.storage = storage;
      this._folders = stored(storage);
    }
    return this._folders;
  }

  /** From now on, and in later runs. */
  use(folders: readonly string[]): void {
    this.storage = services.storage;
    this._folders = [...new Set(folders)];
    services.storage.set(storageKey, JSON.stringify(this._folders));
  }

  /** The next run looks up the game's own assets only; this one stays as it is. */
  forget(): void {
    services.storage.remove(storageKey);
  }

  /** The address of a bundle's file, if one of the folders has it. */
  find(bundle: string, file: string): string | undefined {
    for (const folder of this.folders) {
      const bytes = services.files.read(`${folder}/bundles/${bundle}/${file}`);
      if (bytes) return addressOf(bytes);
    }
    return undefined;
  }
}

function stored(storage: Storage | undefined): readonly string[] {
  try {
    const folders = JSON.parse(storage?.get(storageKey) ?? '[]');
    return Array.isArray(folders) ? folders.map(String) : [];
  } catch {
    return [];
  }
}

function addressOf(bytes: Uint8Array): string {
  let address = addresses.get(bytes);
  if (!address) {
    address = URL.createObjectURL(new Blob([bytes.slice()]));
    addresses.set(bytes, address);
  }
  return address;
}

export const searchPaths = new SearchPaths();
