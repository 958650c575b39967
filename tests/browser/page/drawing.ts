import { clock, engine, ManualClock } from '#engine';
import { Sheet } from '#engine/assets/kinds';
import { WebRenderer } from '#engine/browser/renderer';
import { colors, drawings } from './drawings';
import { loseContext } from './loseContext';
import { nextFrame } from './nextFrame';

/** Shows one drawing after another and looks at single pixels. */

const canvas = document.createElement('canvas');
document.body.append(canvas);
const renderer = new WebRenderer();
await renderer.start(canvas);
renderer.resize(720, 1280);
engine.useRenderer(renderer);
// Whatever isn't seen for a while is given up.
renderer.textures.memory.budget = 0;
clock.use(new ManualClock());

function colorAt(x: number, y: number): number {
  const gl = canvas.getContext('webgl2') ?? canvas.getContext('webgl')!;
  const pixel = new Uint8Array(4);
  gl.readPixels(x, y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return (pixel[0]! << 16) | (pixel[1]! << 8) | pixel[2]!;
}

const channels = (color: number): number[] => [color >> 16, (color >> 8) & 255, color & 255];

const isLike = (a: number, b: number): boolean =>
  channels(a).every((value, i) => Math.abs(value - channels(b)[i]!) <= 6);

const hex = (color: number): string => color.toString(16).padStart(6, '0');

async function pass(frames: number): Promise<void> {
  for (let i = 0; i < frames; i++) {
    engine.tick();
    await nextFrame();
  }
}

async function complete(): Promise<void> {
  while (!renderer.isComplete) await pass(1);
}

/** What is wrong with the drawing that is shown, point by point. */
const faultsOf = (name: string): string[] =>
  drawings[name]!.expected.flatMap(([x, y, color]) => {
    const wanted = typeof color === 'number' ? color : colors[color];
    const seen = colorAt(x, y);
    return isLike(seen, wanted) ? [] : [`${x}, ${y}: ${hex(seen)} in place of ${hex(wanted)}`];
  });

async function check(name: string): Promise<string[]> {
  engine.root.clearChildren();
  engine.tick();
  const drawing = drawings[name]!;
  drawing.show();
  // Pictures get their pixels a little after they are first shown, and letters come later still.
  await pass(drawing.change ? 20 : 3);
  await complete();
  drawing.change?.();
  engine.tick();
  return faultsOf(name);
}

/** What is wrong with it while no file comes, and some seconds after they come again. */
async function checkLate(name: string): Promise<string[][]> {
  const { fetch } = globalThis;
  await complete();
  renderer.textures.forget();
  globalThis.fetch = async () => new Response('', { status: 404 });
  const without = await check(name);
  globalThis.fetch = fetch;
  engine.run(15);
  await complete();
  engine.tick();
  return [without, faultsOf(name)];
}

/** The files that are asked for when many are wanted for later, and then one that is to be seen. */
async function askedFor(later: readonly string[], now: string): Promise<string[]> {
  const { textures } = renderer;
  const { fetch } = globalThis;
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  globalThis.fetch = (file) => {
    asked.push(String(file));
    return new Promise((answer) => answers.push(() => answer(new Response('', { status: 404 }))));
  };
  const loads = later.map((file) => textures.prepare(new Sheet(file)));
  await pass(3);
  loads.push(textures.load(new Sheet(now)));
  const first = [...asked];
  globalThis.fetch = async () => new Response('', { status: 404 });
  for (const answer of answers) answer();
  await Promise.allSettled([...loads, pass(3)]);
  globalThis.fetch = fetch;
  return first;
}

Object.assign(globalThis, { check, checkLate, askedFor, loseContext: () => loseContext(canvas) });
