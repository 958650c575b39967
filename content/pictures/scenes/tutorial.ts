import { grandpa } from '#content/figures/cast/grandpa';
import { still } from '#content/figures/kit/still';
import type { PictureList } from '#content/pictures/source';

/** Grandpa, who waves beside a long text and listens beside a short one. */
export const tutorial: PictureList = {
  grandpa: { svg: still(grandpa(), 'greet', 0.1, [-50, -142, 100, 148]), size: [260, 385], scale: 1.5 },
  grandpa_hint: { svg: still(grandpa(true), 'idle', 0, [-44, -137, 88, 96]), size: [154, 168], scale: 1.5 },
};
