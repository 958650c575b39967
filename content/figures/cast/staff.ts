/*
 * Dresses the staff and turns a name into a rig that can be animated. A table pairs each name with
 * a look and a job; `staffRig` takes the entry, fetches that job's motions from `jobs` and gives
 * both to `person`, along with the entry's options if it has some. `index.ts` goes through the
 * table's keys and registers a function for each under `spines_new/`, so a new entry becomes a
 * figure without further wiring, and its rig isn't built until that function is called. The keys
 * matter elsewhere too: `companies.ts` groups figures by patterns on these same paths.
 */
import type { Rig } from '#content/figures/kit/rig';
import type { Look } from '#content/figures/person/look';
import { type PersonOptions, person } from '#content/figures/person/person';
import { type Job, jobs } from './jobs';

/**
 * The type can't check the key under which a member stands, yet other code reads it. `companyOf`
 * takes a single closing digit as the turn: `cook_pot_2` becomes `spines_new/cook_pot_2` and goes
 * to `kitchen 2`, while `gather_fish_1` goes by its middle word to `farm hands fish`. A key such
 * as `waiter_10` would fit no pattern for staff, since just one digit may follow the underscore,
 * and would fall through to the broad `spines_new/` line as `facilities`. Renaming a key also
 * moves the path at which the tests look for the `image_1` of a staff row.
 */
interface Member {
  /**
   * Decides which animations the member can play. `Job` is made of the keys of `jobs`, so a
   * misspelt job doesn't compile, but one that lacks a needed animation does; that comes out in
   * the tests, which hold the names played for a `staffType` against the figure. Rows of the staff
   * table also need `bath`, which comes with `employed`. `trader` is built on `rounds` and has
   * none, so it wouldn't do for such a row; `rNPC_Exchange1`, who has this job, gets a check of
   * its own for standing and walking.
   */
  job: Job;
  /**
   * Order counts in the lists: the kind of garment comes first, then its colours, as in `['vest',
   * '#8f4f5a', white]`. `apron` and `shoes` are a bare colour, and `extras` holds names without
   * colours, several at once if need be. Hair and skin take colour names where clothes take hex
   * values. In this table `bottom` is left out exactly where `top` is overalls, a robe or a dress;
   * a member in a tee, shirt, tunic, vest, jacket or chef's coat has one. Whatever an entry leaves
   * out isn't filled in here but reaches `person` as absent.
   */
  look: Look;
  /**
   * For what differs between members though the job's motions don't. The four carrier jobs all
   * point to the same `carrier` object, so their motions can't tell vegetables from fish; `load`
   * does that, as `'eggs'` for `carry_ranch_1`. Both singers set `mirrored` here because the
   * `singer` job itself says nothing about the side: another singer would get it only through an
   * entry of their own. Most members have no options, and `person` is then called with undefined
   * in their place.
   */
  options?: PersonOptions;
}

/**
 * Shared by coats, aprons, hats and trimmings, so a new value changes cooks, waiters, washers and
 * researchers at once. Both colours have to be declared above the table: its entries are evaluated
 * as soon as the module loads, and reading a `const` before its declaration throws.
 */
const white = '#fffaf0';
/**
 * Changing this reaches only the entries that use the name, such as the apron of `waiter_3`. Looks
 * that spell out `'#fff0d8'`, like the overalls of `clean_2`, keep their colour.
 */
const cream = '#fff0d8';

