/** The pixels of a picture as the graphics card takes them at once: each colour multiplied by its opacity. */
export interface Pixels {
  width: number;
  height: number;
  /** The whole picture where pages can't read its pixels. */
  data: Uint8ClampedArray | ImageBitmap;
}

/** Browsers that hide their users from trackers answer with noise when a page reads what it has drawn. */
function canReadBack(): boolean {
  const canvas = Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.fillStyle = '#123456';
  context.fillRect(0, 0, 1, 1);
  return context.getImageData(0, 0, 1, 1).data.join() === '18,52,86,255';
}

/**
 * Runs in the worker as well, and so uses nothing but what every browser has. It travels there as text: a function with a
 * name inside it would call a helper of the build's, which the worker lacks.
 */
async function decode(file: Blob, fineness: number, isReadable: boolean): Promise<Pixels> {
  const image = await createImageBitmap(file);
  const [width, height] = [Math.ceil(image.width * fineness), Math.ceil(image.height * fineness)];
  const canvas =
    typeof OffscreenCanvas === 'undefined'
      ? Object.assign(document.createElement('canvas'), { width, height })
      : new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d', { willReadFrequently: true }) as OffscreenCanvasRenderingContext2D;
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, image.width * fineness, image.height * fineness);
  image.close();
  const data = isReadable ? context.getImageData(0, 0, width, height).data : await createImageBitmap(canvas);
  // Its memory would stay until somebody collects it.
  canvas.width = 0;
  if (data instanceof ImageBitmap) return { width, height, data };
  for (let i = 0; i < data.length; i += 4) {
    const opacity = data[i + 3]! / 255;
    if (opacity === 1) continue;
    data[i]! *= opacity;
    data[i + 1]! *= opacity;
    data[i + 2]! *= opacity;
  }
  return { width, height, data };
}

const workerCode = `
  const decode = ${decode};
  onmessage = ({ data: { id, file, fineness, isReadable } }) => decode(file, fineness, isReadable).then(
    (pixels) => postMessage({ id, pixels }, [pixels.data.buffer ?? pixels.data]),
    (error) => postMessage({ id, problem: error.message }),
  );`;

interface Answer {
  id: number;
  pixels?: Pixels;
  problem?: string;
}

/** Decodes pictures beside the game, which would stand still meanwhile. */
class Decoder {
  private readonly worker = new Worker(URL.createObjectURL(new Blob([workerCode])));
  private readonly waiting = new Map<number, (answer: Answer) => void>();
  private lastId = 0;

  constructor() {
    this.worker.onmessage = ({ data }: MessageEvent<Answer>) => {
      this.waiting.get(data.id)?.(data);
      this.waiting.delete(data.id);
    };
  }

  async read(file: Blob, fineness: number, isReadable: boolean): Promise<Pixels> {
    const id = ++this.lastId;
    const { pixels, problem } = await new Promise<Answer>((done) => {
      this.waiting.set(id, done);
      this.worker.postMessage({ id, file, fineness, isReadable });
    });
    if (!pixels) throw new Error(problem);
    return pixels;
  }
}

let decoder: Decoder | undefined;
let isReadable: boolean | undefined;

/** Reads a picture file, in a worker where the browser's workers can. With a fineness below 1 it comes out smaller. */
export function readPixels(file: Blob, fineness: number): Promise<Pixels> {
  isReadable ??= canReadBack();
  if (typeof OffscreenCanvas === 'undefined') return decode(file, fineness, isReadable);
  decoder ??= new Decoder();
  return decoder.read(file, fineness, isReadable);
}
