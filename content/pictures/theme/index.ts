import type { PictureList } from '../source';
import { buttons } from './buttons';
import { logos } from './logo';
import { marks } from './marks';
import { panels } from './panels';
import { symbols } from './symbols';

/** What all screens are made of: panels, buttons, bars and marks. */
export const theme: PictureList = { ...panels, ...buttons, ...marks, ...logos, ...symbols };
