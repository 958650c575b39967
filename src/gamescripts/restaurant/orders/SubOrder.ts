import { subOrderState } from '#game/definitions/farmDefine';

const { overWaitOthers, over, eatOver } = subOrderState;
const cooked: readonly subOrderState[] = [overWaitOthers, over, eatOver];

let made = 0;

/** One dish of an order, for one cook. */
export class SubOrder {
  readonly orderName = 'SubOrder';
  readonly hid: string;
  state = subOrderState.waitToCook;
  cookHearth: number | undefined;
  cookerHid: string | undefined;

  constructor(
    readonly menuId: number,
    /** The order that it belongs to, and the group's first guest. */
    readonly rootOrder: string,
    readonly deputyRole: string | undefined,
  ) {
    this.hid = `${menuId}_${made++}`;
  }

  get isCooked(): boolean {
    return cooked.includes(this.state);
  }

  cook(cookHid: string, hearth: number): void {
    this.cookerHid = cookHid;
    this.cookHearth = hearth;
    this.state = subOrderState.cooking;
  }

  /** An ingredient is missing. */
  cookStop(cookHid: string, hearth: number): void {
    this.cook(cookHid, hearth);
    this.state = subOrderState.noCondition;
  }

  /** Back in the line for the next cook. */
  wait(): void {
    this.state = subOrderState.waitToCook;
  }

  cookFinish(): void {
    this.state = subOrderState.overWaitOthers;
  }

  eatOver(): void {
    this.state = subOrderState.eatOver;
  }

  abanded(): void {
    this.state = subOrderState.abanded;
  }
}
