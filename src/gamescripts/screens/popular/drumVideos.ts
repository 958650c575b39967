import { LocalMgr, today } from '#cfw/LocalMgr';
import { GameMacro } from '#game/definitions/GameMacro';

const { AdFreeDrumTime, AdFreeDrumTimeDay } = GameMacro.LOCALKEYS;

/** Videos that bring drumsticks on one day. */
const mostVideos = 99;

const watched = (): number => {
  const { instance } = LocalMgr;
  return instance.getLocalData(AdFreeDrumTimeDay) === today()
    ? (instance.getLocalData<number>(AdFreeDrumTime) ?? 0)
    : 0;
};

/** The day's videos for drumsticks, which this device counts. */
export const drumVideos = {
  areLeft: (): boolean => watched() < mostVideos,

  count(): void {
    const videos = watched() + 1;
    LocalMgr.instance.setLocalData(AdFreeDrumTimeDay, today());
    LocalMgr.instance.setLocalData(AdFreeDrumTime, videos);
  },
};
