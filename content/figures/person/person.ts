/*
 * Assembles the rig of one person from a look, a set of motions and a few options. Everything is
 * joined by name: slots name a bone and a part, and motions name the bones they move and the slots
 * they fill, so a renamed key must change in all of these places. Bones form a tree from `root`,
 * which lets the build's scale and the mirroring reach the whole figure. `person` reads constants
 * declared below it, so it can be called only once this module has finished loading.
 */
import type { Part } from '#content/figures/kit/pen';
import { Pen } from '#content/figures/kit/pen';
import type { Motion, Rig, RigBone, RigSlot } from '#content/figures/kit/rig';
import { drawArm, drawBather, drawLeg, drawTrunk } from './clothes';
import { hairStyles } from './hair';
import { drawHat, type HatStyle } from './hats';
import { drawFace, drawSkull, type Expression, headBox } from './head';
import { type Build, hairColours, type Look, skins } from './look';
import type { View } from './motions/basics';
import { basket, type Load, pole, props } from './props';

/**
 * For each name here `drawParts` draws a face and files it under that name, which is what motions
 * write into the `face` slot. `calm` has to stay, as the front view starts with it. The type does
 * not check that the list is complete: a new expression must be added by hand to get a part.
 */
const expressions: Expression[] = ['calm', 'blink', 'happy', 'sing', 'eat', 'effort'];

/**
 * Both may be left out. A basket is then still drawn, with vegetables, but the basket slots start
 * empty, so it is seen only when a motion fills them.
 */
export interface PersonOptions {
  /** What hangs from the carrying pole. */
  load?: Load;
  /** Drawn the other way round: front views look to the lower right. */
  mirrored?: boolean;
}

/** The figure of a person: one body, dressed by the look, moved by the motions of its work. */
export const person = (look: Look, motions: Record<string, Motion>, options: PersonOptions = {}): Rig => {
  // The build's values are spread after the defaults and win over them. Mirroring comes last and
  // negates whatever width the build chose: a mirrored child gets -0.78, a mirrored adult -1.
  const { root, head, torso } = builds[look.build ?? 'adult'];
  return {
    size: [56, 116],
    bones: {
      root: { x: 0, y: 0, ...root, ...(options.mirrored && { scaleX: -(root?.scaleX ?? 1) }) },
      pelvis: { on: 'root', x: 0, y: 27 },
      legFar: { on: 'pelvis', x: -6.2, y: 1.4 },
      legNear: { on: 'pelvis', x: 6.2, y: 0 },
      body: { on: 'pelvis', x: 0, y: 0 },
      torso: { on: 'body', x: 0, y: 0, ...torso },
      armFar: { on: 'body', x: -12.6, y: 31 },
      armNear: { on: 'body', x: 13.4, y: 30.5 },
      head: { on: 'body', x: 0, y: 35, ...head },
      hair: { on: 'head', x: 2, y: 30 },
      /** The hands of straight arms, and those of arms that are bent forwards. */
      handFar: { on: 'armFar', x: 0, y: -20.4 },
      handNear: { on: 'armNear', x: 0, y: -20.4 },
      gripFar: { on: 'armFar', x: -14.5, y: -9.4 },
      gripNear: { on: 'armNear', x: -14.5, y: -9.4 },
      pole: { on: 'body', x: 3, y: 33, angle: 14 },
      loadLeft: { on: 'pole', x: -38, y: -4, angle: -14 },
      loadRight: { on: 'pole', x: 38, y: -4, angle: -14 },
      pack: { on: 'body', x: 0, y: 22 },
      /** For what stands beside the person or rises from the work. */
      floor: { on: 'root', x: 0, y: 0 },
      air: { on: 'root', x: 0, y: 0 },
      air2: { on: 'root', x: 0, y: 0 },
    },
    parts: { ...drawParts(look), ...props, pole, basket: basket(options.load ?? 'vegetables') },
    views: { f: frontSlots, b: backSlots },
    points: {
      headPoint: { bone: 'root', x: 0, y: look.hat && highHats.includes(look.hat[0]) ? 138 : 122 },
      // Where a carried dish lies: on the hand stretched out ahead.
      f_cai: { bone: 'root', x: -27, y: 51 },
      b_cai: { bone: 'root', x: 28, y: 51 },
    },
    motions,
  };
};

/**
 * These raise `headPoint` from 122 to 138, so that what is placed there clears the hat.
 */
const highHats: HatStyle[] = ['chef', 'tall', 'cone'];

/**
 * Scales laid over the bones of the adult. `root` scales the whole figure, and `head` comes on top
 * of that: a child's head is 0.76 * 1.14, about 0.87 of the adult height, on a body of 0.76. Head
 * and arms hang on `body` rather than `torso`, so a stout torso of 1.18 does not widen them.
 */
const builds: Record<Build, { root?: Partial<RigBone>; head?: Partial<RigBone>; torso?: Partial<RigBone> }> =
  {
    adult: {},
    child: { root: { scaleX: 0.78, scaleY: 0.76 }, head: { scaleX: 1.14, scaleY: 1.14 } },
    elder: { root: { scaleX: 0.95, scaleY: 0.92 }, torso: { scaleX: 1.04 } },
    stout: { root: { scaleX: 1.05, scaleY: 0.98 }, torso: { scaleX: 1.18 }, head: { scaleX: 0.97 } },
    tall: { root: { scaleX: 1.02, scaleY: 1.07 }, head: { scaleX: 0.96, scaleY: 0.94 } },
  };

/**
 * Shared by both views and put first in each, so that it lies under everything else. Motions that
 * sit or bathe empty it by name.
 */
const shadow: RigSlot = { bone: 'root', part: 'shadow', alpha: 0.22 };

