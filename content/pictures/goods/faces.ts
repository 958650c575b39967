import { emoji, type PictureList } from '../source';

const size = 64;

/** Why a guest can't be seated. */
export const faces: PictureList = {
  no_seats: emoji('1fa91', { size }),
  no_meterial: emoji('1f9fa', { size }),
  no_menu: emoji('1f4d6', { size }),
  no_cook: emoji('1f9d1-200d-1f373', { size }),
  no_hearth: emoji('1f525', { size }),
  no_hearth3: emoji('1f372', { size }),
  no_hearth6: emoji('1f356', { size }),
  no_hearth7: emoji('1f373', { size }),
  no_hearth8: emoji('1f95f', { size }),
  no_meterialr: emoji('1f50c', { size }),
};
