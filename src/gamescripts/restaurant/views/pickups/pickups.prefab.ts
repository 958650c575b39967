import { PbResSprite } from '#cfw/PbResSprite';
import { ClipPlayer, type ClipTrack, has, node, prefab, Sprite } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { thing } from '#game/restaurant/views/figure';
import { label, picture } from '#kit';
import { GetMoneyPackBtnUI } from './GetMoneyPackBtnUI';
import { ItemPopLblUI } from './ItemPopLblUI';
import { PackItem } from './PackItem';
import { PropPackItem } from './PropPackItem';
import { popLblUI } from './popLblUI';
import { SunFlowerUI } from './SunFlowerUI';

const bundle = 'gameres/restaurant';

const coin = 'icons_new/gold_dropShowTips';

/**
 * One round of the spark's scale: up to 0.5 at 0.3, back to 0 at 0.7, then nothing until 2.4. The
 * last key lies at the clip's length and has the value of the first, so the loop closes without a
 * jump.
 */
const twinkle: ClipTrack['keys'] = [
  { at: 0, value: 0 },
  { at: 0.3, value: 0.5, ease: 'sineOut' },
  { at: 0.7, value: 0, ease: 'quadInOut' },
  { at: 2.4, value: 0 },
];

/** Gold glints now and then. */
const glint = has(ClipPlayer, {
  playsAtOnce: true,
  clips: [
    {
      name: 'glint',
      length: 2.4,
      loop: true,
      tracks: {
        spark: [
          { property: 'scaleX', keys: twinkle },
          { property: 'scaleY', keys: twinkle },
        ],
      },
    },
  ],
});

/**
 * The clip finds its target by the name `spark`. That picture starts at scale 0, so it is unseen
 * until the clip makes it grow.
 */
export const moneyPack = prefab(bundle, 'prefabs/MoneyPackItem', () =>
  thing(
    'MoneyPackItem',
    PackItem,
    picture('', coin, { x: -9, y: 3, scale: 0.5 }),
    picture('', coin, { x: 9, y: 1, scale: 0.55 }),
    picture('', coin, { y: 12, scale: 0.6 }),
    node('', {}, glint, picture('spark', 'theme/spark', { x: 8, y: 20, scale: 0 })),
  ),
);

/**
 * The icon has no picture of its own; `setProp` loads one once the item is known.
 */
export const propPack = prefab(bundle, 'prefabs/PropPackItem', () =>
  thing('PropPackItem', PropPackItem, node('icon', { y: 8, size: [40, 40] }, has(Sprite), has(PbResSprite))),
);

export const moneyPackButton = prefab(bundle, 'prefabs/GetMoneyPackBtnUI', () =>
  thing('GetMoneyPackBtnUI', GetMoneyPackBtnUI, tapArea('pickMoneyBtn', { size: [70, 70] }, 4)),
);

export const sunFlower = prefab(bundle, 'prefabs/SunFlowerUI', () =>
  thing(
    'SunFlowerUI',
    SunFlowerUI,
    picture('', 'icons_new/sunflower', { y: 36, scale: 0.62 }),
    tapArea('clickBtn', { y: 36, size: [90, 100] }, 3),
  ),
);

/**
 * `setNum` moves the label and hides the icon for gold, so the positions given here are just the
 * start.
 */
export const pickedLabel = prefab(bundle, 'prefabs/popLblUI', () =>
  node(
    'popLblUI',
    {},
    has(popLblUI),
    node('icon', { x: -16, size: [38, 38] }, has(Sprite), has(PbResSprite)),
    label('lblShow', { style: 'count', fontSize: 28, align: 'left' }),
  ),
);

/**
 * Has no icon, because `ItemPopLblUI` writes an amount and nothing else.
 */
export const tipLabel = prefab(bundle, 'prefabs/ItemPopLblUI', () =>
  node('ItemPopLblUI', {}, has(ItemPopLblUI), label('lblShow', { style: 'count', fontSize: 26 })),
);

/** Popularity on its way to the gauge: from a guest, and from a sunflower. */
export const guestFlower = prefab(bundle, 'prefabs/flyPopularFlower2', () =>
  picture('flyPopularFlower2', 'icons_new/sunflower', { scale: 0.3 }),
);
/**
 * Like `guestFlower` this has no view class, so its flight must be driven from outside.
 */
export const pickedFlower = prefab(bundle, 'prefabs/flyPopularFlower', () =>
  picture('flyPopularFlower', 'icons_new/sunflower', { scale: 0.4 }),
);
