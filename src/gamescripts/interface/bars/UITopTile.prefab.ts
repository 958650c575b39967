/*
 * Builds the node tree of the bar at the upper edge: three counters in a row, a foldable column at
 * either edge and a bubble with further entries. Small builders make the repeated pieces, and the
 * prefab at the end puts them together. Node names and nesting are a contract with UITopTile,
 * which finds its parts and buttons by name or path and has its methods called by the names given
 * as clicks. Most feature buttons start hidden, and UITopTile shows them as the game goes on.
 */
import { Button, type Click, extend, has, Layout, type NodeDescription, node, prefab, Sprite } from '#engine';
import { amount, column, FillScreen, frames, label, picture, pictureButton, plate, redDot } from '#kit';
import { barButton, featureButton, hud } from './barButton';
import { UITopTile } from './UITopTile';

/**
 * Groove, clipping frame and filling all take their width from this. The filling is 252 wide and
 * centred at -84, so it reaches from -210 to 42 and ends exactly where the groove does.
 */
const starBarWidth = 84;

/** The filling is three times as long as its groove: of each level only the last third is to be seen. */
const starBar = node(
  '',
  { x: 20, y: -9, size: [starBarWidth, 12], clips: true },
  node(
    '',
    { size: [starBarWidth, 12] },
    has(Sprite, { source: 'theme/bar_yellow', mode: 'sliced', tint: 0x7a5a3a }),
  ),
  node(
    'img_progress_level',
    { x: -starBarWidth, size: [starBarWidth * 3, 12] },
    has(Sprite, { source: 'theme/bar_yellow', mode: 'sliced', fill: 1 }),
  ),
);

/**
 * The string '2' reaches clickShowItemView as the index of nIcons2 and of the third entry in
 * currencies, so the number in the names and the one in the click must agree.
 */
const stars = node(
  'btnHuobi',
  { x: -284, y: -34, size: [136, 52] },
  has(Button, { click: ['clickShowItemView', '2'] }),
  plate('', { look: 'tip', size: [136, 48] }),
  picture('nIcons2', 'icons_new/star', { x: -48, size: [58, 58] }),
  label('txtCurrencys2', { x: 20, y: 9, size: [80, 28], style: 'count', fontSize: 24 }),
  starBar,
);

/**
 * One index ties text, icon and click together, while the node's own name counts from one:
 * money(0, …) gives txtCurrencys0 and nIcons0 inside currency_1. The plus has a click of its own,
 * onClickCurrency, apart from the one on the whole counter.
 */
const money = (index: number, x: number, width: number, icon: string, custom: string): NodeDescription =>
  extend(
    amount(`txtCurrencys${index}`, {
      x,
      y: -34,
      width,
      icon: `icons_new/${icon}`,
      iconName: `nIcons${index}`,
      plus: ['onClickCurrency', custom],
    }),
    { name: `currency_${index + 1}` },
    has(Button, { click: ['clickShowItemView', String(index)], zoom: 1 }),
  );

/**
 * Without a name for the red dot the last child is false instead of a node. The dot has to stay a
 * direct child of the row, because guide_more_set finds the settings row as the parent of
 * node_red_set.
 */
const entry = (name: string, sign: string, click: Click, caption: string, red?: string): NodeDescription =>
  plate(
    name,
    { size: [214, 60] },
    has(Button, { click }),
    picture('', hud(sign), { x: -76, size: [42, 42] }),
    label('', { x: 24, size: [144, 44], style: 'name', fontSize: 24, caption }),
    red !== undefined && redDot(red, { x: 96, y: 22 }),
  );

/**
 * Starts closed, and UITopTile switches it together with close_node. It hangs from its upper edge
 * and takes its height from its rows, so a row that is switched off, as icon_yanjiu can be, need
 * not leave a gap.
 */
const more = plate(
  'node_more',
  { look: 'bubble', x: 144, y: -84, size: [244, 360], anchor: [0.5, 1], active: false },
  has(Layout, { kind: 'column', gap: 8, padding: 14, fits: true }),
  entry('icon_shezhi', 'settings', 'onClickSystemInfo', 'bar_settings', 'node_red_set'),
  entry('icon_jiaxing', 'stars', 'clickToAddStars', 'bar_stars'),
  entry('icon_yanjiu', 'research', 'clickResearch', 'bar_research'),
  entry('icon_shuoming', 'tips', 'onClickGameTips', 'bar_tips'),
  entry('icon_email', 'mail', 'clickShowMail', 'bar_mail', 'node_red_mail'),
  entry('icon_duihuanma', 'code', 'onClickExchangeCode', 'bar_code'),
);

