import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type RoomCave } from '#protocol';
import { decorateItemState } from '../../definitions/farmDefine';

/** What the restaurant is furnished with: the facility of each position, and the decorations. */
export class PositionMgr extends FrameBase {
  readonly facilityMap = new Map<number, RoomCave>();
  readonly decorateItemMap = new Map<number, number>();

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_unlock_facility && data.result === 0) this.resetCavesDataFromServ(data.roomData);
    else if (cmd === CMD.C2s_Rsp_Buy_Decorate_Item && data.result === 0) this.updataDecorateItem(data.id);
  }

  /** Takes the server's records of facilities, all or some. */
  resetCavesDataFromServ(facilities: readonly RoomCave[]): void {
    for (const facility of facilities) this.facilityMap.set(facility.id, facility);
  }

  findCaveByPid(pid: number): RoomCave | null {
    return this.facilityMap.get(pid) ?? null;
  }

  /** Whether the position has the level that the desk stands for. */
  isPositionUnock(deskId: number): boolean {
    const desk = gd.config.facility_desk[deskId];
    return !!desk && (this.findCaveByPid(desk.position)?.level ?? 0) >= desk.deskLevel;
  }

  // Decorations

  /** Takes the ids of those that the player owns. */
  initDecorate(owned: readonly number[]): void {
    for (const { id } of Object.values(gd.config.decorateItems)) {
      this.decorateItemMap.set(id, decorateItemState.lock);
    }
    for (const id of owned) this.updataDecorateItem(id);
    this.freshDecorateLockMap();
  }

  /** Opens what the player's stars reach; what costs nothing is the player's from the start. */
  freshDecorateLockMap(): void {
    for (const [id, state] of this.decorateItemMap) {
      if (state !== decorateItemState.lock) continue;
      const { cType, unlockStar } = gd.config.decorateItems[id]!;
      if (!cType) this.updataDecorateItem(id);
      else if (gd.player.stars >= unlockStar) this.decorateItemMap.set(id, decorateItemState.noBuy);
    }
  }

  isDecorateFreeUse(id: number): boolean {
    return this.decorateItemMap.get(id) === decorateItemState.freeUse;
  }

  updataDecorateItem(id: number): void {
    if (this.decorateItemMap.has(id)) this.decorateItemMap.set(id, decorateItemState.freeUse);
  }
}
