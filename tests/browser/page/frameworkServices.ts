import { cfw } from '#cfw';
import { assets, Picture, useServices } from '#engine';
import { Textures } from '#engine/browser/textures';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';
import { get, hotUpdate, loadJson, logIn } from '../../support/framework';

/** The framework's services on a phone that is a page. */

useServices(await webServices('test', 'Android', true));
assets.useSource(new WebAssets(new Textures(() => {}), {}));

const loadPicture = (path: string): Promise<string> =>
  new Promise((resolve, reject) => {
    assets
      .bundle('shop')!
      .load(path, Picture, (error, picture) => (error ? reject(error) : resolve(picture!.sheet.url)));
  });

const settings = cfw.LocalMgr.instance;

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