/** Slots without a part wait for the motions that use them. */
const frontSlots: Record<string, RigSlot> = {
  shadow,
  under: { bone: 'floor' },
  pack: { bone: 'pack' },
  hairLoose: { bone: 'hair', part: 'hairFront' },
  basketRight: { bone: 'loadRight' },
  armFar: { bone: 'armFar', part: 'armF' },
  legFar: { bone: 'legFar', part: 'legF' },
  legNear: { bone: 'legNear', part: 'legF' },
  torso: { bone: 'torso', part: 'torsoF' },
  kneeFar: { bone: 'legFar' },
  kneeNear: { bone: 'legNear' },
  pole: { bone: 'pole' },
  head: { bone: 'head', part: 'headF' },
  face: { bone: 'head', part: 'calm' },
  onHead: { bone: 'head' },
  toolNear: { bone: 'handNear' },
  gripNear: { bone: 'gripNear' },
  armNear: { bone: 'armNear', part: 'armF' },
  toolFar: { bone: 'handFar' },
  gripFar: { bone: 'gripFar' },
  armFarOver: { bone: 'armFar' },
  basketLeft: { bone: 'loadLeft' },
  over: { bone: 'floor' },
  air: { bone: 'air' },
  air2: { bone: 'air2' },
};

/**
 * The order runs from the back to the front, and it differs from the front view: tools and `air`
 * come before the body and are hidden by it, while the pack comes after the torso. There is no
 * slot for face, knees, grips, `onHead` or `over`, which is why motions for both views add such
 * entries only when the view is `f`.
 */
const backSlots: Record<string, RigSlot> = {
  shadow,
  under: { bone: 'floor' },
  air: { bone: 'air' },
  air2: { bone: 'air2' },
  toolFar: { bone: 'handFar' },
  toolNear: { bone: 'handNear' },
  basketRight: { bone: 'loadRight' },
  armFar: { bone: 'armFar', part: 'armB' },
  legFar: { bone: 'legFar', part: 'legB' },
  legNear: { bone: 'legNear', part: 'legB' },
  torso: { bone: 'torso', part: 'torsoB' },
  pole: { bone: 'pole' },
  armNear: { bone: 'armNear', part: 'armB' },
  pack: { bone: 'pack' },
  head: { bone: 'head', part: 'headB' },
  hairLoose: { bone: 'hair', part: 'hairBack' },
  hat: { bone: 'head', part: 'hatB' },
  basketLeft: { bone: 'loadLeft' },
};

/**
 * Draws all that depends on the look, once per person. The result shares one map with the props,
 * which are spread after it, so a prop of the same name would replace a part from here.
 */
const drawParts = (look: Look): Record<string, Part> => {
  const skin = skins[look.skin ?? 'light'];
  const [style, hairName] = look.hair;
  const hairColour = hairColours[hairName];
  const hair = hairStyles[style];
  // With `bare` the hat is left out. That serves the bather, and also the head from behind when
  // the hat has to become a part of its own.
  const head = (view: View, bare = false): Part => {
    const pen = new Pen();
    drawSkull(pen, skin, view);
    (view === 'f' ? hair.front : hair.back)(pen, hairColour);
    if (look.hat && !bare) drawHat(pen, view, ...look.hat);
    return pen.part(headBox);
  };
  // From behind, loose hair lies over the head but under the hat.
  const hatOverHair = look.hat !== undefined && hair.loose?.back !== undefined;
  const hat = new Pen();
  // `hatOverHair` is true only if the look has a hat, so the assertion on `look.hat` holds.
  if (hatOverHair) drawHat(hat, 'b', ...look.hat!);
  // Pen heights grow downwards and bone heights upwards, so the shift by -2 and 30 undoes the
  // place of the hair bone at 2 and 30. Hair styles can thus draw in the head's own coordinates.
  // If that bone moves, this shift must follow.
  const loose = (view: 'front' | 'back'): Part => {
    const pen = new Pen();
    // The loose hair hangs on a bone of its own, 30 above the neck.
    pen.at(-2, 30, () => hair.loose?.[view]?.(pen, hairColour));
    return pen.part([-48, -26, 96, 98]);
  };
  // `hatB`, `hairFront` and `hairBack` exist only for looks that need them, though the slot tables
  // name them for everyone. Code that resolves slots can therefore meet a name without a part.
  return {
    shadow: drawShadow(),
    headF: head('f'),
    headB: head('b', hatOverHair),
    ...(hatOverHair && { hatB: hat.part(headBox) }),
    headBare: head('f', true),
    ...drawBather(look),
    ...(hair.loose?.front && { hairFront: loose('front') }),
    ...(hair.loose?.back && { hairBack: loose('back') }),
    torsoF: drawTrunk(look, 'f'),
    torsoB: drawTrunk(look, 'b'),
    torsoSit: drawTrunk(look, 'f', true),
    armF: drawArm(look, false, 'f'),
    armB: drawArm(look, false, 'b'),
    bentF: drawArm(look, true, 'f'),
    bentB: drawArm(look, true, 'b'),
    legF: drawLeg(look, 'f'),
    legB: drawLeg(look, 'b'),
    legSit: drawLeg(look, 'f', true),
    ...Object.fromEntries(
      expressions.map((expression) => [expression, drawFace(look.face ?? {}, skin, hairColour, expression)]),
    ),
  };
};

/**
 * The ellipse takes full width and height, 44 by 17, so the box of 48 by 20 leaves a small margin
 * around it.
 */
const drawShadow = (): Part =>
  new Pen().ellipse(0, 0, 44, 17, '#3a2030', { line: 0, shade: 0 }).part([-24, -10, 48, 20]);
