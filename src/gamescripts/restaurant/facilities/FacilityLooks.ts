import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { decorateLinkType, facilityCaveType } from '#game/definitions/farmDefine';
import { CMD } from '#protocol';
import type { Desks } from './Desks';
import type { RoomCave } from './RoomCave';

export interface Verdict {
  /** 0 if all is well. */
  err: number;
  msg: string;
}

/** Every level reached is also a look that the facility can be given back. */
export class FacilityLooks extends ModelPart {
  /** What the open screen for looks is about. */
  cur_decorate_view_dtype = decorateLinkType.decorate;

  constructor(
    private readonly caves: ReadonlyMap<number, RoomCave>,
    private readonly desks: Desks,
  ) {
    super();
  }

  /** One desk for each position whose look changes. */
  changeFacilityDisplay(deskIds: readonly number[]): Verdict {
    const pos_ids: number[] = [];
    const cur_tids: number[] = [];
    for (const deskId of deskIds) {
      const { position, deskLevel } = gd.config.facility_desk[deskId]!;
      const cave = this.caves.get(position);
      if (!cave || cave.showId === deskId) continue;
      if (cave.level < deskLevel) {
        Logger.w('切换展示失败', cave.level, deskLevel);
        return { err: 1, msg: '切换展示失败,不能跳级解锁' };
      }
      pos_ids.push(position);
      cur_tids.push(deskId);
    }
    if (pos_ids.length === 0) return { err: 1, msg: 'change display error' };
    this.network.sendCmdData(CMD.C2s_set_facility_show, { pos_ids, cur_tids });
    return { err: 0, msg: '' };
  }

  /** Other positions that look alike, by ascending desk id. */
  private similarPids(pid: number): number[] {
    const showType = this.caves.get(pid)?.showType;
    const alike = Object.values(gd.config.facility_desk).filter((desk) => desk.showType === showType);
    return [...new Set(alike.map(({ position }) => position))].filter((other) => other !== pid);
  }

  /** Whether the look may be given to all similar facilities at once. */
  checkShowMulNode(pid: number, linkType: decorateLinkType): boolean {
    const cave = this.caves.get(pid);
    if (linkType !== decorateLinkType.facility || cave?.ptype === facilityCaveType.facilityItem) return false;
    return this.similarPids(pid).some((other) => this.caves.get(other)?.checkCanUse());
  }

  /** Those that this would change. */
  getAllCanReplacePid(pid: number, linkType: decorateLinkType): number[] | null {
    if (linkType !== decorateLinkType.facility) return null;
    const level = this.shownLevelOf(pid);
    return this.similarPids(pid).filter((other) => {
      const cave = this.caves.get(other);
      return cave?.checkCanUse() && cave.level >= level && cave.showId !== this.desks.deskIdOf(other, level);
    });
  }

  changeAllCanReplaceShow(pid: number, linkType: decorateLinkType): void {
    const level = this.shownLevelOf(pid);
    const desks = this.getAllCanReplacePid(pid, linkType)?.map((other) => this.desks.deskIdOf(other, level));
    if (desks?.length) this.changeFacilityDisplay(desks);
  }

  private shownLevelOf(pid: number): number {
    const shown = this.caves.get(pid)?.showId ?? 0;
    return gd.config.facility_desk[shown]?.deskLevel ?? 0;
  }
}
