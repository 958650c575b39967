import { type CMD, CmdNStr } from './commands';
import { gameProtos } from './gameProtos';
import type { GameMessages, Package } from './messages.gen';
import type { Draft, MessageType } from './messageType';

/** The messages by command number: looked up, not searched for, which would take the compiler for ever. */
type CommandMessages = {
  [Name in keyof typeof CMD & keyof GameMessages as (typeof CMD)[Name]]: GameMessages[Name];
};

/** The message that a command carries, with every field filled. */
export type CommandMessage<Command extends CMD> = Command extends keyof CommandMessages
  ? CommandMessages[Command]
  : never;

/** The message type of a command; three commands and all unknown numbers have none. */
export function messageTypeOf(command: number): MessageType<any> | undefined {
  return (gameProtos as Record<string, MessageType<any>>)[CmdNStr[command] ?? ''];
}

export interface Frame {
  header: Package;
  body: Uint8Array;
}

const lengthBytes = 2;

/** One socket message: the header's length in two bytes, the header, the body. */
export function packFrame(header: Draft<Package>, body: Uint8Array): Uint8Array {
  const head = gameProtos.Package.encode(header);
  const frame = new Uint8Array(lengthBytes + head.length + body.length);
  new DataView(frame.buffer).setInt16(0, head.length);
  frame.set(head, lengthBytes);
  frame.set(body, lengthBytes + head.length);
  return frame;
}

/** Takes a frame apart; throws when it is malformed. The body may share the frame's memory. */
export function unpackFrame(frame: Uint8Array): Frame {
  if (frame.length < lengthBytes) throw new RangeError('frame without a header');
  const length = new DataView(frame.buffer, frame.byteOffset).getInt16(0);
  const bodyStart = lengthBytes + length;
  if (length < 0 || bodyStart > frame.length) throw new RangeError(`frame with a header length of ${length}`);
  const header = gameProtos.Package.decode(frame.subarray(lengthBytes, bodyStart));
  return { header, body: frame.subarray(bodyStart) };
}
