import {
  type Click,
  EditBox,
  has,
  type NodeDescription,
  node,
  type Placement,
  Slider,
  Sprite,
  Toggle,
} from '#engine';
import { picture, stretched } from './pictures';
import { type Caption, label } from './texts';

/** One line that the player writes. Each change calls the method with the box. */
export function input(
  name: string,
  options: Placement & {
    /** The most characters. */
    limit?: number;
    placeholder?: Caption;
    change?: Click;
  } = {},
): NodeDescription {
  const { size = [400, 64], limit, placeholder, change, ...place } = options;
  const text = { size: [size[0] - 44, 40], align: 'left' } as const;
  return stretched(
    name,
    'theme/input',
    { ...place, size },
    has(EditBox, { click: change, ...(limit !== undefined && { limit }) }),
    label('line', { ...text, style: 'name' }),
    placeholder !== undefined &&
      label('placeholder', { ...text, style: 'hint', fontSize: 24, caption: placeholder }),
  );
}

type Switching = Placement & { click?: Click; checked?: boolean };

const toggle = (
  kind: string,
  name: string,
  { click, checked = false, ...place }: Switching,
): NodeDescription =>
  node(
    name,
    { size: [104, 52], ...place },
    has(Toggle, { click, checked }),
    picture('mark', `theme/${kind}_on`),
    picture('blank', `theme/${kind}_off`),
  );

/** A switch. A tap turns it and calls the method with the toggle. */
export const onOff = (name: string, options: Switching = {}): NodeDescription =>
  toggle('switch', name, options);

/** A box that is ticked or not. */
export const checkBox = (name: string, options: Switching = {}): NodeDescription =>
  toggle('check', name, { size: [52, 52], ...options });

/** A knob on a bar. Each move calls the method with the slider. */
export function slider(
  name: string,
  options: Omit<Placement, 'size'> & { width?: number; change?: Click; progress?: number } = {},
): NodeDescription {
  const { width = 300, change, progress = 0, ...place } = options;
  return node(
    name,
    { ...place, size: [width, 52] },
    has(Slider, { click: change, progress }),
    stretched('', 'theme/bar', { size: [width, 32] }),
    node('bar', { y: 1, size: [width - 8, 22] }, has(Sprite, { source: 'theme/bar_green', mode: 'sliced' })),
    picture('handle', 'theme/knob'),
  );
}
