/*
 * Draws a sleeping dog whose one animation, `idle`, lasts exactly one breath. The body swells
 * until 1.35, holds until 1.75 and sinks until 3.25, and head and ears follow the same times. Two
 * letters built by `zed` start during the second half and are gone when the breath ends. `thing()`
 * stacks the layers in the order given.
 */
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy } from '#content/figures/kit/track';
import { drawHead, type PetLook } from './pets';
import { type Layer, thing } from './thing';

/** As long as one breath of the snoring that is heard there. */
const breath = 3.8;

/** Seconds for which a letter is seen. */
const rising = 1.4;

/** A letter Z that rises from the nose while the air goes out. */
const zed = (start: number, size: number): Layer => {
  const pen = new Pen();
  const path = 'M-5 -6L5 -6L-5 6L5 6';
  pen.line(path, '#6a5a8a', 5.6).line(path, '#ffffff', 2.6);
  // The end must not pass `breath`, or the fade's last key would come before it. The second letter
  // uses up the room: 2.4 plus 1.4 is 3.8.
  const end = start + rising;
  return {
    part: pen.part([-10, -11, 20, 22]),
    x: -38,
    y: 34,
    moves: {
      idle: {
        x: keysBy('linear', start, 0, end, -16),
        y: keysBy('linear', start, 0, end, 56),
        scaleX: keysBy('linear', start, size * 0.6, end, size),
        scaleY: keysBy('linear', start, size * 0.6, end, size),
      },
    },
    fades: { idle: keys(0, 0, start, 0, start + 0.3, 1, end - 0.4, 1, end, 0, breath, 0) },
  };
};

/** A dog that sleeps curled up, and snores. */
export const sleeper = (look: PetLook): Rig => {
  const { coat, second } = look;
  const shadow = new Pen().ellipse(2, 0, 96, 26, '#3a2030', { line: 0, shade: 0, alpha: 0.2 });
  const body = new Pen()
    .blob('-34,2 -38,-14 -20,-34 10,-40 36,-28 42,-8 34,4 0,7', coat)
    .blob('6,-39 28,-32 30,-20 12,-24', second, { line: 0, shade: 0.4 })
    .line('M16 6Q8 -12 26 -16', second, 2.2, 0.7);
  const tail = new Pen().blob('38,-6 34,6 14,11 -2,8 2,2 16,3 26,-4', coat);
  const paws = new Pen().ellipse(-34, 4, 20, 10, coat).ellipse(-16, 6, 20, 10, coat);
  const ear = new Pen().blob('-3,-4 6,-3 10,9 5,17 -3,12', second);
  // Layers of a `thing()` have no parent, so the head is not carried by the body. `nod` therefore
  // repeats these times by hand, lifting head and ears by 1.6 while the back grows by 7 percent.
  const rise = keys(0, 1, 1.35, 1.07, 1.75, 1.07, 3.25, 1, breath, 1);
  const nod = { y: keys(0, 0, 1.35, 1.6, 1.75, 1.6, 3.25, 0, breath, 0) };
  const earAt = (x: number): Layer => ({
    part: ear.part([-14, -18, 30, 40]),
    x,
    y: 31,
    moves: { idle: nod },
  });
  return thing([96, 60], { idle: breath }, [
    { part: shadow.part([-50, -16, 104, 32]) },
    { part: body.part([-42, -44, 88, 54]), moves: { idle: { scaleY: rise } } },
    { part: tail.part([-6, -10, 48, 24]) },
    { part: paws.part([-48, -4, 46, 18]) },
    { part: drawHead(look, true), x: -24, y: 16, moves: { idle: nod } },
    earAt(-47),
    earAt(-8),
    zed(1.7, 0.9),
    zed(2.4, 1.2),
  ]);
};
