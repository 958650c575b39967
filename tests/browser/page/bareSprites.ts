import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js';

/** So many sprites that move along through the bare renderer; each call draws a frame. */
export async function bareSprites(
  count: number,
  width: number,
  height: number,
): Promise<(time: number) => void> {
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  await renderer.init({ width, height, eventMode: 'none' } as Parameters<WebGLRenderer['init']>[0]);
  const world = new Container({ scale: width / 720 });
  const sprites = Array.from({ length: count }, () => world.addChild(new Sprite(Texture.WHITE)));
  return (time) => {
    sprites.forEach((sprite, index) => {
      sprite.position.set(360 + 330 * Math.sin(index + time), 640 + 600 * Math.cos(index + time));
    });
    renderer.render(world);
  };
}
