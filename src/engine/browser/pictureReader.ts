import { type Pixels, readPixels } from './readPixels';

/** Bytes of pixels that may wait for the graphics card. */
const mostWaiting = 16e6;

/** Bytes that one frame takes to the graphics card and is still on time. A larger sheet has a frame of its own. */
const mostAtOnce = 4e6;

/** Files that are read side by side: browsers decode on several processors. */
const mostReaders = 3;

const bytesOf = ({ width, height }: Pixels): number => width * height * 4;

interface Order {
  file: Blob;
  fineness: number;
  take: (pixels: Pixels) => void;
  fail: (error: Error) => void;
}

/**
 * Reads picture files, and hands out a few in a frame, so that none is late. What was read weighs much more than its file:
 * the next one has to wait as long as too much of it lies here.
 */
export class PictureReader {
  private orders: Order[] = [];
  private ready: { order: Order; pixels: Pixels }[] = [];
  private readers = 0;

  /** What is urgent comes before all that isn't. */
  read(file: Blob, fineness: number, isUrgent: boolean): Promise<Pixels> {
    return new Promise((take, fail) => {
      const order = { file, fineness, take, fail };
      if (isUrgent) this.orders.unshift(order);
      else this.orders.push(order);
      this.goOn();
    });
  }

  /** Called in every frame. */
  handOut(): void {
    for (let bytes = 0; this.ready.length > 0; ) {
      const { order, pixels } = this.ready[0]!;
      bytes += bytesOf(pixels);
      if (bytes > mostAtOnce && bytes > bytesOf(pixels)) break;
      this.ready.shift();
      order.take(pixels);
    }
    this.goOn();
  }

  private async goOn(): Promise<void> {
    const waiting = this.ready.reduce((sum, { pixels }) => sum + bytesOf(pixels), 0);
    if (this.readers === mostReaders || waiting >= mostWaiting) return;
    const order = this.orders.shift();
    if (!order) return;
    this.readers += 1;
    try {
      this.ready.push({ order, pixels: await readPixels(order.file, order.fineness) });
    } catch (error) {
      order.fail(error as Error);
    }
    this.readers -= 1;
    this.goOn();
  }
}
