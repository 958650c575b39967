import type { BuffetOrder } from '#game/restaurant/orders/BuffetOrder';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import type { TeaOrder } from '#game/restaurant/orders/TeaOrder';

/** What a cook makes: `orderName` says which of them. */
export type Dish = SubOrder | BuffetOrder | TeaOrder;

/** What is missing for a dish, or that nothing is. */
export interface Lack {
  full: boolean;
  lackOfItem: { subMenuId: number; proId: number; proNum: number }[];
}
