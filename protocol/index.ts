// The protocol between the game and its server, for both of them.
export { CMD, CmdNStr } from './commands';
export * from './frames';
export { gameProtos } from './gameProtos';
export * from './messages.gen';
export type { Draft, MessageType } from './messageType';
