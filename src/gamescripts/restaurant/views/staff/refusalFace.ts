/*
 * Turns a verdict from the door into the name of the picture that DoorWaiterUI shows above the
 * counter. A missing hearth is looked up by its kind, the other reasons by their type alone.
 */
import { dealOrderResultType, facilityCaveType } from '#game/definitions/farmDefine';
import type { Verdict } from '#game/restaurant/room/Door';

const { noSeat, noMeterial, noMenu, noCook, noHearth } = dealOrderResultType;
const { hearth_zhu, hearth_kao, hearth_chao, hearth_zheng } = facilityCaveType;

const faces: Readonly<Partial<Record<dealOrderResultType, string>>> = {
  [noSeat]: 'no_seats',
  [noMeterial]: 'no_meterial',
  [noMenu]: 'no_menu',
  [noCook]: 'no_cook',
};

/**
 * Hearths with a picture of their own. Others, such as hearth_teaMake, get the general one.
 */
const pictured: readonly facilityCaveType[] = [hearth_zhu, hearth_kao, hearth_chao, hearth_zheng];

/** The picture that says why a group can't be seated. */
export function refusalFace({ type, resPara }: Verdict): string {
  if (type !== noHearth) return faces[type] ?? 'no_meterialr';
  const { fac } = resPara as { fac: facilityCaveType };
  // The enum's value becomes part of the name, so a kind with the value 3 would ask for
  // no_hearth3. Changing the values means renaming the pictures.
  return pictured.includes(fac) ? `no_hearth${fac}` : 'no_hearth';
}
