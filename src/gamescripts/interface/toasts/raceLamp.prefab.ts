import { prefab } from '#engine';
import { label } from '#kit';

const bundle = 'gameres/public';

/** One announcement on its way through the band. */
export const raceLampText = prefab(bundle, 'restaurant/raceLampText', () =>
  label('raceLampText', { style: 'light', align: 'left' }),
);
