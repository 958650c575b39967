/*
 * Checks that MainMutex tidies up when a farm trip breaks off, and when the player logs out with a
 * mini-game open or still loading. Showing windows or loading bundles is replaced by spies, and
 * the persistent root by a plain node, so the tests decide when a callback runs.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { BaseNode } from '#cfw/BaseNode';
import { MutexNode } from '#cfw/MutexNode';
import { engine, has, Node, node, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapModelType } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { windows } from '#game/interface/windows';
import { ModelGame } from '#tests/support/modelGame';
import { MainMutex, MapShown } from './MainMutex';

let layer: MainMutex;

beforeEach(() => {
  vi.restoreAllMocks();
  new ModelGame();
  layer = new MainMutex(NodeMgr.instance);
});

it('a farm that fails to load leaves the player in the restaurant, and says so', () => {
  // With showUI silenced no curtain callback runs, so m_currUIType stays Restaurant and
  // outdoorLoadFailed takes the branch that leads back there.
  const showUI = vi.spyOn(layer, 'showUI').mockReturnValue();
  layer.m_currUIType = MapShown.Restaurant;
  layer.showMapOutDoors(0);
  expect(gd.mapmgr!.mapType).toBe(mapModelType.farm);
  layer.outdoorLoadFailed();
  expect(gd.mapmgr!.mapType).toBe(mapModelType.room);
  expect(showUI.mock.lastCall![0].type).toBe(windows.UIRestaurantLayer);
  expect(PublicTool.showGameToast).toHaveBeenCalledWith('toast_farm_lost');
});

it('a log-out in the middle of a mini-game leaves nothing of it, and it opens again', () => {
  class UIXXLgameView extends BaseNode {
    setInfo(): void {}
  }
  const game = new Prefab('xxl', 'game', () => node('UIXXLgameView', {}, has(UIXXLgameView)));
  const load = vi.spyOn(MutexNode.prototype, 'showBundleNode');
  load.mockImplementation((_bundle, _path, done) => done(game));
  const persisitNode = new Node('PersistRoot');
  engine.root.append(persisitNode);
  globalThis.persistRoot = { persisitNode } as typeof globalThis.persistRoot;

  // The second round proves that clearAll has also forgotten the window: it is made anew under the
  // root.
  for (let round = 0; round < 2; round++) {
    layer.showGameXXL();
    expect([layer.isInXXL, persisitNode.children.length]).toEqual([true, 1]);
    layer.clearAll();
    expect([layer.isInXXL, persisitNode.children.length]).toEqual([false, 0]);
  }

  // It was still loading.
  let arrive = (): void => {};
  load.mockImplementation((_bundle, _path, done) => {
    arrive = () => done(game);
  });
  layer.showGameXXL();
  layer.clearAll();
  // The two rounds have raised the count of ended games to 2, which the third opening remembers.
  // clearAll makes it 3, so the late prefab is dropped.
  arrive();
  expect([layer.isInXXL, persisitNode.children.length]).toEqual([false, 0]);
});
