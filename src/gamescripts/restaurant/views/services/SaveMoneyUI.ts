import { Functions } from '#cfw/Functions';
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { Bobbing } from '#game/restaurant/views/guest/Bobbing';

/** From so much on the savings are worth a word, and from so much on worth a call. */
const worthShowing = 100;
const worthCalling = 10000;

/** The lucky cat, which saves what the restaurant earns while the player is away. */
export class SaveMoneyUI extends BuildItemUI {
  @part() showPlant!: Node;
  @part(UICusTouch) clickBtn!: UICusTouch;
  /** How much it has. */
  @part() contentNode!: Node;
  @part(Label) lblShowCount!: Label;
  /** Moves the amount up and down. */
  @part(Bobbing) tipAni!: Bobbing;

  private cat: PbAnimateRole | undefined;

  override initialize(): void {
    super.initialize();
    this.clickBtn.endListener = () => NodeMgr.instance.firstMutex.showOfflieReward();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.saveMoneyUIFresh, () => this.freshMoneyShow());
  }

  override freshActive(): void {
    super.freshActive();
    this.freshMoneyShow();
    const { image_1 } = gd.config.facility_desk[this.cave.showId] ?? {};
    if (!this.cave.checkCanUse() || !image_1) return;
    this.cat ??= animateOn(this.showPlant);
    this.cat.setSpinePath(GameMacro.resSpineUrl(image_1), AniPlayName.saveMoneyCat);
  }

  private freshMoneyShow(): void {
    const { offLineReward: savings } = gd.room.records;
    this.contentNode.active = savings >= worthShowing;
    this.lblShowCount.text = Functions.changeNumberToKMB(savings);
    this.tipAni.enabled = savings >= worthCalling;
  }
}
