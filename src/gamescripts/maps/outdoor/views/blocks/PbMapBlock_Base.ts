/*
 * Holds what the plots share: the link to the model, the wish for a progress bar and the answer to
 * a tap. landId and blockId have to be set before freshActive, which looks up blockInfo by them.
 * Depending on the model a tap leads to the harvest, the planting window, the unlocking or a
 * toast. Subclasses add the looks and the place on the map.
 */
import { Logger } from '#cfw/Logger';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Point, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseMapNode } from '#game/maps/BaseMapNode';
import type { BlockInfo } from '#game/maps/outdoor/BlockInfo';
import { GameAudioMgr } from '#globals/GameAudioMgr';

const { FirstOutDoorBlockID, GuideTask } = GameMacro;
const { L9_ClickLand } = GameMacro.Guide_Line9;
const { L10_First } = GameMacro.Guide_Line10;

/** One plot of the farm, as the player sees and taps it. */
export abstract class PbMapBlock_Base extends BaseMapNode {
  /** Filled as far as the crop has grown; its parent is the whole bar. */
  @part(Sprite) sprProgress!: Sprite;
  @part(UICusTouch) btnClick!: UICusTouch;
  /** The basket over what is ripe. It stands before the plot behind. */
  @part(UICusTouch) btnHarvest!: UICusTouch;

  landId = 0;
  blockId = 0;
  blockInfo: BlockInfo | undefined;
  /** The bar is wanted: somebody chooses a seed. */
  private showsProgress = false;

  constructor() {
    super();
    this.enableSUpdate = true;
  }

  override initialize(): void {
    super.initialize();
    this.btnClick.endListener = () => this.onClickBlock();
    // The basket and the plot share one handler, so it makes no difference which of them is hit.
    this.btnHarvest.endListener = () => this.onClickBlock();
  }

  abstract mapPosition(): Point;

  override freshActive(): void {
    this.blockInfo = gd.map.outDoor.getAreaBlock(this.landId, this.blockId);
    // The wish stays the same, but the crop may have come or gone with the model, so the bar is
    // decided again.
    this.setProgressActive(this.showsProgress);
  }

  /** A plot without a crop has no bar. */
  setProgressActive(shown: boolean): void {
    this.showsProgress = shown;
    this.sprProgress.node.parent!.active = shown && !!this.blockInfo?.isHasCrop;
  }

  override resetClear(): void {
    super.resetClear();
    this.blockInfo = undefined;
    // Also forgets the wish, so that the view doesn't show a bar for the next plot unasked.
    this.setProgressActive(false);
  }

  // Taps

  onClickBlock(): void {
    const { blockInfo, landId, blockId } = this;
    if (!blockInfo) return;
    GameAudioMgr.playClick();
    const isFirst = blockId === FirstOutDoorBlockID;
    if (isFirst && blockInfo.isUnlock && !blockInfo.isHasCrop)
      gd.guide.setNextGuide(GuideTask.Line_9, L9_ClickLand);
    // Asked before isUnlock, so that a tap on a ripe plot harvests instead of opening the planting
    // window.
    if (blockInfo.isCanHarvest) {
      if (isFirst) gd.guide.setNextGuide(GuideTask.Line_10, L10_First);
      this.onClickHarvestProduct();
      return;
    }
    Logger.d('PbMapBlock onClickBlock', landId, blockId);
    // A plot whose crop still grows comes here too; the window then gets that crop's id.
    if (blockInfo.isUnlock)
      NodeMgr.instance.firstMutex.showPlantUI({
        blockId: landId,
        gridId: blockId,
        plantId: blockInfo.cropid,
      });
    else if (blockInfo.isCanUnlock) blockInfo.netUnlockBlock();
    else PublicTool.showGameToast('toast_game_0006', false, true);
  }

  onClickHarvestProduct(): void {
    GameAudioMgr.playFarm_G();
    // If the land has a gainNpc and its clearTask returns true for this plot, no harvest is
    // requested here. Otherwise the model asks for it.
    const gainNpc = gd.map.outDoor.getLandArea(this.landId)?.gainNpc;
    if (gainNpc?.clearTask(this.blockId)) return;
    GameAudioMgr.playFarm_G();
    this.blockInfo?.netHarvestProduct();
  }
}
