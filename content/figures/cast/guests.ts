/*
 * Holds the looks of the guests as plain data and turns a name into a rig. The way is short:
 * `guestRig` finds the look, and `person` builds the figure from it with `guestMotions`, which all
 * guests share. Guests therefore differ only in their looks, and a new one needs just an entry in
 * the table. What an entry leaves out, such as build or skin, is left to `person`. Nothing is
 * built when the module loads, and no rig is kept here.
 */
import type { Rig } from '#content/figures/kit/rig';
import type { Look } from '#content/figures/person/look';
import { person } from '#content/figures/person/person';
import { guestMotions } from './jobs';

/**
 * A warm white shared by many entries, mostly as the second colour of a top, but also for a
 * headband and as the main colour of the jacket of `guest23`. Changing it changes all of them at
 * once. Entries that spell out a near white of their own, such as the apron of `guest27` with
 * '#fff4e2', do not follow. It has to stand above the table, which reads it as soon as the module
 * loads.
 */
const white = '#fffaf0';

/** The town's people by `guest_inf.image_1`. */
export const guestLooks: Record<string, Look> = {
  /** Student with a satchel. */
  guest01: {
    hair: ['crop', 'umber'],
    top: ['shirt', '#f6c667', white],
    bottom: ['trousers', '#4f7f8c'],
    extras: ['satchel'],
  },
  guest02: { hair: ['bob', 'chestnut'], face: { eyes: 'lashes' }, top: ['dress', '#e88a7d'] },
  /** Office worker. */
  guest03: {
    hair: ['slick', 'black'],
    face: { glasses: '#5b4a63' },
    top: ['jacket', '#5f7a96', white],
    bottom: ['trousers', '#4d5f78'],
    extras: ['bowTie'],
  },
  guest04: {
    hair: ['long', 'black'],
    face: { eyes: 'lashes' },
    top: ['sweater', '#8fbf8a', white],
    bottom: ['skirt', '#c06a5a'],
  },
  /** Grandmother. */
  guest05: {
    build: 'elder',
    hair: ['bun', 'grey'],
    face: { eyes: 'gentle', glasses: '#8a5a44' },
    top: ['sweater', '#b58aa5', '#f4dcc0'],
    bottom: ['skirt', '#7a5a78'],
  },
  /** Grandfather. */
  guest06: {
    build: 'elder',
    hair: ['halfBald', 'white'],
    face: { eyes: 'gentle', brows: 'bushy', beard: 'moustache' },
    top: ['vest', '#8a7a5a', '#f4e6cc'],
    bottom: ['trousers', '#6a5a4c'],
  },
  /** Children. */
  guest07: {
    build: 'child',
    hair: ['spiky', 'ginger'],
    face: { freckles: true },
    top: ['tee', '#7fc0a8', '#ffe08a'],
    bottom: ['shorts', '#4f7f9a'],
  },
  guest08: {
    build: 'child',
    hair: ['twinBuns', 'umber'],
    face: { eyes: 'lashes' },
    top: ['dress', '#f2b0a8', white],
    shoes: '#c85a52',
  },
  /** Painter. */
  guest09: {
    hair: ['wavy', 'chestnut'],
    top: ['shirt', '#f4e6d0', '#d98a5b'],
    bottom: ['trousers', '#7a6a8c'],
    hat: ['beret', '#c85a52'],
    extras: ['scarf'],
  },
  /** Traveller. */
  guest10: {
    build: 'tall',
    skin: 'tan',
    hair: ['crop', 'blond'],
    face: { beard: 'stubble' },
    top: ['tee', '#d98a4f', white],
    bottom: ['shorts', '#8a7a5a'],
    hat: ['cap', '#6f8f5a', '#f4e3c0'],
    extras: ['backpack'],
  },
  guest11: {
    skin: 'brown',
    hair: ['curly', 'black'],
    face: { eyes: 'lashes' },
    top: ['dress', '#f2b84b', white],
    shoes: '#b5623f',
    hat: ['headband', '#e2695c'],
  },
  guest12: {
    skin: 'dark',
    hair: ['crop', 'black'],
    top: ['sweater', '#5f9db3', white],
    bottom: ['trousers', '#5b4f5e'],
  },
  /** Runner. */
  guest13: {
    hair: ['ponytail', 'black'],
    face: { eyes: 'lashes' },
    top: ['tee', '#e2695c', white],
    bottom: ['shorts', '#4b4256'],
    shoes: '#f4f0e8',
    hat: ['headband', white],
  },
  guest14: {
    build: 'stout',
    hair: ['crop', 'chestnut'],
    face: { beard: 'full' },
    top: ['shirt', '#c9684f', '#f4dcb0'],
    bottom: ['trousers', '#5a6f8f'],
  },
  /** Schoolgirl. */
  guest15: {
    hair: ['twintails', 'umber'],
    face: { eyes: 'lashes' },
    top: ['vest', '#4d6f8c', white],
    bottom: ['skirt', '#4d6f8c'],
    extras: ['bowTie'],
  },
  /** Fisherman on holiday. */
  guest16: {
    build: 'stout',
    skin: 'tan',
    hair: ['bald', 'grey'],
    face: { beard: 'goatee', brows: 'bold' },
    top: ['tee', '#7fb3c4', '#f2b84b'],
    bottom: ['shorts', '#c9a06a'],
    hat: ['straw', '#f0cf7a', '#5f9db3'],
  },
  /** Musician. */
  guest17: {
    build: 'tall',
    hair: ['wavy', 'black'],
    top: ['jacket', '#4b4256', '#d98a5b'],
    bottom: ['trousers', '#3c3a4a'],
    extras: ['necklace'],
  },
  guest18: {
    skin: 'fair',
    hair: ['braid', 'blond'],
    face: { eyes: 'lashes', freckles: true },
    top: ['dress', '#8fb8d0', white],
    hat: ['flower', '#ffd9e0', '#f2b84b'],
  },
  /** In festive clothes. */
  guest19: { hair: ['topknot', 'black'], top: ['robe', '#6f8f9a', '#f4e3c0'] },
  guest20: {
    skin: 'fair',
    hair: ['bun', 'black'],
    face: { eyes: 'lashes' },
    top: ['robe', '#e9a0a0', '#fff0d8'],
    hat: ['flower', '#fff4e2', '#e2695c'],
  },
  /** Little brother and sister. */
  guest21: {
    build: 'child',
    skin: 'brown',
    hair: ['bowl', 'black'],
    top: ['overalls', '#d9784f', '#ffe9c0'],
  },
  guest22: {
    build: 'child',
    hair: ['twintails', 'blond'],
    face: { eyes: 'lashes', freckles: true },
    top: ['tee', '#b5a0d0', white],
    bottom: ['skirt', '#7a6aa0'],
    hat: ['bow', '#f2b84b'],
  },
  /** Doctor. */
  guest23: {
    hair: ['slick', 'umber'],
    face: { glasses: '#4d5f78', brows: 'bold' },
    top: ['jacket', white, '#8ec5cf'],
    bottom: ['trousers', '#5a6a7f'],
    extras: ['badge'],
  },
  /** Gardener. */
  guest24: {
    skin: 'tan',
    hair: ['bun', 'chestnut'],
    face: { eyes: 'gentle' },
    top: ['overalls', '#6fa08a', '#f4e6c0'],
    hat: ['straw', '#f0cf7a', '#f2a0a0'],
  },
  /** Star in dark glasses. */
  guest25: {
    skin: 'fair',
    hair: ['long', 'rose'],
    face: { eyes: 'lashes', glasses: '#3c3048' },
    top: ['dress', '#5b4a63', '#f2b84b'],
    shoes: '#3c3048',
    extras: ['necklace'],
  },
  guest26: {
    hair: ['spiky', 'teal'],
    top: ['jacket', '#e08a5a', '#4b4256'],
    bottom: ['trousers', '#4f5f70'],
    extras: ['satchel'],
  },
  /** Baker's wife. */
  guest27: {
    build: 'stout',
    hair: ['curly', 'ginger'],
    face: { eyes: 'lashes', freckles: true },
    top: ['dress', '#9a7ab0', white],
    apron: '#fff4e2',
  },
  /** Postman. */
  guest28: {
    hair: ['crop', 'umber'],
    top: ['shirt', '#5f8f6a', '#f2d06a'],
    bottom: ['trousers', '#4a6a56'],
    hat: ['cap', '#5f8f6a', '#3f5a46'],
    extras: ['satchel'],
  },
  /** Gentleman of the old school. */
  guest29: {
    build: 'tall',
    hair: ['slick', 'grey'],
    face: { beard: 'moustache', brows: 'bold' },
    top: ['jacket', '#6a4a54', white],
    bottom: ['trousers', '#54424c'],
    hat: ['tall', '#54424c', '#c85a52'],
    extras: ['bowTie'],
  },
  guest30: {
    build: 'elder',
    skin: 'tan',
    hair: ['bun', 'white'],
    face: { eyes: 'gentle' },
    top: ['tunic', '#a8604a', '#f0d3a0'],
    bottom: ['trousers', '#5e4a54'],
  },
  /** Hikers. */
  guest31: {
    skin: 'dark',
    hair: ['braid', 'black'],
    face: { eyes: 'lashes' },
    top: ['tee', '#8fae5a', white],
    bottom: ['shorts', '#6a5a4c'],
    hat: ['bandana', '#e08a3f', white],
    extras: ['backpack'],
  },
  guest32: {
    skin: 'brown',
    hair: ['topknot', 'umber'],
    face: { beard: 'full' },
    top: ['vest', '#5f7f6a', '#f0d8a8'],
    bottom: ['trousers', '#7a6248'],
    extras: ['towel'],
  },
  /** Book lover. */
  guest33: {
    hair: ['bob', 'ginger'],
    face: { eyes: 'lashes', glasses: '#a8604a', freckles: true },
    top: ['sweater', '#e0b05a', white],
    bottom: ['skirt', '#7f6a4f'],
    extras: ['scarf'],
  },
  /** Cook from a rival house. */
  guest34: {
    build: 'stout',
    skin: 'tan',
    hair: ['crop', 'black'],
    face: { beard: 'goatee', brows: 'bold' },
    top: ['chefCoat', '#4b4256', '#f2b84b'],
    bottom: ['trousers', '#3c3a4a'],
    hat: ['chef', '#fff4e2', '#c85a52'],
  },
  guest35: {
    hair: ['wavy', 'plum'],
    face: { eyes: 'lashes' },
    top: ['shirt', '#8fc9bd', white],
    bottom: ['trousers', '#6a5a7f'],
    hat: ['beret', '#7d4a68'],
  },
  /** Prince on a visit. */
  guest36: {
    skin: 'fair',
    hair: ['bowl', 'blond'],
    top: ['tunic', '#5a7ab0', '#f2d06a'],
    bottom: ['trousers', '#f4ead8'],
    shoes: '#8a5137',
    extras: ['necklace', 'badge'],
  },
};

/**
 * Each call hands the look to `person` again, so callers that need the same rig often should hold
 * on to it. For example, `guest19` gives a topknot and a robe and says nothing of build, skin or
 * bottom, and goes on just like that. Entries in a dress, a robe or overalls name no `bottom`,
 * while all others do; keep to this when adding one. Unlike `grandpa`, this takes no choice of
 * mirroring.
 */
export const guestRig = (name: string): Rig => {
  // The table is typed by plain strings, so the compiler cannot tell which names exist. The keys
  // have two digits: `guest01` is found, but `guest1` gives undefined, and so does `guest37`, as
  // the list ends at 36.
  const look = guestLooks[name];
  // Stops here with the name in the message. Without this, a missing look would go on into
  // `person`, and an error there would no longer say which guest was asked for.
  if (!look) throw new Error(`no guest looks like "${name}"`);
  // `guestMotions` is one object handed on for each guest. A motion added to it is passed along
  // for everyone; one meant for a single guest would need a choice by name at this point, since
  // the looks hold no motions.
  return person(look, guestMotions);
};
