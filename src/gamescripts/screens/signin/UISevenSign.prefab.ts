/*
 * Lays out the window of the seven sign-in days: a time line, a grid of day cards and the buttons
 * for taking the reward. The cards come from one function and carry their index from 0 to 6 in the
 * node names, by which code can reach a certain day's parts.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, grid, icon, label, plate, popup, row, stretched, template } from '#kit';
import { PbSevevSignItem } from './PbSevevSignItem';
import { UISevenSign } from './UISevenSign';

const [width, height] = [178, 232];
/**
 * Three cards and the two gaps of 10 between them: 3 * 178 + 20 = 554.
 */
const wide = width * 3 + 20;

/**
 * An ordinary day has 178 - 12 = 166 for its row, enough for two of these (2 * 76 + 6 = 158); the
 * seventh has 542, enough for six.
 */
const reward = template(
  'node_item',
  { size: [76, 108] },
  stretched('bg_in', 'theme/card_on', { size: [78, 108], active: false }),
  icon('icon', { y: 16, size: [64, 64] }),
  label('lab', { y: -36, size: [76, 28], style: 'count', fontSize: 19 }),
);

/** The seventh day is as wide as three others. */
const day = (index: number): NodeDescription => {
  const size = [index === 6 ? wide : width, index === 6 ? 190 : height] as const;
  // Half the height, from which the parts are placed against the upper or lower edge: 116 for an
  // ordinary card, so its title is at 88, and 95 for the seventh, with the title at 67.
  const top = size[1] / 2;
  // The numbering differs by use: index 0 gives `node_icon0`, the caption `signui_005` and the
  // argument '1' for `clickMakeUp`, which counts days from 1. Status tag and make-up button share
  // the lower edge and both start hidden.
  return plate(
    '',
    { size },
    stretched(`node_today${index}`, 'theme/card_green', { size, active: false }),
    label('', {
      y: top - 28,
      size: [150, 36],
      style: 'name',
      caption: `signui_0${String(index + 5).padStart(2, '0')}`,
    }),
    node(
      `node_icon${index}`,
      { y: top - 104 },
      has(PbSevevSignItem),
      row('', { size: [size[0] - 12, 108], gap: 6 }, reward),
    ),
    stretched(
      `node_status${index}`,
      'theme/tag_green',
      { y: 24 - top, size: [140, 40], active: false },
      stretched(`node_missed${index}`, 'theme/card_off', { size: [140, 40] }),
      label(`lab_status${index}`, { y: 1, size: [124, 30], style: 'count' }),
    ),
    button(`node_make${index}`, {
      y: 30 - top,
      size: [150, 54],
      color: 'yellow',
      click: ['clickMakeUp', String(index + 1)],
      caption: 'signui_014',
      active: false,
    }),
  );
};

// The grid's height holds two rows of ordinary cards and the seventh below: 232 + 232 + 190 with
// two gaps of 10 make 674 of 680.
prefab('gameres/sevensign', 'prefabs/UISevenSign', () =>
  popup(
    UISevenSign,
    { size: [644, 1000], title: 'signui_001', values: { uiZindex: 4 } },
    row(
      '',
      { y: 392, size: [560, 40], gap: 10 },
      label('lab_time', { style: 'small', caption: 'signui_002' }),
      label('lab_timedown', { style: 'name' }),
    ),
    grid('', { y: 24, size: [wide, 680], gap: 10 }, ...[0, 1, 2, 3, 4, 5, 6].map(day)),
    button('btn_get', { x: -130, y: -402, click: 'clickget', caption: 'taskui_005' }),
    videoButton('btn_double', {
      x: 130,
      y: -402,
      click: 'clickgetdouble',
      sign: 'adIcon',
      caption: 'signui_003',
    }),
    adTicket('ticketNode_double', { x: 130, y: -340 }),
  ),
);
