/*
 * Puts a staff member to work at a facility and keeps two records in step: the facility's list of
 * who is there and each member's working flag. All conditions are demanded before the first
 * change, and standOf reads the records only after both are written.
 */
import type { Account } from './account';
import type { Environment } from './environment';
import { facilityRecord, workPlacesAt } from './facilities';
import { demand } from './refusal';
import { staffRecord } from './staff';
import type { Subject } from './subject';

/** What the client applies whatever came of its request: the place, and everybody who is concerned. */
const standOf = (account: Account, env: Environment, position: number, concerned: readonly number[]) => ({
  roomData: facilityRecord(account, env, position),
  staff: concerned.filter((id) => id in account.staff).map((id) => staffRecord(account, env, id)),
});

/** Who works where. */
export const posts: Subject = {
  rules: {
    C2s_Staff_To_Work({ account, env }, { staffId, posId, posIndex }) {
      const member = account.staff[staffId];
      const facility = account.facilities[posId];
      const row = env.tables.staff.get(staffId);
      // Who works already is refused, or one id would fill two places.
      demand(member && !member.working && facility && row);
      demand(row.workType === env.tables.position.get(posId)!.type);
      const places = workPlacesAt(env, posId, facility.level);
      demand(posIndex >= 1 && posIndex <= places);
      // A list without gaps: the client asks for the place behind the last one.
      const atWork = facility.staff.filter((id) => id > 0);
      const isFull = atWork.length >= places;
      // posIndex counts from 1 and matters only when all places are taken: with 3 places and [a,
      // b, c] at work, 2 displaces b, while [a, b] just grows by a third. 0 means that nobody was
      // displaced.
      const replaced = isFull ? atWork[posIndex - 1]! : 0;
      if (isFull) {
        atWork[posIndex - 1] = staffId;
        account.staff[replaced]!.working = false;
      } else atWork.push(staffId);
      facility.staff = atWork;
      member.working = true;
      return { result: 0, ...standOf(account, env, posId, [staffId, replaced]) };
    },
  },

  refusals: {
    // A refused request can name a position that does not exist, and then there is no facility to
    // describe.
    C2s_Staff_To_Work: ({ account, env }, { staffId, posId }) =>
      env.tables.position.get(posId) ? standOf(account, env, posId, [staffId]) : {},
  },
};
