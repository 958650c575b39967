/*
 * Places the columns of a ranking row by its width, so that windows of different widths can share
 * them.
 */
import { type NodeDescription, node } from '#engine';
import { label, picture } from '#kit';

/** What a row of the board shows, so wide. */
export const rankRow = (width: number): NodeDescription[] => {
  // For a width of 560 this is -280, and the name gets 288.
  const left = -width / 2;
  return [
    picture('img_rank', 'restaurant/medal/1', { x: left + 36, size: [46, 46] }),
    label('lab_mRank', { x: left + 36, size: [60, 40], style: 'name' }),
    node('node_mhand', { x: left + 96, size: [60, 60] }),
    label('lab_mName', { x: 0, size: [width - 272, 36], align: 'left', style: 'name' }),
    label('lab_mScore', { x: -left - 20, align: 'right', style: 'name' }),
  ];
};
