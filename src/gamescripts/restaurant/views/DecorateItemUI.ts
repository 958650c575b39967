/*
 * Draws a decoration's picture and, in edit mode, a button with the name of what stands there.
 * setData hands over the record and draws at once; later edit-mode changes, guide steps and
 * replaced facilities arrive as events. Both drawing and guide steps end in the teaching check,
 * which can point the player at the button. A tap, or the guide standing in for one, opens the
 * window for changing the look.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { cameraMoveTargets, decorateLinkType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { DecorateCave } from '#game/restaurant/facilities/DecorateCave';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { BuildItemUI } from './BuildItemUI';

const { L19_ClickFlag } = GameMacro.Guide_Line19;

/** A decoration, or the marker of a facility that can look otherwise. While the player decorates, both have a button. */
export class DecorateItemUI extends BuildItemUI {
  @part(PbResSprite) imgPlant!: PbResSprite;
  /** The button, and what stands there now. */
  @part(UICusTouch) popBtn!: UICusTouch;
  @part() nameNode!: Node;
  @part(Label) itemName!: Label;

  protected dtype = decorateLinkType.decorate;
  protected decorateCave: DecorateCave | undefined;
  protected roomCave: RoomCave | undefined;

  override initialize(): void {
    super.initialize();
    this.popBtn.endListener = () => this.clickPop();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onEditDecorateModelChange, () => this.freshEditMode());
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code === eGameGlobalEvnet.GuideStep) this.teach();
    });
    // Compares with the facility's record only, so a marker that holds just a decoration ignores
    // this event.
    this.hear(eEventMap.replaceFacilityDecorateItemSuc, ({ pid }) => {
      if (pid === this.roomCave?.pid) this.freshActive();
    });
  }

  /**
   * The record's class decides which field is filled. Where either record would do, the
   * decoration's comes first.
   */
  setData(cave: DecorateCave | RoomCave, dtype: decorateLinkType): void {
    this.dtype = dtype;
    if (cave instanceof DecorateCave) this.decorateCave = cave;
    else this.roomCave = cave;
    this.freshActive();
  }

  /**
   * Replaces the inherited refresh, which reads `cave`; this class works from its own two records.
   * Without a config entry or an image, the picture stays as it was.
   */
  override freshActive(): void {
    const { image } = gd.config.decorateItems[this.decorateCave?.showId ?? 0] ?? {};
    if (image) this.imgPlant.freshRes(`decorate/${image}`);
    this.freshEditMode();
  }

  private freshEditMode(): void {
    const { editModel } = gd.room.tableCave.decorations;
    this.popBtn.node.active = editModel;
    this.nameNode.active = editModel;
    const shown = (this.decorateCave ?? this.roomCave)?.showId;
    // Outside edit mode, or with a showId of 0 or none, the name keeps its last text and no
    // teaching is tried.
    if (!editModel || !shown) return;
    this.itemName.text = itemName(shown);
    this.teach();
  }

  private clickPop(): void {
    const cave = this.decorateCave ?? this.roomCave;
    if (!cave) return;
    GameAudioMgr.playClick();
    NodeMgr.instance.firstMutex.showDecorateChange({ pid: cave.pid, dtype: this.dtype });
  }

  /**
   * Runs on a guide step and on each refresh in edit mode, since either may come last. It needs a
   * visible button, the guide's own decoration and the right step, and it holds back while another
   * guide is showing.
   */
  private teach(): void {
    const { mainMutex } = NodeMgr.instance;
    const isPlace = this.decorateCave?.pid === gd.guide.targets.getL19TableCavePid;
    const isTurn = this.popBtn.node.active && isPlace && gd.guide.isTempStep(L19_ClickFlag);
    if (!isTurn || mainMutex.isGuideShowing()) return;
    mainMutex.showMapClickGuideInfo({
      cameraToVec: cameraMoveTargets.guide_decorate,
      over: this.popBtn.node,
      desminVec: { x: 0, y: -200 },
      // The step moves on first, then the window opens just as it does after a tap.
      maskcb: () => {
        gd.guide.setNextTempStep(L19_ClickFlag);
        this.clickPop();
      },
    });
  }
}
