/*
 * Follows pictures, web heads, skeletons and frame animations from the request to the release,
 * with a fake source that answers when the test says so. Holders come from the pool, ask for
 * assets by name and are given back; reference counts and callbacks show whether each asset was
 * taken and let go once. Several tests let answers arrive late, out of order or not at all, since
 * a holder may want something else by then. Time is moved by hand, either by the engine's frames
 * or by the clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  assets,
  build,
  ClipPlayer,
  clock,
  engine,
  FigurePlayer,
  has,
  ManualClock,
  type Node,
  node,
  type Picture,
  prefabsOf,
  useServices,
} from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { headlessServices } from '#engine/headless/headless';
import { icon, list } from '#kit';
import { CTableView } from './CTableView';
import { CTableViewCell } from './CTableViewCell';
import { Env } from './Env';
import type { PbPubAnimateFrame } from './PbPubAnimateFrame';
import type { PbPublicSpine } from './PbPublicSpine';
import { PbResSprite } from './PbResSprite';
import { PoolMgr } from './PoolMgr';
import './shared.prefab';

let source: FakeAssets;

const animation = { view: 'front', seconds: 1, bones: {} };
/**
 * One bone, no pictures and two animations that move nothing: only their length of one second
 * matters, as tests below count passes by it.
 */
const figure = {
  size: [20, 40],
  pictures: [],
  bones: [{ x: 0, y: 0 }],
  views: { front: [{ bone: 0 }] },
  animations: { idle: animation, walk: animation },
};

const pool = (): PoolMgr => PoolMgr.instance;
/**
 * Finds a component by its class name, so the test can do with importing its type. The cast is
 * unchecked: a wrong name shows up only when the result is used.
 */
const holder = <T>(node: Node | undefined, name: string): T => node!.getByName(name) as T;
const picture = (name: string): Picture => assets.common.picture(`${name}/spriteFrame`)!;
const references = (...names: string[]): number[] => names.map((name) => picture(name).references);

beforeEach(async () => {
  Env.isDebug = false;
  clock.use(new ManualClock());
  useServices(headlessServices());
  source = new FakeAssets();
  for (const name of ['tea', 'cake', 'soup']) source.add('picture', `resources:${name}`);
  for (const name of ['cook', 'waiter']) source.add('figure', `resources:spines/${name}`, figure);
  // Tests ask for "anims/hen", the part these names share; the clips are then played by their
  // order, idle as 0 and walk as 1.
  for (const name of ['hen_idle', 'hen_walk']) {
    source.add('clip', `resources:anims/${name}`, { name, length: 1, loop: true });
  }
  assets.useSource(source);
  assets.loadBundle('resources', () => {});
  await settled();
  // Set only after the bundle has loaded. From here on requests wait until a test calls arrive or
  // fail, which lets it choose the order of the answers.
  source.isSlow = true;
  pool().setCachePrefabs(prefabsOf('aframework'));
});
afterEach(() => engine.root.clearChildren());

it('shows the picture that was asked for last, and tells all who asked', async () => {
  const sprite = holder<PbResSprite>(pool().getPublicResSprite(engine.root), 'PbResSprite');
  const done = vi.fn();
  sprite.freshRes('tea', (shown) => done('tea', shown));
  sprite.freshRes('cake', (shown) => done('cake', shown));
  // The second request is answered first. Both callbacks hear true, in the order they were made,
  // although tea itself hasn't come yet.
  await source.arrive('cake');
  expect(done.mock.calls).toEqual([
    ['tea', true],
    ['cake', true],
  ]);
  // The late picture must neither replace cake nor keep a reference.
  await source.arrive('tea');
  expect(sprite.spr.picture).toBe(picture('cake'));
  expect(references('tea', 'cake')).toEqual([0, 1]);

  source.isSlow = false;
  // Soup exists, but it is overtaken by a request that fails: both callers hear false, and cake
  // stays on show.
  sprite.freshRes('soup', done);
  sprite.freshRes('nothing', done);
  await settled();
  expect(done.mock.calls.slice(2)).toEqual([[false], [false]]);
  expect(sprite.spr.picture).toBe(picture('cake'));
});

