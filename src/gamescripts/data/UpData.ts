import { GameMacro } from '#game/definitions/GameMacro';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import { gd } from './DataDrive';
import { FrameBase } from './FrameBase';

const { AdSceneName } = GameMacro;

/** Holds the proof of the last rewarded video, or of an ad ticket. The server pays for it once. Never log it. */
export class UpData extends FrameBase {
  _rewardVideoTransId = '';

  get rewardVideoTransId(): string {
    return this._rewardVideoTransId;
  }

  /** A video without a proof leaves the last one in place. */
  set rewardVideoTransId(id: string | undefined) {
    if (id) this._rewardVideoTransId = id;
  }

  clearTransId(): void {
    this._rewardVideoTransId = '';
  }

  sendVideoAdReport(scene_name: string): void {
    this.network.sendCmdData(CMD.C2s_Video_ad_report, { scene_name, trans_id: this.rewardVideoTransId });
  }

  /** A video was watched: for some scenes the report is what pays, for the others a request of their own. */
  sceneWatched(scene: string): void {
    const paysByReport = scene === AdSceneName.Polular_Max_Ad || scene.includes(AdSceneName.Unlock_Npc);
    if (paysByReport) this.sendVideoAdReport(scene);
  }

  /** The reward has been asked for. The TV lottery does that later, when the draw starts, and clears the proof itself. */
  scenePaid(scene: string): void {
    const paysLater = scene === AdSceneName.Lotter_AD || scene === AdSceneName.Lotter_AD_Five;
    if (!paysLater) this.clearTransId();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd !== CMD.C2s_Rsp_Video_ad_report) return;
    if (data.result === 0 && data.scene_name === AdSceneName.Polular_Max_Ad) gd.room.popular.toMaxPopu();
  }
}
