/*
 * Draws a sitting cat or dog from separate layers for tail, body, ears and head, all moving in one
 * idle loop of 5 seconds. The layers do not carry one another, so whatever should stay together
 * repeats the same times: the ears follow the head's nod with shifts of their own, and the two
 * heads share one movement. The head is drawn twice, with eyes open and closed, and the pet blinks
 * by switching between them.
 */
import type { Colour } from '#content/figures/kit/colour';
import { darker } from '#content/figures/kit/colour';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, wave } from '#content/figures/kit/track';
import { type Layer, thing } from './thing';

const ink = '#4a2a2a';

export interface PetLook {
  kind: 'cat' | 'dog';
  coat: Colour;
  /**
   * Marks the breast of both kinds, the stripes on a cat's brow and a dog's ears.
   */
  second: Colour;
  collar: Colour;
}

/** A cat or dog that sits and watches the guests. */
export const pet = (look: PetLook): Rig => {
  const { kind, coat, second } = look;
  const body = new Pen().ellipse(0, 1, 54, 20, '#3a2030', { line: 0, shade: 0, alpha: 0.2 });
  body.blob('-13,0 -15,-16 -9,-32 4,-34 15,-22 19,-6 15,2 0,4', coat);
  body.ellipse(13, -1, 17, 12, coat).bar([-9, -14], [-9, 0], 8, coat).bar([-1, -14], [-1, 1], 8.4, coat);
  body.blob('-12,-29 2,-30 0,-17 -8,-14', second, { line: 0, shade: 0.4 });
  const tail = new Pen();
  if (kind === 'cat')
    tail
      .line('M0 0Q16 2 15 -14Q14 -24 21 -27', darker(coat, 0.42), 9.4)
      .line('M0 0Q16 2 15 -14Q14 -24 21 -27', coat, 6.4);
  else tail.blob('-2,3 8,0 15,-13 21,-17! 21,-3 10,9 0,9', coat);
  const ear = new Pen();
  if (kind === 'cat') ear.blob('-7,2 -4,-14! 8,-3', coat).blob('-3,0 -2,-8! 4,-2', '#f5a39a', { line: 0 });
  else ear.blob('-3,-4 6,-3 10,9 5,17 -3,12', second);
  const earPart = ear.part([-14, -18, 30, 40]);
  const [openEyes, closedEyes] = [drawHead(look), drawHead(look, true)];
  // Shared by both heads, so that the blink does not make the head jump.
  const nod = { angle: keys(0, 0, 1.4, 0, 1.8, 9, 3, 9, 3.4, 0, 5, 0), y: wave(5, 0.8, { times: 3 }) };
  // Two twitches, near 0.7 and 4.3 seconds, laid around the nod. Between 1.4 and 3.4 the ear
  // shifts along with the tilted head: a cat's ear sits 18 above the head's centre, and a tilt of
  // 9 degrees moves it sideways by about 18 × 0.156 = 2.8, hence the -3. The right ear rises while
  // the left one sinks.
  const flick = (x: number): Layer => ({
    part: earPart,
    x,
    y: kind === 'cat' ? 62 : 59,
    moves: {
      idle: {
        angle: keys(
          0,
          0,
          0.6,
          0,
          0.7,
          kind === 'cat' ? 16 : -12,
          0.82,
          0,
          0.94,
          kind === 'cat' ? 12 : -8,
          1.1,
          0,
          4.2,
          0,
          4.3,
          14,
          4.45,
          0,
          5,
          0,
        ),
        x: keys(0, 0, 1.4, 0, 1.8, -3, 3, -3, 3.4, 0, 5, 0),
        y: keys(0, 0, 1.4, 0, 1.8, x > 0 ? 2 : -1, 3, x > 0 ? 2 : -1, 3.4, 0, 5, 0),
      },
    },
  });
  const wag = kind === 'cat' ? wave(5, 9, { times: 3 }) : wave(5, 17, { times: 14 });
  // Order decides what covers what: a cat's ears come before the head, which hides their roots,
  // while a dog's come after it and hang over its sides. The fades of the two heads are exact
  // opposites, with blinks of 0.14 seconds at 2.2 and 4.4. Change them together, or the pet shows
  // two heads or none.
  return thing([52, 78], { idle: 5 }, [
    { part: tail.part([-8, -34, 40, 50]), x: 14, y: 6, moves: { idle: { angle: wag } } },
    {
      part: body.part([-30, -42, 62, 58]),
      moves: { idle: { scaleY: wave(5, 0.014, { times: 3, around: 1 }) } },
    },
    ...(kind === 'cat' ? [flick(-15), flick(11)] : []),
    {
      part: openEyes,
      x: -3,
      y: 44,
      moves: { idle: nod },
      fades: { idle: ['step', 0, 1, 2.2, 0, 2.34, 1, 4.4, 0, 4.54, 1] },
    },
    {
      part: closedEyes,
      x: -3,
      y: 44,
      moves: { idle: nod },
      fades: { idle: ['step', 0, 0, 2.2, 1, 2.34, 0, 4.4, 1, 4.54, 0] },
    },
    ...(kind === 'dog' ? [flick(-21), flick(12)] : []),
  ]);
};

export const drawHead = ({ kind, coat, second, collar }: PetLook, closed = false): Part => {
  const pen = new Pen();
  // The collar belongs to the head's part and nods with it; drawn first, it is partly covered by
  // the chin.
  pen.bar([-8, 13], [9, 13], 5.6, collar).ellipse(-1, 17, 7, 7, '#ffd24f', { line: 1.2 });
  pen.ellipse(0, 0, 44, 35, coat, { shade: 0.8 });
  if (kind === 'cat') pen.line('M-3 -17L-3 -11M2 -17L2 -11M-8 -16L-8 -11', second, 2.6);
  pen.ellipse(-4, 7, kind === 'cat' ? 17 : 22, kind === 'cat' ? 11 : 15, '#fff4e4', { line: 0, shade: 0.4 });
  pen.ellipse(-4.6, 3, kind === 'cat' ? 5 : 8, kind === 'cat' ? 3.6 : 5.6, kind === 'cat' ? '#f08f8a' : ink, {
    line: 1,
    lineColour: ink,
    shade: 0,
  });
  pen.line('M-4.6 5Q-8 10 -11 7M-4.6 5Q-1 10 2 7', ink, 1.5);
  if (kind === 'dog') pen.blob('-7,9 -2,9 -2,15 -5,17 -8,14', '#f58f86', { line: 1.2 });
  if (kind === 'cat') pen.line('M-20 4L-28 2M-20 7L-28 8M13 4L22 2M13 7L22 8', '#a87a66', 1.2, 0.8);
  // Nothing but the eyes depends on closed, so the two heads match everywhere else.
  for (const x of [-13, 6]) {
    if (closed) pen.line(`M${x - 3} -3Q${x} -0.4 ${x + 3} -3`, ink, 1.9);
    else
      pen
        .ellipse(x, -3, 5.6, 7.4, ink, { line: 0, shade: 0 })
        .ellipse(x - 1, -4.8, 2.2, 2.6, '#ffffff', { line: 0, shade: 0 });
  }
  return pen.part([-32, -22, 62, 46]);
};
