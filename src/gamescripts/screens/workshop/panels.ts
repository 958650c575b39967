/*
 * Builds the three panels that lie over the mill's window: two helps and the question before a
 * speed-up. Each goes through `panel`, which fills the screen, adds a splash and puts the contents
 * on a popup picture inside `nodeContent`. The panels' names are those of the parts in UIWorkShop,
 * which hides them at first and opens them on a tap.
 */
import { type Component, type Content, has, type NodeDescription, node } from '#engine';
import { button, column, FillScreen, label, picture, richText, row, splash, stretched } from '#kit';
import { PbWorkShopHelp } from './PbWorkShopHelp';
import { UIaddSpeedQuery } from './UIaddSpeedQuery';

/** Lies over the mill's window and is a part of it. */
const panel = <T extends Component>(
  name: string,
  type: new () => T,
  size: readonly [number, number],
  ...contents: Content[]
): NodeDescription =>
  node(
    name,
    {},
    has(FillScreen),
    has(type),
    splash(),
    node('nodeContent', {}, stretched('', 'theme/popup', { size }), ...contents),
  );

/**
 * Each pair becomes one row, with the same caption between its two sides. Three rows take 3 * 50 +
 * 2 * 16 = 182 of the column's 240; a fourth would need 248.
 */
const recipes = [
  ['workshoop_0013_help', 'workshoop_0014_help'],
  ['workshoop_0015_help', 'workshoop_0016_help'],
  ['workshoop_0017_help', 'workshoop_0018_help'],
] as const;

/** What becomes of what. */
export const recipeHelp = (): NodeDescription =>
  panel(
    'helpInfo',
    PbWorkShopHelp,
    [560, 330],
    column(
      '',
      { size: [460, 240], gap: 16 },
      ...recipes.map(([from, into]) =>
        row(
          '',
          { size: [460, 50], gap: 0 },
          label('', { size: [150, 44], style: 'name', caption: from }),
          label('', { size: [120, 40], style: 'hint', caption: 'workshoop_0019_help' }),
          label('', { size: [150, 44], style: 'name', caption: into }),
        ),
      ),
    ),
  );

/**
 * Four rows take 4 * 80 + 3 * 14 = 362 of the column's 390, so a fifth needs a taller panel. The
 * dot is told by its path and drawn smaller than the other signs.
 */
const hints = [
  ['icons_new/feature_field', 'layout_millFetch'],
  ['icons_new/feature_workshop', 'layout_millGrind'],
  ['theme/dot', 'layout_millWait'],
  ['icons_new/hammer', 'layout_millSpeed'],
] as const;

/** How the lines work. */
export const lineHelp = (): NodeDescription =>
  panel(
    'helpTask',
    PbWorkShopHelp,
    [660, 480],
    column(
      '',
      { size: [540, 390], gap: 14 },
      ...hints.map(([sign, caption]) =>
        node(
          '',
          { size: [540, 80] },
          picture('', sign, { x: -228, size: sign === 'theme/dot' ? [34, 34] : [64, 64] }),
          label('', { x: 40, size: [440, 76], align: 'left', caption }),
        ),
      ),
    ),
  );

/**
 * The click strings spell methods of UIaddSpeedQuery, not of the window beneath.
 */
export const speedQuery = (): NodeDescription =>
  panel(
    'assSpeedQuery',
    UIaddSpeedQuery,
    [600, 420],
    richText('rch', { y: 60, size: [480, 170], fontSize: 27, caption: 'workshopui_013' }),
    button('btn_cancel', {
      x: -126,
      y: -104,
      size: [220, 84],
      color: 'plain',
      click: 'onClickCancel',
      caption: 'drawui_005',
    }),
    button('btn_sure', { x: 126, y: -104, size: [220, 84], click: 'onClickSure', caption: 'drawui_004' }),
  );
