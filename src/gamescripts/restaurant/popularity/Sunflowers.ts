/*
 * Keeps a timer and a list of grown flowers for each of the two maps. startFlowers empties the
 * lists and sets the timers, checkFlowers turns a timer that has run out into a flower on a random
 * free spot, and onPickSunflower frees the spot and sets the timer again. As only a pick restarts
 * a timer, a map holds one flower at most.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapModelType, popuGrowType, taskTargetType } from '#game/definitions/farmDefine';
import { CMD } from '#protocol';

const { farm, room } = mapModelType;

/** On both maps a sunflower grows after a while for the player to pick: the server pays with drumsticks. */
export class Sunflowers extends ModelPart {
  /** Seconds until one grows. */
  flowerGrowTime = 15;
  /** Spots, numbered from 1. */
  farmMaxCount = 6;
  roomMaxCount = 4;
  /** The spots that hold one. */
  farmFlowerPos: number[] = [];
  roomFlowerPos: number[] = [];
  /** The server's time at which the next one grows. */
  farmNextDownTimer: number | null = null;
  roomNextDownTimer: number | null = null;

  startFlowers(): void {
    this.farmFlowerPos = [];
    this.roomFlowerPos = [];
    this.plantFlower(farm);
    this.plantFlower(room);
  }

  private plantFlower(map: mapModelType): void {
    // flowerGrowTime is read here, so a change leaves a running timer alone. At 1000 with 15
    // seconds the flower is due at 1015.
    const grown = this.network.serverTime + this.flowerGrowTime;
    if (map === farm) this.farmNextDownTimer = grown;
    else this.roomNextDownTimer = grown;
  }

  /** In each second. */
  checkFlowers(): void {
    const now = this.network.serverTime;
    if (this.farmNextDownTimer !== null && now >= this.farmNextDownTimer) {
      // Null means that nothing is growing. Without this the same timer would grow another flower
      // in each second.
      this.farmNextDownTimer = null;
      this.growFlower(farm, this.farmMaxCount);
    }
    if (this.roomNextDownTimer !== null && now >= this.roomNextDownTimer) {
      this.roomNextDownTimer = null;
      this.growFlower(room, this.roomMaxCount);
    }
  }

  private growFlower(mapModel: mapModelType, spots: number): void {
    const taken = this.flowerPosByMapType(mapModel);
    // With 4 spots and 2 taken, this gives 1, 3 and 4.
    const free = Array.from({ length: spots }, (_, index) => index + 1).filter(
      (spot) => !taken.includes(spot),
    );
    if (free.length === 0) return;
    const pos = random.pick(free);
    taken.push(pos);
    this.emitCenterEvent(eEventMap.growSunFlower, { mapModel, pos });
  }

  flowerPosByMapType(map: mapModelType): number[] {
    // Hands out the list itself and no copy: growFlower and onPickSunflower change the field
    // through it.
    return map === farm ? this.farmFlowerPos : this.roomFlowerPos;
  }

  onPickSunflower(map: mapModelType, pos: number): void {
    const taken = this.flowerPosByMapType(map);
    const index = taken.indexOf(pos);
    if (index < 0) return;
    taken.splice(index, 1);
    gd.task.addTaskPro2Serv(taskTargetType.takeFlower);
    this.network.sendCmdData(CMD.C2s_Pickup_durmsticks, { type: map, num: 1 });
    this.plantFlower(map);
    this.emitCenterEvent(eEventMap.guestPopularGrow, { type: popuGrowType.sunFlower, map, pos });
  }
}
