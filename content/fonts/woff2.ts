/*
 * Packs letters into a WOFF2 font. `writeFont` sorts them by code, puts an empty glyph in front
 * and rounds the outlines to the grid; `tablesOf` then builds the tables from these parallel
 * lists. The tables are joined and compressed as one stream, behind a header and a directory of
 * their lengths. Glyph numbers are positions in the sorted list, so outlines, widths and codes
 * must stay in step.
 */
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { Bytes } from './bytes';
import { dotsOf, drawGlyphs, type GlyphDots } from './glyphs';
import type { Letter } from './source';

export interface FontNames {
  family: string;
  copyright: string;
  license: string;
}

/** Vertical measures in thousandths of the size. */
export interface VerticalMetrics {
  ascent: number;
  descent: number;
}

/** The format's numbers of the tables, which stand for their names. */
const tableNumbers = {
  cmap: 0,
  head: 1,
  hhea: 2,
  hmtx: 3,
  maxp: 4,
  name: 5,
  'OS/2': 6,
  post: 7,
  glyf: 10,
  loca: 11,
} as const;
type Table = keyof typeof tableNumbers;

/** Characters to glyphs, in ranges of neighbouring codes whose glyphs are neighbours too. */
function characterMap(codes: readonly number[]): Buffer {
  // The codes must ascend without duplicates and stay below 0xffff, as the fields have 16 bits.
  // Glyph 0 is the missing one, hence `i + 1`: codes 65, 66, 67 and 97 give the range 65 to 67
  // from glyph 1, and 97 with glyph 4.
  const ranges: { from: number; to: number; glyph: number }[] = [];
  codes.forEach((code, i) => {
    const last = ranges.at(-1);
    if (last && last.to + 1 === code) last.to = code;
    else ranges.push({ from: code, to: code, glyph: i + 1 });
  });
  // The format demands a last range that ends at 0xffff; it leads to the missing glyph.
  ranges.push({ from: 0xffff, to: 0xffff, glyph: 0 });
  const count = ranges.length;
  const power = 2 ** Math.floor(Math.log2(count));
  // The first numbers help a binary search: five ranges give 10, 8, 2 and 2. A glyph is found by
  // adding a difference to the code modulo 65536, so 97 with glyph 4 stores -93. The zeros at the
  // end say that no separate glyph list is used.
  const table = new Bytes()
    .u16(count * 2, power * 2, Math.log2(power), (count - power) * 2)
    .u16(...ranges.map((range) => range.to), 0, ...ranges.map((range) => range.from))
    .u16(...ranges.map((range) => range.glyph - range.from), ...ranges.map(() => 0)).buffer;
  const head = new Bytes()
    .u16(0, 1, 3, 1)
    .u32(12)
    .u16(4, table.length + 6, 0).buffer;
  return Buffer.concat([head, table]);
}

function nameTable(names: FontNames): Buffer {
  const texts: [number, string][] = [
    [0, names.copyright],
    [1, names.family],
    [2, 'Regular'],
    [4, names.family],
    [6, names.family.replaceAll(' ', '')],
    [13, names.license],
  ];
  const storage: Buffer[] = [];
  const records = new Bytes().u16(0, texts.length, 6 + texts.length * 12);
  let offset = 0;
  for (const [id, text] of texts) {
    // Names are stored as big-endian UTF-16, which Buffer cannot encode directly, so the bytes are
    // swapped. Lengths and offsets count bytes, not characters.
    const encoded = Buffer.from(text, 'utf16le').swap16();
    records.u16(3, 1, 0x409, id, encoded.length, offset);
    offset += encoded.length;
    storage.push(encoded);
  }
  return Buffer.concat([records.buffer, ...storage]);
}

/** A length in pieces of seven bits. */
function base128(value: number): number[] {
  // The highest piece comes first, and all but the last carry the top bit: 300 becomes 0x82, 0x2c.
  // Zero still takes one byte.
  const pieces = [value & 0x7f];
  for (let rest = value >>> 7; rest > 0; rest >>>= 7) pieces.unshift((rest & 0x7f) | 0x80);
  return pieces;
}

