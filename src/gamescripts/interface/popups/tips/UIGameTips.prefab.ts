/*
 * Lays out three pages of numbered steps, one above the other in the same place. The first two
 * pages have named labels, which `UIGameTips` fills, while the third carries its texts as
 * captions. All pages start hidden, and the class shows one at a time.
 */
import { type NodeDescription, node, prefab } from '#engine';
import { button, type Caption, label, picture, pictureButton, plate, popup } from '#kit';
import { UIGameTips } from './UIGameTips';

/** A step: its number, its picture, and what to do. */
const step = (
  count: number,
  index: number,
  source: string,
  name: string,
  caption?: Caption,
): NodeDescription => {
  // The steps share a height of 520, with 12 left between them: four steps are 118 high with
  // pictures of 92, five are 92 high with pictures of 80. Their centres run down from the top, for
  // four from y 195 to -195.
  const height = 520 / count - 12;
  const side = Math.min(92, height - 12);
  return plate(
    '',
    { y: 260 - (index + 0.5) * (520 / count), size: [520, height] },
    picture('', 'theme/round_green', { x: -220, size: [48, 48] }),
    label('', { x: -220, y: 1, style: 'count', caption: { text: String(index + 1) } }),
    picture('', source, { x: -136, size: [side, side] }),
    label(name, { x: 84, size: [318, height - 16], style: 'name', fontSize: 25, align: 'left', caption }),
  );
};

/**
 * `first` carries the numbering of the labels over from page to page: the second page starts at 4,
 * so its steps get `lab_tips4` to `lab_tips7`. A gap or an overlap would put texts in the wrong
 * step.
 */
const page = (index: number, first: number, ...sources: string[]): NodeDescription =>
  node(
    `node_tips${index}`,
    { active: false },
    ...sources.map((source, i) => step(sources.length, i, source, `lab_tips${first + i}`)),
  );

/**
 * These labels get no name, so they stay out of `lab_tips` and don't shift the numbering of its
 * texts.
 */
const decorating = [
  ['icons_new/feature_decorate', 'gameguide_015'],
  ['icons_new/gold', 'gameguide_016'],
  ['icons_new/brush', 'gameguide_017'],
  ['icons_new/feature_facilities', 'gameguide_018'],
  ['icons_new/lantern', 'gameguide_019'],
] as const;

prefab('gameres/gametips', 'prefabs/UIGameTips', () =>
  popup(
    UIGameTips,
    { size: [640, 860], titleName: 'lab_title', values: { uiZindex: 5 } },
    label('lab_name', { y: 326, size: [320, 46], style: 'heading' }),
    pictureButton('btn_left', 'theme/left', { x: -210, y: 326, scale: 0.9, click: 'clickLeft' }),
    pictureButton('btn_right', 'theme/right', { x: 210, y: 326, scale: 0.9, click: 'clickRight' }),
    node(
      '',
      { y: 22 },
      page(
        0,
        0,
        'icons_new/feature_guests',
        'icons_new/chef_hat',
        'icons_new/feature_group_meals',
        'icons_new/gold',
      ),
      page(
        1,
        4,
        'icons_new/level_1',
        'icons_new/feature_field',
        'icons_new/feature_orchard',
        'icons_new/feature_workshop',
      ),
      node(
        'node_tips2',
        { active: false },
        ...decorating.map(([source, key], i) => step(decorating.length, i, source, '', key)),
      ),
    ),
    button('btn_close', { y: -336, size: [260, 84], click: 'clickBlank', label: 'lab_know' }),
  ),
);
