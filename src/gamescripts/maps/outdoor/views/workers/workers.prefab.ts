/*
 * Describes the node trees of the four kinds of worker, all built from one common base of view,
 * shadow and spine node.
 */
import { assets, type Content, has, node, prefab } from '#engine';
import { bundle, landPicture } from '#game/maps/outdoor/views/land';
import { tapArea } from '#game/maps/views/tapArea';
import { bar, picture } from '#kit';
import { PbFactoryRole } from './PbFactoryRole';
import { PbHCDXGRole } from './PbHCDXGRole';
import { PbLandGainRole } from './PbLandGainRole';
import { PbLandSendRole } from './PbLandSendRole';

/**
 * `view` is a function so that the pictures it needs are looked up when the prefab is built, not
 * when the module is loaded.
 */
const worker = (name: string, view: () => Content, ...contents: Content[]) =>
  prefab(bundle, `prefabs/roles/${name}`, () =>
    node(name, {}, view(), picture('', 'theme/shadow', { size: [56, 26] }), node('spineNode'), ...contents),
  );

/**
 * The order counts: the role takes the sign of land 1 from the first place, of land 2 from the
 * second, and so on.
 */
const signs = [1, 2, 3, 4].map((land) => landPicture(`icon_cangku${land}`));
const untilNext = bar('sprProgress', { y: 122, size: [76, 15], color: 'yellow' });

export const workerPrefabs = [
  worker(
    'PbLandGainRole',
    () => has(PbLandGainRole, { sprfs: signs.map((sign) => assets.picture(sign)) }),
    picture('nLocked', 'theme/shadow'),
    node('homeNode', {}, untilNext, picture('sprFlagIcon', signs[0]!, { x: -48, y: 122, scale: 0.4 })),
    tapArea('clickRect', { y: 50, size: [90, 120] }),
  ),
  worker('PbLandSendRole', () => has(PbLandSendRole), untilNext),
  worker('PbFactoryRole', () => has(PbFactoryRole)),
  worker('PbHCDXGRole', () => has(PbHCDXGRole), tapArea('btn', { y: 90, size: [180, 200] })),
];
