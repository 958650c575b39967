/** The mean of the middle half: the browser's clock is too coarse for one frame, and some are disturbed. */
export function typical(times: number[]): number {
  const quarter = Math.floor(times.length / 4);
  const middle = times.sort((a, b) => a - b).slice(quarter, -quarter);
  return middle.reduce((sum, time) => sum + time, 0) / middle.length;
}
