/*
 * Shows a plot that doesn't move: its crop, bar and harvest sign, the sign of its lock, and a
 * glitter over what is ripe. freshActive renews all of it, while the scheduled updates repeat just
 * the crop's part, so a change of the lock waits for the next freshActive. The glitter has a clock
 * of its own in update. Subclasses extend _freshCropProgress and _freshLocked and call the base
 * method first.
 */
import { Label, type Node, type Point, type Prefab, part, parts, prop, random, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { PbMapBlock_Base } from './PbMapBlock_Base';

/** What a locked plot shows: nothing to be had yet, ready to be opened, or the stars that it takes. */
enum eUIState {
  /**
   * The values are indexes into nStates, so they have to keep the order of nStates0 to nStates2 in
   * the prefab.
   */
  None = 0,
  WaitUnlock = 1,
  NoStar = 2,
}

/** A plot that stays where it is. */
export abstract class PbMapBlock_StBase extends PbMapBlock_Base {
  /** Glitters now and then over what is ripe. */
  @prop pbAnimHarvest: Prefab | null = null;
  @part(Sprite) sprCrop!: Sprite;
  @part() nHarvest!: Node;
  @part() spineHarvest!: Node;
  @part(Label) txtStar!: Label;
  @part(Label) txtDbGridID!: Label;
  /** By the lock's state. */
  @parts() nStates!: Node[];

  /** The crop's picture that is shown. */
  protected m_iconResDir = '';
  private m_frameHarvest: Node | null = null;
  /** Seconds since the glitter came or went, and until it does again. */
  private m_spineHarvestPlay = 0;
  private m_spineHarvestPlayDis = 0;
  private m_spineHarvestShow = true;

  override initialize(): void {
    super.initialize();
    // Without the prefab, or with the glitter switched off, m_frameHarvest stays null and update
    // leaves the glitter alone.
    if (gd.debug.closeShouhuoSpine || !this.pbAnimHarvest) return;
    this.m_frameHarvest = this.pbAnimHarvest.create();
    this.spineHarvest.append(this.m_frameHarvest);
  }

  setData({ p }: { p: Point; f_tree?: string; f_keng?: string }): void {
    this.node.place(p.x, p.y);
  }

  mapPosition(): Point {
    return MapActiveCtr.getLandBlockMapVec(this.blockId);
  }

  override freshActive(): void {
    super.freshActive();
    this.node.active = true;
    // Both signs are hidden first, because _freshCropProgress sets them only for a plot with a
    // crop. After a harvest they would otherwise stay.
    this.nHarvest.active = false;
    this.spineHarvest.active = false;
    this.txtDbGridID.node.active = gd.debug.tstGridId;
    this.txtDbGridID.text = String(this.blockId);
    this._freshCropProgress();
    this._freshLocked();
    this.m_spineHarvestShow = true;
    this.waitForGlitter();
  }

  override resetClear(): void {
    super.resetClear();
    this.m_iconResDir = '';
    this.sprCrop.node.active = true;
  }

  // The crop

  override scheduleUpdate(): void {
    this._freshCropProgress();
  }

  protected _freshCropProgress(): void {
    const { blockInfo } = this;
    if (!blockInfo) return;
    if (blockInfo.isHasCrop) {
      this.sprProgress.fill = Math.max(0, blockInfo.cropProgress);
      this.nHarvest.active = blockInfo.isCanHarvest;
      this.spineHarvest.active = blockInfo.isCanHarvest;
    }
    // Also called without a crop, since that is how the picture of a harvested one goes away.
    this.freshCrop();
  }

  private freshCrop(): void {
    const { isHasCrop, cfgSeed, cropProgress } = this.blockInfo!;
    // A progress of 0.99 gives grow_0 and 1 gives grow_2. Without a crop or its settings the name
    // is "", which stands for no picture.
    const frame = isHasCrop && cfgSeed ? (cropProgress >= 1 ? cfgSeed.grow_2 : cfgSeed.grow_0) : '';
    // This comes round with each update; the picture is looked up only when its name changes.
    if (frame === this.m_iconResDir) return;
    this.m_iconResDir = frame;
    this.showCrop(frame);
  }

  protected showCrop(frame: string): void {
    this.sprCrop.picture = (frame && MapActiveCtr.getCropFrame(this.blockId, frame)) || null;
  }

  // The lock

  protected _freshLocked(): void {
    const state = this.lockState();
    // For an open plot the state is undefined, which equals no index, so all the markers are
    // hidden.
    this.nStates.forEach((marker, index) => {
      marker.active = index === state;
    });
    this.txtStar.node.active = state === eUIState.NoStar;
    this.txtStar.text = String(this.blockInfo?.unlockStar ?? '');
  }

  private lockState(): eUIState | undefined {
    const { blockInfo } = this;
    if (!blockInfo || blockInfo.isUnlock) return undefined;
    if (blockInfo.isCanUnlock) return eUIState.WaitUnlock;
    // Of the plots that can't be opened yet, just the next in line shows its stars; the others get
    // the plain closed sign.
    const next = gd.map.outDoor.getLandArea(this.landId)?.nextBlockId;
    return next === this.blockId ? eUIState.NoStar : eUIState.None;
  }

  // The glitter

  private waitForGlitter(): void {
    this.m_spineHarvestPlay = 0;
    this.m_spineHarvestPlayDis = random.between(1, 3);
  }

  override update(seconds: number): void {
    super.update(seconds);
    // The clock stands still while nothing is ripe.
    if (!this.m_frameHarvest || !this.spineHarvest.active) return;
    this.m_spineHarvestPlay += seconds;
    // With a wait of 1.4 and steps of 0.5 seconds the sum is 0.5, 1.0 and 1.5, so the third step
    // turns the glitter on or off and draws a new wait.
    if (this.m_spineHarvestPlay <= this.m_spineHarvestPlayDis) return;
    this.m_spineHarvestShow = !this.m_spineHarvestShow;
    this.m_frameHarvest.active = this.m_spineHarvestShow;
    this.waitForGlitter();
  }
}
