/*
 * Shows the workshop as a skeleton whose animation follows the orders, with a sign for whether
 * materials are lacking. The sign is renewed when the workshop's model reports a change, the
 * animation with each scheduled update. A tap opens the workshop's window.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PoolMgr } from '#cfw/PoolMgr';
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventWorkShopId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** The workshop's building. */
export class PbFactory extends BaseNode {
  /** A line waits for goods that aren't there. */
  @part() nRedDot!: Node;
  /** All is well. */
  @part() nChuizi!: Node;
  @part(UICusTouch) clickRect!: UICusTouch;
  @part() spineNode!: Node;
  private m_spine: PbPublicSpine | undefined;

  constructor() {
    super();
    this.enableSUpdate = true;
  }

  override initialize(): void {
    super.initialize();
    this.m_spine = PoolMgr.instance.getPublicSpine(this.spineNode).get(PbPublicSpine)!;
    this.m_spine.setupUi();
    this.clickRect.endListener = () => {
      GameAudioMgr.playClick();
      NodeMgr.instance.firstMutex.showWorkShop();
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.map.outDoor.workshop, EventWorkShopId, () => this.freshRedDot());
    // The listener tells of later changes only, so the present state is read once here.
    this.freshRedDot();
  }

  private get factory() {
    return gd.map.outDoor.workshop.factory1;
  }

  setData({ p }: { p: Point }): void {
    this.node.place(p.x, p.y);
  }

  freshActive(): void {
    const look = this.factory.cfgFacilityDesk?.image_1;
    // Without a picture in the settings the skeleton stays as it was.
    if (look) this.m_spine?.setSkeleton(GameMacro.resSpineUrl(look), 'idle');
    // setSkeleton begins with "idle"; called at once, this keeps a busy workshop from standing
    // idle until the next update.
    this.scheduleUpdate();
  }

  private freshRedDot(): void {
    const isLacking = this.factory.isStoreLackMater;
    this.nRedDot.active = isLacking;
    this.nChuizi.active = !isLacking;
  }

  override scheduleUpdate(): void {
    const { isHasOrder, isAddState } = this.factory;
    // isAddState counts only while there is an order: with both it is "work_2", with an order
    // alone "work", and without one "idle".
    this.m_spine?.setAnimation(isHasOrder ? (isAddState ? 'work_2' : 'work') : 'idle');
  }
}
