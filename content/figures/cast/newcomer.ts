/*
 * Builds the player's rig on each call from one fixed look, and hands `person` a single motion:
 * standing idle in the `b` view.
 */
import type { Rig } from '#content/figures/kit/rig';
import type { Look } from '#content/figures/person/look';
import * as motions from '#content/figures/person/motions/index';
import { person } from '#content/figures/person/person';

const look: Look = {
  hair: ['crop', 'chestnut'],
  top: ['sweater', '#e2695c', '#fffaf0'],
  bottom: ['trousers', '#4f6f8c'],
  extras: ['scarf', 'backpack'],
};

/** The player, who takes over the kitchen. */
export const newcomer = (): Rig => person(look, { b_idle: motions.idle('b') });
