/*
 * Turns the compact schema into one message type per line, once, when the module loads. Fields are
 * parsed later, when a type is first used.
 */
import type { GameMessages } from './messages.gen';
import { MessageType } from './messageType';
import { schema } from './schema.gen';

type MessageTypes = { readonly [Name in keyof GameMessages]: MessageType<GameMessages[Name]> };

/** Every message type by its name. */
export const gameProtos: MessageTypes = readSchema();

function readSchema(): MessageTypes {
  // Without a prototype, an unknown name gives undefined, never something inherited such as
  // "constructor".
  const types: Record<string, MessageType<any>> = Object.create(null);
  for (const line of schema.trim().split('\n')) {
    const [name] = line.split(' ', 1) as [string];
    // All types share this map while it is still being filled. Records are looked up by name only
    // when used, so messages may refer to later ones or to themselves.
    types[name] = new MessageType(name, line.slice(name.length + 1), types);
  }
  return types as unknown as MessageTypes;
}
