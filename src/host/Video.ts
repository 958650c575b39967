import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { clock } from '#engine/core/clock';

const { NotReady, Cancle, Success, Unknow } = RewardVideoPlayResult;

/** Gives a proof that the player has watched a video; nothing when there is none to be had. */
export type VideoProof = (done: (transId: string | undefined) => void) => void;

/** Who asked for a video hears how it goes. */
export interface VideoListener {
  /** It began, the player touched what is advertised, or it came to its end. */
  progress(what: 'ad_start' | 'ad_click' | 'ad_complete'): void;
  /** Only a success comes with a proof. */
  closed(result: RewardVideoPlayResult, transId?: string): void;
}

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
    private readonly prove: VideoProof,
    private readonly listener: VideoListener,
  ) {}

  /** The player sees it. */
  start(): void {
    this.result = Cancle;
    this.listener.progress('ad_start');
    this.stop = clock.later(this.length * 1000, () => this.end());
  }

  /** The player touches what is advertised. */
  touch(): void {
    this.listener.progress('ad_click');
  }

  close(): void {
    if (this.result === undefined) return;
    this.stop();
    this.listener.closed(this.result, this.transId);
  }

  /** The server couldn't be reached: maybe it can now. */
  retry(): void {
    if (this.result === Unknow) this.askForProof();
  }

  private end(): void {
    this.listener.progress('ad_complete');
    this.askForProof();
  }

  private askForProof(): void {
    this.result = undefined;
    this.prove((transId) => {
      this.transId = transId;
      this.result = transId ? Success : Unknow;
      this.onWatched(this.result === Success);
    });
  }
}
