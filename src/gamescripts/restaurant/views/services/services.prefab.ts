/*
 * Describes three pieces of restaurant equipment, each as a tap area, one or more places for
 * pictures, and the view class that runs them. The trees are built inside the callbacks, so
 * nothing is laid out until a prefab is asked for. Gauge, sign and bubble start inactive and stay
 * unseen until something turns them on.
 */
import { has, node, prefab } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { plant, thing } from '#game/restaurant/views/figure';
import { Bobbing } from '#game/restaurant/views/guest/Bobbing';
import { bar, label, picture, plate } from '#kit';
import { DrumUI } from './DrumUI';
import { FrigeUI } from './FrigeUI';
import { SaveMoneyUI } from './SaveMoneyUI';

const bundle = 'gameres/restaurant';

/** The drum stands on a podium, which is so high and reaches so far below its point. */
const podium = { height: 9, foot: 58 };

/**
 * The podium's picture is anchored at its bottom edge and lowered by the foot, so it starts 58
 * below the drum's point, while the drum itself stands 9 above that point.
 */
export const drum = prefab(bundle, 'prefabs/DrumUI', () =>
  thing(
    'DrumUI',
    DrumUI,
    plant('otherImage', { y: -podium.foot, anchor: [0.5, 0] }),
    node('showPlant', { y: podium.height }),
    tapArea('clickBtn', { y: 50, size: [130, 140] }),
    node('eftLayer', { y: 110 }),
    node('gauge', { y: 136, active: false }, bar('bar', { size: [96, 20], color: 'yellow' })),
  ),
);

export const coldStore = prefab(bundle, 'prefabs/FrigeUI', () =>
  thing(
    'FrigeUI',
    FrigeUI,
    plant('showPlant', { anchor: [0.5, 0] }),
    tapArea('touchBtn', { y: 66, size: [100, 150] }),
    picture('touchClonde', `${bundle}:signs/bag`, { y: 172, scale: 0.6, active: false }, has(Bobbing)),
  ),
);

/**
 * Bobbing sits on the inner node, so plate, coin, count and tail swing as one, while contentNode
 * keeps its place and serves as the switch.
 */
export const luckyCat = prefab(bundle, 'prefabs/SaveMoneyUI', () =>
  thing(
    'SaveMoneyUI',
    SaveMoneyUI,
    node('showPlant'),
    tapArea('clickBtn', { y: 56, size: [100, 130] }),
    node(
      'contentNode',
      { y: 142, active: false },
      node(
        'tipAni',
        {},
        has(Bobbing),
        plate('', { look: 'bubble', size: [128, 48] }),
        picture('', 'icons_new/gold', { x: -42, size: [34, 34] }),
        label('lblShowCount', { x: 16, size: [80, 36], style: 'name' }),
        picture('', 'theme/bubble_tail', { y: -32, scale: 0.7 }),
      ),
    ),
  ),
);
