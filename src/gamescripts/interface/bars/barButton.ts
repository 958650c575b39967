import { Button, type Click, type Content, extend, has, type NodeDescription, type Placement } from '#engine';
import { label, picture, redDot, tag } from '#kit';

interface BarButtonOptions extends Omit<Placement, 'size'> {
  click: Click;
  /** Key of the word below the sign. */
  caption: string;
  /** The wooden disc, or one that stands out. */
  medal?: 'medal' | 'medal_green';
}

/** Pictures that only the bars show. */
export const hud = (name: string): string => `gameres/res_maininfo:hud/${name}`;

/** A sign on a wooden disc with a word below it; what the disc covers of the map is all that the button takes. */
export const barButton = (
  name: string,
  sign: string,
  { click, caption, medal = 'medal', ...place }: BarButtonOptions,
  ...contents: Content[]
): NodeDescription =>
  picture(
    name,
    `theme/${medal}`,
    { size: [84, 84], ...place },
    has(Button, { click, zoom: 0.92 }),
    picture('', hud(sign), { y: 3, size: [54, 54] }),
    label('', { y: -36, size: [96, 28], style: 'count', fontSize: 21, caption }),
    ...contents,
  );

/** One that comes in its time: with the badge of what is new, and a red dot. */
export const featureButton = (...options: Parameters<typeof barButton>): NodeDescription =>
  extend(
    barButton(...options),
    {},
    tag('node_new', { x: 17, y: 36, size: [56, 32], caption: 'mainui_001', active: false }),
    redDot('red', { x: 32, y: 32 }),
  );
