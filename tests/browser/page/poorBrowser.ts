/** Makes the browser one that has only WebGL 1 and answers with noise when a page reads what it has drawn. */

const { getContext } = HTMLCanvasElement.prototype as { getContext(...asked: unknown[]): unknown };
Object.assign(HTMLCanvasElement.prototype, {
  getContext(this: HTMLCanvasElement, kind: string, ...options: unknown[]) {
    return kind === 'webgl2' ? null : getContext.call(this, kind, ...options);
  },
});

CanvasRenderingContext2D.prototype.getImageData = (_x: number, _y: number, width: number, height: number) =>
  new ImageData(new Uint8ClampedArray(width * height * 4).fill(99), width, height);
