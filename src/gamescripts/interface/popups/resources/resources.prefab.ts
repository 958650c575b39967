import { has, type NodeDescription, node, prefab } from '#engine';
import { button, icon, label, plate, popup, row, scroll, template } from '#kit';
import { PbAddStartsItem } from './PbAddStartsItem';
import { UINeedRes } from './UINeedRes';

/** What a place yields, from left to right. */
export const sourceIcons = (name: string, x: number, y: number): NodeDescription =>
  node(
    name,
    { x, y, size: [280, 48] },
    has(PbAddStartsItem),
    row(
      '',
      { size: [280, 48], gap: 6, align: 0 },
      template('node_item', { size: [44, 44] }, icon('icon', { size: [42, 42] })),
    ),
  );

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

prefab('gameres/addstars', 'prefabs/UINeedRes', () =>
  popup(
    UINeedRes,
    { size: [640, 860], title: 'adsiconui_006', ribbon: 'yellow', values: { uiZindex: 5 } },
    label('', { y: 326, size: [540, 50], style: 'body', caption: 'adsiconui_002' }),
    row('node_pay_view', { y: 206, size: [570, 210], gap: 14 }, offer(0), offer(1), offer(2)),
    label('node_empty', { y: -40, size: [480, 120], style: 'name', caption: 'adsiconui_011' }),
    scroll(
      'node_good_view',
      { y: -394, size: [580, 650], anchor: [0.5, 0], gap: 12 },
      template(
        'node_item',
        { size: [556, 112] },
        plate('', { size: [556, 112] }),
        label('lab_name', { x: -72, y: 22, size: [380, 40], style: 'name', align: 'left' }),
        label('', {
          x: -222,
          y: -24,
          size: [80, 34],
          style: 'hint',
          align: 'left',
          caption: 'adsiconui_003',
        }),
        sourceIcons('icons', -36, -24),
        button('btn_go', { x: 200, size: [130, 64], caption: 'taskui_004' }),
      ),
    ),
  ),
);
