/*
 * Turns the text of the protocol definition into two TypeScript sources: interfaces for the
 * compiler, and a compact schema that is parsed at run time. Both come from the same list of
 * messages, which keeps their names in step.
 */
import protobuf from 'protobufjs';

const note = '// Generated from game.proto by generate.ts.\n';

/**
 * These marks must match `kindMarks` in messageType.ts, where no mark means a whole number. A
 * further scalar type needs an entry in both maps here, or it is taken for the name of a message.
 */
const marks: Record<string, string> = { int64: '', string: '$', bool: '?', double: '%' };
const typeNames: Record<string, string> = {
  int64: 'number',
  string: 'string',
  bool: 'boolean',
  double: 'number',
};

/** The contents of the generated files by name. */
export function generatedFiles(schema: string): Record<string, string> {
  // `keepCase` leaves field names as they are written instead of turning them into camel case. The
  // other option lets "//" comments through to the interfaces as well.
  const { root } = protobuf.parse(schema, { keepCase: true, alternateCommentMode: true });
  // Only messages at the top level are taken, not those declared inside another.
  const types = root.nestedArray.filter((entry) => entry instanceof protobuf.Type);
  return {
    'messages.gen.ts': `${note}\n${types.map(describe).join('\n')}\n${listTypes(types)}`,
    'schema.gen.ts': `${note}export const schema = \`\n${types.map(compact).join('\n')}\`;\n`,
  };
}

function describe(type: protobuf.Type): string {
  const fields = type.fieldsArray.map(
    (field) => `${comment(field, '  ')}  ${field.name}: ${typeOf(field)};\n`,
  );
  const body = fields.length > 0 ? `{\n${fields.join('')}}` : '{}';
  return `${comment(type, '')}export interface ${type.name} ${body}\n`;
}

function comment({ comment }: protobuf.ReflectionObject, indent: string): string {
  return comment ? `${indent}/** ${comment} */\n` : '';
}

/**
 * A single record may be null, because decoding leaves null where none was sent. Lists start empty
 * and scalars have a default, so neither needs it: a repeated int64 becomes number[], a lone
 * Package becomes Package | null.
 */
function typeOf({ type, repeated }: protobuf.Field): string {
  const name = typeNames[type] ?? type;
  if (repeated) return `${name}[]`;
  return type in typeNames ? name : `${name} | null`;
}

function listTypes(types: protobuf.Type[]): string {
  const entries = types.map(({ name }) => `  ${name}: ${name};\n`).join('');
  return `/** Every message by its name. */\nexport interface GameMessages {\n${entries}}\n`;
}

/** One line per message in the form that MessageType reads: small, since every player downloads it. */
function compact(type: protobuf.Type): string {
  const fields = type.fieldsArray.map((field, index) => {
    // The schema holds no field numbers. The reader counts positions from 1, so the third field
    // declared must have number 3, or bytes would land in the wrong field.
    if (field.id !== index + 1)
      throw new Error(`${type.name}.${field.name}: field numbers must have no gaps`);
    // The reader passes a default through `Number`, so it has to be numeric.
    const initial = field.options?.default;
    const list = field.repeated ? '*' : '';
    // A repeated string "names" becomes "names*$", an int64 "level" with default 1 becomes
    // "level=1". The empty mark of int64 must survive, which `??` allows and `||` would not.
    return `${field.name}${list}${marks[field.type] ?? `.${field.type}`}${initial === undefined ? '' : `=${initial}`}`;
  });
  // A message without fields is just its name, which the reader takes as an empty field list.
  return [type.name, ...fields].join(' ');
}