function tablesOf(
  glyphs: readonly GlyphDots[],
  advances: readonly number[],
  codes: readonly number[],
  names: FontNames,
  metrics: VerticalMetrics,
  unitsPerEm: number,
): Record<Exclude<Table, 'loca'>, Buffer> {
  const boxes = glyphs.map((contours) => {
    const dots = contours.flat();
    // Spaces and the missing glyph have no dots, and the minimum of nothing would be Infinity.
    if (!dots.length) return [0, 0, 0, 0] as const;
    const xs = dots.map((dot) => dot.x);
    const ys = dots.map((dot) => dot.y);
    return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)] as const;
  });
  const [left, bottom, right, top] = [
    Math.min(...boxes.map((box) => box[0])),
    Math.min(...boxes.map((box) => box[1])),
    Math.max(...boxes.map((box) => box[2])),
    Math.max(...boxes.map((box) => box[3])),
  ];
  const ascent = Math.round((metrics.ascent * unitsPerEm) / 1000);
  // The descent comes in as a positive depth. It is negated where the tables want a position below
  // the baseline.
  const descent = Math.round((metrics.descent * unitsPerEm) / 1000);
  const sides = Buffer.concat(boxes.map((box, i) => new Bytes().u16(advances[i]!, box[0]).buffer));
  const most = (count: (contours: GlyphDots) => number) => Math.max(...glyphs.map(count));
  // The order of these keys is the order of both directory and data, which a reader matches by
  // position. `glyf` stays last so that the entry for `loca` follows it directly.
  return {
    cmap: characterMap(codes),
    head: new Bytes()
      .u16(1, 0)
      .u32(0x10000, 0, 0x5f0f3cf5)
      .u16(3, unitsPerEm)
      .u32(0, 0, 0, 0)
      .u16(left, bottom, right, top, 0, 8, 2, 1, 0).buffer,
    hhea: new Bytes()
      .u16(1, 0, ascent, -descent, 0, Math.max(...advances), 0, 0, right, 1, 0, 0, 0, 0, 0, 0, 0)
      .u16(glyphs.length).buffer,
    hmtx: sides,
    maxp: new Bytes()
      .u32(0x10000)
      .u16(
        glyphs.length,
        most((contours) => contours.flat().length),
        most((contours) => contours.length),
      )
      .u16(0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0).buffer,
    name: nameTable(names),
    'OS/2': new Bytes()
      .u16(4, unitsPerEm, 400, 5, 0)
      .u16(...Array.from({ length: 10 }, () => unitsPerEm / 10), 0)
      .u8(2, 0, 5, 0, 0, 0, 0, 0, 0, 0)
      .u32(0, 0, 0, 0)
      .text('SPRK')
      .u16(0x40, codes[0]!, codes.at(-1)!, ascent, -descent, 0, ascent, descent)
      .u32(0, 0)
      .u16(unitsPerEm * 0.48, unitsPerEm * 0.7, 0, 32, 1).buffer,
    post: new Bytes()
      .u32(0x30000, 0)
      .u16(-unitsPerEm / 10, unitsPerEm / 20)
      .u32(0, 0, 0, 0, 0).buffer,
    glyf: drawGlyphs(glyphs),
  };
}

/**
 * A font file of these letters for browsers, without kerning, so that a text is as wide as its letters together.
 * `unitsPerEm` is the fineness of its grid. Written by hand, since a library took four times the processor time.
 */
export async function writeFont(
  letters: ReadonlyMap<string, Letter>,
  names: FontNames,
  metrics: VerticalMetrics,
  unitsPerEm: number,
): Promise<Buffer> {
  const scale = unitsPerEm / 1000;
  const entries = [...letters].map(([character, letter]) => ({ code: character.codePointAt(0)!, letter }));
  entries.sort((a, b) => a.code - b.code);
  const missing: Letter = { advance: 500, outline: [] };
  const all = [missing, ...entries.map((entry) => entry.letter)];
  // Contours left with fewer than three dots enclose no area and are dropped. A letter that loses
  // all of them stays as an empty glyph, so the numbering holds.
  const glyphs = all.map((letter) =>
    letter.outline.map((contour) => dotsOf(contour, scale)).filter((dots) => dots.length > 2),
  );
  const advances = all.map((letter) => Math.round(letter.advance * scale));
  const codes = entries.map((entry) => entry.code);
  const tables = tablesOf(glyphs, advances, codes, names, metrics, unitsPerEm);

  const directory = new Bytes();
  for (const [name, data] of Object.entries(tables)) {
    directory.u8(tableNumbers[name as Table], ...base128(data.length));
    // Outlines are stored in the format's own way; the reader makes their index anew.
    if (name === 'glyf') {
      // `loca` has no data of its own, hence the length 0 at the end. Its unpacked size is four
      // bytes for each glyph and one more, matching the long offsets announced in `head`.
      directory.u8(...base128(data.length), tableNumbers.loca, ...base128((all.length + 1) * 4), 0);
    }
  }
  const plain = Buffer.concat(Object.values(tables));
  // The highest quality would take fifteen times as long for a twentieth less.
  const packed = await promisify(brotliCompress)(plain, {
    params: {
      [constants.BROTLI_PARAM_QUALITY]: 9,
      [constants.BROTLI_PARAM_MODE]: constants.BROTLI_MODE_FONT,
      [constants.BROTLI_PARAM_SIZE_HINT]: plain.length,
    },
  });
  // The header below takes 48 bytes. The padding fills the file up to a multiple of four and is 0
  // when it already is one.
  const length = 48 + directory.length + packed.length;
  const padding = (4 - (length % 4)) % 4;
  // One more than the tables built here, because `loca` has an entry in the directory too.
  const tableCount = Object.keys(tables).length + 1;
  // An estimate of the unpacked font's size, not an exact sum.
  const unpacked = 12 + tableCount * 16 + plain.length * 2;
  const header = new Bytes()
    .text('wOF2')
    .u32(0x10000, length + padding)
    .u16(tableCount, 0)
    .u32(unpacked, packed.length)
    .u16(1, 0)
    .u32(0, 0, 0, 0, 0);
  return Buffer.concat([header.buffer, directory.buffer, packed, Buffer.alloc(padding)]);
}
