import type { CMD, GameMessages } from '#protocol';

/** What the game server says: a command, and the message that it carries. A switch over `cmd` knows the type of `data`. */
export type ServerMessage = {
  [Name in keyof GameMessages & keyof typeof CMD]: { cmd: (typeof CMD)[Name]; data: GameMessages[Name] };
}[keyof GameMessages & keyof typeof CMD];
