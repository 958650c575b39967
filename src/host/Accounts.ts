import { callGame } from '#cfw/bridge/callbacks';
import { packRecord } from '#cfw/bridge/records';
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { random } from '#engine/core/random';
import type { Storage } from '#engine/services/services';
import type { Build } from './builds';

const { Language } = Define;

/** What new players are called, before a number, in the game's language. */
const chefs: Record<string, string> = {
  [Language.EN]: 'Chef ',
  [Language.ZH_CN]: '小厨师',
  [Language.ZH_TW]: '小廚師',
};

/** The player's account on the phone. All sign-in services know the same person, each in its own words. */
export class Accounts {
  /** Testers may have every sign-in fail. */
  refuses = false;

  constructor(
    private readonly storage: Storage,
    private readonly channel: string,
    private readonly build: Build,
  ) {}

  /** The phone's own id. It is also the key to the player's progress: nobody may guess it. */
  get deviceId(): string {
    return this.keep('id', () => {
      const bytes = crypto.getRandomValues(new Uint8Array(16));
      return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
    });
  }

  private get nickname(): string {
    return this.keep('name', () => chefs[i18nMgr.lang]! + random.whole(1000, 10000));
  }

  get isSignedIn(): boolean {
    return this.storage.get(this.signedInKey) !== null;
  }

  private get signedInKey(): string {
    return `signedIn/${this.channel}`;
  }

  signIn(): void {
    if (this.refuses) {
      callGame(this.build.signFaild, '');
      return;
    }
    this.storage.set(this.signedInKey, '1');
    this.tellPlayer();
  }

  /** Tells the game who is signed in. */
  tellPlayer(): void {
    const [id, name, avatar] = [this.deviceId, this.nickname, ''];
    const isGoogle = this.build.signedIn === 'sdk_GooglePlay_onUserInfo';
    const player = isGoogle ? { id, nickname: name, avatar } : { openid: id, name, avatar };
    callGame(this.build.signedIn, packRecord(player));
  }

  private keep(key: string, make: () => string): string {
    const kept = this.storage.get(key) ?? make();
    this.storage.set(key, kept);
    return kept;
  }
}
