/*
 * Describes the store's node tree from the inside out: items go into shelves, cards into lists,
 * and the prefab at the end joins them with amounts and tabs. Names tie the tree to the classes: a
 * node's name must equal the part field that looks for it, and each click must name a method. The
 * names pb_item and pb_list occur twice, each time for a different owner. Sizes that are 0 here
 * come from the contents or from code.
 */
import {
  type Content,
  extend,
  has,
  InputBlocker,
  type NodeDescription,
  node,
  Pin,
  prefab,
  Sprite,
  Template,
} from '#engine';
import { adSign, videoButton } from '#game/interface/popups/ads/adParts';
import {
  amount,
  button,
  colors,
  column,
  grid,
  icon,
  label,
  picture,
  plate,
  row,
  screen,
  scroll,
  stretched,
  tab,
  tag,
  template,
} from '#kit';
import { PbStoreItem } from './PbStoreItem';
import { PbStoreList, shelfTop } from './PbStoreList';
import { PbStorePayItem } from './PbStorePayItem';
import { PbStorePayList } from './PbStorePayList';
import { StoreCards } from './StoreCards';
import { StoreShelves } from './StoreShelves';
import { UIStore } from './UIStore';

const width = 656;
/**
 * Three items fill a shelf exactly: 3 × 212 plus two gaps of 10 make 656, the width. A wider item
 * or gap would no longer leave room for three.
 */
const [itemWidth, itemHeight] = [212, 264];
/**
 * Shared by every way to pay and by the status and wait, which may overlap because PbStoreItem
 * shows at most one of them at a time.
 */
const price = { y: -93, size: [188, 58] } as const;

const item = template(
  'pb_item',
  { size: [itemWidth, itemHeight] },
  has(PbStoreItem),
  plate('', { size: [itemWidth, itemHeight] }),
  node('', { y: 46, size: [204, 170] }, has(Sprite, { source: 'theme/glow', tint: colors.gold })),
  icon('img_icon', { y: 48, size: [148, 148] }),
  label('lab_count', { y: -41, style: 'light', fontSize: 32 }),
  button('btn_buy', { ...price, click: 'onClick', label: 'lab_price' }),
  button('btn_exchange', {
    ...price,
    color: 'yellow',
    click: 'onClick',
    icon: 'icons_new/diamond',
    label: 'lab_diamonds',
  }),
  label('lab_status', { ...price, style: 'hint', fontSize: 24 }),
  videoButton('btn_ad', { ...price, click: 'onclickgetByAd', sign: 'adIcon', caption: 'taskui_005' }),
  plate('node_wait', { ...price, look: 'well' }, label('lab_time', { style: 'name' })),
);

/**
 * It is 56 high, so with the goods starting at shelfTop, 66, a gap of 10 remains below it.
 */
const heading = stretched(
  '',
  'theme/tab_off',
  { size: [width, 56] },
  has(Pin, { top: 0 }),
  label('lab_title', { y: -2, size: [width - 60, 40], style: 'light', fontSize: 27 }),
);

/**
 * The height of 0 is replaced by PbStoreList.setInfo. The mask is pinned from shelfTop to the
 * bottom, so it grows with the shelf and leaves the title free, while its InputBlocker keeps
 * clicks from the items underneath.
 */
const shelf = template(
  'pb_list',
  { size: [width, 0] },
  has(PbStoreList),
  heading,
  grid('node_list', { size: [width, 0], gap: 10, fits: true }, has(Pin, { top: shelfTop }), item),
  plate(
    'node_mask',
    { look: 'tip', size: [width, itemHeight], active: false },
    has(Pin, { top: shelfTop, bottom: 0 }),
    has(InputBlocker),
    row(
      '',
      { size: [width, 60], gap: 8 },
      picture('', 'theme/star_on', { size: [56, 56] }),
      label('lab_stars', { style: 'big', fontSize: 36 }),
      label('', { style: 'light', caption: 'layout_exchangeStars' }),
    ),
  ),
);

/** Scrolls, from so far below the tabs down to the page's end. */
const scrolled = (name: string, top: number, ...contents: Content[]): NodeDescription =>
  extend(scroll(name, { size: [width, 700], gap: 18 }, ...contents), {}, has(Pin, { top, bottom: 8 }));

/**
 * StoreShelves sits on the scrolling node itself, so the name given here is the one UIStore looks
 * for, both for node_currency and for node_good.
 */
const shelves = (name: string): NodeDescription => extend(scrolled(name, 8, shelf), {}, has(StoreShelves));

/**
 * There is little room across: the description reaches from -149 to 145 and the button starts at
 * 154. A wider description or button would soon make them meet.
 */
const card = template(
  'pb_item',
  { size: [652, 166] },
  has(PbStorePayItem),
  node('img_bg', { size: [652, 166] }, has(Sprite)),
  icon('img_icon', { x: -234, y: 14, size: [116, 116] }),
  tag('', { x: -234, y: -50, size: [116, 40], color: 'yellow', label: 'lab_base' }),
  row(
    '',
    { x: 26, y: 38, size: [350, 50], gap: 8, align: 0 },
    node('img_card', { size: [52, 50] }, has(Sprite)),
    label('lab_name', { style: 'light', fontSize: 28 }),
  ),
  label('lab_desc', { x: -2, y: -24, size: [294, 72], style: 'count', align: 'left', fontSize: 21 }),
  button('btn_buy', { x: 232, y: 0, size: [156, 76], click: 'onClick', label: 'lab_price' }),
);

/**
 * Made a Template by hand and inactive, since it comes from column and not from template. The
 * column fits its contents, so PbStorePayList need not set a height as PbStoreList does.
 */
const cards = column(
  'pb_list',
  { size: [width, 0], gap: 10, fits: true, active: false },
  has(Template),
  has(PbStorePayList),
  label('lab_title', { size: [width, 44], style: 'heading' }),
  card,
);

/**
 * Pins all four edges, so the page takes the size of the panel around it instead of its own 700.
 */
const filled = has(Pin, { left: 0, right: 0, top: 0, bottom: 0 });

prefab('gameres/store', 'prefabs/UIStore', () =>
  screen(
    UIStore,
    { title: 'layout_store', ribbon: 'yellow', values: { uiZindex: 4 } },
    row(
      '',
      { size: [684, 50], gap: 14 },
      has(Pin, { top: 14 }),
      amount('txt_gold', { width: 200, icon: 'icons_new/gold' }),
      amount('txt_di', { width: 200, icon: 'icons_new/diamond' }),
      amount('txt_start', { width: 200, icon: 'icons_new/star' }),
    ),
    row('', { size: [684, 64], gap: 4 }, has(Pin, { top: 78 }), tab('btn_tab', { size: [200, 64] })),
    plate(
      '',
      { look: 'well', size: [684, 900] },
      has(Pin, { top: 140, bottom: 8 }),
      shelves('node_currency'),
      shelves('node_good'),
      node(
        'node_pay',
        { size: [width, 700] },
        has(StoreCards),
        filled,
        row(
          '',
          { size: [width, 54], gap: 10 },
          has(Pin, { top: 8 }),
          adSign('vipIcon'),
          label('', { style: 'name', caption: 'layout_vipTime' }),
          label('lab_time', { style: 'heading' }),
        ),
        scrolled('', 64, cards),
      ),
    ),
  ),
);
