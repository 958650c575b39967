/** The popularity window: its drum, beaten by one hand and then by the other, and the note of the song. */
import { type Colour, darker } from '#content/figures/kit/colour';
import { centredDocument, type Pen } from '#content/figures/kit/pen';
import { emoji, type PictureList } from '#content/pictures/source';

const skin: Colour = '#fff0d4';
const barrel: Colour = '#d9583f';
const trim: Colour = '#f2b84b';

/** Studs on the rim, as far as one sees them. */
function studs(pen: Pen, y: number, width: number, depth: number): void {
  for (let turn = 10; turn <= 170; turn += 20) {
    const angle = (turn * Math.PI) / 180;
    pen.ellipse(Math.cos(angle) * width, y + Math.sin(angle) * depth, 17, 17, trim, { line: 2 });
  }
}

function body(pen: Pen): void {
  pen.ellipse(0, 142, 330, 60, '#3a2030', { line: 0, shade: 0, alpha: 0.2 });
  for (const side of [-1, 1]) pen.bar([side * 128, 138], [side * 76, 40], 24, '#a8683a', { line: 3 });
  pen.path('M-150 -40Q-176 30 -136 98A136 44 0 0 0 136 98Q176 30 150 -40Z', barrel, { line: 4 });
  studs(pen, 92, 132, 38);
  studs(pen, -20, 148, 46);
  // The house's spruce.
  pen.blob('0,34! 26,66! 13,66! 34,96! 6,96! 6,110! -6,110! -6,96! -34,96! -13,66! -26,66!', trim, {
    line: 3,
  });
  pen.ellipse(0, -42, 316, 128, darker(barrel, 0.14), { line: 4 });
  pen.ellipse(0, -48, 286, 110, skin, { line: 3 });
  pen.ellipse(0, -48, 112, 42, barrel, { line: 0, shade: 0.4, alpha: 0.85 });
  pen.ellipse(0, -48, 78, 28, skin, { line: 0, shade: 0.4 });
}

/** A stick with its tip at the point. */
function stick(pen: Pen, x: number, y: number, angle: number): void {
  pen.at(
    x,
    y,
    () => {
      pen.bar([0, -12], [0, -128], 15, '#e8a860', { line: 3 });
      pen.bar([0, -104], [0, -128], 17, barrel, { line: 3 });
      pen.ellipse(0, -8, 34, 38, '#f0604a', { line: 3 });
      pen.ellipse(-6, -16, 9, 11, '#ffffff', { line: 0, shade: 0, alpha: 0.7 });
    },
    { angle },
  );
}

/** Waves on the skin around the tip. */
const waves = (pen: Pen, x: number): void => {
  for (const [width, alpha] of [
    [70, 0.9],
    [112, 0.5],
  ] as const)
    pen.line(
      `M${x - width / 2} -44a${width / 2} ${width / 5} 0 1 0 ${width} 0a${width / 2} ${width / 5} 0 1 0 ${-width} 0`,
      '#e0a83f',
      4,
      alpha,
    );
};

/** `hand`: -1 the left one is down, 1 the right one. */
const beaten = (hand: -1 | 1) => ({
  svg: centredDocument(420, 420, (pen) => {
    body(pen);
    waves(pen, hand * 58);
    stick(pen, hand * 58, -42, hand * 38);
    stick(pen, -hand * 92, -84, -hand * 34);
  }),
  scale: 1.5,
});

export const bigDrum: PictureList = {
  drum_left: beaten(-1),
  drum_right: beaten(1),
  note: emoji('1f3b5', { size: 64 }),
};
