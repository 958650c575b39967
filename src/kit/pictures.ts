import { PbResSprite } from '#cfw/PbResSprite';
import {
  assets,
  type Content,
  has,
  type NodeDescription,
  node,
  type Picture,
  type Placement,
  Sprite,
} from '#engine';
import type { PlateLook } from './theme';

/** A picture, in its own size unless it gets one: `picture('img_star', 'theme/star_on', { x: 40 })`. */
export const picture = (
  name: string,
  source: string,
  place: Placement = {},
  ...contents: Content[]
): NodeDescription => node(name, place, has(Sprite, { natural: !place.size, source }), ...contents);

/** A place whose size is given. */
export interface Box extends Placement {
  size: readonly [number, number];
}

/** A place for a picture that the code chooses by path; `source` is there until then. Each keeps its proportions. */
export const icon = (name: string, { source, ...place }: Box & { source?: string }): NodeDescription =>
  node(
    name,
    place,
    has(Sprite, { mode: 'whole', ...(source !== undefined && { source }) }),
    has(PbResSprite),
  );

/** An icon where a name is given, else just the picture. */
export const sign = (name: string | undefined, source: string | undefined, place: Box): NodeDescription =>
  name === undefined ? picture('', source ?? '', place) : icon(name, { source, ...place });

/** A picture of the theme whose edges keep their size: `stretched('bg', 'theme/title', { size: [400, 92] })`. */
export const stretched = (
  name: string,
  source: string,
  place: Placement,
  ...contents: Content[]
): NodeDescription => node(name, place, has(Sprite, { source, mode: 'sliced' }), ...contents);

/** A plate of paper with what stands on it. */
export const plate = (
  name: string,
  { look = 'card', ...place }: Placement & { look?: PlateLook },
  ...contents: Content[]
): NodeDescription => stretched(name, `theme/${look}`, place, ...contents);

/** Pictures for a list field of a component, by their short references. */
export const frames = (...sources: string[]): Picture[] => sources.map((source) => assets.picture(source));
