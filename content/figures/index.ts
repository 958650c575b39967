import { animalRigs } from './animals';
import { guestLooks, guestRig } from './cast/guests';
import { staffLooks, staffRig } from './cast/staff';
import type { Rig } from './kit/rig';
import * as effects from './things/effects';
import * as facilities from './things/facilities';
import * as farmLife from './things/farmLife';
import * as gameEffects from './things/gameEffects';
import { type HearthKind, hearth, hearthLevels } from './things/hearths';
import * as invitations from './things/invitations';
import { pet } from './things/pets';
import * as scenery from './things/scenery';
import * as signs from './things/signs';
import { sleeper } from './things/sleeper';
import { swing } from './things/swing';

/** Every figure by its path in the common bundle. What a table or a prefab names must be here. */
export const figureRigs: Record<string, () => Rig> = {};

const add = (folder: string, rigs: Record<string, () => Rig>): void => {
  for (const [name, rig] of Object.entries(rigs)) figureRigs[`${folder}/${name}`] = rig;
};

/** `name_1`, `name_2` …, one for each level of a facility; `after` follows the level. */
const levels = (
  name: string,
  count: number,
  rig: (level: number) => Rig,
  after = '',
): Record<string, () => Rig> =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [`${name}_${index + 1}${after}`, () => rig(index + 1)]),
  );

const byName = (names: Iterable<string>, rig: (name: string) => Rig): Record<string, () => Rig> =>
  Object.fromEntries([...names].map((name) => [name, () => rig(name)]));

// People: `staff.image_1` and `guest_inf.image_1`.
add('spines_new', byName(Object.keys(staffLooks), staffRig));
add('spines/guests', byName(Object.keys(guestLooks), guestRig));
// Shown when a staff row names no figure.
add('spines_new', { order1_work_1: () => staffRig('order_1') });

// Animals: `seed.grow_3` and `seed.grow_4`.
add('spines/animals', animalRigs);

// Facilities: the numbers are the kind in which a facility is shown, and its level.
const hearths: Record<string, HearthKind> = {
  fa_1_13: 'pot',
  fa_1_14: 'grill',
  fa_1_15: 'wok',
  fa_1_16: 'steamer',
};
for (const [name, kind] of Object.entries(hearths)) {
  add(
    'spines_new',
    levels(name, hearthLevels, (level) => hearth(kind, level)),
  );
}
for (const table of ['fa_1_9', 'fa_1_10', 'fa_1_11']) {
  add('spines_new', levels(table, facilities.hotPotLevels, facilities.hotPot, '_guodi'));
}
add('spines_new', {
  ...levels('fa_1_22', facilities.drumLevels, facilities.drum),
  ...levels('fa_1_23', facilities.luckyCatLevels, facilities.luckyCat),
  ...levels('mill', facilities.millLevels, facilities.mill),
  fa_1_25_1: () => facilities.basin('vegetables'),
  fa_1_27_1: () => facilities.basin('bowls'),
  fa_2_30_1: facilities.teaUrn,
  fa_4_7_1: scenery.goldfishBowl,
});

// Scenery of both maps.
const ginger = { kind: 'cat', coat: '#f2b06a', second: '#c9783f', collar: '#e2524a' } as const;
const brown = { kind: 'dog', coat: '#e6c294', second: '#a8704a', collar: '#4f9db3' } as const;
add('spines/public', {
  qita_zhaopai_denglong: scenery.lanternSign,
  ss_deng: scenery.lamp,
  zizhudiancan_1: scenery.orderKiosk,
  fruit_lover: invitations.fruitLover,
  tile_player: invitations.tilePlayer,
  television: invitations.television,
  lucky_wheel: invitations.luckyWheel,
  cat: () => pet(ginger),
  dog: () => pet(brown),
  sleeping_dog: () => sleeper(brown),
});
add('spines/outdoor', {
  dangqiuqian_1: swing,
  bl_3_heye: scenery.lotus,
  heliu_1: scenery.river,
  butterflies: farmLife.butterflies,
  bees: farmLife.bees,
  smoke: farmLife.smoke,
  shengji_2: effects.plotOpened,
});
add('spines/other/garbage', {
  bth_yilaguan: () => scenery.trash('can'),
  btn_chouqi1: () => scenery.trash('bag'),
});

// Effects that are played once on the maps.
add('spines/public', {
  shengji_1: effects.levelUp,
  chuxian_effect01: effects.appear,
  shoudongshangcai_effect_1: effects.served,
  yinfu_effect_1: effects.notes,
});

// Figures of the interface and the mini-games.
add('spines/ui', {
  finger: signs.finger,
  bell: signs.bell,
  send_food: signs.sendButton,
  UI_Juicer_1: signs.juicer,
  into_1: signs.borrowed,
  flower: gameEffects.bouquet,
  merge: gameEffects.merged,
  match_clear: gameEffects.cleared,
  match_praise: gameEffects.praise,
  link_bomb: gameEffects.bomb,
});

/**
 * Guests and animals are played as clips: each of these folders holds a clip for every animation of every figure of the
 * folder beside it, named after the figure and the animation.
 */
export const clipFolders: Record<string, string> = {
  'frameAnimation/animation': 'spines/guests',
  'frameAnimation/aniNode': 'spines/animals',
};
