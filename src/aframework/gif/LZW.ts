const mostCodes = 4096;

/** Expands the picture data of a GIF. */
export class LZW {
  /** The colour indices in the data; what comes after `most` of them is left out. */
  static decode(bytes: Uint8Array, minCodeSize: number, most: number): Uint8Array {
    if (minCodeSize < 2 || minCodeSize > 8) throw new Error('LZW解析出错');
    const clear = 1 << minCodeSize;
    const end = clear + 1;
    const indices = new Uint8Array(most);
    let count = 0;
    // The table: an entry is a shorter one, `before`, and the index that follows it. The first ones are single colours.
    const before = new Uint16Array(mostCodes);
    const first = new Uint8Array(mostCodes).map((_, code) => code);
    const last = first.slice();
    const lengths = new Uint16Array(mostCodes).fill(1);
    let size = 0;
    let width = minCodeSize + 1;
    let previous = clear;

    for (let bit = 0; bit + width <= bytes.length * 8 && count < most; ) {
      const code = readBits(bytes, bit, width);
      bit += width;
      if (code === end && size > 0) break;
      if (code === clear) {
        size = end + 1;
        width = minCodeSize + 1;
        previous = clear;
        continue;
      }
      if (previous !== clear && size < mostCodes) {
        // The code may already mean the entry that it completes here.
        before[size] = previous;
        first[size] = first[previous]!;
        last[size] = first[code]!;
        lengths[size] = lengths[previous]! + 1;
        size += 1;
      }
      if (code >= size) throw new Error('LZW解析出错');
      let at = count + lengths[code]!;
      for (let entry = code; at > count; entry = before[entry]!) indices[--at] = last[entry]!;
      count += lengths[code]!;
      if (size === 1 << width && width < 12) width += 1;
      previous = code;
    }
    return indices.subarray(0, count);
  }
}

/** Codes lie across the bytes, their lowest bits first. */
function readBits(bytes: Uint8Array, at: number, width: number): number {
  const start = at >> 3;
  const three = bytes[start]! | ((bytes[start + 1] ?? 0) << 8) | ((bytes[start + 2] ?? 0) << 16);
  return (three >> (at & 7)) & ((1 << width) - 1);
}
