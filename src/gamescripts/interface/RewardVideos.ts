import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import type { GameMacro } from '#game/definitions/GameMacro';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { PlatCore } from '#platform/PlatCore';
import type { RewardVideoAddition } from '#platform/PlatformInfo';
import type { VideoProgress } from '#platform/platformEvents';

/** Seconds after a reward until the week's videos are asked for. */
const countDelay = 1;

/** A video that was watched to its end, and isn't paid for yet. */
interface Watched {
  scene: string;
  viewer: string;
  proof: string | undefined;
  succeeded: (watched: true) => void;
}

/** Rewards for videos, and for what stands in for them. */
export class RewardVideos extends BaseNoOnLoadMgr {
  /** Videos that wait for a line that stands, each with its own proof. */
  private unpaid: Watched[] = [];
  private isComplete = false;

  constructor() {
    super();
    this.addCenterEvent(Define.EVENTS.AFRAMEWORK_AD_PROGRESS, (progress) => this.videoRuns(progress));
  }

  show(
    scene: string,
    kind: GameMacro.RewardVideoType,
    succeeded: (watched?: boolean) => void,
    failed?: (watched: false) => void,
  ): void {
    const pay = (): void => {
      this.countLater();
      succeeded();
    };
    const { tickets } = gd.bag;
    if (gd.player.checkVip()) {
      tickets.runVip(scene, pay);
      return;
    }
    const refused = (): void => failed?.(false);
    if (
      gd.activity.isSuportAdTick &&
      (tickets.inUseTicket || tickets.checkUseAdTicket(scene, pay, refused))
    ) {
      Logger.d('ad ticket', scene);
      return;
    }
    gd.trackEvent.adButtonClick(scene);
    PlatCore.instance.platform.setRewardVideo(
      kind,
      scene,
      (result, addition) => {
        if (!addition?.transId && !Env.isPro) GlobalMgr.showToast('没有获取到广告token');
        if (Number(result) === RewardVideoPlayResult.Success) this.watched(scene, addition, succeeded);
        else {
          if (Number(result) === RewardVideoPlayResult.NotReady)
            GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('adGain0014'));
          failed?.(false);
        }
      },
      { stars: gd.player.stars },
    );
  }

  private watched(
    scene: string,
    addition: RewardVideoAddition | undefined,
    succeeded: Watched['succeeded'],
  ): void {
    if (!PlatCore.instance.platform.isRewardServerVerify()) {
      GlobalMgr.showToast(i18nMgr.getCfgTxt('adGain0013'));
    }
    this.unpaid.push({ scene, viewer: gd.player.userId, proof: addition?.transId, succeeded });
    const { gameNet } = NetworkMgr;
    // The line may have died unnoticed while the video ran: then it waits for the next one.
    if (gameNet.isPlaying()) gameNet._sendHeartbeat(() => this.payAll());
    gd.trackEvent.adVideoEnd(scene, this.isComplete);
    gd.trackEvent.adVideoRevenue(addition);
    this.isComplete = false;
  }

  /** Asks for the reward of each video that waits. Those of another player are dropped. */
  payAll(): void {
    const own = this.unpaid.splice(0).filter(({ viewer }) => viewer === gd.player.userId);
    for (const video of own) this.pay(video);
  }

  private pay({ scene, proof, succeeded }: Watched): void {
    gd.updata.rewardVideoTransId = proof;
    gd.updata.sceneWatched(scene);
    succeeded(true);
    this.countLater();
    gd.updata.scenePaid(scene);
  }

  private countLater(): void {
    this.after(countDelay, () => gd.player.weekly.sendGetADWeekly());
  }

  private videoRuns({ scene, ad_click, ad_start, ad_complete }: VideoProgress): void {
    if (ad_click) gd.trackEvent.adVideoClick(scene);
    if (ad_start) gd.trackEvent.adVideoStart(scene);
    if (ad_complete) this.isComplete = true;
  }
}
