import type { Reader as ByteReader, Writer as ByteWriter } from 'protobufjs';
import protobuf from 'protobufjs/minimal.js';

const { Reader, Writer } = protobuf;

// No number of the game needs more than 53 bits: plain numbers, never Long objects.
(protobuf.util as { Long?: unknown }).Long = undefined;
protobuf.configure();

const wireVarint = 0;
const wireDouble = 1;
const wireBytes = 2;

type Kind = 'whole' | 'text' | 'flag' | 'double' | 'record';

const wireTypes: Record<Kind, number> = {
  whole: wireVarint,
  flag: wireVarint,
  double: wireDouble,
  text: wireBytes,
  record: wireBytes,
};
const defaults: Record<Kind, unknown> = { whole: 0, flag: false, double: 0, text: '', record: null };
const kindMarks: Record<string, Kind> = { $: 'text', '?': 'flag', '%': 'double', '.': 'record' };

type Values = Record<string, any>;

/** One field, as schema.gen.ts writes it: name, "*" for a list, the mark of its kind, "=" and its default. */
class Field {
  readonly name: string;
  readonly list: boolean;
  readonly kind: Kind;
  readonly recordName: string;
  readonly initial: unknown;
  readonly tag: number;

  constructor(text: string, number: number) {
    const [, name, list, mark, recordName, initial] = /^(\w+)(\*?)([$?%.]?)(\w*)(?:=(.+))?$/.exec(text)!;
    this.name = name!;
    this.list = list === '*';
    this.kind = kindMarks[mark!] ?? 'whole';
    this.recordName = recordName!;
    this.initial = initial === undefined ? defaults[this.kind] : Number(initial);
    this.tag = (number << 3) | wireTypes[this.kind];
  }
}

/** Watches that nobody is kept busy with endless lists, also with many short ones inside another. */
class FieldCounter {
  private readonly counts = new Map<Field, number>();

  constructor(private readonly most: number) {}

  add(field: Field): void {
    const count = (this.counts.get(field) ?? 0) + 1;
    if (count > this.most) throw new RangeError(`more than ${this.most} of ${field.name}`);
    this.counts.set(field, count);
  }
}

/** A value to be sent: every field may be left out, in the records inside it too. */
export type Draft<T> = 0 extends 1 & T
  ? any // An unknown message type: comparing drafts of it would never end.
  : T extends readonly (infer Item)[]
    ? Draft<Item>[]
    : T extends object
      ? { [Key in keyof T]?: Draft<T[Key]> | null }
      : T;

/** A message of the protocol: checks and writes plain records, and reads them back with every field filled. */
export class MessageType<T extends object = Values> {
  private parsed?: Field[];

  constructor(
    readonly name: string,
    private readonly text: string,
    private readonly types: Readonly<Record<string, MessageType<any>>>,
  ) {}

  /** A new record with those of the given fields that have a value. */
  create(values: Draft<T> = {} as Draft<T>): Draft<T> {
    const present = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
    return Object.fromEntries(present) as Draft<T>;
  }

  /** What is wrong with a record, or null. */
  verify(values: Draft<T>): string | null {
    if (typeof values !== 'object' || values === null) return `${this.name}: record expected`;
    for (const field of this.fields) {
      const value = (values as Values)[field.name];
      if (value === undefined || value === null) continue;
      if (field.list && !Array.isArray(value)) return `${this.name}.${field.name}: list expected`;
      for (const item of field.list ? value : [value]) {
        const problem = this.verifyItem(field, item);
        if (problem) return problem;
      }
    }
    return null;
  }

  /** The bytes of a record that `verify` accepts. Fields without a value are left out. */
  encode(values: Draft<T>): Uint8Array {
    const writer = Writer.create();
    this.write(values as Values, writer);
    return writer.finish();
  }

  /** A plain record with every field filled; throws when the bytes are no such message, or a field comes more often. */
  decode(bytes: Uint8Array, mostOfAField?: number): T {
    const reader = Reader.create(bytes);
    const counter = mostOfAField === undefined ? undefined : new FieldCounter(mostOfAField);
    return this.read(reader, reader.len, counter) as T;
  }

  encodeDelimited(values: Draft<T>): Uint8Array {
    return Writer.create().bytes(this.encode(values)).finish();
  }

  decodeDelimited(bytes: Uint8Array): T {
    return this.decode(Reader.create(bytes).bytes());
  }

  private get fields(): Field[] {
    this.parsed ??= this.text ? this.text.split(' ').map((field, index) => new Field(field, index + 1)) : [];
    return this.parsed;
  }

  private verifyItem(field: Field, value: unknown): string | null {
    const where = `${this.name}.${field.name}`;
    switch (field.kind) {
      case 'whole':
        return Number.isSafeInteger(value) ? null : `${where}: whole number expected`;
      case 'double':
        return typeof value === 'number' ? null : `${where}: number expected`;
      case 'text':
        return typeof value === 'string' ? null : `${where}: text expected`;
      case 'flag':
        return typeof value === 'boolean' ? null : `${where}: flag expected`;
      case 'record':
        return this.types[field.recordName]!.verify(value as Values);
    }
  }

  private write(values: Values, writer: ByteWriter): void {
    for (const field of this.fields) {
      const value = values[field.name];
      if (value === undefined || value === null) continue;
      if (field.list) for (const item of value) this.writeItem(field, item, writer);
      else this.writeItem(field, value, writer);
    }
  }

  private writeItem(field: Field, value: any, writer: ByteWriter): void {
    writer.uint32(field.tag);
    switch (field.kind) {
      case 'whole':
        writer.int64(value);
        break;
      case 'double':
        writer.double(value);
        break;
      case 'text':
        writer.string(value);
        break;
      case 'flag':
        writer.bool(value);
        break;
      case 'record':
        this.types[field.recordName]!.write(value, writer.fork());
        writer.ldelim();
    }
  }

  private read(reader: ByteReader, end: number, counter?: FieldCounter): Values {
    const { fields } = this;
    const values: Values = {};
    for (const field of fields) values[field.name] = field.list ? [] : field.initial;
    while (reader.pos < end) {
      const tag = reader.uint32();
      const field = fields[(tag >>> 3) - 1];
      if (field?.tag === tag) {
        const value = this.readItem(field, reader, end, counter);
        if (field.list) values[field.name].push(value);
        else values[field.name] = value;
      } else if (field?.list && (tag & 7) === wireBytes) {
        // A list of numbers or flags may also come packed into one block.
        const packedEnd = blockEnd(reader, end);
        while (reader.pos < packedEnd)
          values[field.name].push(this.readItem(field, reader, packedEnd, counter));
      } else {
        reader.skipType(tag & 7);
      }
    }
    if (reader.pos !== end) throw new RangeError(`${this.name}: a field runs over the end`);
    return values;
  }

  private readItem(field: Field, reader: ByteReader, end: number, counter?: FieldCounter): unknown {
    counter?.add(field);
    switch (field.kind) {
      case 'whole': {
        const value = Number(reader.int64());
        if (!Number.isSafeInteger(value))
          throw new RangeError(`${this.name}.${field.name}: number too large`);
        return value;
      }
      case 'double':
        return reader.double();
      case 'text':
        return reader.string();
      case 'flag':
        return reader.bool();
      case 'record':
        return this.types[field.recordName]!.read(reader, blockEnd(reader, end), counter);
    }
  }
}

/** Reads the length of a block and returns where it ends, which must lie within its surroundings. */
function blockEnd(reader: ByteReader, limit: number): number {
  const end = reader.uint32() + reader.pos;
  if (end > limit) throw new RangeError('a block runs over the end');
  return end;
}
