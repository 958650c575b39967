import { FacilityNames } from './navigation/FacilityNames';
import { Navigation } from './navigation/Navigation';

/** Short messages above everything, and `inst`, which leads to any screen and any place. */
export class PublicTool extends FacilityNames {
  static _inst: Navigation | undefined;

  static get inst(): Navigation {
    PublicTool._inst ??= new Navigation();
    return PublicTool._inst;
  }

  /** Announcements wait for the band that they run over. */
  static showRaceLamp(): void {}
}
