import { type Click, has, type NodeDescription, node, type Placement, Sprite } from '#engine';
import { pictureButton } from './buttons';
import { type Box, icon, plate, sign, stretched } from './pictures';
import { type Caption, label } from './texts';

export type BarColor = 'green' | 'yellow' | 'red' | 'blue' | 'purple';

export interface BarOptions extends Box {
  color?: BarColor;
  /** The text on the bar. */
  label?: string;
  fill?: number;
}

/** Room between a bar's groove and its filling. */
const rim = 4;

/**
 * A bar in a groove. The named node is the filling, a sprite whose `fill` goes from 0 to 1:
 * `bar('img_progress', { size: [300, 32], label: 'lab_progress' })`.
 */
export function bar(name: string, options: BarOptions): NodeDescription {
  const { size, color = 'green', label: labelName, fill = 0, ...place } = options;
  const [width, height] = size;
  const filling: [number, number] = [width - rim * 2, height - rim * 2 - 2];
  return stretched(
    '',
    'theme/bar',
    { ...place, size },
    node(name, { y: 1, size: filling }, has(Sprite, { source: `theme/bar_${color}`, mode: 'sliced', fill })),
    labelName !== undefined &&
      label(labelName, {
        y: 2,
        size: [width - 24, height + 6],
        style: 'count',
        fontSize: Math.min(22, height * 0.72),
      }),
  );
}

export interface AmountOptions extends Omit<Placement, 'size'> {
  width?: number;
  /** The picture of what is counted. */
  icon?: string;
  /** The node of that picture, where the code chooses it; it loads pictures by path. */
  iconName?: string;
  /** What the plus at the end calls. */
  plus?: Click;
}

/** A plate that counts a currency or an item. The named node is the label with the number. */
export function amount(name: string, options: AmountOptions = {}): NodeDescription {
  const { width = 170, icon, iconName, plus, ...place } = options;
  const left = 52;
  const right = plus ? 40 : 14;
  return stretched(
    '',
    'theme/counter',
    { ...place, size: [width, 44] },
    sign(iconName, icon, { x: 20 - width / 2, y: 1, size: [50, 50] }),
    label(name, { x: (left - right) / 2, y: 1, size: [width - left - right, 36], style: 'count' }),
    plus !== undefined && pictureButton('', 'theme/plus', { x: width / 2 - 16, click: plus }),
  );
}

/** A red pill with a number, at the corner of what it stands on. `label` names the number. */
export const badge = (
  name: string,
  { label: labelName = 'lab', ...place }: Placement & { label?: string } = {},
) =>
  stretched(
    name,
    'theme/badge',
    { size: [40, 36], ...place },
    label(labelName, { size: [32, 30], style: 'count' }),
  );

/** A small coloured flag with a word on it: "New", "Owned". */
export const tag = (
  name: string,
  options: Placement & {
    color?: 'red' | 'green' | 'yellow';
    caption?: Caption;
    label?: string;
  },
): NodeDescription => {
  const { size = [96, 40], color = 'red', caption, label: labelName = '', ...place } = options;
  const source = color === 'red' ? 'theme/tag' : `theme/tag_${color}`;
  return stretched(
    name,
    source,
    { ...place, size },
    label(labelName, { y: 2, size: [size[0] - 16, size[1] - 8], style: 'count', fontSize: 20, caption }),
  );
};

/** What a cell of goods shows: a picture that the code chooses in a well, and how many there are. */
export const goods = (side = 116, iconName = 'icon', labelName = 'lab'): NodeDescription[] => [
  plate('', { look: 'well', size: [side, side] }),
  icon(iconName, { y: 3, size: [side * 0.74, side * 0.74] }),
  label(labelName, { x: side / 2 - 8, y: 16 - side / 2, align: 'right', style: 'count' }),
];