it('counts one reference for each holder of a picture', async () => {
  source.isSlow = false;
  const [first, other] = [1, 2].map(() =>
    holder<PbResSprite>(pool().getPublicResSprite(engine.root), 'PbResSprite'),
  );
  // Changes to another picture and back, then asks for the one already shown. However often it
  // asked, the holder must end with one reference to tea and none to cake.
  for (const name of ['tea', 'cake', 'tea', 'tea']) {
    first!.freshRes(name);
    await settled();
  }
  other!.freshRes('tea');
  await settled();
  expect(references('tea', 'cake')).toEqual([2, 0]);
  // Two ways to let go, by returning the node to the pool and by clearing the sprite; each gives
  // back one reference.
  pool().putPublicResSprite(first!.node);
  other!.resetClear();
  expect([references('tea'), other!.spr.picture]).toEqual([[0], null]);
  // With this flag the picture is shown but not counted, so the number stays 0.
  other!.jumpRef = true;
  other!.freshRes('tea');
  await settled();
  expect([references('tea'), other!.spr.picture]).toEqual([[0], picture('tea')]);
});

it('shows heads from the web, and says so when one can not be had', async () => {
  const head = pool().getRemoteSprite(engine.root)!;
  const done = vi.fn();
  const address = 'http://town.example/head.png';
  head.setSize(60);
  // Neither an empty address nor one without a scheme is loaded; each is answered with false.
  for (const wrong of ['', 'head.png']) head.freshRemoteRes(wrong, done);
  head.freshRemoteRes(address, done);
  await source.fail('head.png');
  expect(done.mock.calls).toEqual([[false], [false], [false]]);
  // A failed address may be asked for again; it must not be taken for the one already shown.
  head.freshRemoteRes(address, done);
  await source.arrive('head.png');
  expect([done.mock.calls.at(-1), head.node.size]).toEqual([[true], { width: 60, height: 60 }]);
  const shown = head.spr.picture!;
  // The head is already on show, so nothing is loaded and the callback isn't called: the count
  // stays at 4.
  head.freshRemoteRes(address, done);
  expect(done).toHaveBeenCalledTimes(4);

  // A head of the game's own in between: the same address counts as new.
  head.setPicture(picture('tea'));
  // Replacing the head gives up the reference to the old picture and takes one to the new.
  expect([shown.references, references('tea')]).toEqual([0, [1]]);
  head.freshRemoteRes(address, done);
  await source.arrive('head.png');
  expect([done.mock.calls.length, head.spr.picture!.path]).toEqual([5, address]);
  pool().putRemoteSprite(head.node);
  expect(references('tea')).toEqual([0]);
});

it('shows the skeleton that was asked for last, doing what it was told meanwhile', async () => {
  const spine = holder<PbPublicSpine>(pool().getPublicSpine(engine.root), 'PbPublicSpine');
  const loaded = vi.fn();
  spine.setSkeleton('spines/cook', 'idle', loaded);
  spine.setSkeleton('spines/waiter', 'idle', loaded);
  // Told before any skeleton is there; it has to be kept and to win over the "idle" of the
  // request.
  spine.setAnimation('walk');
  await source.arrive('waiter');
  // The first request arrives last and must not replace the waiter, yet its callback is still
  // called, which makes two.
  await source.arrive('cook');
  const player = spine.getSpAni()!;
  expect([player.asset!.name, player.animation, loaded.mock.calls.length]).toEqual(['waiter', 'walk', 2]);
  const passes = vi.fn();
  spine.setAnimationCall('idle', passes);
  // Two full passes fit into 2.5 seconds, but the callback is heard once.
  engine.run(2.5, 0.5);
  expect([passes.mock.calls.length, player.asset?.name]).toEqual([1, 'waiter']);
  // Held on to before the node goes back, so that the count can still be read from the asset
  // afterwards.
  const { asset } = player;
  pool().putPublicSpine(spine.node);
  expect(asset!.references).toBe(0);
});

