/*
 * Shows how far the singer is with the present song or with the wait for the next, and lets the
 * player start a song by watching a video. open() decides between the cover and the content and
 * draws what seldom changes, while PopularView calls freshProgress again and again for the bar,
 * the time and the singer's movement. The role is looked up anew each time rather than kept, so a
 * singer who comes or goes is noticed.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Button, Label, type Node, part, RichText, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eJumpType } from '#game/definitions/eJumpType';
import { AniPlayName, actorState, dailyID, Place } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { Actor } from '#game/restaurant/roles/Actor';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { Strip } from '#kit';
import { singerEffects } from './singerEffects';
import { skillText, songSeconds } from './singerSkill';

const sceneName = GameMacro.AdSceneName.Guest_Speed;
const singerId = 400250101;

/** Where the note on the bar begins. */
const noteStart = -153;

/** The singer: how long until the next song, what a song does, and one on demand. */
export class SingerPage extends BaseNode {
  /** Shown over all the rest while there is no stage, or nobody to sing. */
  @part() cover!: Node;
  @part(Label) lblCover!: Label;
  @part(Label) lblGo!: Label;
  @part() content!: Node;
  @part(PbPublicSpine) singer!: PbPublicSpine;
  @part(Label) lblState!: Label;
  @part(Label) lblTime!: Label;
  @part(Sprite) bar!: Sprite;
  @part() note!: Node;
  @part(RichText) lblSkill!: RichText;
  @part() node_effect!: Node;
  @part(Button) btn_free!: Button;
  @part(AdBtnSprite) freeSign!: AdBtnSprite;
  @part(Label) lblCount!: Label;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part() btn_playing!: Node;

  private readonly effects = new Strip(() => this.node_effect);

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // Redraws the whole page, since this news may also decide whether the cover is needed.
      if (code === eEventMapBag.FreshActorInfo) this.open();
    });
  }

  private get role(): Actor | undefined {
    const role = gd.room.staffs.getRoleById(singerId);
    // A role that is not an Actor counts as nobody to sing.
    return role instanceof Actor ? role : undefined;
  }

  private get hasStage(): boolean {
    return gd.room.tableCave.isBuilt(Place.stage);
  }

  open(): void {
    const { role, hasStage } = this;
    const isReady = hasStage && !!role;
    this.cover.active = !isReady;
    this.content.active = isReady;
    // The stage comes first: if both stage and singer are missing, the text and the button speak
    // of the stage.
    this.lblCover.text = i18nMgr.getCfgTxt(hasStage ? 'popularui_020' : 'popularui_021');
    this.lblGo.text = i18nMgr.getCfgTxt(hasStage ? 'staffui_020' : 'activityFCui_002');
    // Everything below needs the role, so with the cover up the page stops here.
    if (!isReady) return;
    this.lblSkill.text = skillText(singerId, role.skillLevel);
    this.effects.fill(singerEffects(), (row, { caption, value }) => {
      row.child('lab_name')!.get(Label)!.text = i18nMgr.getCfgTxt(caption);
      row.child('lab_value')!.get(Label)!.text = value;
    });
    this.singer.setSkeleton(GameMacro.resSpineUrl(gd.config.staff[singerId]!.image_1), 'f_idle');
    this.freshSongs();
    this.freshProgress();
  }

  private freshSongs(): void {
    // Without a daily record both numbers are 0, and the button is grey.
    const { available = 0, max_num = 0 } = gd.room.records.getDailyById(dailyID.guestSpeedUp) ?? {};
    this.btn_free.grey = available <= 0;
    this.freeSign.freshBtn(available > 0);
    this.lblCount.text = `(${available}/${max_num})`;
    this.ticketNode.freshTick(sceneName);
  }

  freshProgress(): void {
    const { role } = this;
    // PopularView calls this even while the cover is shown, when there is nothing to draw.
    if (!role || !this.content.active) return;
    const isSinging = role.state === actorState.sing;
    const { bSkill } = gd.config.staff[singerId]!;
    // The bar measures two things: during a song its length at the singer's level, otherwise the
    // wait set in the skill's value_1.
    const whole = isSinging
      ? songSeconds(singerId, role.skillLevel)
      : (gd.config.staffSkill[bSkill]?.value_1 ?? 0);
    // Timers not yet set count as 0, and a negative difference is cut to 0.
    const passed = Math.max(0, (role.curTimePro ?? 0) - (role.startTimer ?? 0));
    // A whole of 0 gives an empty bar instead of a division by zero. With 15 of 60 passed the
    // share is 0.25 and the note stands at 306 * 0.25 - 153 = -76.5; with 75 passed it stays at
    // the end and the text says 60/60.
    const share = whole > 0 ? Math.min(1, passed / whole) : 0;
    this.bar.fill = share;
    this.note.x = this.bar.node.width * share + noteStart;
    this.lblTime.text = `(${Math.min(passed, whole)}/${whole})`;
    this.lblState.text = i18nMgr.getCfgTxt(isSinging ? 'staffui_001' : 'staffui_023');
    this.singer.setAnimation(isSinging ? AniPlayName.actorWork : 'f_idle');
    // Exactly one of the two buttons is shown, as they lie in the same place.
    this.btn_playing.active = isSinging;
    this.btn_free.node.active = !isSinging;
  }

  // Taps

  /** A song at once, for a video. */
  clickFreePlay(): void {
    GameAudioMgr.playClick();
    // During a song the tap is dropped without a message; only a used-up day gets a toast.
    if (!this.role || this.role.state === actorState.sing) return;
    if ((gd.room.records.getDailyById(dailyID.guestSpeedUp)?.available ?? 0) <= 0) {
      PublicTool.showGameToast('popularui_023');
      return;
    }
    // The song is asked for in the video's callback, so the tap alone starts nothing.
    NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R19, () =>
      gd.room.song.sendSpeedUp(),
    );
  }

  /** To where the stage, or somebody to sing, can be had. */
  cliclGo(): void {
    GameAudioMgr.playClick();
    const { hasStage } = this;
    const { tableCave } = gd.room;
    const singer = tableCave.findStaffByPid(Place.stage);
    // The popups are hidden before the jump, so that they do not cover the screen it leads to.
    NodeMgr.instance.firstMutex.hideMutextNode();
    // With a stage the way leads to the staff, with the stage's staff member picked if there is
    // one; without a stage it leads to the equipment.
    if (hasStage) Navigation.inst.JumpTo(eJumpType.UIStaff, singer ?? undefined, true);
    else Navigation.inst.JumpTo(eJumpType.UIEqipment, tableCave.desks.deskIdOf(Place.stage, 1), true);
  }

  clickGoStaff(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.firstMutex.hideMutextNode();
    NodeMgr.instance.secondMutex.showStaffItem(singerId);
  }
}
