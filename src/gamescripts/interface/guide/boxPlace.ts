import { clamp, type Point, view } from '#engine';
import type { Spot } from './spot';

/** Room between a box and the edge of the screen, and what it explains. */
const margin = 12;

/** How far the finger reaches out of what it taps, to the right and down. */
const finger = { right: 60, down: 80 };

/** The wanted place, or the next one where the box is whole and hides neither the spot that it explains nor the finger. */
export function boxPlace({ place, size }: Spot, spot?: Spot): Point {
  const farthest = (view.width - size.width) / 2 - margin;
  const highest = (view.height - size.height) / 2 - margin;
  const x = clamp(place.x, -farthest, farthest);
  const y = clamp(place.y, -highest, highest);
  if (!spot) return { x, y };
  const half = size.height / 2 + margin;
  const top = spot.place.y + spot.size.height / 2;
  const bottom = spot.place.y - spot.size.height / 2 - finger.down;
  const left = spot.place.x - spot.size.width / 2 - margin;
  const right = spot.place.x + spot.size.width / 2 + finger.right;
  const isBeside = x + size.width / 2 < left || x - size.width / 2 > right;
  if (isBeside || y - half >= top || y + half <= bottom) return { x, y };
  const above = top + half;
  const below = bottom - half;
  const isBelow = place.y < spot.place.y ? below >= -highest : above > highest;
  return { x, y: isBelow ? below : above };
}
