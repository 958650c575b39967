/*
 * Gathers the figures of the restaurant's roles in one lookup by role type, and builds the figure
 * that stands for a vacancy. The lookup is partial: a type without an entry gives undefined, and
 * the caller has to supply a figure for it. The vacancy is a plus sign with a tap area around the
 * same centre, at height 44, whose name `clickBtn` has to agree with its view class.
 */
import { type Prefab, prefab } from '#engine';
import { RoleType } from '#game/definitions/farmDefine';
import { tapArea } from '#game/maps/views/tapArea';
import { picture } from '#kit';
import { DefaultRoleUI } from './DefaultRoleUI';
import { thing } from './figure';
import { guest } from './guest/guest.prefab';
import {
  actor,
  cleanWaiter,
  cook,
  doorWaiter,
  drumPlayer,
  hearthBowl,
  hearthCut,
  hearthWash,
  researcher,
  teaSeller,
  trader,
  waiter,
} from './staff/staff.prefab';

const bundle = 'gameres/restaurant';

/** The figure of each kind of role in the restaurant; the others are plain staff. */
export const roleViews: Partial<Record<RoleType, Prefab>> = {
  [RoleType.guest]: guest,
  [RoleType.cook]: cook,
  [RoleType.waiter]: waiter,
  [RoleType.doorWaiter]: doorWaiter,
  [RoleType.cleanWaiter]: cleanWaiter,
  [RoleType.drumPlayer]: drumPlayer,
  [RoleType.hearthCut]: hearthCut,
  [RoleType.hearthBowl]: hearthBowl,
  [RoleType.hearthWash]: hearthWash,
  [RoleType.actor]: actor,
  [RoleType.teaSeller]: teaSeller,
  [RoleType.researcher]: researcher,
  [RoleType.trader]: trader,
};

/** Who could work here. */
export const standIn = prefab(bundle, 'prefabs/DefaultRoleUI', () =>
  thing(
    'DefaultRoleUI',
    DefaultRoleUI,
    picture('', 'theme/plus', { y: 44, scale: 0.6 }),
    tapArea('clickBtn', { y: 44, size: [70, 100] }),
  ),
);
