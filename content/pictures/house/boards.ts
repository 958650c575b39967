/** Boards over what is still closed; the number of stars that it needs is written to the right of the star. */
import type { Colour } from '#content/figures/kit/colour';
import { Pen, partDocument } from '#content/figures/kit/pen';
import { emoji, type PictureList, type StackedPicture } from '#content/pictures/source';

/**
 * Draws the empty sign with a pen as one SVG layer, then lays the dishes over it as emoji. The
 * roof colour and the dishes are all that differ between boards.
 */
function board(
  roof: Colour,
  ...dishes: [code: string, x: number, y: number, width: number][]
): StackedPicture {
  const pen = new Pen();
  pen.ellipse(92, 176, 130, 22, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });
  // The posts come before the panel, which covers their upper ends from 60 down to 138.
  pen.bar([46, 172], [46, 60], 10, '#a8703f').bar([134, 172], [134, 60], 10, '#a8703f');
  pen.path(
    'M20 44L160 44Q166 44 166 50L166 132Q166 138 160 138L20 138Q14 138 14 132L14 50Q14 44 20 44Z',
    '#b5793f',
  );
  pen.path('M24 52L156 52L156 130L24 130Z', '#fdeaca', { line: 1.6, shade: 0.4 });
  pen.path('M28 96L152 96L152 126L28 126Z', '#8a4f29', { line: 1.4, shade: 0.3 });
  pen.path('M2 46L22 18L158 18L178 46Z', roof);
  pen.line('M40 19L28 45M66 19L58 45M92 19L90 45M116 19L122 45M142 19L154 45', '#ffffff', 5, 0.35);
  // The star spans 38 to 66 on the dark strip, which runs on to 152 and leaves the room to its
  // right free.
  pen.path('M52 98L56 107L66 108L58 114L61 124L52 119L43 124L46 114L38 108L48 107Z', '#ffd24f');
  // The size repeats the part's box, so dishes are placed in the pen's units: one at 104 with a
  // width of 42 ends at 146, within the panel's 156.
  return {
    size: [180, 190],
    scale: 1.5,
    layers: [
      {
        picture: { svg: partDocument(pen.part([0, 0, 180, 190])) },
        x: 0,
        y: 0,
      },
      ...dishes.map(([code, x, y, width]) => ({ picture: emoji(code), x, y, width })),
    ],
  };
}

export const boards: PictureList = {
  board_buffet: board('#3f9a86', ['1f363', 34, 50, 46], ['1f364', 70, 50, 46], ['1f367', 104, 52, 42]),
  board_taocan1: board('#e5664c', ['1f35c', 42, 50, 46], ['1f95f', 92, 50, 46]),
  board_taocan2: board('#c9506a', ['1f372', 42, 50, 46], ['1f371', 92, 50, 46]),
};
