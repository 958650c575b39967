import type { Motion } from '#content/figures/kit/rig';
import * as motions from '#content/figures/person/motions/index';

/** Everything that a person of some work is seen doing, by the names under which the game plays it. */
export type Motions = Record<string, Motion>;

const rounds: Motions = {
  f_idle: motions.idle('f'),
  b_idle: motions.idle('b'),
  f_walk: motions.walk('f'),
  b_walk: motions.walk('b'),
};

/** Guests also sit and eat; the four first are all that their clips need. */
export const guestMotions: Motions = {
  ...rounds,
  f_sit: motions.sit('f'),
  b_sit: motions.sit('b'),
  f_eat: motions.eat('f'),
  b_eat: motions.eat('b'),
};

/** Whoever is employed walks faster, and rests on a seat or in the hot spring. */
const employed: Motions = {
  f_idle: motions.idle('f'),
  b_idle: motions.idle('b'),
  f_walk: motions.stride('f'),
  b_walk: motions.stride('b'),
  f_sit: motions.sit('f'),
  b_sit: motions.sit('b'),
  bath: motions.bathe(),
};

/**
 * Work that has only one side is played unmirrored, beside a facility that stands to the lower right. Two hearths are
 * the exception: the game mirrors their cooks.
 */
const beside = (work: Motions): Motions => ({
  ...employed,
  ...Object.fromEntries(Object.entries(work).map(([name, motion]) => [name, motions.turned(motion)])),
});

const cook = (tool: string): Motions => ({
  cook: motions.cook('f', tool),
  wait: motions.waitWith('f', tool),
});

/** Workers of the land sit beside it until something is ripe; `work` alone is for land where no plots are visited. */
const gatherer = (work: (view: motions.View) => Motion): Motions => ({
  ...employed,
  f_work: work('f'),
  b_work: work('b'),
  work: work('f'),
  sit: motions.sitOnStool(),
});

const carrier: Motions = { ...employed, f_work: motions.carryPole('f'), b_work: motions.carryPole('b') };

export const jobs = {
  cookPot: beside(cook('ladle')),
  cookGrill: beside(cook('tongs')),
  cookWok: beside(cook('spatula')),
  cookSteam: { ...employed, ...cook('ladle') },
  /** The first bench is for shaking, the second for pouring. */
  cookTea: {
    ...employed,
    cook: motions.shake('f'),
    wait: motions.idle('f'),
    cook_1: motions.shake('f'),
    wait_1: motions.idle('f'),
    cook_2: motions.pourTea(),
    wait_2: motions.idle('f'),
  },
  waiter: { ...employed, f_work: motions.serve('f'), b_work: motions.serve('b') },
  doorWaiter: beside({
    wait: motions.idle('f'),
    work_1: motions.writeDown(),
    work_yes: motions.agree(),
    work_no: motions.refuse(),
  }),
  cleaner: { ...employed, work: motions.sweep('mop'), f_run: motions.run('f'), b_run: motions.run('b') },
  drummer: beside({ work: motions.drum(), wait: motions.waitWithSticks() }),
  cutter: beside({ cook: motions.chop(), wait: motions.waitWith('f', 'cleaver') }),
  bowlWasher: beside({ work: motions.wash('bubbles'), wait: motions.idle('f') }),
  vegetableWasher: beside({ work: motions.wash('bubbles'), wait: motions.idle('f') }),
  singer: { ...employed, work: motions.sing() },
  fieldHand: gatherer((view) => motions.dig(view, 'hoe')),
  fruitPicker: gatherer((view) => motions.pick(view, 'picker')),
  fisher: gatherer(motions.scoop),
  herder: gatherer(motions.feed),
  fieldCarrier: carrier,
  fruitCarrier: carrier,
  fishCarrier: carrier,
  ranchCarrier: carrier,
  miller: {
    ...employed,
    f_work_1: motions.carrySack('f'),
    b_work_1: motions.carrySack('b'),
    f_work_2: motions.dig('f', 'mallet'),
    b_work_2: motions.dig('b', 'mallet'),
  },
  teaSeller: beside({ cook: motions.pourTea(), wait: motions.greet() }),
  researcher: beside({ cook: motions.experiment(), wait: motions.idle('f') }),
  trader: { ...rounds, greet: motions.greet() },
} satisfies Record<string, Motions>;

export type Job = keyof typeof jobs;
