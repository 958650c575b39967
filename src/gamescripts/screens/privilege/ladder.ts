/** From one gift of the ladder to the next, and down to the middle of the first. */
const step = 115;
const first = 52.5;

/** The bar beside the gifts. Each has its mark at the middle of its row. */
export const ladder = {
  gap: 10,
  rowHeight: first * 2,

  /** Down to the mark of the last of so many gifts. */
  height: (gifts: number): number => (gifts > 0 ? first + step * (gifts - 1) : 0),

  /** Down to the last gift that is earned, and as far towards the next as the videos have come. */
  reached(marks: readonly number[], earned: number, videos: number): number {
    if (earned === 0) return 0;
    const [last, next] = [marks[earned - 1], marks[earned]];
    const share = last === undefined || next === undefined ? 0 : (videos - last) / (next - last);
    return ladder.height(earned) + step * share;
  },
};
