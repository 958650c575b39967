/*
 * Turns an alert into a jump, either to what would remedy its cause or to the place it is about.
 * Two tables map the alert's type to a small function, which reads the details in `para` or
 * `mapPid` and goes on through `jumps` or toFacility. Where a needed detail is missing, the
 * helpers for ingredients, seeds and positions do nothing.
 */
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { menuGetType, Place, shakeEventType } from '#game/definitions/farmDefine';
import type { Alert } from '#game/restaurant/room/Alerts';
import { getCookIdByDebug, getTableItemIdByDebug } from './facilityNames';
import { jumps } from './jumps';
import { toFacility } from './travel';

/**
 * A target without an entry in `jumps` is passed over silently.
 */
const go = (target: eJumpType, id?: number) => jumps[target]?.(id);

/** Where the missing ingredient comes from. */
function toIngredient({ para }: Alert): void {
  const row = para?.lack ? gd.config.product1[para.lack] : undefined;
  // The product's own row names the screen to open, and the product's id goes along as the entry
  // to find there.
  if (row) go(row.go, para!.lack);
}

function toSeed({ para }: Alert): void {
  const seed = para?.lack ? gd.bag.seeds.getSeedIdByProductId(para.lack) : null;
  if (!seed) return;
  // Seeds that come from the lottery lead to the draw, others to their entry among the seeds.
  if (gd.config.seed[seed]?.getType === menuGetType.lottery) go(eJumpType.MapDraw);
  else go(eJumpType.UISeed, seed);
}

const toPosition = ({ mapPid }: Alert): void => {
  if (mapPid) toFacility(mapPid);
};
const toCounter = (): void => toFacility(Place.counter);
const toWorkshop = (): void => go(eJumpType.MapProcess);

type Remedy = (alert: Alert) => void;

/** What an alert's cause asks for. Of what heals by itself there is only the message. */
export const remedies: Readonly<Partial<Record<shakeEventType, Remedy>>> = {
  [shakeEventType.doorWaiterNoPass_noMetar]: toIngredient,
  [shakeEventType.cookStop_noMetar]: toIngredient,
  [shakeEventType.doorWaiterNoPass_noMetarSeed]: toSeed,
  // A lookup that finds nothing may give null, which becomes undefined here because `go` takes
  // only a number or no id. The screen then opens without an entry.
  [shakeEventType.doorWaiterNoPass_noCook]: ({ para }) =>
    go(eJumpType.UIStaff, getCookIdByDebug(para?.cookType) ?? undefined),
  [shakeEventType.doorWaiterNoPass_noMenu]: ({ para }) => go(eJumpType.UIMenu, para?.menu),
  [shakeEventType.doorWaiterNoPass_noHearth]: ({ para }) =>
    go(eJumpType.UIEqipment, getTableItemIdByDebug(para?.fac) ?? undefined),
  [shakeEventType.fac_noMetar]: toWorkshop,
  [shakeEventType.fac_noSet]: toWorkshop,
  [shakeEventType.buffetOrderTooLong]: toPosition,
  [shakeEventType.table_createTrash]: toPosition,
  [shakeEventType.cookDoneShakeEvent]: () => go(eJumpType.MapServe),
  [shakeEventType.guestWaitTooLong_Table]: toCounter,
  [shakeEventType.guestWaitTooLong_Line]: toCounter,
};

/** The place that an alert is about. */
export const places: Readonly<Partial<Record<shakeEventType, Remedy>>> = {
  [shakeEventType.fac_noMetar]: toWorkshop,
  [shakeEventType.fac_noSet]: toWorkshop,
  [shakeEventType.buffetOrderTooLong]: toPosition,
  [shakeEventType.table_createTrash]: toPosition,
  [shakeEventType.cookDoneShakeEvent]: () => go(eJumpType.MapServe),
};

/**
 * Types not listed in `places` lead to the counter. So cookStop_noMetar goes to the ingredient as
 * a remedy, but to the counter as a place.
 */
export const toPlaceOf = (alert: Alert): void => (places[alert.type] ?? toCounter)(alert);
