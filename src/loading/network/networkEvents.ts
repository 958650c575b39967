import type { eEventGameNet, MjInitConfig } from '#globals/MjInitConfig';
import type { ServerMessage } from './ServerMessage';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** The game server has let the player in. */
    NetLoginSuccess: object;
    NetDealBufferMessage: ServerMessage;
  }
  interface ModelEvents {
    /** The game server's connection. */
    [MjInitConfig.EventNetId]: { code: eEventGameNet };
  }
}
