import { callGame } from '#cfw/bridge/callbacks';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { packRecord } from '#cfw/bridge/records';
import { clock } from '#engine/core/clock';

const { NotReady, Cancle, Success, Unknow } = RewardVideoPlayResult;

/** What the advertiser pays for a video that was watched, in dollars, and the network that he pays through. */
const revenue = 0.01;
const networkName = 'pinecone';

/** Gives a proof that the player has watched a video; nothing when there is none to be had. */
export type VideoProof = (scene: string, done: (transId: string | undefined) => void) => void;

/** One rewarded video, from its start until the player closes it. */
export class Video {
  /** In seconds. */
  readonly length = 5;
  /** It has been watched to its end. Without a proof it earns nothing; each `retry` tells anew. */
  onWatched = (_isProven: boolean): void => {};

  /** What closing it means now. While its proof is on the way it can't be closed. */
  private result: RewardVideoPlayResult | undefined = NotReady;
  private transId: string | undefined;
  private stop = (): void => {};

  constructor(
    private readonly scene: string,
    private readonly prove: VideoProof,
    private readonly closed: () => void,
  ) {}

  /** The player sees it. */
  start(): void {
    this.result = Cancle;
    this.report('ad_start');
    this.stop = clock.later(this.length * 1000, () => this.end());
  }

  /** The player touches what is advertised. */
  touch(): void {
    this.report('ad_click');
  }

  close(): void {
    if (this.result === undefined) return;
    this.stop();
    this.closed();
    answerVideo(this.scene, this.result, this.transId);
  }

  /** The server couldn't be reached: maybe it can now. */
  retry(): void {
    if (this.result === Unknow) this.askForProof();
  }

  private end(): void {
    this.report('ad_complete');
    this.askForProof();
  }

  private askForProof(): void {
    this.result = undefined;
    this.prove(this.scene, (transId) => {
      this.transId = transId;
      this.result = transId ? Success : Unknow;
      this.onWatched(this.result === Success);
    });
  }

  private report(what: 'ad_start' | 'ad_click' | 'ad_complete'): void {
    callGame('sdk_Ad_onRewardAdProcess', packRecord({ [what]: true, scene: this.scene }));
  }
}

/** Tells the game how a video went. */
export function answerVideo(sceneName: string, result: RewardVideoPlayResult, transId?: string): void {
  const earned = result === Success ? { transId, revenue, networkName } : {};
  callGame('sdk_onRewardAdClosed', result, packRecord({ sceneName, ...earned }));
}
