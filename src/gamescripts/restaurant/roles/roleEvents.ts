import type { Point } from '#engine';
import type { eEventMap } from '#game/definitions/eEventMap';
import type { RoleMove } from './Role';

/** Most of them carry the hid of the role that has changed. */
declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** With the role's hid after the name. */
    [roleMove: `${eEventMap.roleMove}${string}`]: RoleMove;
    /** It stands on the other map now. */
    [eEventMap.roleChangeMap]: string;
    /** A guest does something else, or has more time for it. */
    [eEventMap.roleStateFresh]: string;
    [eEventMap.guestInRoom]: string;
    [eEventMap.guestAngerEmoji]: string;
    [eEventMap.guestOnHeart]: { guests: string[] };
    [eEventMap.cookStateFresh]: string;
    [eEventMap.waiterStateFresh]: string;
    /** A waiter is back at its post. */
    [eEventMap.waiterRestFresh]: string;
    [eEventMap.waiterCutSkillStateFresh]: string;
    [eEventMap.staffHitDrum]: undefined;
    [eEventMap.actorStateUpdate]: string;
    /** Staff without work: one comes out, sits down, is put somewhere without walking, and is gone. */
    [eEventMap.outRestStaffRole]: { hid: string };
    [eEventMap.staffRestStateFresh]: string;
    [eEventMap.resetRolePos]: { hid: string; pos: Point };
    [eEventMap.hideRestStaffRole]: string;
  }
}
