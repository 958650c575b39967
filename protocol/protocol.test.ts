/*
 * Checks the message codecs and the frame format against protobufjs, which parses game.proto at
 * load time and serves as the independent reference. Sample records are derived from the parsed
 * field types, so the round-trip test covers new top-level messages without edits. The remaining
 * tests use hand-written bytes to pin down defaults, omitted fields, refused values, malformed
 * input and the frame layout.
 */
import { readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { expect, test } from 'vitest';
import { generatedFiles } from './generatedFiles';
import {
  CMD,
  CmdNStr,
  type CommandMessage,
  gameProtos,
  messageTypeOf,
  packFrame,
  unpackFrame,
} from './index';

/**
 * The path is relative to the working directory, so the tests must be started from the folder that
 * contains protocol.
 */
const schema = readFileSync('protocol/game.proto', 'utf8');
/**
 * Without keepCase, protobufjs would turn names such as mail_id into camel case and the records
 * would no longer match.
 */
const { root } = protobuf.parse(schema, { keepCase: true });
const types = root.nestedArray.filter((entry) => entry instanceof protobuf.Type);
const bytes = (...values: number[]) => new Uint8Array(values);

/** A record with a value in every field, two entries in every list. */
function sample(type: protobuf.Type, seed = 1): Record<string, unknown> {
  const value = (field: protobuf.Field, number: number) => {
    if (field.type === 'string') return `云杉 ${number}`;
    if (field.type === 'bool') return number % 2 === 0;
    if (field.type === 'double') return number / 20;
    // The remainder picks small, negative, beyond 31 bits or near the 53-bit limit: 8 gives 8, 9
    // gives -9, 10 gives 2100020011 and 7 gives 2 ** 53 - 7.
    if (field.type === 'int64') return [number, -number, 2100020001 + number, 2 ** 53 - number][number % 4];
    // The field's number seeds the nested record. This recursion ends only while no message
    // contains itself, directly or through others.
    return sample(field.resolve().resolvedType as protobuf.Type, number);
  };
  const entries = type.fieldsArray.map((field, index) => {
    const number = seed * 7 + index;
    return [
      field.name,
      field.repeated ? [value(field, number), value(field, number + 1)] : value(field, number),
    ];
  });
  return Object.fromEntries(entries);
}

test('the generated files are those of game.proto', () => {
  for (const [name, text] of Object.entries(generatedFiles(schema))) {
    expect(readFileSync(`protocol/${name}`, 'utf8'), name).toBe(text);
  }
});

test('every command has its number and, but for three, its message', () => {
  expect(CmdNStr).toHaveLength(242);
  expect([CMD.C2s_Video_ad_report, CMD.C2s_Rsp_Heartbeat, CMD.C2s_Rsp_Get_StarLevel_Reward]).toEqual([
    31, 48, 241,
  ]);
  expect(CMD[47]).toBe('C2s_Heartbeat');
  expect(CmdNStr.filter((_, command) => !messageTypeOf(command))).toEqual([
    'C2s_Active_data',
    'C2s_Rsp_Active_data',
    'S2c_Mail_sync',
  ]);
  // With 242 names the last number is 241, so these two lie just outside either end.
  expect([messageTypeOf(-1), messageTypeOf(242)]).toEqual([undefined, undefined]);
  expect(Object.keys(gameProtos)).toHaveLength(302);
});

test('every message is written and read as any other reader of game.proto does it', () => {
  for (const type of types) {
    const ours = gameProtos[type.name as keyof typeof gameProtos];
    const record = sample(type);
    expect(ours.verify(record), type.name).toBeNull();
    const encoded = ours.encode(record);
    expect(Buffer.from(encoded)).toEqual(Buffer.from(type.encode(record).finish()));
    expect(ours.decode(encoded)).toEqual(record);
    expect(ours.decodeDelimited(ours.encodeDelimited(record))).toEqual(record);
    // Decoding no bytes yields pure defaults; the options spell out empty lists and turn 64-bit
    // values into plain numbers.
    const empty = type.toObject(type.decode(bytes()), { defaults: true, arrays: true, longs: Number });
    expect(ours.decode(bytes())).toEqual(empty);
  }
});

test('a decoded record is filled, plain and its own', () => {
  // Byte 8 is the tag of field 1 as a varint, so only result is sent; landId then shows its
  // declared default of 1.
  const read = () => gameProtos.C2s_Rsp_Plant_seed.decode(bytes(8, 0));
  expect(read()).toEqual({ result: 0, msg: '', blockInfo: null, landId: 1, overlay: false });
  const first: CommandMessage<CMD.C2s_Rsp_Mails> = gameProtos.C2s_Rsp_Mails.decode(bytes());
  // Changing one decoded list must not leak into the defaults of the next record.
  first.mails.push(gameProtos.Mail.decode(bytes()));
  expect(gameProtos.C2s_Rsp_Mails.decode(bytes()).mails).toEqual([]);
});

test('fields without a value are not written, and zero is one', () => {
  const { C2s_Guest_Order_Over: over, C2s_Rsp_Seven_sign: signed } = gameProtos;
  expect(over.encode({ pos_id: 0, hid: undefined, staff_run: null })).toEqual(over.encode({ pos_id: 0 }));
  expect(over.create({ pos_id: 0, hid: undefined, staff_run: null })).toEqual({ pos_id: 0 });
  expect([...signed.encode({ result: 0 })]).toEqual([8, 0]);
});

test('verify refuses values of another kind', () => {
  const { C2s_Read_mail, C2s_Use_goods, C2s_Set_factory, C2s_Use_gift_code, C2s_Heartbeat } = gameProtos;
  expect(C2s_Read_mail.verify({ mail_id: '7' as any })).toContain('C2s_Read_mail.mail_id');
  // A fraction, NaN and the first integer past the safe range are all refused.
  for (const mail_id of [1.5, Number.NaN, 2 ** 53]) expect(C2s_Read_mail.verify({ mail_id })).not.toBeNull();
  expect(C2s_Use_goods.verify({ good: { id: 1, num: true as any } })).toContain('Goods.num');
  expect(C2s_Set_factory.verify({ setting: 5 as any })).toContain('list');
  expect(C2s_Use_gift_code.verify({ code: 5 as any })).not.toBeNull();
  expect(C2s_Heartbeat.verify({ anything: 1 } as any)).toBeNull();
});

test('unknown fields are skipped and packed lists are read', () => {
  const { C2s_Set_factory, C2s_Get_bag_info } = gameProtos;
  expect(C2s_Get_bag_info.decode(bytes(8, 1, 18, 1, 65))).toEqual({});
  // The packed run of 3 bytes holds 1 and 300 (172, 2 is 44 + 2 * 128), the unpacked 7 is appended
  // to the same list, and 250, 1 is the tag of unknown field 31 with length 0.
  expect(C2s_Set_factory.decode(bytes(10, 3, 1, 172, 2, 8, 7, 250, 1, 0))).toEqual({ setting: [1, 300, 7] });
});

// In the second case the inner record is 2 bytes long, but 200 has its continuation bit set, so
// the number would run past the record's end.
test.each([
  ['a text longer than the message', gameProtos.C2s_Use_gift_code, [10, 5, 65]],
  ['a record longer than the one around it', gameProtos.C2s_Use_goods, [10, 2, 8, 200, 1]],
  ['a number that ends early', gameProtos.C2s_Read_mail, [8, 200]],
  ['a number beyond 53 bits', gameProtos.C2s_Read_mail, [8, 255, 255, 255, 255, 255, 255, 255, 127]],
  ['a field without a value', gameProtos.C2s_Read_mail, [8]],
  ['an unknown wire type', gameProtos.C2s_Read_mail, [15]],
] as const)('decode refuses %s', (_, type, body) => {
  expect(() => type.decode(bytes(...body))).toThrow();
});

test('frames carry the header length, the header and the body', () => {
  const frame = packFrame({ type: CMD.C2s_Heartbeat, session: 1, req: true }, bytes());
  // Two bytes give the header length, high byte first; the 6 header bytes hold type 47, session 1
  // and req true.
  expect([...frame]).toEqual([0x00, 0x06, 0x08, 0x2f, 0x10, 0x01, 0x18, 0x01]);
  // The subarray starts at offset 1 of its buffer, so an unpackFrame that ignored the view's
  // offset would fail here.
  const inside = new Uint8Array([9, ...packFrame({ type: 193 }, bytes(10, 1, 65))]).subarray(1);
  const { header, body } = unpackFrame(inside);
  expect([header, [...body]]).toEqual([{ type: 193, session: 0, req: false }, [10, 1, 65]]);
  // In turn: no length, half a length, a header shorter than announced (twice), and a header that
  // ends after a tag.
  for (const broken of [[], [0], [0, 5, 8, 47], [255, 255, 8, 47], [0, 1, 8]]) {
    expect(() => unpackFrame(bytes(...broken)), `${broken}`).toThrow();
  }
});
