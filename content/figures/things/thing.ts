import type { Part } from '#content/figures/kit/pen';
import type { Motion, Rig } from '#content/figures/kit/rig';
import type { FigureAnimation } from '#engine/figure/document';

/** One drawn layer of a thing: where it turns, and how it moves in each animation that moves it. */
export interface Layer {
  part: Part;
  x?: number;
  y?: number;
  alpha?: number;
  moves?: Record<string, FigureAnimation['bones'][number]>;
  fades?: Record<string, NonNullable<NonNullable<Motion['slots']>[string]['alpha']>>;
  /** Shown in these animations only. */
  only?: string[];
}

/** The figure of a thing: layers from the bottom up, and the seconds of its animations. */
export const thing = (size: [number, number], seconds: Record<string, number>, layers: Layer[]): Rig => {
  const named = layers.map((layer, index) => [`layer${index}`, layer] as const);
  return {
    size,
    bones: Object.fromEntries(named.map(([name, { x = 0, y = 0 }]) => [name, { x, y }])),
    parts: Object.fromEntries(named.map(([name, { part }]) => [name, part])),
    views: {
      all: Object.fromEntries(
        named.map(([name, { alpha }]) => [
          name,
          { bone: name, part: name, ...(alpha !== undefined && { alpha }) },
        ]),
      ),
    },
    motions: Object.fromEntries(
      Object.entries(seconds).map(([animation, length]) => [
        animation,
        {
          view: 'all',
          seconds: length,
          bones: Object.fromEntries(
            named.flatMap(([name, { moves }]) => (moves?.[animation] ? [[name, moves[animation]]] : [])),
          ),
          slots: Object.fromEntries(
            named.flatMap(([name, { fades }]) =>
              fades?.[animation] ? [[name, { alpha: fades[animation] }]] : [],
            ),
          ),
          show: Object.fromEntries(
            named.flatMap(([name, { only }]) => (only && !only.includes(animation) ? [[name, null]] : [])),
          ),
        },
      ]),
    ),
  };
};
