import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { call, type Node, type Point, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '../../../../definitions/GameMacro';
import type { Good } from '../../../../definitions/MapTool';
import { MapActiveCtr } from '../MapActiveCtr';
import { UIOutdoorBase } from '../UIOutdoorBase';

/** Where goods appear around the place where they grew. */
const spots = [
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

/** Map units in a second. */
const flightSpeed = 1000;

/** Lets harvested goods fly into the store of their land. */
export class UIOutdoorSideTile extends UIOutdoorBase {
  startAggreStyle(from: Point, landId: number, goods: readonly Good[] | undefined): void {
    const goal = gd.config.outdoorMapData.warehouse[landId]?.p;
    if (!goods?.length || !goal) return;
    const most = Math.floor(spots.length / goods.length) || 1;
    const icons = goods.flatMap(({ id, num }) => Array<number>(Math.min(num, most)).fill(id));
    icons.slice(0, spots.length).forEach((id, index) => {
      const [dx, dy] = spots[index]!;
      this.fly(id, { x: from.x + dx, y: from.y + dy }, goal, index);
    });
  }

  private fly(id: number, from: Point, goal: Point, index: number): void {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const node = PoolMgr.instance.getPublicResSprite(outdoor!.getChildLayer(eOutDoorNewLayer.Top))!;
    node.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(gd.config.getProductItemImg(id)));
    node.place(from.x, from.y);
    node.scale = 0;
    const distance = Math.hypot(goal.x - from.x, goal.y - from.y);
    tween(
      node,
      wait(0.02 * index),
      to<Node>(0.25, { scale: 1.1 }),
      to<Node>(0.25, { scale: 0.6 }),
      to<Node>(distance / flightSpeed, { x: goal.x, y: goal.y }),
      call(() => PoolMgr.instance.putPublicResSprite(node)),
    );
  }
}
