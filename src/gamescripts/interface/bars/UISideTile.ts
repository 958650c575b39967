import { BaseNode } from '#cfw/BaseNode';
import { CustomNodePool } from '#cfw/CustomNodePool';
import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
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
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import { GameMacro } from '../../definitions/GameMacro';
import type { Good } from '../../definitions/MapTool';

/** Where the icons of a burst start, around its middle. */
const pattern = [
  [-40, 0],
  [0, 0],
  [40, 0],
  [-20, 45],
  [20, 45],
  [-20, -45],
  [20, -45],
  [0, 90],
  [0, -90],
] as const;

/** The pictures are made for cells: flying ones are smaller. */
const iconScale = 0.42;

/** Seconds from one icon to the next and for each half of its pop, and units in a second of flight. */
const rhythm = 0.02;
const popTime = 0.25;
const speed = 1000;

const yellow = colorFromHex('#ffff00');
const green = colorFromHex('#00ff00');

export interface Burst {
  began: Point;
  endVec: Point;
  goodId: number;
  count?: number;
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
  startAggreStyle({ began, endVec, goodId, count = 1, callback }: Burst): void {
    let tellArrival = callback;
    const arrived = (): void => {
      const tell = tellArrival;
      tellArrival = undefined;
      tell?.();
    };
    const icons = Math.min(count, pattern.length);
    for (let i = 0; i < icons; i++) this.fly(goodId, i, began, endVec, [1.5, 1], arrived);
    this.showCount(count, goodId === eCurrencyId.Gold);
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
    const share = Math.max(1, Math.floor(pattern.length / goodList.length));
    const ids = goodList.flatMap(({ id, num }) => Array<number>(Math.min(num, share)).fill(id));
    for (const [i, id] of ids.slice(0, pattern.length).entries()) this.fly(id, i, began, end, [1, 0.5]);
  }

  private fly(
    goodId: number,
    index: number,
    began: Point,
    end: Point,
    [large, small]: readonly [number, number],
    arrived?: () => void,
  ): void {
    const icon = PoolMgr.instance.getPublicResSprite(this.node);
    if (!icon) return;
    const [dx, dy] = pattern[index]!;
    const [x, y] = [began.x + dx, began.y + dy];
    icon.active = true;
    icon.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(gd.config.getProductItemImg(goodId)));
    icon.place(x, y);
    icon.scale = 0;
    tween(
      icon,
      wait(rhythm * index),
      to<Node>(popTime, { scale: large * iconScale }),
      to<Node>(popTime, { scale: small * iconScale }),
      to<Node>(Math.hypot(end.x - x, end.y - y) / speed, { x: end.x, y: end.y }),
      call(() => {
        PoolMgr.instance.putPublicResSprite(icon);
        arrived?.();
      }),
    );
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