it('asks again for a skeleton that could not be had', async () => {
  const spine = holder<PbPublicSpine>(pool().getPublicSpine(engine.root), 'PbPublicSpine');
  spine.setSkeleton('spines/cook', 'idle');
  await source.fail();
  // Exactly the same request as before: if the failed one still counted as current, this would be
  // skipped and nothing would show.
  spine.setSkeleton('spines/cook', 'idle');
  await source.arrive();
  expect(spine.getSpAni()!.asset!.name).toBe('cook');
});

it('lets a skeleton that plays once vanish', async () => {
  const spine = holder<PbPublicSpine>(pool().getPublicSpine(engine.root), 'PbPublicSpine');
  const played = vi.fn();
  spine.setSkeletonOnece('spines/cook', 'walk', undefined, played);
  await source.arrive();
  // Just before the end of the one-second animation the figure must still be there; the next run
  // goes past it.
  engine.run(0.9);
  expect(spine.sken.get(FigurePlayer)!.asset).not.toBeNull();
  engine.run(1);
  expect([spine.sken.get(FigurePlayer)!.asset, played.mock.calls.length]).toEqual([null, 1]);
});

it('shares an animation until some seconds after its last user', async () => {
  const take = (): PbPubAnimateFrame => {
    const frame = holder<PbPubAnimateFrame>(pool().getPubAnimateFrame(engine.root), 'PbPubAnimateFrame');
    frame.freshRes('anims/hen');
    return frame;
  };
  const isLoaded = (): boolean => assets.loadedCount > 0;
  const gone = take();
  const hen = take();
  // Given back while its clips are still on the way: their arrival must not put it on the root
  // again, where only the other one is left.
  pool().putPubAnimateFrame(gone.node);
  await source.arrive();
  const player = hen.node.children[0]!.get(ClipPlayer)!;
  expect([engine.root.children.length, player.current]).toEqual([1, 'hen_idle']);
  hen.playByIndex(1);
  expect(player.current).toBe('hen_walk');

  pool().putPubAnimateFrame(hen.node);
  // Taken again within the waiting time: the clips are still loaded, so the new user has its child
  // at once, with no arrival in between.
  clock.advance(4000);
  const next = take();
  expect(next.node.children).toHaveLength(1);
  // Much longer than the waiting time. The release planned when the earlier user left must not
  // happen while someone uses the clips.
  clock.advance(10_000);
  expect(isLoaded()).toBe(true);
  pool().putPubAnimateFrame(next.node);
  // The wait starts anew with the last user: still loaded after 4 seconds, gone after 5.
  clock.advance(4000);
  expect(isLoaded()).toBe(true);
  clock.advance(1000);
  expect(isLoaded()).toBe(false);
});

it('a cell that is used again never shows the entry before', async () => {
  class Cell extends CTableViewCell<string> {
    override reload(_index: number, name: string): void {
      this.node.getAll(PbResSprite)[0]!.freshRes(name);
    }
  }
  const cell = node('Cell', { size: [100, 100] }, has(Cell), icon('icon', { size: [50, 50] }));
  // The list is as large as one cell and gets one entry at a time, so the same cell is filled
  // again and again.
  const root = build(list('list', { size: [100, 100] }, cell));
  engine.root.append(root);
  const shown = (): (Picture | null)[] => root.getAll(PbResSprite).map(({ spr }) => spr.picture);
  const view = root.get(CTableView)!;
  view.setCellData(['tea']);
  await source.arrive('tea');
  expect(shown()).toEqual([picture('tea')]);
  // Checked without letting cake arrive: a cell that held on to tea until then would fail here.
  view.setCellData(['cake']);
  expect(shown()).toEqual([picture('cake')]);
  // Tea has arrived before, so no further arrival is needed to show it.
  view.setCellData(['tea']);
  expect(shown()).toEqual([picture('tea')]);
});
