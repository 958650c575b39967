import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';

/**
 * The base of the models that talk to the game server. They reach each other through `gd`, never through fields of
 * their own: the tear-down of a model takes along every component that its fields hold. Only parts of one model, which
 * end together, may hold each other.
 */
export class FrameBase extends BaseNoOnLoadMgr {
  get network(): NetworkMgr {
    return NetworkMgr.gateNet;
  }

  /** Hears every message of the game server. A model takes the commands that it owns and leaves the others alone. */
  cnetDealBufferMessage(_message: ServerMessage): void {}
}
