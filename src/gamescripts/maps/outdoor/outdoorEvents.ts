import type { Point } from '#engine';
import type { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import type {
  EventMapOutDoorId,
  EventWorkShopId,
  eEventMapOutDoor,
  eEventWorkShop,
} from '#game/definitions/eventIds';
import type { RoleForward } from '#game/definitions/GameMacro/figures';
import type { Good } from '#game/definitions/MapTool';

/** What a harvest worker does. */
export enum eTaskCmd {
  Plant = 0,
  AutoGain = 2,
  Reset = 3,
}

export interface GainTask {
  cmd: eTaskCmd;
  landId: number;
  blockId?: number;
  /** Seconds. */
  duration?: number;
  products?: Good[];
}

/** One piece of a worker's way, or with `init` its end: the worker is back where it began. */
export interface NpcMove {
  landId: number;
  init: boolean;
  /** Walks behind something. */
  opacity: boolean;
  from: Point;
  to?: Point;
  duration?: number;
  /** Carries something. */
  work?: boolean;
  oriente?: RoleForward;
}

/** A plot whose harvest the player has taken, or taken over from the worker. */
export interface Harvest {
  landId: number;
  blockId: number;
  /** The seed that grew there. */
  cropid: number;
  /** The worker had brought it in already: all of it is in the warehouse. */
  byWorker?: boolean;
}

/** What the farm tells its map. */
export type OutDoorNews =
  | { code: eEventMapOutDoor.FreshOutDoor }
  | { code: eEventMapOutDoor.FreshBlockInfo | eEventMapOutDoor.UnlockBlock; landId: number; blockId: number }
  | ({ code: eEventMapOutDoor.GainOperator } & Harvest)
  | { code: eEventMapOutDoor.GainNpcTask | eEventMapOutDoor.GainNpcTaskReset; task: GainTask }
  | { code: eEventMapOutDoor.SendNpcMove | eEventMapOutDoor.FactoryNpcMove; npc_move: NpcMove };

declare module '#cfw/CenterEvents' {
  interface ModelEvents {
    [EventMapOutDoorId]: OutDoorNews;
    /** The farm's own listeners: a warehouse holds something else. */
    [EventBagId]: { code: eEventMapBag.FreshWareHouseData };
    [EventWorkShopId]: { code: eEventWorkShop };
  }
}
