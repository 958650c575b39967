/*
 * Shows the pasture while its place is seen, gives it back otherwise, and ties the animals' cries
 * to that. freshActive decides on both, while update passes the time on to the audio manager.
 */
import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Brings the pasture on and off the screen, and lets its animals be heard. */
export class UIFarms extends UIOutdoorBase {
  override freshActive(): void {
    const { farm } = gd.config.outdoorMapData;
    if (gd.debug.closeFarm || !gd.map.outDoor.isInit || !farm) return;
    if (!MapActiveCtr.isSeen(farm)) {
      GameAudioMgr.clearOutdoorAnimals();
      MapActiveCtr.recoveryFarm();
      return;
    }
    // Read before getCreateFarm, which may change it. A new view lists its cries through
    // freshActive; an old one that wasn't active has to list them again.
    const wasSeen = MapActiveCtr.farm?.node.active;
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const { create, obj } = MapActiveCtr.getCreateFarm(outdoor!.getChildLayer(eOutDoorNewLayer.Farm));
    if (create) {
      obj.setData(farm);
      obj.freshActive();
    } else if (!wasSeen) obj.freshCries();
  }

  override update(seconds: number): void {
    super.update(seconds);
    GameAudioMgr.playOutdoorAnimalCry(seconds);
  }

  override onDisable(): void {
    GameAudioMgr.clearOutdoorAnimals();
    super.onDisable();
  }
}
