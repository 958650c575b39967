/*
 * Sends a bag event code, together with its data, as one record through the shared event centre.
 */
import type { ToldCase } from '#cfw/CenterEvents';
import { EventCenter } from '#cfw/EventCenter';
import { EventBagId, type eEventMapBag } from '#game/definitions/EventBagId';
import type { NewsOf, ScreenNews } from '#game/definitions/ScreenNews';

/** Tells every open screen what is new. */
export function tellScreens<Code extends eEventMapBag>(code: Code, ...[data]: ToldCase<NewsOf<Code>>): void {
  // `code` comes last, so no field in the data can replace it.
  EventCenter.instance.emit(EventBagId, { ...data, code } as unknown as ScreenNews);
}
