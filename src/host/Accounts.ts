/*
 * Plays the sign-in service of one build: it keeps a mark in the storage for a player who has
 * signed in, and answers the game by the callbacks that the build names. An attempt is decided by
 * the switches as they stand after the delay, not at the call.
 */
import { callGame } from '#cfw/bridge/callbacks';
import { packRecord } from '#cfw/bridge/records';
import { clock } from '#engine/core/clock';
import type { Storage } from '#engine/services/services';
import type { Build } from './builds';
import type { Owner } from './Owner';
import type { Switches } from './Switches';

/** The sign-in services of the phone. Each tells in its own words who is signed in. */
export class Accounts {
  constructor(
    private readonly owner: Owner,
    private readonly storage: Storage,
    private readonly switches: Switches,
    private readonly channel: string,
    private readonly build: Build,
  ) {}

  get isSignedIn(): boolean {
    return this.storage.get(this.signedInKey) !== null;
  }

  /**
   * The storage is the same for all channels, so the key holds the channel: signing in on tarko
   * leaves velmo signed out.
   */
  private get signedInKey(): string {
    return `signedIn/${this.channel}`;
  }

  signIn(): void {
    clock.later(this.switches.delay, () => {
      if (this.switches.canSignIn) {
        this.storage.set(this.signedInKey, '1');
        // The mark is already set by now, so a checkLogin made in answer to this finds the player
        // signed in.
        this.tellPlayer();
      } else callGame(this.build.signFaild, '');
    });
  }

  /** Tells the game who is signed in. */
  tellPlayer(): void {
    const { id, name } = this.owner;
    const avatar = '';
    const isGoogle = this.build.signedIn === 'sdk_GooglePlay_onUserInfo';
    const player = isGoogle ? { id, nickname: name, avatar } : { openid: id, name, avatar };
    callGame(this.build.signedIn, packRecord(player));
  }
}
