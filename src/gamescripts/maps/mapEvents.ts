import type { eEventMap } from '#game/definitions/eEventMap';
import type { EventMapManagerId, eEventMapMgr, GlobalEventIds } from '#game/definitions/eventIds';

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    /** A map is ready: the camera looks at the place of a quick move. */
    [GlobalEventIds.CameraReset]: { width: number; height: number; cameraPoint: number };
    [eEventMap.WindowResize]: undefined;
    [eEventMap.roomMapBgLoadDone]: undefined;
    showDebugPathByGirds: undefined;
    switchPointModel: undefined;
  }
  interface ModelEvents {
    [EventMapManagerId]: { code: eEventMapMgr };
  }
}
