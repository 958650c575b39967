/*
 * Registers prefabs in the framework bundle as a side effect of being loaded, so it must run
 * before one of them is asked for. Each describe callback builds its node tree in code.
 */
import { has, node, prefab, Sprite } from '#engine';
import { Define } from './Define';
import { PbPubAnimateFrame } from './PbPubAnimateFrame';
import { PbPublicSpine } from './PbPublicSpine';
import { PbRemoteSprite } from './PbRemoteSprite';
import { PbResSprite } from './PbResSprite';

/** The holders that `PoolMgr` hands out. */

const shared = (name: string, describe: Parameters<typeof prefab>[2]): void => {
  prefab(Define.BUNDLE_NAME.FRAMEWORK, `${Define.BUNDLE_ROOT_DIRS.PREFABS}/${name}`, describe);
};

shared('PbResSprite', () => node('PbResSprite', {}, has(Sprite, { natural: true }), has(PbResSprite)));
shared('PbRemoteSprite', () =>
  node('PbRemoteSprite', {}, has(Sprite, { natural: true }), has(PbRemoteSprite)),
);
shared('PbPublicSpine', () => node('PbPublicSpine', {}, has(PbPublicSpine), node('spine')));
// The prefab and node name differ from the class PbPubAnimateFrame.
shared('PbAnimateFrame', () => node('PbAnimateFrame', {}, has(PbPubAnimateFrame)));
