import { CfgBundles } from '#globals/CfgBundles';

const startCode = () => import('./startCode');
const firstCode = () => import('./firstCode');

/** Pictures and tables alone. */
const codeless = [CfgBundles.BF_Configs, CfgBundles.BF_Farm];

/**
 * Brings in the code of a bundle, by the bundle's folder: its prefabs and scenes, or its services. The code comes with its
 * bundle, not with the first page; what several bundles share is fetched once.
 */
export const bundleCode: Record<string, () => Promise<unknown>> = {
  aframework: startCode,
  globals: startCode,
  loading: startCode,
};

for (const info of CfgBundles.all) {
  if (codeless.includes(info)) continue;
  const isFirst = CfgBundles.firstLoad.includes(info);
  bundleCode[info.dirName] = isFirst ? firstCode : () => import(`./bundles/${info.bundleName}.ts`);
}
