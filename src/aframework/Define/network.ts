/** Frames between two queued sends of a socket. */
export const NET_WEBSOCKET_SEND_FRAME = 1;

/** Why the game closes a socket. */
export enum NetCloseCode {
  DEFAULT = 3001,
  NOT_REOPEN = 3002,
  HEART_BEAT_TIMEOUT = 3003,
}
