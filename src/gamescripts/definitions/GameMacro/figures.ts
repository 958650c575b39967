import { RoleType } from '#content/tables/staff/kinds';
import { isRoomNpc } from '#game/definitions/farmDefine/roles';

/** Where a figure looks. */
export enum RoleForward {
  Left_Top = 0,
  Left_Bottom = 1,
  Right_Top = 2,
  Right_Bottom = 3,
}

/** Names of the figures' skeletal animations. */
export enum RoleSpineAniName {
  Idle = 'idle',
  Sit = 'sit',
  Work = 'work',
}

/** Who harvests on the four lands, and who carries. */
export const landWorkers: readonly RoleType[] = [
  RoleType.farm_man,
  RoleType.fruit_man,
  RoleType.fish_man,
  RoleType.breading_man,
  RoleType.farm_send_man,
  RoleType.fruit_send_man,
  RoleType.fish_send_man,
  RoleType.breading_send_man,
];

/** Whether the role works on one of the four lands. */
export const landIdByRoleType = (role: RoleType): boolean => landWorkers.includes(role);

export const landIdByRoleTypeToRest = (role: RoleType): boolean => role === RoleType.factory_man;

/** Whether the role is one of the restaurant's figures. */
export const needRoomInitRole = (role: RoleType): boolean => isRoomNpc(role) || role === RoleType.factory_man;
