import { gd } from '#game/data/DataDrive';
import type { facilityBuffType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';

/** The desk that stands at each position on each level, and what the levels bring. */
export class Desks {
  /** The desks of a position, by ascending id: the n-th is that of level n. */
  readonly posCfgMap = new Map<number, number[]>();
  /** The desk of a position and a level, as in "10001_5". */
  readonly deskCfgMap = new Map<string, number>();

  initDeskCfgMap(): void {
    this.posCfgMap.clear();
    this.deskCfgMap.clear();
    for (const { id, position, deskLevel } of Object.values(gd.config.facility_desk)) {
      this.deskCfgMap.set(`${position}_${deskLevel || 1}`, id);
      this.posCfgMap.set(position, [...(this.posCfgMap.get(position) ?? []), id]);
    }
  }

  /** 0 if the position hasn't got that many levels. */
  deskIdOf(pid: number, level: number): number {
    return this.deskCfgMap.get(`${pid}_${level}`) ?? 0;
  }

  /** What the levels up to this one add to an effect. */
  getCaveAskillNum(pid: number, level: number, buffType: facilityBuffType): number {
    let sum = 0;
    for (let reached = 1; reached <= level; reached++) {
      const { fa_buff } = gd.config.facility_desk[this.deskIdOf(pid, reached)] ?? {};
      for (const id of MapTool.getSingleArr(fa_buff) ?? []) {
        const buff = gd.config.facilityBuff[id];
        if (buff?.buffType === buffType) sum += buff.value;
      }
    }
    return sum;
  }
}
