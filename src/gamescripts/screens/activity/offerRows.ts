/*
 * Describes the rows of the activity centre as data for its scroll. `row` builds the shared frame:
 * picture, title, description and a yellow strip at the right end, the whole cell being a button
 * for `clickJump`. The strip sits at y 0 when it is alone and moves down to -22 when notes are
 * passed, which take the space above it. The names `items0` to `items6` follow the model's list of
 * activity types, because `UIActivity` pairs rows and types by index; `pbZhongQiu` is found by its
 * own name and stays out of that pairing.
 */
import { Button, type Content, has, type NodeDescription, node } from '#engine';
import { type Caption, cell, label, picture, plate, redDot, stretched } from '#kit';
import { PbActivityGuoQing } from './PbActivityGuoQing';
import type { PbActivityRow } from './PbActivityRow';
import { PbZhongQiu } from './PbZhongQiu';
import { PbActivityBG, PbActivityFirst, PbActivityLG, PbActivityLGT } from './packRows';
import { PbActivityStore, PbActivityVip } from './storeRows';

/**
 * The pieces are placed from the middle of the row, whose edges lie at -332 and 332. The plate,
 * 108 wide at -266, starts at -320, and a note, 186 wide at 228, ends at 321, so a change of width
 * means moving both.
 */
export const [rowWidth, rowHeight] = [664, 128];
/** Above the word at a row's end. */
const note = { x: 228, y: 34, size: [186, 36] } as const;

/**
 * The captions may be left out: the fair's row gets its name and description from config at run
 * time.
 */
type Words = [sign: string, title?: Caption, description?: Caption];

/** What is on offer, and where a tap leads. `notes` say what it costs, or how long it runs. */
const row = (
  name: string,
  type: new () => PbActivityRow,
  [sign, title, description]: Words,
  ...notes: Content[]
): NodeDescription =>
  cell(
    type,
    { name, size: [rowWidth, rowHeight] },
    has(Button, { click: 'clickJump' }),
    plate('', { look: 'well', x: -266, size: [108, 108] }),
    picture('', sign, { x: -266, y: 2, size: [84, 84] }),
    label('lab_name', { x: -34, y: 32, size: [324, 42], align: 'left', style: 'heading', caption: title }),
    label('lab_desc', {
      x: -34,
      y: -22,
      size: [324, 58],
      align: 'left',
      style: 'small',
      caption: description,
    }),
    stretched(
      '',
      'theme/small_yellow',
      { x: note.x, y: notes.length > 0 ? -22 : 0, size: [160, 58] },
      label('lab_state', { y: 2, size: [140, 40], style: 'light', caption: 'privilegeui_005' }),
    ),
    ...notes,
  );

/**
 * One description serves the four pack rows. The first pack wraps it in `node_price`, so that the
 * price can be switched off as a whole when `node_go` takes the same place.
 */
const price = label('lab_price', { ...note, style: 'name' });

/** Those that the centre manages, in its order, and the dishes of the full moon. */
export const offerRows: readonly NodeDescription[] = [
  row(
    'items0',
    PbActivityFirst,
    ['icons_new/pack_first', 'layout_firstPack', 'layout_firstPackDesc'],
    node('node_price', {}, price),
    label('node_go', { ...note, style: 'name', caption: 'privilegeui_005' }),
  ),
  row('items1', PbActivityBG, ['icons_new/pack_chef', 'layout_bigPack', 'layout_bigPackDesc'], price),
  row(
    'items2',
    PbActivityLG,
    ['icons_new/pack_tickets_small', 'layout_ticketPack', 'layout_ticketPackDesc'],
    price,
  ),
  row(
    'items3',
    PbActivityLGT,
    ['icons_new/pack_tickets_large', 'layout_ticketPack', 'layout_ticketPackDesc'],
    price,
  ),
  row('items4', PbActivityStore, ['icons_new/money_sack', 'layout_storeEvent', 'layout_storeEventDesc']),
  row(
    'items5',
    PbActivityGuoQing,
    ['icons_new/lantern'],
    label('txtEndTime', { ...note, style: 'small' }),
    redDot('red', { x: -218, y: 48 }),
  ),
  row('items6', PbActivityVip, ['icons_new/vip_forever', 'layout_vipEvent', 'layout_vipEventDesc']),
  row('pbZhongQiu', PbZhongQiu, ['restaurant/icon/mooncake', 'layout_moonEvent', 'layout_moonEventDesc']),
];
