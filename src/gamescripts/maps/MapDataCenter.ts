/*
 * Holds the outdoor map's data, created together with the object itself.
 */
import { FrameBase } from '#game/data/FrameBase';
import { MapOutDoorData } from './outdoor/MapOutDoorData';

export class MapDataCenter extends FrameBase {
  readonly outDoor = new MapOutDoorData();
}
