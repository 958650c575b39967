/*
 * Shows the drummer at work or waiting, and keeps sound and strokes in step with the drum. A state
 * event chooses the clip and starts or stops the drum's sound, and each staffHitDrum event
 * restarts the stroke. Both depend on isDrumming, which is false during the rush hour even if the
 * role's state still says play.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, drumPlayerState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { offerFullHouse } from '#game/restaurant/popularity/fullHouseVideo';
import type { DrumPlayerRole } from '#game/restaurant/roles/DrumPlayerRole';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { StaffRoleUI } from './StaffRoleUI';

/** Volume of the drum's place below which a beat isn't heard: a little beyond the screen. */
const leastVolume = -0.2;

/** Beats the drum until the house is full. A tap offers to fill it at once, for a video. */
export class DrumPlayerUI extends StaffRoleUI {
  @part() adBtn!: Node;
  @part(UICusTouch) clickBtn!: UICusTouch;

  declare role: DrumPlayerRole | undefined;

  override initialize(): void {
    super.initialize();
    // A function, so the setting is asked for when it matters and not fixed at setup. The sign in
    // freshDisplay follows the same setting.
    this.clickBtn.isWanted = () => gd.activity.isSuportAbroadAd;
    this.clickBtn.endListener = offerFullHouse;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.drmpPlayerStateFresh, () => this.onStateFresh());
    this.hear(eEventMap.staffHitDrum, () => this.hit());
  }

  private get isDrumming(): boolean {
    const isPlaying = this.isWorking && this.role!.state === drumPlayerState.play;
    return isPlaying && !gd.room.popular.checkRushHourTime();
  }

  protected override get postClip(): string {
    return this.isDrumming ? AniPlayName.drumerWork : AniPlayName.wait;
  }

  protected override freshDisplay(): void {
    super.freshDisplay();
    if (this.isDrumming) NodeMgr.instance.cameraMgr?.checkPlayDrum();
    else GameAudioMgr.stopDrumBgm();
    this.adBtn.active = gd.activity.isSuportAbroadAd;
  }

  private hit(): void {
    if (!this.isDrumming || !this.aniRole?.getSpAni()) return;
    // An unknown volume counts as the least one, which is silent. Between the bounds a negative
    // value is raised to 0: -0.1 plays at 0, 0.5 stays 0.5, and -0.2 plays nothing.
    const volume = GameAudioMgr.soundMap.get('drumPlay') ?? leastVolume;
    if (volume > leastVolume) GameAudioMgr.npcPlayDrum(Math.max(0, volume));
    this.onPlayAniName = AniPlayName.drumerWork;
    // Forced, so that the stroke begins anew with the beat although the same clip may be running.
    this.aniRole.forceSetAnimation(this.onPlayAniName);
  }
}
