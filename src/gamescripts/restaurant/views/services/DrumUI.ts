/*
 * Turns beats on the drum into strokes, notes and popularity. The drummer's beats arrive as events
 * and are just shown here, while a tap by the player goes through `onClick`, which also makes
 * popularity grow. Both paths meet in `hit` for the stroke and in `freshBar` for the gauge. Rush
 * hour stops both: the drummer no longer counts as drumming, and a tap brings a message instead.
 * Guide steps are checked after each redraw and at each guide event.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part, random, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { AniPlayName, drumPlayerState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { animateOn, playOnce } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { PlayerBeats } from '#game/restaurant/popularity/PlayerBeats';
import { DrumPlayerRole } from '#game/restaurant/roles/DrumPlayerRole';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';

const { Line_7 } = GameMacro.GuideTask;
const { L7_First } = GameMacro.Guide_Line7;

/** How far from the middle notes rise. */
const scatter = 25;

/** The big drum in the forecourt. The player and the drummer beat it until the house fills. */
export class DrumUI extends BuildItemUI {
  @part() showPlant!: Node;
  /** What the drum stands on. */
  @part(PbResSprite) otherImage!: PbResSprite;
  @part(UICusTouch) clickBtn!: UICusTouch;
  @part() eftLayer!: Node;
  /** How popular the restaurant is. */
  @part() gauge!: Node;
  @part(Sprite) bar!: Sprite;

  private drum: PbAnimateRole | undefined;
  /**
   * Decides which of the player's taps count as a beat.
   */
  private readonly beats = new PlayerBeats();

  override initialize(): void {
    super.initialize();
    this.clickBtn.endListener = () => this.onClick();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.drmpPlayerStateFresh, () => {
      this.freshAni();
      this.freshBar();
    });
    this.hear(eEventMap.staffHitDrum, () => this.npcHitDrum());
    // This fills the gauge but doesn't decide whether it is seen, so a hidden one stays hidden.
    this.hear(eEventMap.drumpProUpdate, () => this.fill());
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code === eGameGlobalEvnet.GuideStep) this.checkGuide();
    });
  }

  override freshActive(): void {
    super.freshActive();
    const { image_1, image_2 } = gd.config.facility_desk[this.cave.showId]!;
    // The figure is made once; the path is set at each redraw, because `showId` may by then lead
    // to another picture.
    this.drum ??= animateOn(this.showPlant);
    this.drum.setSpinePath(GameMacro.resSpineUrl(image_1), AniPlayName.wait);
    this.freshAni();
    this.freshBar();
    this.otherImage.freshRes(GameMacro.resIconUrlEqipment(image_2));
    this.checkGuide();
  }

  /**
   * Events may come before the first `freshActive`, when there is no drum yet; then this does
   * nothing.
   */
  private freshAni(): void {
    this.drum?.setAnimation(AniPlayName.wait);
  }

  private hit(): void {
    this.drum?.getSpAni()?.play(AniPlayName.drumerWork, false);
  }

  // The drummer

  private get isDrumming(): boolean {
    // With nobody at work the id asked for is 0. The `instanceof` test turns away a missing role
    // as well as one of another kind.
    const role = gd.room.staffs.getRoleById(this.cave.workNpcs[0] ?? 0);
    const isPlaying = role instanceof DrumPlayerRole && role.state === drumPlayerState.play;
    return isPlaying && !gd.room.popular.checkRushHourTime();
  }

  /**
   * The gauge is refreshed even when no stroke is shown, so it disappears once the drumming has
   * ended.
   */
  private npcHitDrum(): void {
    if (this.isDrumming) this.hit();
    this.freshBar();
  }

  // The gauge

  /** It is to be seen while somebody drums. */
  private freshBar(byPlayer = false): void {
    // A tap shows the gauge without a drummer. The next call without `byPlayer` goes by the
    // drummer alone and may hide it again.
    this.gauge.active = byPlayer || this.isDrumming;
    this.fill();
  }

  private fill(): void {
    // Reads the visibility that `freshBar` has just set, so the order there matters.
    if (this.gauge.active) this.bar.fill = gd.room.popular.percent();
  }

  // The player

  onClick(): void {
    // The tap is recorded and the guide moves on before the rush hour is checked, so a tap that
    // brings just the message still counts for both.
    this.cmtLocalMgr.setAddLocalData(GameMacro.LOCALKEYS.RoomDurm);
    gd.guide.setNextGuide(Line_7, L7_First);
    const { popular } = gd.room;
    if (popular.checkRushHourTime()) {
      PublicTool.showGameToast('toast_game_0014');
      return;
    }
    // Comes before the beat is judged, so even a tap that doesn't count brings up the gauge.
    this.freshBar(true);
    // A refused beat ends here: no stroke, no notes and no growth.
    if (!this.beats.beat()) return;
    this.hit();
    // Each axis is drawn by itself from -25 to 25, so notes start within a square of 50 around the
    // middle.
    const place = { x: random.between(-scatter, scatter), y: random.between(-scatter, scatter) };
    playOnce(this.eftLayer, place, GameMacro.mapEffect.drumEft, AniPlayName.mapEftAniName);
    popular.drumGrow(gd.config.gameConfig.polular.freeDrumpClick);
  }

  private checkGuide(): void {
    const { mainMutex } = NodeMgr.instance;
    // The step must be current, its task must be the target and no other guide may be showing. The
    // last test keeps repeated calls from opening a second one.
    if (!gd.guide.isStep(Line_7, L7_First) || !gd.guide.targets.isL7TaskId() || mainMutex.isGuideShowing())
      return;
    mainMutex.showMapClickGuideInfo({
      over: this.clickBtn.node,
      // A tap on the guide runs the same code as one on the drum, and that is what moves the guide
      // past this step.
      maskcb: () => this.onClick(),
    });
  }
}
