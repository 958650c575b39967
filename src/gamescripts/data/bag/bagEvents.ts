import type { eEventMap } from '../../definitions/eEventMap';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [eEventMap.useGoodsFreshUI]: undefined;
  }
}
