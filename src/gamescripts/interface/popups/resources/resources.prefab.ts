/*
 * Lays out the popup that `UINeedRes` drives, with three offers above a list that has one template
 * row. Names of nodes have to match the fields and child lookups of that class.
 */
import { type NodeDescription, prefab } from '#engine';
import { button, icon, label, plate, popup, row, scroll } from '#kit';
import { sourceRow } from './sourceRow';
import { UINeedRes } from './UINeedRes';

const offer = (index: number): NodeDescription =>
  plate(
    `node_pay_items${index}`,
    { look: 'card_on', size: [178, 206] },
    icon('img_icon', { y: 40, size: [96, 96] }),
    label('lab_value', { y: -16, size: [160, 34], style: 'name' }),
    button('btn_buy', {
      y: -66,
      size: [150, 56],
      color: 'yellow',
      click: ['clickBuy', String(index)],
      label: 'lab_price',
    }),
  );

// The list is anchored at its lower edge, so a new height moves only its top: from y -394, 650
// reaches 256 and 480 reaches 86, just under the offers.
prefab('gameres/addstars', 'prefabs/UINeedRes', () =>
  popup(
    UINeedRes,
    { size: [640, 860], title: 'adsiconui_006', ribbon: 'yellow', values: { uiZindex: 5 } },
    label('', { y: 336, size: [540, 50], style: 'body', caption: 'adsiconui_002' }),
    row('node_pay_view', { y: 206, size: [570, 210], gap: 14 }, offer(0), offer(1), offer(2)),
    label('node_empty', { y: -40, size: [480, 120], style: 'name', caption: 'adsiconui_011' }),
    scroll(
      'node_good_view',
      { y: -394, size: [580, 650], anchor: [0.5, 0], gap: 12 },
      sourceRow('node_item'),
    ),
  ),
);
