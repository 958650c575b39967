/*
 * Checks the GIF decoder and the player on tiny files built by hand, plus one from a real encoder.
 * `gifOf` turns rows of digits into a file and `look` turns decoded pixels back into such rows, so
 * expectations read like the input. The player test sends a file through the shared `GIFCache` and
 * steps the engine by hand.
 */
import sharp from 'sharp';
import { afterEach, expect, it } from 'vitest';
import { engine, Node, type Picture, Sprite, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { CCGIF } from './CCGIF';
import { GIF } from './GIF';
import { GIFCache } from './GIFCache';

afterEach(() => engine.root.clearChildren());

interface Image {
  /** Colours 1 to 3; 0 is clear. */
  rows: string[];
  at?: [x: number, y: number];
  disp?: number;
  interlaced?: boolean;
}

/** A file of 4 × 4 whose images last 0.1 s each and are written without compression. */
function gifOf(...images: Image[]): Uint8Array {
  const short = (value: number): number[] => [value & 255, value >> 8];
  // Black, red, green and blue: an index of 1 to 3 has its 255 at channel index - 1, which `look`
  // relies on.
  const colors = [0, 0, 0, 255, 0, 0, 0, 255, 0, 0, 0, 255];
  const written = images.flatMap(({ rows, at = [0, 0], disp = 1, interlaced }) => {
    // The table is cleared before each colour, so that all codes keep three bits.
    const codes = [...[...rows.join('')].flatMap((color) => [4, Number(color)]), 5];
    // The first code belongs in the lowest bits of the first byte, so codes are joined backwards
    // and the bytes reversed afterwards. A single "1" gives codes 4, 1, 5, the bits 101001100, and
    // the bytes 0x4c, 0x01.
    const bits = codes
      .map((code) => code.toString(2).padStart(3, '0'))
      .reverse()
      .join('');
    const bytes = (bits.padStart(Math.ceil(bits.length / 8) * 8, '0').match(/.{8}/g) ?? []).reverse();
    const place = [...at, rows[0]!.length, rows.length].flatMap(short);
    // The lowest bit of the packed byte makes index 0 transparent; `disp` sits above it, so 2
    // gives 9.
    const control = [0x21, 0xf9, 4, (disp << 2) | 1, 10, 0, 0, 0];
    const data = [2, bytes.length, ...bytes.map((byte) => Number.parseInt(byte, 2)), 0];
    return [...control, 0x2c, ...place, interlaced ? 64 : 0, ...data];
  });
  // 0x81 announces a table of 4 colours. Head and table take 13 + 12 bytes, so the first image's
  // control block begins at byte 25.
  const head = [...Buffer.from('GIF89a'), 4, 0, 4, 0, 0x81, 0, 0];
  return new Uint8Array([...head, ...colors, ...written, 0x3b]);
}

/** The pixels as `gifOf` takes them. */
function look({ width, sheet }: Picture): string[] {
  const { data } = sheet.pixels!;
  const colors = Array.from({ length: data.length / 4 }, (_, i) =>
    data[i * 4 + 3] === 0 ? 0 : data.subarray(i * 4, i * 4 + 3).indexOf(255) + 1,
  );
  return colors.join('').match(new RegExp(`.{${width}}`, 'g')) ?? [];
}

function decode(bytes: Uint8Array): string[][] | string {
  // Stays "no answer" unless the callback runs before `handle` returns.
  let result: string[][] | string = 'no answer';
  new GIF().handle(bytes, (error, frames) => {
    result = error?.message ?? frames!.spriteFrames.map(look);
  });
  return result;
}

// Expected pictures have the size of the first image, not the 4 × 4 of the file. In the last case
// the stored rows go to rows 0, 4, 2, 1 and 3.
it.each<[string, Image[], string[]]>([
  ['is laid over the one before', [{ rows: ['11', '11'] }, { rows: ['20'], at: [0, 1] }], ['11', '21']],
  ['replaces the one before', [{ rows: ['11', '11'] }, { rows: ['2'], at: [1, 0], disp: 2 }], ['02', '00']],
  ['replaces it when mostly clear', [{ rows: ['11', '11'] }, { rows: ['20', '02'], disp: 3 }], ['20', '02']],
  ['is cut at the edge', [{ rows: ['11', '11'] }, { rows: ['22', '22'], at: [1, 1] }], ['11', '12']],
  ['comes in passes', [{ rows: ['1', '2', '3', '1', '2'], interlaced: true }], ['1', '1', '3', '2', '2']],
])('an image %s', (_, images, expected) => {
  expect(decode(gifOf(...images)).at(-1)).toEqual(expected);
});

it('reads what an encoder has packed', async () => {
  const [width, height] = [80, 60];
  // At most 32 opaque colours fit a GIF's palette, so without dithering the pixels can be compared
  // byte for byte.
  const pixels = Buffer.from(
    Array.from({ length: width * height }, (_, i) => [i & 192, (i * i) & 192, i % 7 ? 0 : 255, 255]).flat(),
  );
  const bytes = await sharp(pixels, { raw: { width, height, channels: 4 } })
    .gif({ dither: 0 })
    .toBuffer();
  new GIF().handle(bytes, (_error, frames) => {
    expect(Buffer.from(frames!.spriteFrames[0]!.sheet.pixels!.data).equals(pixels)).toBe(true);
  });
});

it('takes what there is of a broken file, and refuses a damaged one', () => {
  const whole = gifOf({ rows: ['11', '22'] });
  // The cut leaves two of the four data bytes: 16 bits hold the codes 4, 1, 4, 1, 4, hence two
  // pixels, and the rest stays clear.
  expect(decode(whole.subarray(0, -4))).toEqual([['11', '00']]);
  expect(decode(whole.subarray(0, 25))).toBe('gif加载失败,帧长度为0');
  const changed = (at: number, value: number) => whole.with(at, value);
  // Byte 27 is the length of the control block, which has to be 4. Damage like this is thrown,
  // whereas a file without frames gets its error through the callback.
  expect(() => decode(changed(27, 5))).toThrow('解析出错');
  // This is the first data byte; its low bits now give code 1 before any clear code has set up the
  // table.
  expect(() => decode(changed(whole.length - 6, 1))).toThrow('LZW解析出错');
  // The high bytes of width and height: both become 2 + 255 × 256 = 65282.
  expect(() => decode(changed(39, 255).with(41, 255))).toThrow('解析出错');
});

it('plays once, or over and over', async () => {
  const bytes = gifOf({ rows: ['1'] }, { rows: ['2'] });
  const services = headlessServices();
  services.http.download = (_url, _progress, done) => {
    done(bytes);
    return () => {};
  };
  useServices(services);
  const node = new Node('gif');
  engine.root.append(node);
  const player = node.add(CCGIF);
  player.loadUrl('http://example.test/wave.gif');
  // Lets the promises of the cache run out, so that the frames have reached the player.
  await new Promise(setImmediate);
  const shown = (): string => look(node.get(Sprite)!.picture!)[0]!;
  const seen = (): string[] =>
    [0, 1, 2, 3].map(() => {
      // Read before the step, as each step of 0.1 s lasts exactly one frame.
      const now = shown();
      engine.run(0.1);
      return now;
    });
  expect(seen()).toEqual(['1', '2', '1', '2']);
  player.play();
  expect(seen()).toEqual(['1', '2', '2', '2']);
  // The cache outlives the test, so its entry is dropped here.
  GIFCache.getInstance().releaseAll();
});
