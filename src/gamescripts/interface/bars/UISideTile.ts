import { BaseNode } from '#cfw/BaseNode';
import { CustomNodePool } from '#cfw/CustomNodePool';
import {
  call,
  colorFromHex,
  copyNode,
  Label,
  type Node,
  type Point,
  part,
  to,
  together,
  tween,
  wait,
} from '#engine';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import type { Good } from '#game/definitions/MapTool';
import { flyGood, iconsOf, mostIcons } from '#game/interface/goodsFlight';

const yellow = colorFromHex('#ffff00');
const green = colorFromHex('#00ff00');

export interface Burst {
  began: Point;
  endVec: Point;
  goodId: number;
  count?: number;
  /** The amount is told where it was earned. */
  isTold?: boolean;
  /** Once, when the first icon has arrived. */
  callback?: () => void;
}

/** Rewards fly from where they were earned to what counts them. All points count from the middle of the screen. */
export class UISideTile extends BaseNode {
  @part() nTxtCount!: Node;
  readonly m_poolTxt = new CustomNodePool('RewardTxt');

  override initialize(): void {
    super.initialize();
    this.nTxtCount.active = false;
  }

  /** One good, with how much it is. */
  startAggreStyle({ began, endVec, goodId, count = 1, isTold = false, callback }: Burst): void {
    let tellArrival = callback;
    const arrived = (): void => {
      const tell = tellArrival;
      tellArrival = undefined;
      tell?.();
    };
    const icons = Math.min(count, mostIcons);
    for (let i = 0; i < icons; i++) flyGood(this.node, goodId, i, began, endVec, [1.5, 1], arrived);
    if (!isTold) this.showCount(count, goodId === eCurrencyId.Gold);
  }

  /** Several goods, of each its share. */
  startAggreStyleNew({
    began,
    end,
    goodList,
  }: {
    began: Point;
    end: Point;
    goodList: readonly Good[];
  }): void {
    for (const [i, id] of iconsOf(goodList).entries()) flyGood(this.node, id, i, began, end, [1, 0.5]);
  }

  private showCount(count: number, isGold: boolean): void {
    const holder = this.m_poolTxt.get() ?? copyNode(this.nTxtCount);
    this.nTxtCount.parent!.append(holder);
    holder.active = true;
    const text = holder.child('txt')!;
    const label = text.get(Label)!;
    label.text = `+${count}`;
    label.color = isGold ? yellow : green;
    text.place(0, 0);
    text.opacity = 255;
    text.scale = 0.6;
    tween(
      text,
      to<Node>(0.15, { scale: 1 }, 'backOut'),
      wait(0.5),
      together(to<Node>(0.35, { y: 60 }), to<Node>(0.35, { opacity: 0 })),
      call(() => this.m_poolTxt.put(holder)),
    );
  }

  /** A map goes. */
  clearPools(): void {
    this.m_poolTxt.clear();
  }
}
