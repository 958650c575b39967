import type { PictureList } from '#content/pictures/source';
import { guestLooks, guestRig } from './cast/guests';
import { staffLooks, staffRig } from './cast/staff';
import type { Rig } from './kit/rig';
import { still } from './kit/still';
import type { Look } from './person/look';

type Box = Parameters<typeof still>[3];

/** Head and shoulders, with room for the tallest hat. */
const bust: Box = [-44, -137, 88, 88];
const busts: Partial<Record<NonNullable<Look['build']>, Box>> = {
  child: [-38, -108, 77, 77],
  tall: [-46, -145, 92, 92],
};

const portrait = (rig: Rig, { build = 'adult' }: Look): PictureList[string] => ({
  svg: still(rig, 'f_idle', 0, busts[build] ?? bust),
  size: 128,
  scale: 1.5,
});

/** The same people as on the map, for lists and cards: `staff.icon` and `guest_inf.icon`. */
export const staffPortraits = (): PictureList =>
  Object.fromEntries(
    Object.entries(staffLooks).map(([name, { look }]) => [name, portrait(staffRig(name), look)]),
  );

export const guestPortraits = (): PictureList =>
  Object.fromEntries(
    Object.entries(guestLooks).map(([name, look]) => [name, portrait(guestRig(name), look)]),
  );
