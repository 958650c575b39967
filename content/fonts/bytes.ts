/** Appends big-endian numbers, as fonts have them. */
export class Bytes {
  private readonly data: number[] = [];
  u8 = (...values: number[]) => this.add(1, values);
  u16 = (...values: number[]) => this.add(2, values);
  u32 = (...values: number[]) => this.add(4, values);

  private add(size: number, values: number[]): this {
    for (const value of values) {
      // Flooring a division also handles negative numbers, which come out in two's complement:
      // `u16(-2)` appends 0xff and 0xfe. Bits beyond the size are dropped, and fractions are
      // rounded down.
      for (let i = size - 1; i >= 0; i--) this.data.push(Math.floor(value / 256 ** i) & 0xff);
    }
    return this;
  }

  text(value: string): this {
    return this.u8(...Buffer.from(value, 'latin1'));
  }

  get length(): number {
    return this.data.length;
  }

  get buffer(): Buffer {
    return Buffer.from(this.data);
  }
}
