/*
 * Fills one table of small pictures: single emoji, and badges that pair the cook with a dish. The
 * dish constants are shared, so a change to one alters both its plain entry and its badge.
 */
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';

const size = 64;

const cook = emoji('1f9d1-200d-1f373', { size });
/** What each kind of stove makes. */
const soup = emoji('1f372', { size });
const roast = emoji('1f356', { size });
const stirFry = emoji('1f373', { size });
const dumpling = emoji('1f95f', { size });

/**
 * The dish comes after the cook and so lies in front of it. It starts at 28 and is 34 wide, which
 * ends at 62, just inside the square of 64.
 */
const cookOf = (dish: PictureSource): PictureSource => ({
  size: [size, size],
  scale: 2,
  layers: [
    { picture: cook, x: 0, y: 0, width: 54 },
    { picture: dish, x: 28, y: 30, width: 34 },
  ],
});

/** Why a guest can't be seated. */
export const faces: PictureList = {
  no_seats: emoji('1fa91', { size }),
  no_meterial: emoji('1f9fa', { size }),
  no_menu: emoji('1f4d6', { size }),
  no_cook: cook,
  no_hearth: emoji('1f525', { size }),
  no_hearth3: soup,
  no_hearth6: roast,
  no_hearth7: stirFry,
  no_hearth8: dumpling,
  no_meterialr: emoji('1f50c', { size }),
  icon_zhucai: cookOf(soup),
  icon_shaokao: cookOf(roast),
  icon_chaocai: cookOf(stirFry),
  icon_zhengcai: cookOf(dumpling),
};
