/** The action that a figure shows. */
export enum roleActState {
  idle = 1,
  walk = 2,
  work = 3,
  sit = 4,
  work_1 = 5,
  work_2 = 6,
}

export enum staffRoleAniModel {
  walk = 1,
  work = 2,
}

/** Names of the animations of figures and facilities. */
export const AniPlayName = {
  wait: 'wait',
  hearthPlay: 'cook',
  cookPlay: 'cook',
  doorWaiterIdle: 'wait',
  doorWaiterStartWork: 'work_1',
  doorWaiterYes: 'work_yes',
  doorWaiterNo: 'work_no',
  saveMoneyCat: 'idle',
  mapEftAniName: 'idle',
  drumerWork: 'work',
  cleanWaiterWork: 'work',
  facilityWork: 'work',
  bathRest: 'bath',
  actorWork: 'work',
} as const;
