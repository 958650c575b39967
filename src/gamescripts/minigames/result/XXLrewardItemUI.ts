/*
 * Shows one prize in a cell that is filled again and again, lets it pop up, and opens its details
 * on a click.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, stopTweens, to, tween, wait } from '#engine';
import type { Prize } from '#game/data/player/Lotteries';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';

/** One thing that a game has won. */
export class XXLrewardItemUI extends BaseNode {
  @part() prize!: Node;
  @part(PbResSprite) icon!: PbResSprite;
  @part(Label) lblAdd!: Label;

  private id = 0;

  /** A place without a prize isn't seen. */
  freshRewardByData(prize: Prize | undefined): void {
    // A prize with a count of 0 hides the cell just like a missing one.
    this.node.active = !!prize?.count;
    if (!prize?.count) return;
    const { gid, count } = prize;
    this.id = gid;
    this.lblAdd.text = `+${Functions.changeNumberToKMB(count)}`;
    this.icon.freshRes(itemPicture(gid));
  }

  popUp(delay: number): void {
    // An earlier pop may still be running and would pull at the same scale.
    stopTweens(this.prize);
    // Set at once, so that the prize stays unseen during its delay.
    this.prize.scale = 0;
    tween(this.prize, wait(delay), to(0.25, { scale: 1 }, 'backOut'));
  }

  onClickReward(): void {
    // Before the first prize the id is 0, and a click does nothing.
    if (this.id) NodeMgr.instance.mainMutex.showItemView(this.id, this.toCenterVec(this.node));
  }
}
