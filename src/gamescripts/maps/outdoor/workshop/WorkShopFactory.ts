import { gd } from '#game/data/DataDrive';
import { Place } from '#game/definitions/farmDefine';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import type { Factory } from '#protocol';
import { WorkShopNpcRole } from './WorkShopNpcRole';
import { type Need, WorkShpProductionLine } from './WorkShpProductionLine';

const usualCapacity = 50;

/** The mill: what it is set to, its lines, and who works there. */
export class WorkShopFactory {
  readonly npc = new WorkShopNpcRole(this);
  private m_factory: Pick<Factory, 'setting' | 'capacity' | 'ads_day_times'> | undefined;
  /** By product, in the server's order. */
  private m_lines = new Map<number, WorkShpProductionLine>();

  setFactory({ lines, ...factory }: Factory): void {
    this.m_factory = factory;
    this.m_lines = new Map(lines.map((line) => [line.recipe_id, new WorkShpProductionLine(line)]));
  }

  // The building

  get deskCave(): RoomCave | undefined {
    return gd.room.tableCave.findCaveByPid(Place.workshop) ?? undefined;
  }
  get isUnLock(): boolean {
    return !!this.deskCave?.checkCanUse();
  }
  /** How it looks. */
  get cfgFacilityDesk() {
    return this.deskCave && gd.config.facility_desk[this.deskCave.showId];
  }

  // The work

  get setting(): number[] {
    return this.m_factory?.setting ?? [];
  }
  isWorkProduct(id: number): boolean {
    return this.setting.includes(id);
  }
  /** The most that is fetched of one good at a time. */
  get capacity(): number {
    return this.m_factory?.capacity || usualCapacity;
  }
  /** Videos that still speed up a line today. */
  get adsDayTimes(): number {
    return this.m_factory?.ads_day_times ?? 0;
  }
  get lines(): WorkShpProductionLine[] {
    return [...this.m_lines.values()];
  }
  get isHasWorkLine(): boolean {
    return this.m_lines.size > 0;
  }
  get isHasOrder(): boolean {
    return this.lines.some(({ isHasOrder }) => isHasOrder);
  }
  get isAddState(): boolean {
    return this.lines.some(({ isAddSpeed }) => isAddSpeed);
  }
  get isStoreLackMater(): boolean {
    return this.lines.some(({ isStoreLackMater }) => isStoreLackMater);
  }
  /** What the lines wait for, as far as it is there. */
  get inspectNeedGoStore(): Need[] {
    return this.lines.flatMap(({ lackInfo }) => lackInfo ?? []);
  }

  /** Whoever has the post at the mill goes to work. */
  starffPos(): void {
    const [staffId] = this.deskCave?.workNpcs ?? [];
    if (!staffId) return;
    this.npc.setRoleId(staffId);
    this.npc.gotoPickUp();
  }
}
