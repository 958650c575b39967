import { nextFrame } from './nextFrame';

/** Lets the graphics card forget everything, as on a phone that was away for long. */
export async function loseContext(canvas: HTMLCanvasElement): Promise<void> {
  const context = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
  const event = (type: string) =>
    new Promise((heard) => canvas.addEventListener(type, heard, { once: true }));
  const gone = event('webglcontextlost');
  context.loseContext();
  await gone;
  await nextFrame();
  const back = event('webglcontextrestored');
  context.restoreContext();
  await back;
  await nextFrame();
}
