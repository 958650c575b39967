/*
 * Times two runners that take a time in seconds and draw one frame: `bare` drives Pixi directly,
 * `throughEngine` moves nodes and ticks the engine. Both set up their canvas and sprites once, so
 * only movement and drawing are timed. `measure` runs the two in every frame and returns the ratio
 * of their typical times.
 */
import { Container, Sprite as PixiSprite, Rectangle, Texture, WebGLRenderer } from 'pixi.js';
import { engine, Node, Picture, Sprite } from '#engine';
import { WebRenderer } from '#engine/browser/renderer';
import { nextFrame } from './nextFrame';
import { typical } from './typical';

/** Moves the same sprites over the same picture, once through the bare renderer and once through the engine. */

const count = 2000;
const side = 24;

const pixels = { width: 32, height: 32, data: new Uint8ClampedArray(32 * 32 * 4).fill(200) };

/**
 * Keeps centres within x 30 to 690 and y 40 to 1240, so a sprite 24 wide stays wholly inside the
 * 720 by 1280 picture. Both runners must use it, or their work would differ.
 */
const pathOf = (index: number, time: number): { x: number; y: number } => ({
  x: 360 + 330 * Math.sin(index * 1.7 + time),
  y: 640 + 600 * Math.cos(index * 2.3 + time * 0.7),
});

async function bare(): Promise<(time: number) => void> {
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  await renderer.init({ width: 720, height: 1280, eventMode: 'none' } as Parameters<
    WebGLRenderer['init']
  >[0]);
  document.body.append(renderer.canvas);
  const canvas = document.createElement('canvas');
  canvas.width = pixels.width;
  canvas.height = pixels.height;
  canvas.getContext('2d')!.fillRect(0, 0, pixels.width, pixels.height);
  const texture = new Texture({ source: Texture.from(canvas).source, frame: new Rectangle(0, 0, 32, 32) });
  const world = new Container();
  const sprites = Array.from({ length: count }, () => {
    const sprite = new PixiSprite({ texture, anchor: 0.5, width: side, height: side });
    world.addChild(sprite);
    return sprite;
  });
  return (time) => {
    sprites.forEach((sprite, index) => {
      const { x, y } = pathOf(index, time);
      sprite.position.set(x, y);
    });
    renderer.render(world);
  };
}

async function throughEngine(): Promise<(time: number) => void> {
  const renderer = new WebRenderer();
  const canvas = document.createElement('canvas');
  document.body.append(canvas);
  await renderer.start(canvas);
  renderer.resize(720, 1280);
  const picture = Picture.ofPixels(pixels.width, pixels.height, pixels.data);
  await renderer.textures.load(picture.sheet);
  // From here `engine.tick()` in the returned function draws with this renderer.
  engine.useRenderer(renderer);
  const nodes = Array.from({ length: count }, () => {
    const node = new Node('sprite', side, side);
    node.add(Sprite, { picture });
    engine.root.append(node);
    return node;
  });
  return (time) => {
    nodes.forEach((node, index) => {
      const { x, y } = pathOf(index, time);
      node.place(x, y);
    });
    engine.tick();
  };
}

/** The engine's script time for a frame as a multiple of the bare renderer's. */
export async function measure(): Promise<number> {
  // The order matters: index 0 is the bare renderer and index 1 the engine, in `times` as well.
  const runners = [await bare(), await throughEngine()];
  const times: number[][] = [[], []];
  for (let frame = 0; frame < 160; frame++) {
    await nextFrame();
    // The two take turns at going first, so neither gains steadily from its place in the frame.
    for (const which of frame % 2 ? [0, 1] : [1, 0]) {
      const start = performance.now();
      runners[which]!(frame / 60);
      // The first frames warm the machine up.
      if (frame >= 40) times[which]!.push(performance.now() - start);
    }
  }
  // Of 160 frames, 120 count for each. Typical times of 3 ms for the engine and 2 ms for the bare
  // renderer would give 1.5.
  return typical(times[1]!) / typical(times[0]!);
}

Object.assign(globalThis, { measure });
