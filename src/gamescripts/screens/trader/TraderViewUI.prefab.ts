/*
 * Builds the trader's window: a heading with his picture and words, and below it a list whose cell
 * shows an offer, up to three prices and the buttons. The names of the nodes and of the click
 * methods tie the layout to TraderView, TradeChangeItemUI and ChangeItemUI, so a name changed here
 * must be changed there as well.
 */
import { Button, has, type NodeDescription, node, prefab } from '#engine';
import { videoButton } from '#game/interface/popups/ads/adParts';
import { button, cell, colors, goods, label, list, picture, plate, popup, richText, row } from '#kit';
import { ChangeItemUI } from './ChangeItemUI';
import { TradeChangeItemUI } from './TradeChangeItemUI';
import { TraderView } from './TraderView';

const width = 612;
const side = 88;

/**
 * A square for one good. The row with leftNum and rightNum lies near its lower edge, at 16 - 44 =
 * -28, where ChangeItemUI shows it in place of lblNum; the name stands below the square at -62.
 */
const item = (name: string, x: number, y = 12): NodeDescription =>
  node(
    name,
    { x, y, size: [side, side] },
    has(ChangeItemUI),
    has(Button, { click: 'onClick' }),
    ...goods(side, 'img_icon', 'lblNum'),
    row(
      '',
      { y: 16 - side / 2, size: [side, 28], gap: 0 },
      label('leftNum', { style: 'count', fontSize: 19, color: 0xffa08c }),
      label('rightNum', { style: 'count', fontSize: 19 }),
    ),
    label('lblName', { y: -side / 2 - 18, size: [side + 8, 28], style: 'small', fontSize: 18 }),
  );

/**
 * The prices stand at -124, -24 and 76, which leaves 12 between squares of 88. The buttons, 62
 * high at 36 and -32, leave 6 between them, and lblNoActive covers the same place because it is
 * shown when they are hidden.
 */
const offer = cell(
  TradeChangeItemUI,
  { size: [width, 164] },
  plate('', { look: 'card_on', x: -240, y: 2, size: [112, 142] }),
  item('changeItem', -240, 4),
  ...[0, 1, 2].map((index) => item(`payItems${index}`, -124 + index * 100)),
  button('getBtn', { x: 220, y: 36, size: [144, 62], click: 'onClickExChange', caption: 'layout_exchange' }),
  videoButton('adGetBtn', {
    x: 220,
    y: -32,
    size: [144, 62],
    sign: 'adBtnLbl',
    click: 'onAdClickExChange',
    caption: 'popularui_013',
  }),
  label('lblNoActive', {
    x: 220,
    y: 2,
    size: [140, 110],
    color: colors.faint,
    caption: 'MerchantExchange014',
  }),
);

// The well is 16 wider and higher than the list, which makes a rim of 8 on each side.
prefab('gameres/traderUI', 'prefabs/TraderViewUI', () =>
  popup(
    TraderView,
    { name: 'TraderView', size: [680, 1060], title: 'layout_traderTitle', values: { uiZindex: 4 } },
    picture('', 'icons_new/feature_trader', { x: -232, y: 376, size: [128, 128] }),
    plate('', { look: 'bubble', x: 70, y: 374, size: [440, 110] }, richText('lblDesc', { size: [400, 88] })),
    plate('', { look: 'well', y: -102, size: [width + 16, 780] }),
    list('tableView', { y: -102, size: [width, 764], gap: [0, 8] }, offer),
  ),
);
