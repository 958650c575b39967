import { EventCenter } from '#cfw/EventCenter';
import { EventBagId, type eEventMapBag } from '../definitions/EventBagId';

/** Tells every open screen what is new. */
export function tellScreens(code: eEventMapBag, data: object = {}): void {
  EventCenter.instance.emit(EventBagId, { ...data, code });
}
