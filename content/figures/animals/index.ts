/*
 * Maps animal names to functions that build their rigs. Land animals and birds are written out one
 * by one, while each pond creature yields a grown and a young entry from a single look. As the
 * values are functions, nothing is drawn when the module loads, and each call builds a rig anew.
 */
import type { Rig } from '#content/figures/kit/rig';
import { type BeastLook, beast } from './beast';
import { type BirdLook, bird } from './bird';
import { pale, type SwimmerLook, swimmer } from './swimmer';

const pig: BeastLook = {
  kind: 'pig',
  coat: '#f7b6ac',
  second: '#ee8f8c',
  muzzle: '#f49a96',
  hoof: '#a8605a',
};
const cow: BeastLook = {
  kind: 'cow',
  coat: '#fff4e4',
  second: '#8a5a48',
  muzzle: '#f5b5ab',
  hoof: '#6a4a40',
};
const sheep: BeastLook = {
  kind: 'sheep',
  coat: '#fff6e6',
  second: '#dcc9b0',
  muzzle: '#e3b48f',
  hoof: '#7a5546',
};
const chicken: BirdLook = { kind: 'chicken', coat: '#fff1dc', wing: '#e0a468', beak: '#f2a63c' };
const duck: BirdLook = { kind: 'duck', coat: '#fffaf0', wing: '#e9dcc8', beak: '#f59a3c' };
/**
 * Chick and duckling share this coat and the same wing; only their beaks differ.
 */
const chick = '#ffd95e';

/**
 * Each name here makes two entries: `carp` gives `carp` and `carp_young`. The young one gets a
 * paler skin and fin but keeps belly and spots.
 */
const swimmers: Record<string, SwimmerLook> = {
  crucian: { kind: 'fish', skin: '#a9a78c', belly: '#f4ead0', fin: '#8a8a72' },
  carp: { kind: 'fish', skin: '#fff4e4', belly: '#ffffff', fin: '#f2a07a', spots: '#ee6f4a' },
  perch: { kind: 'fish', skin: '#8fb8a0', belly: '#f0f0d4', fin: '#e08a5a' },
  catfish: { kind: 'catfish', skin: '#7f8aa6', belly: '#e6e0e0', fin: '#66708f' },
  shrimp: { kind: 'shrimp', skin: '#f59a7a', belly: '#ffd9c0', fin: '#ee7a5f' },
  crab: { kind: 'crab', skin: '#ea6f52', belly: '#ffd9c0', fin: '#f0866a' },
  turtle: { kind: 'turtle', skin: '#a9c47a', belly: '#f2dfa8', fin: '#7f9a5a' },
};

/** The animals by `seed.grow_3` and `seed.grow_4`; the young ones are smaller, rounder and paler. */
export const animalRigs: Record<string, () => Rig> = {
  pig_young: () => beast({ ...pig, coat: '#fbc9c0', young: true }),
  pig: () => beast(pig),
  chicken_young: () => bird({ ...chicken, coat: chick, wing: '#f7c23f', young: true }),
  chicken: () => bird(chicken),
  // The calf keeps the cow's coat, and only its patches are lighter.
  cow_young: () => beast({ ...cow, second: '#b07a5e', young: true }),
  cow: () => beast(cow),
  // The lighter muzzle shows on the lamb's face, ears and legs, while its wool stays the same.
  sheep_young: () => beast({ ...sheep, muzzle: '#efc7a4', young: true }),
  sheep: () => beast(sheep),
  duck_young: () => bird({ ...duck, coat: chick, wing: '#f7c23f', young: true }),
  duck: () => bird(duck),
  ...Object.fromEntries(
    Object.entries(swimmers).flatMap(([name, look]) => [
      [`${name}_young`, () => swimmer({ ...look, skin: pale(look.skin), fin: pale(look.fin), young: true })],
      [name, () => swimmer(look)],
    ]),
  ),
};
