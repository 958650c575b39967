/** How a frame joins what is there already. */
export interface GIFControl {
  /** What becomes of the picture around the frame, 0 to 7. */
  disp: number;
  /** Whether `tranIndex` is a colour to see through. */
  t: boolean;
  /** In hundredths of a second. */
  delay: number;
  tranIndex: number;
}

export interface GIFImage {
  x: number;
  y: number;
  w: number;
  h: number;
  /** Its own colours, in place of those of the file. */
  colorTab: Uint8Array | undefined;
  /** Interlaced: the rows come in four passes. */
  i: boolean;
  codeSize: number;
  /** The colours of the pixels, compressed. */
  srcBuf: Uint8Array;
}

export interface GIFFrame {
  ctrl: GIFControl;
  img: GIFImage;
}

export interface GIFInfo {
  header: string;
  w: number;
  h: number;
  /** Red, green and blue of each colour. */
  colorTab: Uint8Array | undefined;
  frames: GIFFrame[];
  comment: string;
  appVersion: string;
}

const Block = { Extension: 0x21, Image: 0x2c } as const;
const Extension = { Control: 0xf9, Comment: 0xfe, Application: 0xff } as const;

/** For images that come without one. */
const plainControl: GIFControl = { disp: 0, t: false, delay: 0, tranIndex: 0 };

/** Takes a file apart, up to its end or to a block that it doesn't know. */
export function readGif(bytes: Uint8Array): GIFInfo {
  const reader = new Reader(bytes);
  const header = textOf(reader.take(6));
  const [w, h] = [reader.short(), reader.short()];
  const packed = reader.byte();
  reader.take(2);
  const info: GIFInfo = {
    header,
    w,
    h,
    colorTab: reader.colors(packed),
    frames: [],
    comment: '',
    appVersion: '',
  };
  let ctrl = plainControl;
  for (;;) {
    const block = reader.byte();
    const extension = block === Block.Extension ? reader.byte() : undefined;
    if (block === Block.Image) {
      const img = readImage(reader);
      if (img.srcBuf.length > 0) info.frames.push({ ctrl, img });
      ctrl = plainControl;
    } else if (extension === Extension.Control) {
      ctrl = readControl(reader);
    } else if (extension === Extension.Comment) {
      info.comment = textOf(reader.pieces());
    } else if (extension === Extension.Application) {
      reader.expect(11);
      info.appVersion = textOf(reader.take(11));
      reader.pieces();
    } else return info;
  }
}

function readControl(reader: Reader): GIFControl {
  reader.expect(4);
  const packed = reader.byte();
  const delay = reader.short();
  const tranIndex = reader.byte();
  reader.expect(0);
  return { disp: (packed >> 2) & 7, t: (packed & 1) === 1, delay, tranIndex };
}

function readImage(reader: Reader): GIFImage {
  const [x, y, w, h] = [reader.short(), reader.short(), reader.short(), reader.short()];
  const packed = reader.byte();
  const colorTab = reader.colors(packed);
  return { x, y, w, h, colorTab, i: (packed & 64) > 0, codeSize: reader.byte(), srcBuf: reader.pieces() };
}

const textOf = (bytes: Uint8Array): string => String.fromCharCode(...bytes);

/** Goes through the bytes of a file; behind its end there is nothing but zeros. */
class Reader {
  private offset = 0;

  constructor(private readonly bytes: Uint8Array) {}

  byte(): number {
    return this.bytes[this.offset++] ?? 0;
  }

  short(): number {
    return this.byte() | (this.byte() << 8);
  }

  take(length: number): Uint8Array {
    this.offset += length;
    return this.bytes.subarray(this.offset - length, this.offset);
  }

  expect(value: number): void {
    if (this.offset < this.bytes.length && this.byte() !== value) throw new Error('解析出错');
  }

  /** The table of colours that follows where the packed byte says so. */
  colors(packed: number): Uint8Array | undefined {
    return packed & 128 ? this.take(3 * 2 ** ((packed & 7) + 1)) : undefined;
  }

  /** Data of any length, which comes in pieces up to an empty one. */
  pieces(): Uint8Array {
    const all: number[] = [];
    for (let length = this.byte(); length > 0; length = this.byte()) all.push(...this.take(length));
    return new Uint8Array(all);
  }
}
