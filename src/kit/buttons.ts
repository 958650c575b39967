import { Button, type Click, type Content, has, type NodeDescription, type Placement } from '#engine';
import { picture, sign, stretched } from './pictures';
import { type Caption, label, type TextOptions } from './texts';
import { type ButtonColor, colors, outlines } from './theme';

export interface ButtonOptions extends Placement {
  color?: ButtonColor;
  /** The method that a tap calls, or the method and its custom text. Left out where the code binds the tap. */
  click?: Click;
  caption?: Caption;
  /** The caption's node, for code that writes it. */
  label?: string;
  /** A picture before the caption. */
  icon?: string;
  /** The node of that picture, where the code chooses it; it loads pictures by path. */
  iconName?: string;
}

/** From this height on a button has the thick edge of the large ones. */
const largeFrom = 74;

/** White letters need an outline in the button's own colour; on the pale one dark letters read better. */
const captionColors = (color: ButtonColor): Pick<TextOptions, 'color' | 'outline'> =>
  color === 'plain' ? { color: colors.dark, outline: null } : { outline: outlines[color] };

/**
 * A button with a caption, an icon or both in its middle:
 * `button('btn_buy', { y: -200, color: 'green', click: 'onBuy', caption: 'storeui_001' })`.
 */
export function button(name: string, options: ButtonOptions = {}, ...contents: Content[]): NodeDescription {
  const {
    size = [220, 80],
    color = 'green',
    click,
    caption,
    label: labelName,
    icon,
    iconName,
    ...place
  } = options;
  const [width, height] = size;
  const isLarge = height >= largeFrom;
  const side = Math.round(height * 0.62);
  const hasIcon = icon !== undefined || iconName !== undefined;
  const hasText = caption !== undefined || labelName !== undefined;
  // The lower edge is thicker than the upper one: what stands on a button sits a little higher than its middle.
  const y = isLarge ? 4 : 2;
  const room = width - (isLarge ? 36 : 24) - (hasIcon ? side + 4 : 0);
  return stretched(
    name,
    `theme/${isLarge ? 'button' : 'small'}_${color}`,
    { ...place, size },
    has(Button, { click }),
    hasIcon &&
      sign(iconName, icon, {
        x: hasText ? (side - width) / 2 + (isLarge ? 16 : 10) : 0,
        y,
        size: [side, side],
      }),
    hasText &&
      label(labelName ?? '', {
        x: hasIcon ? side / 2 + 2 : 0,
        y,
        size: [room, height - 18],
        caption,
        style: isLarge ? 'light' : 'count',
        fontSize: isLarge ? 30 : 23,
        ...captionColors(color),
      }),
    ...contents,
  );
}

/** A picture to tap: `pictureButton('btn_help', 'theme/help', { click: 'onHelp' })`. */
export const pictureButton = (
  name: string,
  source: string,
  { click, ...place }: Placement & { click?: Click },
  ...contents: Content[]
): NodeDescription => picture(name, source, place, has(Button, { click }), ...contents);

/** The mark of something new, at the upper right corner of what it stands on; hidden until the code shows it. */
export const redDot = (name = 'red', place: Placement = {}): NodeDescription =>
  picture(name, 'theme/dot', { active: false, ...place });

export interface TabOptions extends Placement {
  click?: Click;
  caption?: Caption;
  /** Names of the caption, the look of the chosen tab and the red dot. */
  names?: readonly [label: string, chosen: string, red: string];
}

/**
 * A tab that stands on the upper edge of its page. The chosen one shows its child `img_select`; `red` marks news.
 */
export function tab(name: string, options: TabOptions = {}): NodeDescription {
  const { size = [150, 64], click, caption, names = ['lab_name', 'img_select', 'red'], ...place } = options;
  const [labelName, chosen, red] = names;
  const [width, height] = size;
  return stretched(
    name,
    'theme/tab_off',
    { ...place, size },
    has(Button, { click, zoom: 1 }),
    stretched(chosen, 'theme/tab_on', { size, active: false }),
    // One line, however narrow.
    label(labelName, { y: -2, size: [width - 16, 32], caption, style: 'light' }),
    redDot(red, { x: width / 2 - 12, y: height / 2 - 12 }),
  );
}
