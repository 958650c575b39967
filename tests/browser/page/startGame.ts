import { assets, useServices } from '#engine';
import { GameWindow } from '#engine/browser/gameWindow';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';

/** Puts the game's window into the page, still empty, with the built content beside the page. */
export async function startGame(
  storageName: string,
  bundleCode: Record<string, () => Promise<unknown>> = {},
): Promise<GameWindow> {
  const frame = document.createElement('div');
  Object.assign(frame.style, { position: 'relative', overflow: 'hidden' });
  document.body.append(frame);
  useServices(await webServices(storageName, 'web', false));
  const game = new GameWindow(frame);
  await game.start();
  assets.useSource(new WebAssets(game.renderer.textures, bundleCode));
  return game;
}
