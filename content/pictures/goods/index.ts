/** Pictures of everything that tables name, by the folders in which the game looks for them. */
import { guestPortraits, staffPortraits } from '#content/figures/portraits';
import { inFolder, type PictureList, together } from '#content/pictures/source';
import { soldAmounts } from './amounts';
import { dishes } from './dishes';
import { drinks } from './drinks';
import { faces } from './faces';
import { features } from './features';
import { gamePieces } from './gamePieces';
import { heads } from './heads';
import { productShades, products, seedPictures } from './products';
import { props } from './props';

/** Dishes are shown large in the menu book, and small as prizes: they have two paths. */
const menus = together('dishes', { ...dishes, ...drinks });

export const goods: PictureList = {
  ...gamePieces,
  ...inFolder('icons_new', {
    ...together('props', props),
    ...together('sold amounts', soldAmounts),
    ...together('features', features),
    ...together('products', products),
    ...together('product shades', productShades),
    ...together('seeds', seedPictures),
    ...menus,
  }),
  ...inFolder('default_headimages', heads),
  ...inFolder('restaurant/icon', menus),
  ...inFolder('restaurant/face', together('faces', faces)),
  ...inFolder('restaurant/guest', together('guest portraits', guestPortraits())),
  ...inFolder('restaurant/staff', together('staff portraits', staffPortraits())),
};
