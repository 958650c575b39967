import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';

/** The plots of the fields: they come and go with the ground below them. */
export class UIBlocks extends UIOutdoorBase {}
