import { CMD } from '#protocol';
import type { Message } from './turn';

// What the server tells a player without being asked and without changing anything.

/** The client shows it and logs out. */
export const shutdown: Message = { cmd: CMD.S2c_Server_shutdown, body: {} };

/** A line that runs across the screen `times` times. */
export function notice(what: string, times = 1, atOnce = false): Message {
  return { cmd: CMD.S2c_Server_notice, body: { what, num: times, atOnce, effects: 0 } };
}
