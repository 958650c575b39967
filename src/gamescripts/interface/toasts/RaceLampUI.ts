import { BaseNode } from '#cfw/BaseNode';
import { PoolMgr } from '#cfw/PoolMgr';
import { call, Label, type Node, part, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapNodePoolKey } from '#game/definitions/farmDefine';
import { PublicTool } from '#game/interface/PublicTool';
import { mapNodePool } from '#game/maps/mapNodePool';
import { raceLampText } from './raceLamp.prefab';

const { raceLampPrefab } = mapNodePoolKey;

/** Between two texts, and how far one comes in a second. */
const gap = 100;
const speed = 100;

/** Seconds between two looks at the queue, and until the empty band goes. */
const lookTime = 0.3;
const closeTime = 0.2;

/** How far the band lies below the top of the screen. */
const fromTop = 130;

/** What the server announces runs through a band over everything. */
export class RaceLampUI extends BaseNode {
  /** The band. */
  @part() runNode!: Node;

  /** On their way, the oldest first; a text's position is its left edge. */
  private runTxt: Node[] = [];

  constructor() {
    super();
    this.enableSUpdate = true;
    this.supdateValue = lookTime;
  }

  startShow(): void {
    this.node.place(0, BaseNode.safeAreaTopY - fromTop);
  }

  private get edge(): number {
    return this.runNode.width / 2;
  }

  /** Where a text may follow the last one. */
  private get end(): number {
    const last = this.runTxt.at(-1);
    return last ? last.x + last.get(Label)!.layout.width + gap : -this.edge;
  }

  override scheduleUpdate(): void {
    const isWaiting = gd.room.raceLamp.msgData.length > 0;
    if (!isWaiting && this.runTxt.length === 0) this.after(closeTime, this.onClose);
    else if (isWaiting && this.end < this.edge) this.createNewBarrage();
  }

  private createNewBarrage(): void {
    const text = mapNodePool.inst.getNodeByKey(raceLampPrefab, raceLampText);
    const label = text.get(Label)!;
    label.text = gd.room.raceLamp.getOneData()!.msg;
    text.active = true;
    const start = Math.max(this.edge, this.end);
    const target = -this.edge - label.layout.width;
    text.place(start, 0);
    this.runNode.append(text);
    this.runTxt.push(text);
    tween(
      text,
      to((start - target) / speed, { x: target }),
      call(() => {
        this.runTxt.shift();
        mapNodePool.inst.pushNodeByKey(raceLampPrefab, text);
      }),
    );
  }

  /** What has come meanwhile opens it again. */
  private onClose(): void {
    PublicTool.onShowRaceLamp = false;
    PoolMgr.instance.putNode(this.node);
    if (gd.room.raceLamp.msgData.length > 0) PublicTool.showRaceLamp();
  }
}