/** The staff by `staff.image_1`. */
export const staffLooks: Record<string, Member> = {
  // Cooks wear the colour of their hearth: red pots, brown grills, blue woks, green steamers, rose tea benches.
  cook_pot_1: {
    job: 'cookPot',
    look: {
      build: 'stout',
      hair: ['crop', 'black'],
      face: { beard: 'moustache', brows: 'bold' },
      top: ['chefCoat', white, '#d9655b'],
      bottom: ['trousers', '#6d5a73'],
      apron: '#e2695c',
      hat: ['chef', white, cream],
    },
  },
  cook_pot_2: {
    job: 'cookPot',
    look: {
      hair: ['bun', 'chestnut'],
      face: { eyes: 'lashes' },
      top: ['chefCoat', '#ffe9dc', '#d9655b'],
      bottom: ['trousers', '#8a5a54'],
      apron: '#d9655b',
      hat: ['bandana', '#e2695c', '#ffe3a1'],
    },
  },
  cook_grill_1: {
    job: 'cookGrill',
    look: {
      build: 'tall',
      skin: 'tan',
      hair: ['spiky', 'umber'],
      face: { beard: 'stubble', brows: 'bold' },
      top: ['tee', '#b5623f', '#f2b84b'],
      bottom: ['trousers', '#5b4f5e'],
      apron: '#8a5137',
      hat: ['bandana', '#43363d', '#f2b84b'],
    },
  },
  cook_grill_2: {
    job: 'cookGrill',
    look: {
      skin: 'brown',
      hair: ['curly', 'black'],
      top: ['chefCoat', white, '#b5623f'],
      bottom: ['trousers', '#6b5a50'],
      apron: '#c9783f',
      hat: ['chef', '#fff1dd', '#c9783f'],
    },
  },
  cook_wok_1: {
    job: 'cookWok',
    look: {
      hair: ['crop', 'umber'],
      top: ['chefCoat', white, '#4f8fa6'],
      bottom: ['trousers', '#4d5f78'],
      apron: '#5f9db3',
      hat: ['chef', white, '#bfe0e6'],
    },
  },
  cook_wok_2: {
    job: 'cookWok',
    look: {
      hair: ['ponytail', 'black'],
      face: { eyes: 'lashes' },
      top: ['tunic', '#4f8fa6', '#ffe3a1'],
      bottom: ['trousers', '#3f5a70'],
      apron: cream,
      hat: ['bandana', '#3f7d9c', white],
    },
  },
  cook_steam_1: {
    job: 'cookSteam',
    look: {
      build: 'elder',
      hair: ['halfBald', 'white'],
      face: { eyes: 'gentle', brows: 'bushy', beard: 'goatee' },
      top: ['tunic', '#7fae7a', cream],
      bottom: ['trousers', '#5d7a62'],
      apron: cream,
    },
  },
  cook_steam_2: {
    job: 'cookSteam',
    look: {
      build: 'stout',
      hair: ['bob', 'umber'],
      face: { eyes: 'lashes' },
      top: ['chefCoat', white, '#7fae7a'],
      bottom: ['skirt', '#6f9a6a'],
      apron: '#8fbf8a',
      hat: ['chef', white, '#d6ead0'],
    },
  },
  cook_tea_1: {
    job: 'cookTea',
    look: {
      hair: ['twintails', 'rose'],
      face: { eyes: 'lashes', freckles: true },
      top: ['shirt', white, '#f3b0a0'],
      bottom: ['skirt', '#e08a92'],
      apron: '#f0a3a8',
      hat: ['bow', '#e2695c'],
    },
  },
  cook_tea_2: {
    job: 'cookTea',
    look: {
      hair: ['slick', 'chestnut'],
      face: { glasses: '#7a4c3a' },
      top: ['vest', '#b5607a', white],
      bottom: ['trousers', '#5e4f66'],
      apron: '#e9a7b0',
      extras: ['bowTie'],
    },
  },

  waiter_1: {
    job: 'waiter',
    look: {
      hair: ['crop', 'chestnut'],
      top: ['vest', '#8f4f5a', white],
      bottom: ['trousers', '#4b4256'],
      apron: white,
      extras: ['bowTie'],
    },
  },
  waiter_2: {
    job: 'waiter',
    look: {
      hair: ['ponytail', 'ginger'],
      face: { eyes: 'lashes', freckles: true },
      top: ['vest', '#8f4f5a', white],
      bottom: ['skirt', '#4b4256'],
      apron: white,
      extras: ['bowTie'],
    },
  },
  waiter_3: {
    job: 'waiter',
    look: {
      build: 'tall',
      skin: 'brown',
      hair: ['curly', 'black'],
      top: ['vest', '#3f6f78', white],
      bottom: ['trousers', '#3c4657'],
      apron: cream,
      extras: ['bowTie'],
    },
  },
  waiter_4: {
    job: 'waiter',
    look: {
      hair: ['bob', 'black'],
      face: { eyes: 'lashes' },
      top: ['vest', '#3f6f78', white],
      bottom: ['skirt', '#3c4657'],
      apron: cream,
      hat: ['headband', '#e2695c'],
    },
  },

  order_1: {
    job: 'doorWaiter',
    look: {
      hair: ['twinBuns', 'umber'],
      face: { eyes: 'lashes' },
      top: ['tunic', '#d9655b', '#ffe3a1'],
      bottom: ['trousers', '#f4dcc0'],
      extras: ['badge'],
    },
  },
  order_2: {
    job: 'doorWaiter',
    look: {
      hair: ['topknot', 'black'],
      top: ['tunic', '#c85a52', '#ffe3a1'],
      bottom: ['trousers', '#5b4a54'],
      extras: ['badge'],
    },
  },
  order_3: {
    job: 'doorWaiter',
    look: {
      skin: 'fair',
      hair: ['long', 'black'],
      face: { eyes: 'lashes' },
      top: ['robe', '#d46a6a', '#ffe3a1'],
      hat: ['flower', '#fff4e2', '#f2b84b'],
    },
  },
  order_4: {
    job: 'doorWaiter',
    look: {
      build: 'stout',
      hair: ['slick', 'grey'],
      face: { beard: 'moustache', brows: 'bold' },
      top: ['jacket', '#a8504c', white],
      bottom: ['trousers', '#5b4a54'],
      extras: ['bowTie', 'badge'],
    },
  },

  clean_1: {
    job: 'cleaner',
    look: {
      build: 'stout',
      hair: ['bun', 'umber'],
      face: { eyes: 'gentle' },
      top: ['shirt', '#9ccbd0', white],
      bottom: ['skirt', '#5f8f9a'],
      apron: cream,
      hat: ['headscarf', '#5fa6ad', white],
    },
  },
  clean_2: {
    job: 'cleaner',
    look: {
      hair: ['crop', 'chestnut'],
      face: { freckles: true },
      top: ['overalls', '#5f8fa6', '#fff0d8'],
      hat: ['cap', '#5f8fa6', '#f2b84b'],
    },
  },
  clean_3: {
    job: 'cleaner',
    look: {
      skin: 'tan',
      hair: ['braid', 'black'],
      face: { eyes: 'lashes' },
      top: ['overalls', '#6fa08a', '#ffe3a1'],
      hat: ['headscarf', '#f0a860', white],
    },
  },

  drummer_1: {
    job: 'drummer',
    look: {
      build: 'tall',
      skin: 'tan',
      hair: ['topknot', 'black'],
      face: { brows: 'bold' },
      top: ['vest', '#c8553d', '#f6c667'],
      bottom: ['trousers', '#5e3f48'],
      hat: ['bandana', '#c8553d', '#f2b84b'],
    },
  },
  drummer_2: {
    job: 'drummer',
    look: {
      hair: ['twintails', 'ginger'],
      face: { eyes: 'lashes' },
      top: ['tunic', '#e08a3f', '#fff0d8'],
      bottom: ['trousers', '#a8504c'],
      hat: ['headband', '#c8553d'],
    },
  },

  cut_1: {
    job: 'cutter',
    look: {
      hair: ['crop', 'ginger'],
      face: { brows: 'bold' },
      top: ['tee', '#8fae5a', white],
      bottom: ['trousers', '#5f6a58'],
      apron: white,
      hat: ['bandana', '#6f8f46', white],
    },
  },
  cut_2: {
    job: 'cutter',
    look: {
      skin: 'tan',
      hair: ['bun', 'black'],
      face: { eyes: 'lashes' },
      top: ['tee', '#b7c46a', white],
      bottom: ['trousers', '#6b5a50'],
      apron: '#8fae5a',
    },
  },
  bowl_1: {
    job: 'bowlWasher',
    look: {
      build: 'child',
      hair: ['bowl', 'umber'],
      face: { freckles: true },
      top: ['tee', '#86b7cf', white],
      bottom: ['shorts', '#4d6f8c'],
      apron: '#f6c667',
    },
  },
  bowl_2: {
    job: 'bowlWasher',
    look: {
      build: 'elder',
      hair: ['bun', 'grey'],
      face: { eyes: 'gentle' },
      top: ['shirt', '#a9c4d6', white],
      bottom: ['skirt', '#5f7f9a'],
      apron: '#f0d3a0',
      hat: ['headscarf', '#7a9fc0', white],
    },
  },
  wash_1: {
    job: 'vegetableWasher',
    look: {
      hair: ['ponytail', 'chestnut'],
      face: { eyes: 'lashes' },
      top: ['tee', '#a9cf8a', white],
      bottom: ['trousers', '#5f7a70'],
      apron: '#6fa86a',
    },
  },
  wash_2: {
    job: 'vegetableWasher',
    look: {
      hair: ['spiky', 'black'],
      top: ['tee', '#cfe0a0', white],
      bottom: ['shorts', '#6f7a58'],
      apron: '#6f9a6a',
      extras: ['towel'],
    },
  },

  // The stage looks to the other side than the rest of the restaurant.
  singer_1: {
    job: 'singer',
    look: {
      skin: 'fair',
      hair: ['wavy', 'plum'],
      face: { eyes: 'lashes' },
      top: ['dress', '#b565a0', '#ffe3a1'],
      shoes: '#8a4a78',
      hat: ['flower', '#ffc2c9', '#f2b84b'],
      extras: ['necklace'],
    },
    options: { mirrored: true },
  },
  singer_2: {
    job: 'singer',
    look: {
      build: 'tall',
      hair: ['slick', 'blond'],
      top: ['jacket', '#6a5aa0', '#ffe3a1'],
      bottom: ['trousers', '#4a4070'],
      shoes: '#3c3557',
      extras: ['necklace'],
    },
    options: { mirrored: true },
  },

  gather_field_1: {
    job: 'fieldHand',
    look: {
      skin: 'tan',
      hair: ['crop', 'umber'],
      top: ['overalls', '#5a7fa0', '#f4dcb0'],
      shoes: '#6f5a3f',
      hat: ['straw', '#f0cf7a', '#d9655b'],
      extras: ['towel'],
    },
  },
  gather_field_2: {
    job: 'fieldHand',
    look: {
      build: 'elder',
      skin: 'tan',
      hair: ['halfBald', 'white'],
      face: { brows: 'bushy', beard: 'goatee', eyes: 'gentle' },
      top: ['tunic', '#a89a6a', cream],
      bottom: ['trousers', '#6f6248'],
      hat: ['cone', '#e6c27a'],
    },
  },
  gather_fruit_1: {
    job: 'fruitPicker',
    look: {
      hair: ['braid', 'ginger'],
      face: { eyes: 'lashes', freckles: true },
      top: ['overalls', '#d9784f', '#fff0d8'],
      hat: ['straw', '#f0cf7a', '#6fa86a'],
    },
  },
  gather_fruit_2: {
    job: 'fruitPicker',
    look: {
      build: 'child',
      skin: 'brown',
      hair: ['curly', 'black'],
      top: ['tee', '#f2b84b', '#d9655b'],
      bottom: ['shorts', '#6f8f5a'],
      extras: ['satchel'],
    },
  },
  gather_fish_1: {
    job: 'fisher',
    look: {
      build: 'stout',
      skin: 'tan',
      hair: ['bald', 'grey'],
      face: { beard: 'full', brows: 'bushy' },
      top: ['overalls', '#4f7f8c', '#cfe3e0'],
      shoes: '#3f5a60',
      hat: ['cap', '#3f6f78', '#f2b84b'],
    },
  },
  gather_fish_2: {
    job: 'fisher',
    look: {
      hair: ['ponytail', 'teal'],
      face: { eyes: 'lashes' },
      top: ['tee', '#7fc0c4', white],
      bottom: ['shorts', '#3f6f86'],
      hat: ['cone', '#e6c27a'],
    },
  },
  gather_ranch_1: {
    job: 'herder',
    look: {
      skin: 'tan',
      hair: ['crop', 'chestnut'],
      top: ['shirt', '#c9684f', '#fff0d8'],
      bottom: ['trousers', '#5a6f8f'],
      shoes: '#7a4c3a',
      hat: ['tall', '#b98250', '#7a4c3a'],
      extras: ['scarf'],
    },
  },
  gather_ranch_2: {
    job: 'herder',
    look: {
      hair: ['twintails', 'blond'],
      face: { eyes: 'lashes', freckles: true },
      top: ['dress', '#7fae9a', '#fff0d8'],
      apron: '#fff4e2',
      shoes: '#8a5a44',
    },
  },

  carry_field_1: {
    job: 'fieldCarrier',
    look: {
      build: 'tall',
      skin: 'tan',
      hair: ['topknot', 'umber'],
      face: { brows: 'bold' },
      top: ['vest', '#7f9a5a', '#f4e3c0'],
      bottom: ['shorts', '#6f5a48'],
      extras: ['towel'],
    },
    options: { load: 'vegetables' },
  },
  carry_fruit_1: {
    job: 'fruitCarrier',
    look: {
      hair: ['bun', 'black'],
      face: { eyes: 'lashes' },
      top: ['tunic', '#e08a5a', '#fff0d8'],
      bottom: ['trousers', '#8a5a54'],
      hat: ['cone', '#e6c27a'],
    },
    options: { load: 'fruits' },
  },
  carry_fish_1: {
    job: 'fishCarrier',
    look: {
      skin: 'brown',
      hair: ['spiky', 'black'],
      top: ['tee', '#5f9db3', white],
      bottom: ['shorts', '#3f5f78'],
      hat: ['bandana', '#3f6f8c', white],
    },
    options: { load: 'fish' },
  },
  carry_ranch_1: {
    job: 'ranchCarrier',
    look: {
      build: 'stout',
      hair: ['bowl', 'blond'],
      face: { freckles: true },
      top: ['overalls', '#b5784f', '#fff0d8'],
      hat: ['straw', '#f0cf7a', '#5f8fa6'],
    },
    options: { load: 'eggs' },
  },

  miller_1: {
    job: 'miller',
    look: {
      build: 'stout',
      skin: 'tan',
      hair: ['halfBald', 'grey'],
      face: { beard: 'moustache', brows: 'bushy' },
      top: ['tee', '#f0e3cc', '#b98250'],
      bottom: ['trousers', '#8a6a50'],
      apron: '#d9c2a0',
    },
  },
  miller_2: {
    job: 'miller',
    look: {
      hair: ['braid', 'chestnut'],
      face: { eyes: 'lashes' },
      top: ['tunic', '#e6d0a8', '#b5623f'],
      bottom: ['trousers', '#8a6a50'],
      hat: ['headscarf', '#c9783f', cream],
    },
  },
  tea_seller_1: {
    job: 'teaSeller',
    look: {
      skin: 'fair',
      hair: ['bun', 'black'],
      face: { eyes: 'lashes' },
      top: ['robe', '#7fb39a', '#fff0d8'],
      hat: ['flower', '#f29aa4', '#ffe3a1'],
    },
  },
  tea_seller_2: {
    job: 'teaSeller',
    look: {
      build: 'elder',
      hair: ['topknot', 'white'],
      face: { eyes: 'gentle', brows: 'bushy', beard: 'goatee' },
      top: ['robe', '#8a9a6a', '#f0e0b8'],
    },
  },
  researcher_1: {
    job: 'researcher',
    look: {
      hair: ['spiky', 'teal'],
      face: { glasses: '#5b4a63' },
      top: ['jacket', white, '#8fc9bd'],
      bottom: ['trousers', '#5a6a7f'],
    },
  },
  researcher_2: {
    job: 'researcher',
    look: {
      hair: ['bob', 'plum'],
      face: { eyes: 'lashes', glasses: '#b5536b' },
      top: ['jacket', white, '#e9a7b0'],
      bottom: ['skirt', '#6a5a7f'],
    },
  },
  rNPC_Exchange1: {
    job: 'trader',
    look: {
      build: 'stout',
      skin: 'brown',
      hair: ['slick', 'black'],
      face: { beard: 'full', brows: 'bold' },
      top: ['robe', '#5a5a9a', '#f2b84b'],
      shoes: '#8a4a3f',
      hat: ['tall', '#4a4a80', '#f2b84b'],
      extras: ['backpack', 'necklace'],
    },
  },
};

/**
 * Looks, motions and options come together here, at the time of the call. For `carry_fish_1` that
 * means the look with the blue tee, the motions of `fishCarrier` with `f_work` and `b_work` for
 * the pole, and `{ load: 'fish' }`. `index.ts` wraps each call in a function of its own, so a
 * mistake in one member shows when that figure is opened, not when the module loads. It also calls
 * this with the literal `'order_1'` for `order1_work_1`, so that entry has to stay even if no
 * table row names it.
 */
export const staffRig = (name: string): Rig => {
  // The table is typed by plain strings, so the compiler accepts whatever name is asked for;
  // whether there is such a member is known only after this lookup.
  const member = staffLooks[name];
  // Names taken from the table's own keys don't end here, but one written by hand can:
  // `cook_pot_3` has no entry and throws with that name in the message. Without this line the next
  // one would fail on reading `look` of undefined, which says nothing about who was missing.
  if (!member) throw new Error(`nobody on the staff looks like "${name}"`);
  // The motions are looked up, not built: `jobs` makes them once when it loads, and both `cookPot`
  // cooks hand over the very same object. Nothing may therefore be changed in it for the sake of
  // one member; what is personal belongs in the look or the options.
  return person(member.look, jobs[member.job], member.options);
};
