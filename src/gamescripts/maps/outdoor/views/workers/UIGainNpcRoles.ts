/*
 * Keeps a figure for each land's seat that is in sight and passes on the orders to work, sit or
 * move. A refresh shows or gives back figures by what can be seen. The orders go through `shown`,
 * which gets the figure even if it is out of sight, but only for a land whose worker is unlocked.
 */
import { gd } from '#game/data/DataDrive';
import type { GameMacro } from '#game/definitions/GameMacro';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import type { PbLandGainRole, Seat } from './PbLandGainRole';

/** Places those who plant and harvest. */
export class UIGainNpcRoles extends UIOutdoorBase {
  override freshActive(): void {
    if (!gd.map.outDoor.isInit) return;
    for (const seat of Object.values(gd.config.outdoorMapData.gain_people)) {
      if (MapActiveCtr.isSeen(seat)) this.roleAt(seat).show();
      else MapActiveCtr.recoveryGainRole(seat.landid);
    }
  }

  private roleAt(seat: Seat): PbLandGainRole {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const layer = outdoor!.getChildLayer(eOutDoorNewLayer.NpcRole);
    const { create, obj } = MapActiveCtr.getCreateGainRole(seat.landid, layer);
    if (create) {
      // The land comes first, since `setData` already looks up the worker by it.
      obj.landId = seat.landid;
      obj.setData(seat);
    }
    return obj;
  }

  /** The worker's figure, if somebody works there. */
  private shown(landId: number): PbLandGainRole | undefined {
    const seat = gd.config.outdoorMapData.gain_people[landId];
    if (!seat || !gd.map.outDoor.getLandArea(landId)?.gainNpc.isUnlock) return undefined;
    const figure = this.roleAt(seat);
    figure.show();
    return figure;
  }

  setGainPosition(landId: number, blockId?: number): void {
    const figure = this.shown(landId);
    // Without a plot, or with one unknown to the layout, the worker goes home.
    const block = blockId && gd.config.outdoorMapData.blocks[blockId];
    if (block) figure?.workAt(block.npc_p, block.npc_orienate as GameMacro.RoleForward);
    else figure?.setGainPosition();
  }

  playGainWork(landId: number): void {
    this.shown(landId)?.playWork();
  }

  playGainSit(landId: number): void {
    this.shown(landId)?.playSit();
  }
}
