// The farm's map over the running farm, with the server's rules at the other end.
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { NodeFunc } from '#cfw/NodeFunc';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, Camera, engine, has, type Node, node, prefabsOf, showScene } from '#engine';
import { tap } from '#engine/headless/finger';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { eCuOutdoorLayer } from '#game/definitions/eCuOutdoorLayer';
import { EventMapOutDoorId, eEventMapOutDoor } from '#game/definitions/eventIds';
import { mapModelType } from '#game/definitions/farmDefine';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { CameraMgr } from '#game/maps/CameraMgr';
import { eTaskCmd } from '#game/maps/outdoor/outdoorEvents';
import type { PbMapBlock_S } from '#game/maps/outdoor/views/blocks/PbMapBlock_S';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import type { UIOutDoorLayer } from '#game/maps/outdoor/views/UIOutDoorLayer';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { misheard } from './support/allAreas';
import { builtContent } from './support/content';
import { loadBundle } from './support/load';
import { ModelGame } from './support/modelGame';

/**
 * Ids of lands, the keys for getLandArea and the map's config.
 */
const [field, pond, pasture] = [1, 3, 4];

/**
 * Made anew before each test, so a test can spoil them freely.
 */
let game: ModelGame;
let map: UIOutDoorLayer;
let camera: CameraMgr;

// Loaded once for all tests, so that the setup before each test can take its prefabs without
// waiting.
beforeAll(async () => {
  assets.useSource(new DiskAssets(`${await builtContent('farm')}/bundles`, bundleCode));
  await Promise.all(
    ['resources', 'aframework', 'gameres/public', 'gameres/outdoors'].map((name) => loadBundle(name)),
  );
});

beforeEach(() => {
  game = new ModelGame('full');
  game.rate = 30;
  // These registries belong to classes, not to a game, and would carry blocks and nodes of the
  // last test's map into the next.
  MapActiveCtr.clearAll();
  NodeFunc.clearCanvas();
  showScene(() => sceneRoots([node('camera', {}, has(Camera), has(CameraMgr))]));
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  AtlasMgr.instance.setPublicPrefabs(prefabsOf('gameres/public'));
  gd.mapmgr!.intoMap(mapModelType.farm);
  const root = prefabsOf('gameres/outdoors')
    .find(({ name }) => name === 'UIOutDoorLayer')!
    .create();
  // The map is put on the canvas first, then set up, loaded and shown.
  NodeFunc.getCanvasDefaultLayer(0).append(root);
  map = root.getByName('UIOutDoorLayer') as UIOutDoorLayer;
  map.setupUi();
  map.initLoad(0);
  map.playShow();
  camera = engine.root.getAll(CameraMgr)[0]!;
  // Gives the map a second of frames before a test looks at it.
  game.run(1);
});

/**
 * Moving the camera isn't enough by itself: the short run gives the map frames in which to show
 * and hide its blocks.
 */
const look = (x: number, y: number): void => {
  camera.setCamera(x, y);
  game.run(0.1);
};
/**
 * Counts a node together with all below it: a leaf is 1, a parent of two leaves is 3.
 */
const nodes = (from: Node = engine.root): number =>
  from.children.reduce((sum, child) => sum + nodes(child), 1);
/**
 * The blocks of a land that have a view at the moment; those without one are dropped. The order is
 * that of the land's data, so two calls can be compared index by index while the same blocks have
 * views.
 */
const animals = (land = pasture): PbMapBlock_S[] =>
  [...gd.map.outDoor.getLandArea(land)!.blocks.keys()].flatMap(
    (id) => (MapActiveCtr.getBlock(id) as PbMapBlock_S | undefined) ?? [],
  );
/**
 * Counts all children of the top layer, where goods on their way are shown.
 */
const flying = (): number => map.getChildLayer(eCuOutdoorLayer.Top).children.length;

describe('the ground', () => {
  it('shows what is near, hides what is far, and makes nothing twice', () => {
    const first = MapActiveCtr.getBlock(800010001)!;
    expect(first.node.active).toBe(true);
    look(3600, -3000);
    expect(first.node.active).toBe(false);
    look(703, -850);
    // Taken after one trip there and back, so that whatever is made on the first sight of either
    // place is already in the sum. Three more trips mustn't add a node.
    const before = nodes();
    for (let round = 0; round < 3; round++) {
      look(3600, -3000);
      look(703, -850);
    }
    expect(first.node.active).toBe(true);
    expect(nodes()).toBe(before);
  });

  it('finds places on the map and, however it is zoomed, in the interface', () => {
    const place = { landId: field, blockId: 800010001 };
    const { p } = gd.config.outdoorMapData.blocks[place.blockId]!;
    // Zoomed on purpose: at the usual scale, a place worked out without the zoom could pass
    // unnoticed.
    camera.changeMapScale(-0.4);
    look(1200, -900);
    const seen = MapActiveCtr.getBlockVec({ ...place, isUI: true });
    expect(MapActiveCtr.getBlockVec({ ...place, isMap: true })).toEqual(p);
    // Takes the block's view away. Its place in the interface must then come out the same without
    // it, but for rounding.
    MapActiveCtr.recoveryBlock(place.blockId);
    const unseen = MapActiveCtr.getBlockVec({ ...place, isUI: true });
    expect(unseen.x).toBeCloseTo(seen.x);
    expect(unseen.y).toBeCloseTo(seen.y);
  });
});

