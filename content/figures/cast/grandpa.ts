/*
 * Builds the rig of one fixed figure, an elder in an apron and a chef's hat. Each call makes the
 * motions anew and hands them to `person` under the names they are played by; `mirrored` is only
 * passed on.
 */
import type { Rig } from '#content/figures/kit/rig';
import type { Look } from '#content/figures/person/look';
import * as motions from '#content/figures/person/motions/index';
import { person } from '#content/figures/person/person';

const look: Look = {
  build: 'elder',
  hair: ['halfBald', 'white'],
  face: { eyes: 'gentle', brows: 'bushy', beard: 'moustache', glasses: '#8a5a44' },
  top: ['shirt', '#fff0d8', '#2d8f6a'],
  bottom: ['trousers', '#6a5a4c'],
  apron: '#3f9a72',
  hat: ['chef', '#fffaf0', '#d9ead9'],
};

/** He kept the stove alight for forty years, and explains the game. */
export const grandpa = (mirrored = false): Rig =>
  person(look, { greet: motions.greet(), idle: motions.idle('f'), b_walk: motions.walk('b') }, { mirrored });
