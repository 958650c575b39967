/*
 * Lays out the popup for one mail, with portrait and sender above the text and the gifts and a
 * single button below it. node_giftItem is the pattern that UIMailView fills once for each
 * attachment, and the button's caption is set there too.
 */
import { node, prefab } from '#engine';
import { button, goods, icon, label, plate, popup, row, template } from '#kit';
import { UIMailView } from './UIMailView';

prefab('gameres/mail', 'prefabs/UIMailView', () =>
  popup(
    UIMailView,
    { size: [600, 820], title: 'mailui_001', values: { uiZindex: 5 } },
    icon('img_head', { x: -200, y: 264, size: [104, 104] }),
    label('label_name', { x: 50, y: 264, size: [360, 46], style: 'heading', align: 'left' }),
    plate('', { look: 'well', y: 60, size: [520, 280] }),
    label('label_desc', { y: 60, size: [470, 250], style: 'body' }),
    node(
      'node_gift',
      { y: -160 },
      row(
        '',
        { size: [520, 116], gap: 12 },
        template('node_giftItem', { size: [112, 112] }, ...goods(112, 'img_icon', 'lab_num')),
      ),
    ),
    button('node_get', { y: -302, click: 'clickGet', label: 'lab_get' }),
  ),
);
