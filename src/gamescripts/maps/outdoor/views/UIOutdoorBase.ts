import { BaseNode } from '#cfw/BaseNode';

/** The base of those who place the things of the farm's map. */
export class UIOutdoorBase extends BaseNode {
  /** Brings everything in line with the camera and the models. */
  freshActive(): void {}
}
