import { windowRecord } from '#cfw/windowRecord';
import { FacilityNames } from './navigation/FacilityNames';
import { Navigation } from './navigation/Navigation';
import type { RaceLampUI } from './toasts/RaceLampUI';

const raceLamp = windowRecord<RaceLampUI>('RaceLampUI', 'public', 'restaurant/raceLampUI');

/** Short messages above everything, and `inst`, which leads to any screen and any place. */
export class PublicTool extends FacilityNames {
  static _inst: Navigation | undefined;

  static get inst(): Navigation {
    PublicTool._inst ??= new Navigation();
    return PublicTool._inst;
  }

  /** The band for announcements is there, or on its way. */
  static onShowRaceLamp = false;

  /** Lets the announcements that wait run over the screen. */
  static showRaceLamp(): void {
    if (PublicTool.onShowRaceLamp || !globalThis.persistRoot) return;
    PublicTool.onShowRaceLamp = true;
    PublicTool.say(raceLamp, (lamp) => lamp.startShow());
  }
}