it('answers a tap between its plots with one of them', () => {
  look(703, -970);
  const ids = [...gd.map.outDoor.getLandArea(field)!.blocks.keys()];
  const plots = ids.flatMap((id) => MapActiveCtr.getBlock(id) ?? []);
  // The replaced handlers only count, so no tap changes the farm and the four taps meet the same
  // plots.
  const answers = plots.map((plot) => vi.spyOn(plot, 'onClickBlock').mockReturnValue());
  // The first plot in the column at x = 703 that lies below -900.
  const middle = plots.find(({ node }) => node.x === 703 && node.y < -900)!;
  // Offsets from the plot's own point: on it, to the left, to the right and above.
  for (const [x, y] of [
    [0, 0],
    [-30, -4],
    [30, 8],
    [0, 30],
  ] as const) {
    const { x: left, y: bottom } = camera.camera.toView(middle.node.worldPosition);
    tap({ x: left + x, y: bottom + y });
    game.run(0.2);
  }
  // Three sums tell it all: the middle plot got 4 calls, none got more, and together they got 4.
  // One extra answer from a neighbour would make the last number 5.
  const counts = answers.map(({ mock }) => mock.calls.length);
  expect([counts[plots.indexOf(middle)], Math.max(...counts), counts.reduce((a, b) => a + b)]).toEqual([
    4, 4, 4,
  ]);
});

it('harvests what the tapped basket stands over, not the plot behind it', () => {
  look(703, -970);
  const ids = [...gd.map.outDoor.getLandArea(field)!.blocks.keys()];
  const plots = ids.flatMap((id) => MapActiveCtr.getBlock(id) ?? []);
  // A minute of growth, so that there are baskets to tap.
  game.run(60);
  // The worker had it on his list: the basket goes at once.
  const answers = plots.map((plot) =>
    vi.spyOn(plot, 'onClickBlock').mockImplementation(() => {
      // Hides the basket during the tap itself. If the same tap were handed on afterwards, it
      // could reach the plot behind, and the last check would find two plots.
      plot.btnHarvest.node.active = false;
    }),
  );
  // Has to be a basket that is really showing, hence isRunning; a plot whose crop isn't ripe won't
  // do.
  const front = plots.find(({ node, btnHarvest }) => node.x === 703 && btnHarvest.node.isRunning)!;
  const { x, y } = camera.camera.toView(front.btnHarvest.node.worldPosition);
  tap({ x, y: y + 12 });
  game.run(0.2);
  expect(plots.filter((_, i) => answers[i]!.mock.calls.length > 0)).toEqual([front]);
});

it('answers each tap once, and hears with all that can be tapped', () => {
  // Lets the crops ripen first, so that baskets are among the things to tap.
  game.run(60);
  expect(misheard(game)).toEqual([]);
});

it('hears a tap on the lower half of a fish, which isn’t meant for the pond', () => {
  look(3200, -1800);
  const fish = animals(pond);
  // Calls are counted but not carried out, so one tap can't change what the next one meets.
  const answers = fish.map((one) => vi.spyOn(one, 'onClickBlock').mockReturnValue());
  for (const { node } of fish) {
    const { x, y } = camera.camera.toView(node.worldPosition);
    // Slightly above the fish's own point.
    tap({ x, y: y + 5 });
    game.run(0.2);
  }
  // With no fish at all, the next check would compare 0 with 0 and pass.
  expect(fish.length).toBeGreaterThan(0);
  // Compares the total only, so fish that overlap may answer for one another; an unheard tap makes
  // it too small, a double answer too large.
  expect(answers.flatMap(({ mock }) => mock.calls)).toHaveLength(fish.length);
});

