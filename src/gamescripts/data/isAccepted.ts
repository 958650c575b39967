import { NodeMgr } from '#game/interface/NodeMgr';

/** The server knows nothing of the video that is to pay. */
export const videoRefused = 10;

/** Whether an answer's `result` means success. The player hears of a video that doesn't count. */
export function isAccepted(result: number): boolean {
  if (result === videoRefused) NodeMgr.instance.showRewardVideoPlayFaild();
  return result === 0;
}
