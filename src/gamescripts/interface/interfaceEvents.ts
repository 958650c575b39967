import type { GuideDataBase } from '#game/data/guide/GuideDataBase';
import type { eActivityType } from '#game/definitions/eActivityType';
import type { eEventMap } from '#game/definitions/eEventMap';
import type { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';

/** What popups and the tutorial tell. */
type GlobalNews =
  | { code: eGameGlobalEvnet.TipMutexClose; uiName: string }
  | { code: eGameGlobalEvnet.GuideStep | eGameGlobalEvnet.GuideStepUIHide }
  | { code: eGameGlobalEvnet.GuideStepNew; guideobj: GuideDataBase };

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [GameGlobalEventId]: GlobalNews;
    /** The player leaves for the login. */
    [eEventMap.onGameEnd]: undefined;
    /** The pack whose goods were shown. */
    [eEventMap.CloseActivityMulUI]: eActivityType;
    debugShowMapGrids: undefined;
  }
}
