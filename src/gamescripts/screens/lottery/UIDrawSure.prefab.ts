/*
 * Describes the window of the lucky wheel, which `UIDrawSure` turns. The gifts are children of
 * `table_lottery`, so they rotate with it, while the rim, the lamps and the hand stay still. Where
 * a picture sits must agree with the angles by which `UIDrawSure` stops the wheel, because the
 * prize is decided elsewhere and only shown here.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import { button, label, picture, popup, row } from '#kit';
import { Lamps } from './Lamps';
import { UIDrawSure } from './UIDrawSure';

/** What the sectors promise, from the top to the left. */
const gifts = ['sunshine', 'brush', 'gold', 'seed_carrot', 'feature_menu', 'chef_hat', 'dew', 'diamond'];
/**
 * Distance of the gift pictures from the middle of the wheel.
 */
const reach = 148;
/**
 * Rim, wheel and lamps share this height; the hand is placed relative to it.
 */
const wheelAt = 110;

/**
 * Eight sectors of 45 degrees, counted to the left from the top, each picture in the middle of its
 * own. Index 0 lies at 22.5 degrees, about x -57 and y 137; index 7, the diamond, at 337.5
 * degrees, mirrored to x 57. Changing the order of `gifts` means changing the sector tables of
 * `UIDrawSure` as well.
 */
const gift = (name: string, index: number): NodeDescription => {
  const angle = 22.5 + 45 * index;
  const radians = (angle * Math.PI) / 180;
  const at = { x: -Math.sin(radians) * reach, y: Math.cos(radians) * reach };
  return picture('', `icons_new/${name}`, { ...at, angle, size: [78, 78] });
};

/**
 * One set starts lit and the other dark, matching the alternation that `Lamps` continues.
 */
const lamps = (name: string, active: boolean) => picture(name, `gameres/draw:textures/${name}`, { active });

prefab('gameres/draw', 'prefabs/UIDrawSure', () =>
  popup(
    UIDrawSure,
    { size: [640, 940], title: 'lotterui_011', ribbon: 'yellow', values: { uiZindex: 4 } },
    picture('', 'gameres/draw:textures/wheel_rim', { y: wheelAt }),
    node(
      'table_lottery',
      { y: wheelAt, size: [440, 440] },
      picture('', 'gameres/draw:textures/wheel'),
      ...gifts.map(gift),
    ),
    node('light_animation', { y: wheelAt }, has(Lamps), lamps('lampsA', true), lamps('lampsB', false)),
    picture('', 'gameres/draw:textures/wheel_hand', { y: wheelAt + 40 }),
    row(
      '',
      { y: -236, size: [560, 60], gap: 8 },
      label('lab_speed', { style: 'name', caption: 'drawui_002' }),
      picture('', 'icons_new/diamond', { size: [44, 44] }),
      label('lab_num', { style: 'name', caption: { text: '200' } }),
      label('lab_toget', { style: 'name', caption: 'drawui_003' }),
    ),
    button('btn_cancle', {
      x: -140,
      y: -350,
      size: [220, 92],
      color: 'plain',
      click: 'clickBlank',
      caption: 'drawui_005',
    }),
    button('btn_get', {
      x: 130,
      y: -350,
      size: [240, 92],
      click: 'clickSure',
      icon: 'icons_new/diamond',
      caption: { text: '200' },
    }),
  ),
);
