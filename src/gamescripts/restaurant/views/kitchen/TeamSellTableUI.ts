/*
 * Keeps the tea counter in step with its facility. `freshActive` shows or hides the bubble and
 * then redraws both the cup count and the urn; between such redraws two events each refresh just
 * the part they concern. The count is the length of the room's list of ready teas, and the urn's
 * clip depends on whether the facility has staff at that moment. A tap opens the drink window and
 * changes nothing here.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';

/** The counter where guests fetch tea, with how many cups are ready. A tap on them tells more. */
export class TeamSellTableUI extends FacilityUI {
  @part(Label) lblDrinkCount!: Label;
  @part() proBtnNode!: Node;
  @part(UICusTouch) uiOpenBtn!: UICusTouch;
  /** Where the urn stands. */
  @part() urnNode!: Node;

  private urn: PbAnimateRole | undefined;

  override initialize(): void {
    super.initialize();
    this.uiOpenBtn.endListener = () => NodeMgr.instance.firstMutex.showDrinkPro();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onTeaOrderDone, () => this.freshDrinkCount());
    // The event carries the pid of the facility that changed, so news of other facilities is
    // passed over.
    this.hear(eEventMap.buildDynamicUpdate, (pid) => pid === this.cave.pid && this.freshUrn());
  }

  override freshActive(): void {
    super.freshActive();
    this.proBtnNode.active = this.cave.checkCanUse();
    this.freshDrinkCount();
    this.freshUrn();
  }

  /** It steams while somebody pours, from the beginning of each round. */
  private freshUrn(): void {
    // Until the facility can be used no figure is made, and one that exists stays as it is.
    if (!this.cave.checkCanUse()) return;
    const figure = gd.config.facility_desk[this.cave.showId]!.image_2.replace('spine/', '');
    const clip = this.cave.staffsNum > 0 ? AniPlayName.mapEftAniName : AniPlayName.wait;
    // Made at the first need and kept; later calls change just its path and clip.
    this.urn ??= animateOn(this.urnNode);
    this.urn.setSpinePath(GameMacro.resSpineUrl(figure), clip);
    this.urn.forceSetAnimation(clip);
  }

  private freshDrinkCount(): void {
    this.lblDrinkCount.text = `${gd.room.tea.ready.length}`;
  }
}
