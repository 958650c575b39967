import type { MutexNode } from '#cfw/MutexNode';
import { call, type Node, type Point, type Prefab, random, to, tween } from '#engine';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { mapNodePoolKey } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import type { Burst } from '#game/interface/bars/UISideTile';
import type { NodeMgr } from '#game/interface/NodeMgr';
import { windows } from '#game/interface/windows';
import { mapNodePool } from '#game/maps/mapNodePool';

/** Of flowers and money packs: how many fly at most, how far they scatter, and how long they take. */
const mostPacks = 10;
const scatter = 5;
const flightTime = [1, 1.5] as const;

/** What was earned flies from the map, or from a popup, to the bars that count it. */
export class Flights {
  /** `layer` holds the bars, and `root` the camera. */
  constructor(
    private readonly layer: MutexNode,
    private readonly root: Pick<NodeMgr, 'cameraMgr'>,
  ) {}

  /** From a point of the interface to the counter of the money. */
  showStartAggreStyle(began: Point, goodId: number, count?: number, callback?: () => void): void {
    this.flyToCounter({ began, goodId, count, callback });
  }

  /** Packs from a place of the map, which says how much was in them. */
  flyGlodByWorldPos(worldPos: Point, goodId: number, count: number): void {
    const began = this.root.cameraMgr!.transUIpos(worldPos);
    this.flyToCounter({ began, goodId, count, isTold: true });
  }

  private flyToCounter(burst: Omit<Burst, 'endVec'>): void {
    const bar = this.layer.getUI(windows.UITopTile);
    if (!bar) return;
    const endVec = burst.goodId === eCurrencyId.Diamond ? bar.getDiamondVec() : bar.getGoldVec();
    this.layer.getUI(windows.UISideTile)?.startAggreStyle({ ...burst, endVec });
  }

  /** Goods fly into the bag. */
  showGoodsAggreStyle(began: Point, goodList?: readonly Good[]): void {
    const end = this.layer.getUI(windows.UIBottom)?.getBagVec();
    if (end && goodList?.length) {
      this.layer.getUI(windows.UISideTile)?.startAggreStyleNew({ began, end, goodList });
    }
  }

  /** Flowers fly from the map to the drum's button, and packs to the money. */
  flyPopularFlowerByWpos(worldPos: Point, poolKey: string, prefab: Prefab, count = 1): void {
    const top = this.layer.getUI(windows.UITopTile);
    const isMoney = poolKey === mapNodePoolKey.moneyFlyPackItem;
    const parent = isMoney ? top?.node : this.layer.getUI(windows.UIBottom)?.node;
    if (!top || !parent) return;
    const start = this.root.cameraMgr!.transUIpos(worldPos);
    const end = isMoney ? top.getGoldWorldVec() : top.getPopularFlowerVec();
    for (let i = 0; i < Math.min(count, mostPacks); i++) {
      const pack = mapNodePool.inst.getNodeByKey(poolKey, prefab);
      parent.append(pack);
      pack.place(start.x + random.between(-scatter, scatter), start.y + random.between(-scatter, scatter));
      tween(
        pack,
        to<Node>(random.between(...flightTime), { worldX: end.x, worldY: end.y }, 'quartIn'),
        call(() => mapNodePool.inst.pushNodeByKey(poolKey, pack)),
      );
    }
  }

  /** A map goes. */
  clearFlights(): void {
    this.layer.getUI(windows.UISideTile)?.clearPools();
  }
}
