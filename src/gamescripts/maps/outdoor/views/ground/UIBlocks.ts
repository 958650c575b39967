import { UIOutdoorBase } from '../UIOutdoorBase';

/** The plots of the fields: they come and go with the ground below them. */
export class UIBlocks extends UIOutdoorBase {}
