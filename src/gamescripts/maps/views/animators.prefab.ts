import { has, node, prefab } from '#engine';
import { PbAnimateRole } from './PbAnimateRole';
import { PbAnimateRoleFrame } from './PbAnimateRoleFrame';

/** What figures and effects are played with, on the maps and in windows. */
const bundle = 'gameres/public';

prefab(bundle, 'prefabs/PbAnimateRole', () => node('PbAnimateRole', {}, has(PbAnimateRole), node('spine')));
prefab(bundle, 'prefabs/PbAnimateRoleFrame', () =>
  node('PbAnimateRoleFrame', {}, has(PbAnimateRoleFrame), node('frame')),
);
