import {
  type Atlas,
  assets,
  ClipPlayer,
  type ClipTrack,
  type Content,
  has,
  type NodeDescription,
  node,
  type Placement,
} from '#engine';
import { tapArea } from '#game/maps/views/tapArea';
import { picture } from '#kit';

/** What the prefabs of the farm's map share. */
export const bundle = 'gameres/outdoors';

export const atlas = (name: string): Atlas => assets.bundle(bundle)!.atlas(name)!;
export const landPicture = (name: string): string => `${bundle}:land/${name}`;

export const yard = (name: string, source: string, place: Placement = {}, ...contents: Content[]) =>
  picture(name, landPicture(source), place, ...contents);

/** A value that goes from the first to the second and back, once in a pass of so many seconds. */
const swing = (property: ClipTrack['property'], length: number, from: number, to: number): ClipTrack => ({
  property,
  keys: [from, to, from].map((value, index) => ({ at: (index * length) / 2, value, ease: 'quadInOut' })),
});

/** Lets the nodes below rise and sink, or come and go, for ever. */
export const moving = (
  length: number,
  property: ClipTrack['property'],
  values: Record<string, [number, number]>,
) =>
  has(ClipPlayer, {
    playsAtOnce: true,
    clips: [
      {
        name: 'idle',
        length,
        loop: true,
        tracks: Object.fromEntries(
          Object.entries(values).map(([path, [from, to]]) => [path, [swing(property, length, from, to)]]),
        ),
      },
    ],
  });

/** A basket that asks to be filled. */
export const ripe = (place: Placement): NodeDescription =>
  node(
    'nHarvest',
    place,
    moving(1.6, 'y', { sign: [0, 8] }),
    yard('sign', 'ripe', { scale: 0.62 }),
    tapArea('btnHarvest', { y: 4, size: [50, 60] }, 2),
  );
