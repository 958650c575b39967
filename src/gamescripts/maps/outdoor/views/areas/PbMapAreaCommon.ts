/*
 * Keeps the animals of one land in step with its blocks and gives each animal a slot of its own.
 * freshActive and createBlock both go through _createBlock, which fetches or drops a view
 * depending on whether the block has a crop. From then on the animals drive themselves: each asks
 * through its move listener for another slot, and the area reserves it, starts the walk and books
 * the arrival. The two sets of slot keys are the state on which this rests. setData has to come
 * before freshActive, because a new animal takes its place from the slots.
 */
import { BaseNode } from '#cfw/BaseNode';
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, Node, type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import type { PbMapBlock_S } from '#game/maps/outdoor/views/blocks/PbMapBlock_S';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';

/** A land whose crops are animals. They wander between its slots; each slot has room for one. */
export abstract class PbMapAreaCommon extends BaseNode {
  @part(Label) txtCapacity!: Label;
  @part(Label) nextStar!: Label;
  /** Holds the animals, one layer for each kind. */
  @part() blocks!: Node;
  @part(UICusTouch) clickRect!: UICusTouch;

  abstract readonly landNumber: number;
  /** Relative to the area. */
  protected mapdata: Readonly<Record<string, Point>> = {};
  private mapkeyarr: string[] = [];
  /** Slots on which somebody stands, and those to which somebody walks. */
  private readonly usedata = new Set<string>();
  private readonly lockdata = new Set<string>();
  private readonly m_blockIds = new Set<number>();
  private readonly com_part_batch = new Map<string, Node>();
  private com_part_batch_layeridx = 0;

  constructor() {
    super();
    this.enableSUpdate = true;
  }

  override initialize(): void {
    super.initialize();
    this.clickRect.custom = '-1';
    this.clickRect.endListener = () => this.findBlockPlatSeed();
  }

  setData({ p, mapdata }: { p: Point; mapdata: Readonly<Record<string, Point>> }): void {
    this.node.place(p.x, p.y);
    this.setMapData(mapdata);
  }

  setMapData(slots: Readonly<Record<string, Point>>): void {
    this.mapdata = slots;
    this.mapkeyarr = Object.keys(slots);
    this.shuffle();
  }

  private shuffle(): void {
    this.mapkeyarr = MapTool.shuffleAlgorithm(this.mapkeyarr);
  }

  // What is shown

  private get area() {
    return gd.map.outDoor.getLandArea(this.landNumber);
  }

  freshActive(): void {
    // Filled again by _createBlock, which adds just the blocks that have a crop and got a view.
    this.m_blockIds.clear();
    for (const blockId of this.area?.blocks.keys() ?? []) this._createBlock(blockId);
    this.freshCries();
    this.freshTexts();
  }

  freshTexts(): void {
    this.freshCapacity();
    const star = this.area?.nextBlockUnlcokStar ?? 0;
    // Without a land, or with a star count of 0, the question marks stand in for the number.
    this.nextStar.text = star > 0 ? String(star) : '? ? ?';
  }

  override scheduleUpdate(): void {
    this.freshCapacity();
    // Animals move, so the order is made anew with each update. A higher y comes first: 120 goes
    // before 40, and the animal further down comes later in the layer.
    for (const layer of this.com_part_batch.values()) layer.sortChildren((one, other) => other.y - one.y);
  }

  private freshCapacity(): void {
    const { unlockBlockCount = 0, canUseBlockCount = 0 } = this.area ?? {};
    // With 6 places open and 2 of them still usable this reads "4/6"; without a land it reads
    // "0/0".
    this.txtCapacity.text = `${unlockBlockCount - canUseBlockCount}/${unlockBlockCount}`;
  }

  // Animals

  createBlock(blockId: number): void {
    this._createBlock(blockId);
    this.freshCries();
  }

  private _createBlock(blockId: number): void {
    if (!this.area?.getBlock(blockId)?.isHasCrop) {
      this.dropAnimal(blockId);
      return;
    }
    const made = MapActiveCtr.getCreateBlock(blockId, this.blocks);
    if (!made) return;
    const animal = made.obj as PbMapBlock_S;
    this.m_blockIds.add(blockId);
    // A new view needs its owner, its slot and its listener. One that exists already keeps its
    // slot and is just refreshed.
    if (made.create) this.moveIn(animal, blockId);
    else animal.freshActive();
  }

