/*
 * Draws an animal with pooled frame animations, keeps its bar and harvest sign in line with the
 * crop, and lets it wander. scheduleUpdate counts the wait; when that is over the move listener is
 * called, and the area answers with runMoveTo or stay. The area sets landId, blockId and root
 * before freshActive. resetClear undoes the walk, the slot and the animation, so that the view can
 * serve another block.
 */
import { PbPubAnimateFrame } from '#cfw/PbPubAnimateFrame';
import { PoolMgr } from '#cfw/PoolMgr';
import { call, type Node, type Point, part, random, type Tween, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { PbMapAreaCommon } from '#game/maps/outdoor/views/areas/PbMapAreaCommon';
import { PbMapBlock_Base } from './PbMapBlock_Base';

/** Map units in a second when the settings say nothing. */
const usualSpeed = 60;
const longestWait = 4;

/** The height of the bar over a grown animal, and over a young one. */
const barHeight = { grown: 90, young: 48 };
const touchHeight = { pond: 60, pasture: 100 };
/** How far below its feet an animal can be tapped. */
const touchDepth = 10;

const { Yangzhichang } = GameMacro.LandIds;

/** An animal, with its plot. It wanders between the slots of its area. */
export class PbMapBlock_S extends PbMapBlock_Base {
  @part() spineNode!: Node;
  @part() nHarvest!: Node;

  root: PbMapAreaCommon | undefined;
  /** The slot to which it walks. */
  goal = '';
  /** Seconds that it stands, and that it has stood. */
  private m_randtime = 0;
  private m_counttime = 0;
  /**
   * True from the moment it asks for a goal until it arrives or is told to stay, so that it
   * doesn't ask twice.
   */
  private m_moving = false;
  private m_tweens: Tween | undefined;
  private m_moveListener: ((blockId: number) => void) | undefined;
  private _mapKey = '';
  /**
   * Whether the picture last chosen was the grown one. Compared with the progress to notice when
   * it has to change.
   */
  private m_stateChange = false;
  private m_aniNode: PbPubAnimateFrame | undefined;
  /** Animals are drawn looking to the left. */
  private m_aniNodeFlip = true;
  private m_aniPath = '';

  /** The slot that it stands on; "" while it stands on none. */
  get mapKey(): string {
    return this._mapKey;
  }
  setMapKey(key: string): void {
    this._mapKey = key;
  }
  setMoveListener(listener: (blockId: number) => void): void {
    this.m_moveListener = listener;
  }

  setData({ p }: { p: Point }): void {
    this.node.place(p.x, p.y);
  }

  /**
   * Needs root. The animal's place is relative to its area, so an area at x 300 and an animal at x
   * -40 give 260.
   */
  mapPosition(): Point {
    const area = this.root!.node;
    return { x: area.x + this.node.x, y: area.y + this.node.y };
  }

  // The crop

  override freshActive(): void {
    super.freshActive();
    const height = this.landId === Yangzhichang ? touchHeight.pasture : touchHeight.pond;
    this.btnClick.node.resize(116, height);
    // Keeps the lower edge 10 below the feet for either height: 100 gives a centre at 40, reaching
    // from -10 to 90, and 60 gives 20, reaching from -10 to 50.
    this.btnClick.node.y = height / 2 - touchDepth;
    this.setBlockIcon();
    this.freshCropProgress();
  }

  private setBlockIcon(): void {
    const { blockInfo } = this;
    const seed = blockInfo?.cfgSeed;
    if (!seed) return;
    this.m_stateChange = blockInfo!.cropProgress >= 1;
    const path = GameMacro.ResAniOutDoorPath + (this.m_stateChange ? seed.grow_4 : seed.grow_3);
    // The same animation goes on playing; it is swapped only when the kind or the stage has
    // changed.
    if (path === this.m_aniPath) return;
    this.m_aniPath = path;
    PoolMgr.instance.putPubAnimateFrame(this.m_aniNode?.node);
    const animal = PoolMgr.instance.getPubAnimateFrame(this.spineNode).get(PbPubAnimateFrame)!;
    this.m_aniNode = animal;
    this.face();
    animal.freshRes(path, () => {
      // The resource may arrive after this animation was swapped or given back. The late call must
      // then neither play it nor move the node to a layer.
      if (this.m_aniNode !== animal) return;
      animal.playByIndex(this.m_moving ? 1 : 0);
      this.root?.__getParentAniLayer(path).append(this.node);
    });
  }

  override scheduleUpdate(): void {
    this.freshCropProgress();
    this.wander();
  }

  private freshCropProgress(): void {
    const { blockInfo } = this;
    if (!blockInfo?.isHasCrop) return;
    const isGrown = blockInfo.cropProgress >= 1;
    this.sprProgress.fill = Math.max(0, blockInfo.cropProgress);
    this.nHarvest.active = blockInfo.isCanHarvest;
    // Changes the picture when the progress crosses 1, in either direction, for instance when a
    // young animal grows up while it is in view.
    if (isGrown !== this.m_stateChange) this.setBlockIcon();
    this.sprProgress.node.parent!.y = isGrown ? barHeight.grown : barHeight.young;
  }

  // Wandering

  private wander(): void {
    if (!this._mapKey || this.m_moving) return;
    this.m_counttime += 1;
    // The count goes up by one with each update. m_randtime starts at 0, so the first update with
    // a slot sets off at once; if 3 is drawn afterwards, the third update after the arrival does.
    if (this.m_counttime < this.m_randtime) return;
    // Has to be set before the listener is called: that may call stay() right away, and setting it
    // afterwards would leave the animal waiting for good.
    this.m_moving = true;
    this.m_randtime = random.whole(0, longestWait);
    this.m_counttime = 0;
    this.m_moveListener?.(this.blockId);
  }

  /** There is nowhere to go: it will ask again. */
  stay(): void {
    this.m_moving = false;
  }

  private get speed(): number {
    const { fishMoveSpeed, farmMoveSpeed } = gd.config.gameConfig.outdoor;
    // A speed of 0 is replaced as well, since the length of a walk is divided by it.
    return (this.landId === Yangzhichang ? farmMoveSpeed : fishMoveSpeed) || usualSpeed;
  }

  runMoveTo({ x, y }: Point, arrived: () => void): void {
    const { node } = this;
    this.m_aniNodeFlip = x < node.x;
    this.face();
    // Ends an earlier walk, so that two of them don't pull at the same node.
    this.m_tweens?.stop();
    this.m_aniNode?.playByIndex(1);
    // The time follows from the distance: 30 across and 40 up are 50 units, which take about 0.83
    // seconds at a speed of 60.
    this.m_tweens = tween(
      node,
      to<Node>(Math.hypot(x - node.x, y - node.y) / this.speed, { x, y }),
      call(() => {
        this.m_moving = false;
        this.m_aniNode?.playByIndex(0);
        arrived();
      }),
    );
  }

  private face(): void {
    // Mirrors just the animation's node and not the whole animal, so the bar and the harvest sign
    // keep their direction.
    if (this.m_aniNode) this.m_aniNode.node.scaleX = this.m_aniNodeFlip ? 1 : -1;
  }

  override resetClear(): void {
    super.resetClear();
    // Otherwise a walk under way would go on moving a view that has been given back, and its end
    // would book a slot.
    this.m_tweens?.stop();
    this.m_tweens = undefined;
    PoolMgr.instance.putPubAnimateFrame(this.m_aniNode?.node);
    this.m_aniNode = undefined;
    this.m_aniPath = '';
    this.m_aniNodeFlip = true;
    this.m_randtime = 0;
    this.m_counttime = 0;
    this.m_moving = false;
    this.m_stateChange = false;
    this._mapKey = '';
    this.goal = '';
  }
}
