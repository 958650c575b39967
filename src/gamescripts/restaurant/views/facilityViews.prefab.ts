/*
 * Maps kinds of facility to the prefabs that show them, and builds the plain facility, the
 * decoration and the order board itself. The map's layer looks a kind up in `facilityViews` and
 * takes `plainFacility` when there is none, so the record may stay partial.
 */
import { node, type Prefab, prefab } from '#engine';
import { facilityShowType } from '#game/definitions/farmDefine';
import { tapArea } from '#game/maps/views/tapArea';
import { label, picture, stretched } from '#kit';
import { buffet } from './buffet/buffet.prefab';
import { DecorateItemUI } from './DecorateItemUI';
import { diningViews } from './dining/dining.prefab';
import { FacilityUI } from './FacilityUI';
import { plant, thing } from './figure';
import { kitchenViews } from './kitchen/kitchen.prefab';
import { OrderBoardUI } from './OrderBoardUI';
import { coldStore, drum, luckyCat } from './services/services.prefab';

const bundle = 'gameres/restaurant';

/**
 * The anchor puts the middle of the picture's lower edge on the root, so pictures of different
 * heights stand on the same point.
 */
export const plainFacility = prefab(bundle, 'prefabs/FacilityUI', () =>
  thing('FacilityUI', FacilityUI, plant('showPlant', { anchor: [0.5, 0] })),
);

/** The view of each kind in which a facility is shown; the others show one picture. */
export const facilityViews: Partial<Record<facilityShowType, Prefab>> = {
  ...diningViews,
  ...kitchenViews,
  [facilityShowType.buffetTable]: buffet,
  [facilityShowType.drum]: drum,
  [facilityShowType.frige]: coldStore,
  [facilityShowType.saveMoney]: luckyCat,
};

/**
 * The button and the name plate over the decoration start inactive, so a new one shows its picture
 * alone until they are switched on.
 */
export const decoration = prefab(bundle, 'prefabs/DecorateItemUI', () =>
  thing(
    'DecorateItemUI',
    DecorateItemUI,
    plant('imgPlant'),
    node(
      'overhead',
      {},
      tapArea(
        'popBtn',
        { y: 34, size: [76, 76], active: false },
        5,
        picture('', 'theme/round_yellow', { size: [64, 64] }),
        picture('', 'icons_new/brush', { y: 2, size: [40, 40] }),
      ),
      stretched(
        'nameNode',
        'theme/counter',
        { y: -14, size: [172, 38], active: false },
        label('itemName', { size: [154, 34], style: 'count', fontSize: 18 }),
      ),
    ),
  ),
);

/**
 * This picture is fixed, so its lower edge can be set here, 33.5 below the root; the tap area has
 * a place of its own, higher up.
 */
export const orderBoard = prefab(bundle, 'prefabs/OrderBoardUI', () =>
  thing(
    'OrderBoardUI',
    OrderBoardUI,
    picture('', 'restaurant/tables/fa_1_2_1', { y: -33.5, anchor: [0.5, 0] }),
    tapArea('lookOrderLineBtn', { y: 40, size: [120, 120] }),
  ),
);
