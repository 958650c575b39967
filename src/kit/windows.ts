import {
  type Component,
  type Content,
  has,
  InputBlocker,
  type NodeDescription,
  node,
  Pin,
  Sprite,
  type Values,
  view,
} from '#engine';
import { pictureButton } from './buttons';
import { FillScreen } from './FillScreen';
import { stretched } from './pictures';
import { type Caption, label } from './texts';
import { outlines } from './theme';

type WindowType<T extends Component> = new () => T;

interface RibbonOptions {
  /** The text on the ribbon; without one there is no ribbon. */
  title?: Caption;
  /** The title's node, for code that writes it. */
  titleName?: string;
  ribbon?: 'green' | 'red' | 'yellow';
}

export interface WindowOptions<T extends Component> extends RibbonOptions {
  /** The root's name where it isn't the class's. */
  name?: string;
  /** Values of the window's own fields. */
  values?: Values<T>;
  /** The close button's name; popups bind "icon_gb" themselves. `false`: there is none. */
  close?: string | false;
}

const ribbonOutlines = { green: outlines.spruce, red: outlines.red, yellow: outlines.yellow };

/** Darkens what lies below a window and keeps touches from it. */
export const splash = (): NodeDescription =>
  node(
    'SpriteSplash',
    {},
    has(FillScreen),
    has(Sprite, { source: 'theme/white', tint: 0x000000 }),
    has(InputBlocker),
  );

/** What lies behind all that fills the screen. */
export const grove = (): NodeDescription =>
  node('', {}, has(FillScreen), has(Sprite, { source: 'theme/grove', mode: 'tiled' }));

/** A window's root with its backdrop. What is shown stands in `nodeContent`, whose middle is that of the screen. */
function frame<T extends Component>(
  type: WindowType<T>,
  { name = type.name, values }: WindowOptions<T>,
  ...contents: Content[]
): NodeDescription {
  return node(
    name,
    {},
    has(FillScreen),
    has(type, values),
    splash(),
    node('nodeContent', {}, has(FillScreen), ...contents),
  );
}

const ribbonWidth = 380;

function ribbon(
  { title, titleName, ribbon: color = 'green' }: RibbonOptions,
  y: number,
): NodeDescription | false {
  if (title === undefined && titleName === undefined) return false;
  const source = color === 'green' ? 'theme/title' : `theme/title_${color}`;
  return stretched(
    '',
    source,
    { y, size: [ribbonWidth, 92] },
    label(titleName ?? '', {
      y: 8,
      size: [ribbonWidth - 110, 56],
      style: 'title',
      outline: ribbonOutlines[color],
      caption: title,
    }),
  );
}

/** A ribbon that keeps its distance to an edge which moves with the screen. */
function pinnedRibbon(options: RibbonOptions, pin: { top: number; safe?: boolean }): NodeDescription | false {
  const title = ribbon(options, 0);
  return title && node('', { size: [0, 0] }, has(Pin, pin), title);
}

/**
 * A window in the middle of the screen. Contents count from its centre; the frame takes 32 units on each
 * side, and the ribbon 80 at the top.
 */
export function popup<T extends Component>(
  type: WindowType<T>,
  options: WindowOptions<T> & { size: readonly [number, number] },
  ...contents: Content[]
): NodeDescription {
  const { size, close = 'icon_gb' } = options;
  const [width, height] = size;
  return frame(
    type,
    options,
    stretched('', 'theme/popup', { size }, has(InputBlocker)),
    ...contents,
    ribbon(options, height / 2 - 12),
    close !== false && pictureButton(close, 'theme/close', { x: width / 2 - 20, y: height / 2 - 24 }),
  );
}

/** So far up a device may claim the screen's lower edge for itself: contents keep out of there, the paper doesn't. */
const highestEdge = 160;

/**
 * A window that stands on the lower edge of the screen and is as wide. It has a height of its own, with contents that
 * count from its centre, or reaches up to `top` below the upper edge: stretch its contents with `Pin`.
 */
export function sheet<T extends Component>(
  type: WindowType<T>,
  options: WindowOptions<T> &
    ({ height: number } | { top: number }) & {
      /** The sheet's own node, for code that changes its height. */
      paper?: string;
    },
  ...contents: Content[]
): NodeDescription {
  const { close = 'icon_gb', paper = '' } = options;
  const [height, edges] =
    'top' in options
      ? [view.height - options.top, { top: options.top, bottom: 0 }]
      : [options.height, { bottom: 0 }];
  const size = [view.width, height] as const;
  return frame(
    type,
    options,
    node(
      paper,
      { size },
      has(Pin, { ...edges, safe: true }),
      stretched(
        '',
        'theme/sheet',
        { size },
        has(Pin, { left: 0, right: 0, top: 0, bottom: -highestEdge }),
        has(InputBlocker),
      ),
      ...contents,
      pinnedRibbon(options, { top: 6 }),
      close !== false && pictureButton(close, 'theme/close', {}, has(Pin, { right: 14, top: -18 })),
    ),
  );
}

/** Height of the awning above a full-screen window, and of the strip with the close button below it. */
const awning = 104;
const footer = 110;

/**
 * A window that fills the screen, however high that is. Contents count from the middle of the free space between its
 * upper and lower edge, which follows the screen: stretch them with `Pin`.
 */
export function screen<T extends Component>(
  type: WindowType<T>,
  options: WindowOptions<T>,
  ...contents: Content[]
): NodeDescription {
  const { close = 'icon_gb' } = options;
  const edges = { left: 0, right: 0 };
  return frame(
    type,
    options,
    grove(),
    node(
      '',
      { size: [view.width, view.height - awning - footer] },
      has(Pin, { ...edges, top: awning, bottom: footer, safe: true }),
      ...contents,
    ),
    node(
      '',
      { size: [view.width, awning] },
      has(Sprite, { source: 'theme/awning', mode: 'tiled' }),
      has(Pin, { ...edges, top: 0 }),
    ),
    pinnedRibbon(options, { top: 74, safe: true }),
    close !== false && pictureButton(close, 'theme/close', {}, has(Pin, { bottom: 28, safe: true })),
  );
}
