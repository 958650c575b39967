import type { Component } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapEffectType } from '#game/definitions/farmDefine';
import { Navigation } from '#game/interface/navigation/Navigation';

/** How often the new member is looked for, and the seconds in between. */
const mostLooks = 4;
const pause = 0.5;

/**
 * Brings the camera to somebody who was just hired, as soon as the server has sent them. The timers are the owner's, who
 * may have closed: they run all the same.
 */
export function welcome(owner: Component, staffId: number): void {
  const look = (): void => {
    const role = gd.room.staffs.getRoleById(staffId);
    if (!role) return;
    owner.cancel(look);
    Navigation.inst.jumpRole(staffId, () => {
      const effect = { eType: mapEffectType.roleHire, id: staffId, mapType: gd.mapmgr!.mapType };
      gd.room.staffs.emitCenterEvent(eEventMap.onMapEffectPlay, effect);
    });
  };
  owner.every(pause, look, { times: mostLooks, always: true });
}
