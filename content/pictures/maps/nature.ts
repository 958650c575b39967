/*
 * Covers a map's ground with what grows wild, on a painting that the caller hands in. `meadow`
 * lays flat grass, and flat layers cover each other in the order of their calls, so it has to come
 * before paths and floors. `grow` and `strew` add things with a foot, which the painting sorts by
 * height on the picture. Where something may grow is decided by the caller, through tests that
 * take picture coordinates. The seed steers the rolls of each function.
 */
import type { Colour } from '#content/figures/kit/colour';
import { dice } from '#content/pictures/draw/textures';
import { blossom, bush, grass, leafy, rock, spruce } from '#content/pictures/house/garden';
import type { Painting } from './painting';

/** Whether something as wide and high as this may stand at a point of the painting, y down. */
export type MayStand = (x: number, y: number, width: number, height: number) => boolean;

/** Grass over the whole picture, in large soft patches of light and shade. */
export function meadow(painting: Painting, seed: number): void {
  const { width, height } = painting.size;
  const corners = [
    [0, 0],
    [width, 0],
    [width, height],
    [0, height],
  ].map(([x, y]) => painting.spotAt(x!, y!));
  // The picture's corners form a slanted square on the ground, so each axis takes its range from
  // all four. The squares start at multiples of 512 and are drawn 1 larger on each side, which
  // hides the seams.
  const least = (axis: 0 | 1) => Math.floor(Math.min(...corners.map((corner) => corner[axis])) / 512) * 512;
  const most = (axis: 0 | 1) => Math.max(...corners.map((corner) => corner[axis]));
  for (let a = least(0); a < most(0); a += 512)
    for (let b = least(1); b < most(1); b += 512)
      painting.lay(
        [a, b],
        [a + 512, b + 512],
        `<rect x="${a - 1}" y="${b - 1}" width="514" height="514" fill="url(#meadow)"/>`,
      );
  const roll = dice(seed);
  for (let patch = 0; patch < (width * height) / 90000; patch++) {
    const [a, b] = painting.spotAt(roll(0, width), roll(0, height));
    const reach = roll(110, 300);
    painting.lay(
      [a - reach, b - reach],
      [a + reach, b + reach],
      `<circle cx="${Math.round(a)}" cy="${Math.round(b)}" r="${Math.round(reach)}" fill="url(#${patch % 2 ? 'light' : 'shade'})"/>`,
    );
  }
}

const crowns: Colour[] = ['#8fca6a', '#7fbf62', '#a3d46c', '#74b660'];
const blossoms: Colour[] = ['#fffaf0', '#ffd24f', '#f5b0d8', '#ffb3a0', '#c9a0ee'];

/** Fills what is left free: woods where the ground is dark, flowers and bushes where it is open. */
export function grow(painting: Painting, mayStand: MayStand, seed: number): void {
  const { width, height } = painting.size;
  const roll = dice(seed);
  const waves = (x: number, y: number) =>
    Math.sin(x / 290 + seed) + Math.sin(y / 210 - x / 530) + Math.sin((x + y) / 370 + seed * 2);
  // Rows run on past the lower edge, because a tree rooted there still reaches up into the
  // picture.
  for (let y = 0; y < height + 190; y += 44)
    for (let x = -40; x < width + 60; x += 74) {
      const [px, py] = [x + roll(-28, 28) + (y % 88 ? 37 : 0), y + roll(-16, 16)];
      // All five rolls are taken before any test, so a refused plant does not shift the rolls of
      // those after it.
      const [size, kind, tone] = [roll(0.8, 1.2), roll(0, 1), Math.floor(roll(0, 60))];
      const spot = painting.spotAt(px, py);
      // The three waves add up to between -3 and 3, and above -0.15 is wood. Elsewhere `kind`
      // leaves nine points in ten bare: below 0.07 a bush, below 0.085 a rock.
      if (waves(px, py) > -0.15) {
        const high = (kind < 0.72 ? 168 : 142) * size;
        if (!mayStand(px, py, 92 * size, high + 8)) continue;
        painting.put(spot, { left: 80 * size, up: high + 40, down: 40 }, (pen) =>
          kind < 0.72
            ? spruce(pen, 0, 0, high, tone)
            : leafy(pen, 0, 0, high, crowns[tone % 4]!, kind > 0.96 ? ['#ffb93c', '#ff8a6a'] : []),
        );
      } else if (kind < 0.07) {
        if (!mayStand(px, py, 64, 44)) continue;
        const dots = kind < 0.045 ? [blossoms[tone % 5]!, blossoms[(tone + 1) % 5]!, '#fffaf0'] : [];
        painting.put(spot, { left: 50, up: 60 }, (pen) => bush(pen, 0, 0, 48 * size, '#79bb5e', dots));
      } else if (kind < 0.085 && mayStand(px, py, 60, 34)) {
        painting.put(spot, { left: 50, up: 50 }, (pen) => rock(pen, 0, 0, 44 * size));
      }
    }
}

/** Tufts and small flowers, low enough to walk over. */
export function strew(painting: Painting, isGrass: (x: number, y: number) => boolean, seed: number): void {
  const { width, height } = painting.size;
  const roll = dice(seed);
  for (let index = 0; index < (width * height) / 5200; index++) {
    const [x, y, kind, size] = [roll(0, width), roll(0, height), roll(0, 1), roll(0.7, 1.1)];
    if (!isGrass(x, y)) continue;
    // With -4000 a tuft at y 1500 sorts as if at -2500: over what `spread` laid, but under the
    // upright things.
    painting.put(
      painting.spotAt(x, y),
      { left: 22, up: 22, down: 8 },
      (pen) =>
        kind < 0.7
          ? grass(pen, 0, 0, '#7fb65c', size)
          : blossom(pen, 0, 0, blossoms[Math.floor(kind * 100) % 5]!, size * 0.85),
      -4000,
    );
  }
}
