import { EventCenter } from '#cfw/EventCenter';
import { assets, useServices } from '#engine';
import { GameWindow } from '#engine/browser/gameWindow';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';
import { servedFrom } from '#globals/buildSettings';
import { startHost } from '#host/browser/startHost';
import { bundleCode } from '#main/bundleCode';
import { showFirstScene } from '#main/FirstScene';
import { followLanguage } from './pageLanguage';

/** The game in a browser: its window, the phone around it and its assets. All else comes with the first scene. */
export async function open(): Promise<void> {
  servedFrom(location);
  const frame = document.getElementById('game')!;
  const host = startHost({ frame, player: () => globalThis.w_net?.loginNet });
  const game = new GameWindow(frame, true);
  const [services] = await Promise.all([
    webServices(host.storageName, host.system, host.isNative),
    game.start(),
  ]);
  useServices(services);
  const { href: catalogue } = document.getElementById('catalogue') as HTMLLinkElement;
  followLanguage();
  // The loading screen covers the page's picture by then. Ground that is still on its way would show it again.
  EventCenter.instance.on('LoginEnter', 'page', () => {
    frame.style.backgroundImage = 'none';
  });
  assets.useSource(new WebAssets(game.renderer.textures, bundleCode, catalogue));
  showFirstScene();
}
