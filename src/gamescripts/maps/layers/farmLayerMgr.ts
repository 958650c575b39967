/*
 * Fills in what the shared map layer leaves open for the farm. A rebuild runs the shared steps
 * first and then brings in the room's NPCs and guests who are on this map. The shared parts call
 * back through the hooks for figures, facility views and the vacant posts on four lands.
 */
import { gd } from '#game/data/DataDrive';
import { facilityCaveType, mapModelType, RoleType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import type { Role } from '#game/restaurant/roles/Role';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { plainFacility } from '#game/restaurant/views/facilityViews.prefab';
import type { RoleUI } from '#game/restaurant/views/RoleUI';
import { roleViews } from '#game/restaurant/views/roleViews.prefab';
import { plainStaff } from '#game/restaurant/views/staff/staff.prefab';
import type { EmptyPosts } from './MapHooks';
import { mapBaseLayerMgr } from './mapBaseLayerMgr';

const { farm } = mapModelType;
const { guest, cleanWaiter } = RoleType;
const { Caidi1, Guoyuan, Yutang, Yangzhichang } = GameMacro.LandIds;

/** What the restaurant has on the farm: scenic spots and their visitors, decorations, and who cleans there. */
export class farmLayerMgr extends mapBaseLayerMgr {
  readonly mapType = farm;

  freshMapItem(): void {
    this.freshAtOnce();
  }

  protected override *mapItems(): Generator<void> {
    yield* super.mapItems();
    const { staffs } = gd.room;
    // Both groups go in one call, as one list of who is here. The shared steps have already sorted
    // by then, so new figures get their order from the next timed sort.
    yield* this.figures.freshRolesByData([
      ...staffs.getRoomNpcsByMapType(farm),
      ...gd.room.guests.getAllGuestsInMap(farm),
    ]);
  }

  /** The farm's own workers have views of their own. */
  createRoleUIByRole(role: Role): RoleUI | undefined {
    if (role.type !== guest && role.type !== cleanWaiter) return undefined;
    // A role that already has a grid gets no starting point here; one without a grid starts at
    // bornPoint_farm.
    const gate = role.nowGrid ? undefined : gd.mapmgr!.points.bornPoint_farm;
    return this.figures.roleInit(role, roleViews[role.type] ?? plainStaff, gate);
  }

  getNewBuildByType(kind: facilityCaveType): BuildItemUI | undefined {
    return kind === facilityCaveType.facilityItem ? plainFacility.create().get(BuildItemUI)! : undefined;
  }

  /** Each land has a place for somebody who harvests and one for somebody who carries. */
  override morePosts(): EmptyPosts {
    const posts: EmptyPosts = new Map();
    const { gain_people, send_people } = gd.config.outdoorMapData;
    for (const landId of [Caidi1, Guoyuan, Yutang, Yangzhichang]) {
      const { role_ids = [] } = gd.map.outDoor.getLandArea(landId) ?? {};
      // The order matters: the index in this list is also the index in role_ids and part of the
      // id. With role_ids [7], post 0 is taken and only post 1 is added; without role_ids both are
      // vacant. A land with no place configured for a post skips it.
      const places = [gain_people[landId]?.p, send_people[landId]?.began];
      places.forEach((place, post) => {
        if (place && !role_ids[post]) posts.set(MapTool.getDefaultRoleHid(landId, post), place);
      });
    }
    return posts;
  }
}
