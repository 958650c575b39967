/*
 * Starts services, window and asset source in that order, since `WebAssets` needs the textures of
 * the window's renderer. Then a global `game` object lets scripts in the page read storage, make
 * framework requests and load content.
 */
import { cfw } from '#cfw';
import { assets, Picture, useServices } from '#engine';
import { GameWindow } from '#engine/browser/gameWindow';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';
import { answered } from '#globals/insist';
import { get, hotUpdate, logIn } from '#tests/support/framework';
import { loadJson } from '#tests/support/load';

/** The framework's services on a phone that is a page. */

useServices(await webServices('test', 'Android', true));
const game = new GameWindow(document.body);
await game.start();
assets.useSource(new WebAssets(game.renderer.textures, {}));

async function loadPicture(path: string): Promise<string> {
  const { sheet } = await answered<Picture>((done) => assets.bundle('shop')!.load(path, Picture, done));
  return sheet.url;
}

const settings = cfw.LocalMgr.instance;

// `starts` is read once, while this module runs, so it keeps that value even if the stored one
// changes later.
Object.assign(globalThis, {
  game: {
    starts: settings.getLocalData(cfw.Macro.LOCALKEYS.STARTUP_TOTAL),
    get,
    logIn: () => logIn(location.host),
    hotUpdate: () => hotUpdate(location.host),
    loadJson,
    loadPicture,
  },
});
