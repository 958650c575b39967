import type { PictureList } from '../pictures/source';
import { guestLooks, guestRig } from './cast/guests';
import { staffLooks, staffRig } from './cast/staff';
import { figureRigs } from './index';
import type { Rig } from './kit/rig';
import { still } from './kit/still';
import type { Look } from './person/look';

type Box = Parameters<typeof still>[3];

/** Head and shoulders, with room for the tallest hat. */
const bust: Box = [-44, -137, 88, 88];
const busts: Partial<Record<NonNullable<Look['build']>, Box>> = {
  child: [-35, -101, 70, 70],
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

/** Facilities that are figures on the map, at rest, by the names that `facility_0` writes for them. */
export const facilityPictures = (): PictureList =>
  Object.fromEntries(
    Object.entries(figureRigs)
      .filter(([path]) => /^spines_new\/(fa|mill)_/.test(path) && !path.endsWith('_guodi'))
      .map(([path, make]) => {
        const rig = make();
        const [width, height] = rig.size;
        // The floor plan reaches below the middle of the foot.
        const side = Math.round(Math.max(width + 16, height + width * 0.34 + 8));
        const box: Box = [-side / 2, -height - 4, side, side];
        return [
          path.slice('spines_new/'.length),
          { svg: still(rig, Object.keys(rig.motions)[0]!, 0, box), scale: 1.5 },
        ];
      }),
  );
