/*
 * Lays out a screen-filling layer with one count label, the template that UISideTile hides and
 * copies.
 */
import { has, node, prefab } from '#engine';
import { FillScreen, label } from '#kit';
import { UISideTile } from './UISideTile';

prefab('gameres/res_maininfo', 'prefabs/UISideTile', () =>
  node(
    'UISideTile',
    {},
    has(FillScreen),
    has(UISideTile),
    node('nTxtCount', { y: 40 }, label('txt', { style: 'big' })),
  ),
);
