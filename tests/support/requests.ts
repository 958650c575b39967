import { readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { CMD } from '#protocol';

const { root } = protobuf.parse(readFileSync('protocol/game.proto', 'utf8'), { keepCase: true });

/** Every request that a game can send, as the protocol's source describes it. */
export const requestTypes = root.nestedArray.filter(
  ({ name }) => name in CMD && name.startsWith('C2s_') && !name.startsWith('C2s_Rsp_'),
) as protobuf.Type[];

interface Draws {
  /** By the kind of a field, such as "string". */
  values: Record<string, () => unknown>;
  /** How many entries a list gets. */
  length?: () => number;
  isLeftOut?: () => boolean;
}

/** A message with drawn values, in the records inside it too. */
export function fill(type: protobuf.Type, draws: Draws): object {
  const { values, length = () => 1, isLeftOut = () => false } = draws;
  const draw = (field: protobuf.Field): unknown =>
    values[field.type]?.() ?? fill(field.resolve().resolvedType as protobuf.Type, draws);
  return Object.fromEntries(
    type.fieldsArray
      .filter(() => !isLeftOut())
      .map((field) => [
        field.name,
        field.repeated ? Array.from({ length: length() }, () => draw(field)) : draw(field),
      ]),
  );
}
