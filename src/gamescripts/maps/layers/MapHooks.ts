import type { Point } from '#engine';
import type { facilityCaveType, mapModelType } from '#game/definitions/farmDefine';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import type { Role } from '#game/restaurant/roles/Role';
import type { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import type { RoleUI } from '#game/restaurant/views/RoleUI';

/** Posts at which nobody works, by the ids of those who stand in. */
export type EmptyPosts = Map<string, Point | undefined>;

/** What each of the two maps has of its own. */
export interface MapHooks {
  readonly mapType: mapModelType;
  /** The figure of a role that is new here; nothing for those who have none on this map. */
  createRoleUIByRole(role: Role): RoleUI | undefined;
  /** Staff at rest keep their figures: gives their ids. */
  freshRestStaffs(): string[];
  /** A view for a facility of this kind and look; nothing for those that have none here. */
  getNewBuildByType(kind: facilityCaveType, showType: number): BuildItemUI | undefined;
  /** The places of a buffet's guests have views of their own. */
  freshBuffetItem(cave: RoomCave): void;
  /** Posts that belong to no facility. */
  morePosts(): EmptyPosts;
}
