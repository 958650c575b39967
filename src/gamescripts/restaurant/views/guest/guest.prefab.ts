/*
 * Lays out a guest as the shared figure with an order bubble, patience bars and signs over its
 * head. The nodes bear the names of the parts in `GuestUI`, which switches them on as the guest's
 * state changes; until then these groups are inactive.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { has, type NodeDescription, node, prefab, Sprite } from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { figure } from '#game/restaurant/views/figure';
import { MenuProBarUI } from '#game/restaurant/views/pickups/MenuProBarUI';
import { bar, picture, plate } from '#kit';
import { Bobbing } from './Bobbing';
import { GuestUI } from './GuestUI';

const bundle = 'gameres/restaurant';

/** Over the head. */
const head = 96;

/**
 * `place` is spread last and so wins over the defaults: the music note sits at y 96, the others at
 * 118. `Bobbing` takes the height at which it is enabled as its resting place.
 */
const sign = (name: string, picked: string, place: { x?: number; y?: number } = {}): NodeDescription =>
  picture(
    name,
    `${bundle}:signs/${picked}`,
    { y: head + 22, scale: 0.6, active: false, ...place },
    has(Bobbing),
  );

/**
 * Heights inside `actionNode` count from the head, so the bubble at 54 is 150 above the feet. Its
 * width here is only a start, as the view sets it for each order.
 */
export const guest = prefab(bundle, 'prefabs/GuestUI', () =>
  figure(
    'GuestUI',
    GuestUI,
    node(
      'actionNode',
      { y: head, active: false },
      plate('bubble', { look: 'bubble', y: 54, size: [108, 80] }),
      picture('', 'theme/bubble_tail', { y: 12, scale: 0.7 }),
      node(
        'dish',
        { y: 60 },
        has(MenuProBarUI),
        node('showPlant', { size: [54, 54] }, has(Sprite), has(PbResSprite)),
      ),
      bar('orderWaitBar', { y: 24, size: [70, 14], color: 'red' }),
      tapArea('orderTouch', { y: 50, size: [100, 100] }, 5),
    ),
    node('eatNode', { y: head + 6, active: false }, bar('eatPro', { size: [64, 14], color: 'yellow' })),
    sign('reactionNode', 'anger'),
    sign('heartNode', 'heart'),
    sign('flowerNode', 'flower'),
    sign('drinkStateIcon', 'tea'),
    sign('musicNode', 'music', { x: 30, y: head }),
  ),
);