/**
 * Spread into the options of buttons that must not show before UITopTile has decided about them.
 */
const hidden = { active: false };
/**
 * Distance of both columns and their arrows from the middle; the left side takes it negated.
 */
const edge = 312;

/** Folds the list below it. */
const fold = (x: number, image: string, click: Click, red: string): NodeDescription =>
  pictureButton(
    image,
    'theme/up',
    { x, y: -88, size: [44, 44], click },
    redDot(red, { x: 16, y: 14, scale: 0.8 }),
  );

/**
 * Only list_left and list_right are folded. The shortcuts form a list of their own, so they stay
 * in sight when the list above them goes.
 */
const list = (name: string, ...buttons: NodeDescription[]): NodeDescription =>
  column(name, { size: [90, 0], gap: 16, fits: true }, ...buttons);

/** What stands at one edge, from the arrow down; it moves up when the list is folded. */
const side = (name: string, x: number, ...contents: NodeDescription[]): NodeDescription =>
  column(name, { x, y: -116, size: [90, 900], anchor: [0.5, 1], gap: 40, align: 0 }, ...contents);

// The catcher close_node comes before node_other, so the bar's own buttons lie over it and still
// take their taps while the bubble is open. Its size and its click are set by UITopTile.
prefab('gameres/res_maininfo', 'prefabs/UITopTile', () =>
  node(
    'UITopTile',
    {},
    has(FillScreen),
    has(UITopTile, { imgs_updown: frames('theme/up', 'theme/down') }),
    node(
      'nodeContent',
      {},
      node('close_node', hidden, has(Button, { zoom: 1 })),
      node(
        'node_other',
        {},
        stars,
        money(0, -98, 200, 'gold', 'gold'),
        money(1, 110, 184, 'diamond', 'diamond'),
        redDot('node_red_store', { x: 192, y: -20 }),
        label('lblVipTime', { x: 282, y: -34, size: [128, 34], style: 'count', fontSize: 24 }),
        fold(-edge, 'img_left', 'clickLeft', 'node_red_left'),
        fold(edge, 'img_right', 'clickRight', 'node_red_right'),
        side(
          'side_left',
          -edge,
          list(
            'list_left',
            featureButton('btn_keren', 'guests', { ...hidden, click: 'onClickGuest', caption: 'bar_guests' }),
            featureButton('btn_seed', 'seeds', { ...hidden, click: 'clickSeed', caption: 'bar_seeds' }),
            featureButton('btn_achieve', 'tasks', {
              ...hidden,
              click: 'clickDailyTask',
              caption: 'bar_tasks',
            }),
            featureButton('btn_activity', 'events', {
              ...hidden,
              click: 'clickAcyivity',
              caption: 'bar_events',
            }),
          ),
          list(
            'shortcuts',
            barButton(
              'btn_popular',
              'drum',
              { ...hidden, click: 'clickPopular', caption: 'bar_drum' },
              picture('popBtnFire', hud('fire'), { x: 26, y: 28, size: [44, 44], active: false }),
            ),
            barButton('traderBtn', 'trader', {
              ...hidden,
              click: 'onClickTraderBtn',
              caption: 'bar_trader',
              medal: 'medal_green',
            }),
            barButton('kobuMoneyBtn', 'present', {
              ...hidden,
              click: 'onClickKobuMoney',
              caption: 'bar_present',
              medal: 'medal_green',
            }),
          ),
        ),
        side(
          'side_right',
          edge,
          list(
            'list_right',
            featureButton('btn_show', 'settings', { click: 'clickShowMore', caption: 'bar_more' }),
            featureButton('btn_sign', 'sign', { ...hidden, click: 'clickSevenSign', caption: 'bar_sign' }),
            featureButton('btn_rank', 'ranks', { ...hidden, click: 'clickRank', caption: 'bar_ranks' }),
            featureButton('btn_privilege', 'privileges', {
              ...hidden,
              click: 'clickPrivilege',
              caption: 'bar_privileges',
            }),
          ),
        ),
        more,
      ),
    ),
  ),
);