  private moveIn(animal: PbMapBlock_S, blockId: number): void {
    animal.landId = this.landNumber;
    animal.blockId = blockId;
    animal.root = this;
    // When each slot is used or locked, the animal gets neither a place nor a key, and without a
    // key it doesn't wander.
    const slot = this.findOneEmptyGrid();
    if (slot) {
      this.usedata.add(slot);
      animal.setData({ p: this.mapdata[slot]! });
      animal.setMapKey(slot);
    }
    animal.setMoveListener((id) => this.blockMoveListener(id));
    animal.freshActive();
  }

  /** Its crop is gone. */
  private dropAnimal(blockId: number): void {
    const animal = MapActiveCtr.getBlock(blockId) as PbMapBlock_S | undefined;
    if (!animal) return;
    this.m_blockIds.delete(blockId);
    // An animal either stands on mapKey or walks to goal, and the other of the two is "".
    // Releasing both covers either case, and it is done before the view is given back.
    this.usedata.delete(animal.mapKey);
    this.lockdata.delete(animal.goal);
    MapActiveCtr.recoveryBlock(blockId);
  }

  /** Those who live here may be heard. */
  freshCries(): void {}

  protected get animals(): PbMapBlock_S[] {
    return [...this.m_blockIds].flatMap(
      (id) => (MapActiveCtr.getBlock(id) as PbMapBlock_S | undefined) ?? [],
    );
  }

  private findOneEmptyGrid(): string | undefined {
    // Shuffled before each search, so that the first free key is a random one. With slots a, b and
    // c, a used and c locked, just b can be found.
    this.shuffle();
    return this.mapkeyarr.find((key) => !this.usedata.has(key) && !this.lockdata.has(key));
  }

  private blockMoveListener(blockId: number): void {
    const animal = MapActiveCtr.getBlock(blockId) as PbMapBlock_S;
    // Its own slot is still in usedata here, so it can't be chosen as the goal.
    const goal = this.findOneEmptyGrid();
    if (!goal) {
      animal.stay();
      return;
    }
    // The goal is locked for the whole walk while the old slot is free at once. Going from a to b,
    // usedata loses a and lockdata gains b; on arrival b passes from lockdata to usedata. Without
    // the lock two animals could head for the same slot.
    this.lockdata.add(goal);
    this.usedata.delete(animal.mapKey);
    animal.setMapKey('');
    animal.goal = goal;
    animal.runMoveTo(this.mapdata[goal]!, () => {
      animal.goal = '';
      animal.setMapKey(goal);
      this.usedata.add(goal);
      this.lockdata.delete(goal);
    });
  }

  /** Animals of one kind are drawn together. */
  __getParentAniLayer(path: string): Node {
    const known = this.com_part_batch.get(path);
    if (known) return known;
    const layer = new Node(`layer_s_${this.com_part_batch_layeridx++}`);
    this.blocks.append(layer);
    this.com_part_batch.set(path, layer);
    return layer;
  }

  resetArea(): void {
    for (const blockId of this.m_blockIds) MapActiveCtr.recoveryBlock(blockId);
    this.usedata.clear();
    this.lockdata.clear();
    this.m_blockIds.clear();
    // Without keys findOneEmptyGrid finds nothing until setMapData fills them again.
    this.mapkeyarr = [];
  }

  // Taps

  findBlockPlatSeed(): void {
    // The names shift here: the window gets the land's number as blockId and the block's id as
    // gridId. If no block is found, the toast depends on whether the land has unlocked blocks at
    // all.
    const block = gd.map.outDoor.findLandAreaBlock(this.landNumber);
    if (block)
      NodeMgr.instance.firstMutex.showPlantUI({ blockId: this.landNumber, gridId: block.id, plantId: null });
    else PublicTool.showGameToast(this.area?.unlockBlockCount ? 'toast_0006' : 'toast_game_0003');
  }
}
