import { type Prefab, prefab } from '#engine';
import type { facilityShowType } from '../../definitions/farmDefine';
import { DecorateItemUI } from './DecorateItemUI';
import { FacilityUI } from './FacilityUI';
import { plant, thing } from './figure';

const bundle = 'gameres/restaurant';

export const plainFacility = prefab(bundle, 'prefabs/FacilityUI', () =>
  thing('FacilityUI', FacilityUI, plant('showPlant', { anchor: [0.5, 0] })),
);

/** The view of each kind in which a facility is shown; the others show one picture. */
export const facilityViews: Partial<Record<facilityShowType, Prefab>> = {};

export const decoration = prefab(bundle, 'prefabs/DecorateItemUI', () =>
  thing('DecorateItemUI', DecorateItemUI, plant('imgPlant')),
);