describe('the pasture', () => {
  // Runs after the outer setup, which has made the camera.
  beforeEach(() => look(2456, -974));

  it('lets its animals wander, each to a place of its own', () => {
    const start = animals().map(({ node }) => node.x);
    expect(start).toHaveLength(20);
    for (let second = 0; second < 60; second++) {
      game.run(1);
      // An animal on its way claims its goal, one at rest the place where it stands. A set drops
      // duplicates, so equal sizes mean that no two share a place, checked after each of the 60
      // seconds.
      const places = animals().map(({ goal, mapKey }) => goal || mapKey);
      expect(new Set(places).size).toBe(places.length);
    }
    // Some may have come back or stayed by chance, so more than 15 of the 20 are enough.
    expect(animals().filter(({ node }, i) => node.x !== start[i]).length).toBeGreaterThan(15);
  });

  it('loses an animal with its crop, and gives its place to the next', () => {
    const area = gd.map.outDoor.getLandArea(pasture)!;
    const [{ blockId }] = animals() as [PbMapBlock_S];
    const record = area.getBlock(blockId)!.m_info;
    // Puts a copy of the record with another crop into the data, then announces the change; the
    // event is what tells the map to look again.
    const tell = (cropid: number): void => {
      area.setBlock({ ...record, cropid });
      gd.map.outDoor.emitEvent(EventMapOutDoorId, {
        code: eEventMapOutDoor.FreshBlockInfo,
        landId: pasture,
        blockId,
      });
    };
    // Crop 0 means an empty place: one animal of 20 goes, and its sound with it.
    tell(0);
    expect(animals()).toHaveLength(19);
    expect(GameAudioMgr._animals).toHaveLength(19);
    // The old crop's id brings the number back to 20 in the same place.
    tell(record.cropid);
    expect(animals()).toHaveLength(20);
  });

  it('is silent from afar and can be heard again by those who come back', () => {
    look(703, -2850);
    expect(GameAudioMgr._animals).toEqual([]);
    look(2456, -974);
    // Exactly 20: a sound left over or registered twice on the way back would show up here.
    expect(GameAudioMgr._animals).toHaveLength(20);
  });
});

describe('a harvest', () => {
  const blockId = 800010001;

  it('by the worker takes them to the plot, and the goods to the store', () => {
    const task = { cmd: eTaskCmd.AutoGain, landId: field, blockId, duration: 0.3 };
    gd.map.outDoor.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.GainNpcTask, task });
    const { x, y } = MapActiveCtr.getGainRole(field)!.node;
    // No time has passed since the event, so the worker must have been put beside the plot at once
    // and not be walking there.
    expect({ x, y }).toEqual(gd.config.outdoorMapData.blocks[blockId]!.npc_p);
    expect(flying()).toBe(0);
    // Just past the task's 0.3 seconds, when the goods have set off but not yet arrived; four
    // seconds later the layer is empty again.
    game.run(0.4);
    expect(flying()).toBeGreaterThan(0);
    game.run(4);
    expect(flying()).toBe(0);
  });

  it('shows as many goods as there is room for', () => {
    const fly = (...nums: number[]): number => {
      const goods = nums.map((num) => ({ id: 300010001, num }));
      map.objSideTile.startAggreStyle({ x: 703, y: -850 }, field, goods);
      const count = flying();
      // Lets everything land, so that the next count starts from an empty layer.
      game.run(4);
      return count;
    };
    // Nothing gives nothing, and one stack of 20 is cut to 9. Four stacks of 5 show 8, and ten
    // stacks of 3 show 9 again, fewer than there are stacks.
    expect([fly(), fly(20), fly(5, 5, 5, 5), fly(...Array<number>(10).fill(3))]).toEqual([0, 9, 8, 9]);
  });
});

describe('a mini-game that hides the map', () => {
  it('keeps nobody from seeing what has happened meanwhile', () => {
    const { p: home } = gd.config.outdoorMapData.gain_people[field]!;
    look(home.x, home.y);
    const block = MapActiveCtr.stBlocks.find(({ node }) => node.active)!;
    // Sends the worker away from home before the map is hidden, so that his return has to be made
    // up for afterwards.
    map.objGainRoles.setGainPosition(field, 800010001);
    map.tempSetActive(false);
    // Fetches the farm's data while the map is hidden, which is the news that the blocks would
    // otherwise miss.
    gd.map.outDoor.sendGetOutDoorInfo();
    game.run(1);
    map.tempSetActive(true);
    game.run(1.1);
    const { x, y } = MapActiveCtr.getGainRole(field)!.node;
    expect({ x, y }).toEqual(home);
    // Identity, not equality: the block must hold the very record that the data holds now, since
    // an older one with the same values would go stale.
    expect(block.blockInfo === gd.map.outDoor.getAreaBlock(block.landId, block.blockId)).toBe(true);
  });

  it('leaves nothing behind when the session ends in it', () => {
    map.tempSetActive(false);
    // Destroyed while still hidden, without being shown again first.
    map.node.destroy();
    // The registry outlives the map, so the layer, the blocks and the images must each have been
    // let go.
    expect([MapActiveCtr.outdoor, MapActiveCtr.stBlocks.length, MapActiveCtr._resImages.size]).toEqual([
      undefined,
      0,
      0,
    ]);
  });
});
