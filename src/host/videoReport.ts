import { callGame } from '#cfw/bridge/callbacks';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { packRecord } from '#cfw/bridge/records';
import type { VideoListener } from './Video';

/** What the advertiser pays for a video that was watched, in dollars, and the network that he pays through. */
const revenue = 0.01;
const networkName = 'pinecone';

/** Tells a game on the phone how the video of a scene goes. */
export const reportOf = (scene: string): VideoListener => ({
  progress: (what) => callGame('sdk_Ad_onRewardAdProcess', packRecord({ [what]: true, scene })),
  closed(result, transId) {
    const earned = result === RewardVideoPlayResult.Success ? { transId, revenue, networkName } : {};
    callGame('sdk_onRewardAdClosed', result, packRecord({ sceneName: scene, ...earned }));
  },
});
