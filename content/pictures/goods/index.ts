/** Pictures of everything that tables name, by the folders in which the game looks for them. */
import { guestPortraits, staffPortraits } from '../../figures/portraits';
import { inFolder, type PictureList } from '../source';
import { soldAmounts } from './amounts';
import { dishes } from './dishes';
import { drinks } from './drinks';
import { faces } from './faces';
import { features } from './features';
import { gamePieces } from './gamePieces';
import { heads } from './heads';
import { productShades, products, seedPictures } from './products';
import { props } from './props';

/** Dishes are shown large in the menu book, and small as prizes. */
const menus = { ...dishes, ...drinks };

export const goods: PictureList = {
  ...gamePieces,
  ...inFolder('icons_new', {
    ...props,
    ...soldAmounts,
    ...features,
    ...products,
    ...productShades,
    ...seedPictures,
    ...menus,
  }),
  ...inFolder('default_headimages', heads),
  ...inFolder('restaurant/icon', menus),
  ...inFolder('restaurant/face', faces),
  ...inFolder('restaurant/guest', guestPortraits()),
  ...inFolder('restaurant/staff', staffPortraits()),
};
