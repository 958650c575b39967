/*
 * Lays out the equipment book as a list within a list: facilities run downwards, and the levels of
 * each run sideways. The table types matter, since PbEqipmentList links its inner table to the
 * outer one for scrolling.
 */
import { CTableView_Inner } from '#cfw/CTableView_Inner';
import { CTableView_Out } from '#cfw/CTableView_Out';
import { Button, has, node, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { cell, frames, icon, label, list, picture, stretched, tab, tag } from '#kit';
import { PbEqipmentItem } from './PbEqipmentItem';
import { PbEqipmentList } from './PbEqipmentList';
import { UIEqipment } from './UIEqipment';

const [width, height] = [150, 196];
/**
 * Width of a facility row and of the outer list. Texts keep 20 from its edges: the name starts at
 * 20 - 328 = -308.
 */
const strip = 656;

/**
 * The order of the frames is fixed by PbEqipmentItem: bgs is indexed by state, and img_useFrames
 * has 0 for not in use and 1 for in use. Check mark and price share a height because they are not
 * shown together.
 */
const level = () =>
  cell(
    PbEqipmentItem,
    {
      size: [width, height],
      values: {
        bgs: frames('theme/card_off', 'theme/card', 'theme/card_green', 'theme/card_on'),
        img_useFrames: frames('theme/check_off', 'theme/check_on'),
      },
    },
    has(Button, { click: 'onClick' }),
    label('lab_name', { y: 72, size: [width - 16, 44], style: 'name', fontSize: 20 }),
    icon('img_icon', { y: 2, size: [width - 32, 92] }),
    picture('img_ischoseSP', '', { y: -68, size: [40, 40] }),
    stretched(
      'node_level',
      'theme/small_yellow',
      { y: -68, size: [width - 20, 46] },
      picture('', 'icons_new/gold', { x: -42, y: 2, size: [32, 32] }),
      label('lab_price', { x: 16, y: 2, size: [78, 32], style: 'count' }),
    ),
    node(
      'node_mask',
      {},
      stretched('', 'theme/white_round', { y: 2, size: [width - 8, height - 12], opacity: 110 }),
      label('', { y: -50, size: [width - 16, 26], style: 'small', caption: 'facui_010' }),
      picture('', 'icons_new/star', { x: -36, y: -76, size: [32, 32] }),
      label('lab_num', { x: 16, y: -76, size: [74, 30], style: 'name' }),
    ),
  );

/**
 * The inner list is 636 wide. Four cards with their gaps take 4 * 150 + 3 * 8 = 624, so a fifth
 * has to be scrolled to. It reaches up to y 84, which keeps it under the texts at 106.
 */
const facility = () =>
  cell(
    PbEqipmentList,
    { size: [strip, 262] },
    label('lab_name', { x: 20 - strip / 2, y: 106, align: 'left', style: 'name' }),
    label('lab_work', { x: strip / 2 - 20, y: 106, align: 'right', style: 'body' }),
    tag('node_laji', { x: strip / 2 - 100, y: 106, size: [180, 40], caption: 'facui_009' }),
    list(
      'levels',
      { type: CTableView_Inner, horizontal: true, y: -16, size: [strip - 20, height + 4], gap: [8, 0] },
      level(),
    ),
  );

prefab('gameres/eqipment', 'prefabs/UIEqipment', () =>
  book(
    UIEqipment,
    {
      title: 'facui_001',
      values: { uiZindex: 4 },
      tabs: [tab('btn_oringe', { size: [108, 64] })],
    },
    list(
      'tableView',
      { type: CTableView_Out, size: [strip, 700], gap: [0, 10] },
      facility(),
      has(Pin, { top: 10, bottom: 10 }),
    ),
  ),
);
