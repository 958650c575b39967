import { clock } from '#engine/core/clock';
import type { HostValue } from './HostBridge';

/** The host calls the game back through global functions, which it knows by name. */
export type CallbackName = `sdk_${string}` | `native_${string}`;

type Callback = (...values: any[]) => void;

const globals = globalThis as unknown as Partial<Record<CallbackName, Callback>>;

/** The game's side: from now on the host reaches the function; an earlier one of that name is replaced. */
export const onHostCall = (name: CallbackName, callback: Callback): void => {
  globals[name] = callback;
};

/** The host's side: calls on a later turn, when the game's own call has returned, and only what the game has defined. */
export const callGame = (name: CallbackName, ...values: HostValue[]): void => {
  clock.later(0, () => globals[name]?.(...values));
};
