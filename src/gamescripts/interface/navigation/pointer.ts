/** What the lists point at when they open, since a task or a wish has led the player there. */
export const pointer = {
  /** The id of an entry, or 0. */
  importId: 0,
  /** The list of menus points at the one to recommend, and its details at the button. */
  ismenuRecommendGuestFirst: false,
  ismenuRecommendGuestSecond: false,
};
