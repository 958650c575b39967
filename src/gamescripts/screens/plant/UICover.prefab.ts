/*
 * Lays out the question as two captioned pictures with an arrow between them, above a button that
 * closes the window and one that calls clickSure.
 */
import { prefab } from '#engine';
import { button, icon, label, picture, plate, popup } from '#kit';
import { UICover } from './UICover';

/**
 * Gives three parts to be spread into the popup. By what UICover draws, img_seedNew on the left is
 * the crop that grows now, and img_seedOri on the right the seed.
 */
const side = (x: number, iconName: string, caption: string) => [
  plate('', { look: 'well', x, y: 40, size: [170, 170] }),
  icon(iconName, { x, y: 42, size: [130, 130] }),
  label('', { x, y: 150, size: [200, 36], style: 'name', caption }),
];

prefab('gameres/plant', 'prefabs/UICover', () =>
  popup(
    UICover,
    { size: [580, 480] },
    ...side(-140, 'img_seedNew', 'layout_planted'),
    picture('', 'theme/right', { y: 40 }),
    ...side(140, 'img_seedOri', 'layout_plantNew'),
    button('btn_cancle', {
      x: -130,
      y: -136,
      size: [220, 84],
      color: 'plain',
      click: 'clickBlank',
      caption: 'drawui_005',
    }),
    button('btn_sure', { x: 130, y: -136, size: [220, 84], click: 'clickSure', caption: 'drawui_004' }),
  ),
);
