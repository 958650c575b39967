import type { Component, Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapModelType, Place, QuickMove } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';

/** What follows once the camera has arrived. */
export type Arrival = () => void;

/** Seconds that a trip takes at most, with a change of maps. */
const longestTrip = 5;

/**
 * An arrival on which something depends: it comes once, and also if the player goes somewhere else on the way. It is lost
 * only with its owner.
 */
export function sureArrival(owner: Component, act: () => void): Arrival {
  let hasCome = false;
  const arrive = (): void => {
    if (hasCome) return;
    hasCome = true;
    act();
  };
  owner.after(longestTrip, arrive);
  return arrive;
}

const shown = () => gd.mapmgr!.mapType;

/** Brings the camera to a quick-move point of the restaurant, from wherever the player is. */
export function toRoomPoint(index: QuickMove, then?: Arrival): void {
  const { mainMutex, cameraMgr } = NodeMgr.instance;
  if (shown() === mapModelType.farm) mainMutex.showRestaurant(index, then);
  else cameraMgr?.ClickJumpBtn(index, then);
}

/** The same on the farm. */
export function toFarmPoint(index: QuickMove, then?: Arrival): void {
  const { mainMutex, cameraMgr } = NodeMgr.instance;
  if (shown() === mapModelType.room) mainMutex.showMapOutDoors(index, then);
  else cameraMgr?.ClickJumpBtn(index, then);
}

/** Brings the camera to any point of a map. */
export function toPoint({ x, y }: Point, map: mapModelType, then?: Arrival): void {
  const { mainMutex } = NodeMgr.instance;
  const move = (): void => {
    const camera = NodeMgr.instance.cameraMgr;
    if (camera) camera.tweenCamera({ x: x * camera.mapScale, y: y * camera.mapScale }, then);
  };
  if (shown() === map) move();
  else if (map === mapModelType.farm) mainMutex.showMapOutDoorsCallBackFunc(move);
  else mainMutex.showRestaurantCallBackFunc(move);
}

/** Brings the camera to a facility's place. One that is on no map is reached at once. */
export function toFacility(pid: number, then?: Arrival): void {
  const { cavePos, buffetPoint } = gd.mapmgr!.points;
  const position = gd.config.cave[pid];
  const point = pid === Place.buffet ? buffetPoint : cavePos[pid];
  if (pid === Place.workshop) toFarmPoint(QuickMove.workshop, then);
  else if (position && point) toPoint(point, position.mapType, then);
  else then?.();
}
