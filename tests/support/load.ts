// Loading as promises, for Node.js and for a page.
import { assets, type Bundle, JsonAsset } from '#engine';
import { answered } from '#globals/insist';

export const loadBundle = (name: string): Promise<Bundle> =>
  answered((done) => assets.loadBundle(name, done));

/** A document of a bundle, which is loaded first if it has to be. */
export async function loadJson(bundleName: string, path: string): Promise<any> {
  const bundle = await loadBundle(bundleName);
  return (await answered<JsonAsset>((done) => bundle.load(path, JsonAsset, done))).json;
}
