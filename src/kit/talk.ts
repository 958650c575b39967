import { type Click, type Content, has, type NodeDescription, node, PageView, type Placement } from '#engine';
import { type Box, picture, plate, stretched } from './pictures';
import { type Caption, label, richText } from './texts';

/** A dark plate with a short explanation. */
export const tip = (
  name: string,
  { caption, label: labelName = '', ...place }: Box & { caption?: Caption; label?: string },
): NodeDescription =>
  plate(
    name,
    { look: 'tip', ...place },
    richText(labelName, {
      size: [place.size[0] - 32, place.size[1] - 20],
      color: 0xffffff,
      style: 'small',
      caption,
    }),
  );

/** Height of a bubble's tail below its box. */
const tail = 26;

/** A speech bubble. Its position is where the tail points, and the contents count from the centre of the box. */
export const bubble = (name: string, { size, ...place }: Box, ...contents: Content[]): NodeDescription =>
  node(
    name,
    { ...place, size: [size[0], size[1] + tail], anchor: [0.5, 0] },
    plate('', { look: 'bubble', y: tail + size[1] / 2, size }, ...contents),
    picture('', 'theme/bubble_tail', { y: tail - 11 }),
  );

/** A strip across the screen with a short message. */
export const notice = (
  name: string,
  options: Omit<Placement, 'size'> & { label?: string; look?: 'gold' | 'dark' },
  ...contents: Content[]
): NodeDescription => {
  const { label: labelName = '', look = 'dark', ...place } = options;
  return stretched(
    name,
    look === 'gold' ? 'theme/di_guanggao_' : 'theme/di_guanggao_1',
    { ...place, size: [720, 64] },
    label(labelName, { size: [560, 52], style: 'light' }),
    ...contents,
  );
};

/** Full pages side by side, with dots below. Turning calls the method with the page view. */
export function pages(
  name: string,
  { turn, dots = true, ...place }: Box & { turn?: Click; dots?: boolean },
  ...contents: NodeDescription[]
): NodeDescription {
  const [width, height] = place.size;
  const gap = 32;
  return node(
    name,
    place,
    has(PageView, { click: turn }),
    node(
      '',
      { size: place.size, clips: true },
      node(
        'content',
        { x: -width / 2, size: [width * contents.length, height], anchor: [0, 0.5] },
        ...contents.map((page, i) => ({ ...page, x: width * (i + 0.5), y: 0 })),
      ),
    ),
    dots &&
      node(
        'indicator',
        { y: -height / 2 - 20 },
        ...contents.map((_, i) =>
          picture(
            '',
            'theme/page_off',
            { x: (i - (contents.length - 1) / 2) * gap },
            picture('', 'theme/page_on'),
          ),
        ),
      ),
  );
}
