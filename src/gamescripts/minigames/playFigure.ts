import type { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PoolMgr } from '#cfw/PoolMgr';
import type { Node, Point } from '#engine';

/** Plays a figure of "spines/ui" once at a place of the node, and takes it away. */
export function playFigure(parent: Node, name: string, at: Point, animation = 'idle', scale = 1): void {
  const player = PoolMgr.instance.getPublicSpine(parent);
  player.position = at;
  player.scale = scale;
  const end = (): void => PoolMgr.instance.putPublicSpine(player);
  (player.getByName('PbPublicSpine') as PbPublicSpine).setSkeletonOnece(
    `spines/ui/${name}`,
    animation,
    undefined,
    end,
  );
}
