/*
 * Lays out four kinds of passing message and the band for announcements. Texts and item pictures
 * are left out, since the components fill them in on each showing.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import { frames, icon, label, picture, stretched, template } from '#kit';
import { PbGameToast } from './PbGameToast';
import { PbShowIconTips } from './PbShowIconTips';
import { PbStartsChange } from './PbStartsChange';
import { PbStoreToast } from './PbStoreToast';
import { RaceLampUI } from './RaceLampUI';

const bundle = 'gameres/public';
/**
 * PbGameToast picks by index: the first for news, the second for refusals.
 */
const strips = ['theme/di_guanggao_', 'theme/di_guanggao_1'] as const;

prefab(bundle, 'prefabs/PbGameToast', () =>
  node(
    'PbGameToast',
    {},
    has(PbGameToast, { bgs: frames(...strips) }),
    stretched('bg', strips[0], { size: [560, 84] }),
    label('txt', { size: [520, 72], style: 'light' }),
  ),
);

// Toasts loads it by this path, which differs from the name of node and class.
prefab(bundle, 'prefabs/PbStoreBuyToast', () =>
  node(
    'PbStoreToast',
    {},
    has(PbStoreToast),
    stretched('', strips[1], { size: [680, 84] }),
    label('txt', { size: [520, 76], style: 'light' }),
  ),
);

/** A picture with how much there is of it, readable over anything. */
const gain = (labelName: string): NodeDescription[] => [
  icon('icon', { x: -70, size: [60, 60] }),
  label(labelName, { x: 38, size: [136, 48], align: 'left', style: 'light', fontSize: 32 }),
];

prefab(bundle, 'prefabs/PbShowIconTips', () =>
  node('PbShowIconTips', {}, has(PbShowIconTips), ...gain('lab')),
);

// Strip makes the rows from node_item, whose height of 64 and a gap of 5 set them 69 apart.
prefab(bundle, 'prefabs/PbStartsChange', () =>
  node(
    'PbStartsChange',
    {},
    has(PbStartsChange),
    template(
      'node_item',
      { size: [240, 64] },
      stretched('', 'theme/counter', { size: [230, 56] }),
      ...gain('lab_up'),
    ),
  ),
);

// Clipping hides texts beyond runNode's edges, 215 from its middle. Its left edge, at 26 - 215 =
// -189, stays clear of the horn, which ends at -204.
prefab(bundle, 'restaurant/raceLampUI', () =>
  node(
    'RaceLampUI',
    {},
    has(RaceLampUI),
    stretched('bg', strips[1], { size: [520, 56] }),
    picture('', 'theme/horn', { x: -230, size: [52, 52] }),
    node('runNode', { x: 26, size: [430, 50], clips: true }),
  ),
);
