import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import type { RoleType } from '#game/definitions/farmDefine';
import { landWorkers } from '#game/definitions/GameMacro/figures';
import { CMD } from '#protocol';
import type { LandArea } from './LandArea';

const landCount = 4;

/** Who works on the farm's lands, and what they carry away. */
export class FarmWorkers extends ModelPart {
  constructor(private readonly areas: ReadonlyMap<number, LandArea>) {
    super();
  }

  /** The place of a member's job: land, and 0 for harvesting or 1 for carrying. */
  private placeOf(staffId: number): { area: LandArea; slot: number } | undefined {
    const place = landWorkers.indexOf(gd.config.staff[staffId]?.staffType as RoleType);
    const area = this.areas.get((place % landCount) + 1);
    return place < 0 || !area ? undefined : { area, slot: Math.floor(place / landCount) };
  }

  /** Gives a member of the staff the place of its kind, if it is free. Tells whether it was. */
  npcUnlockWork(staffId: number): boolean {
    const { area, slot } = this.placeOf(staffId) ?? {};
    if (!area || area.role_ids[slot!]) return false;
    area.role_ids = area.role_ids.with(slot!, staffId);
    this.sendSetAreaNpc(area.landId, area.role_ids);
    return true;
  }
  sendSetAreaNpc(landId: number, role_ids: number[]): void {
    this.network.sendCmdData(CMD.C2s_Set_area_npc, { landId, role_ids });
  }

  /** The worker has learned something. */
  eventStaffSkillProUp(staffId: number): void {
    const { area, slot } = this.placeOf(staffId) ?? {};
    const staff = gd.room.staffs.getRoleById(staffId);
    const worker = slot ? area?.sendNpc : area?.gainNpc;
    if (staff && worker?.roleId === staffId) worker.freshRoleInfo(staff);
  }

  /** Sends a warehouse's goods to the kitchen: the carrier on his way, or the player. */
  sendSendProduct(landId: number, isAutomatic = true): void {
    if (!this.areas.get(landId)?.store.length) return;
    this.network.sendCmdData(CMD.C2s_Send_product, { landId, b_atuo: isAutomatic });
  }
}
