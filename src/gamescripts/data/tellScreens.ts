import { EventCenter } from '#cfw/EventCenter';
import { EventBagId, type eEventMapBag } from '../definitions/EventBagId';
import type { NewsOf, ScreenNews } from '../definitions/ScreenNews';

/** Tells every open screen what is new. */
export function tellScreens<Code extends eEventMapBag>(
  code: Code,
  ...[data]: object extends NewsOf<Code> ? [data?: NewsOf<Code>] : [data: NewsOf<Code>]
): void {
  EventCenter.instance.emit(EventBagId, { ...data, code } as unknown as ScreenNews);
}
