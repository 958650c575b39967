import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { random } from '#engine/core/random';
import type { Storage } from '#engine/services/services';

const { Language } = Define;

/** What new players are called, before a number, in the game's language. */
const chefs: Record<string, string> = {
  [Language.EN]: 'Chef ',
  [Language.ZH_CN]: '小厨师',
  [Language.ZH_TW]: '小廚師',
};

/** Whose phone it is. All sign-in services know the same person. */
export class Owner {
  constructor(private readonly storage: Storage) {}

  /** The phone's own id. It is also the key to the player's progress: nobody may guess it. */
  get id(): string {
    return this.keep('id', () => {
      const bytes = crypto.getRandomValues(new Uint8Array(16));
      return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    });
  }

  get name(): string {
    return this.keep('name', () => chefs[i18nMgr.lang]! + random.whole(1000, 10000));
  }

  private keep(key: string, make: () => string): string {
    const kept = this.storage.get(key) ?? make();
    this.storage.set(key, kept);
    return kept;
  }
}
