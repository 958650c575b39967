// The restaurant's map over the running restaurant, with the server's rules at the other end.
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { NodeFunc } from '#cfw/NodeFunc';
import { PoolMgr } from '#cfw/PoolMgr';
import {
  assets,
  Camera,
  clock,
  engine,
  has,
  type Node,
  node,
  type Point,
  prefabsOf,
  showScene,
} from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  forwardEnum,
  guestRoleState,
  mapModelType,
  miniGameId,
  orderResultState,
  orderStateType,
  RoleType,
  staffRestState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { NodeMgr } from '#game/interface/NodeMgr';
import { CameraMgr } from '#game/maps/CameraMgr';
import type { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import type { RestTable } from '#game/restaurant/facilities/RestTable';
import { DoorWaiterRole } from '#game/restaurant/roles/DoorWaiterRole';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { WaiterRole } from '#game/restaurant/roles/WaiterRole';
import { BuffetDishUI } from '#game/restaurant/views/buffet/BuffetDishUI';
import type { BuffetUI } from '#game/restaurant/views/buffet/BuffetUI';
import { FoodTableUI } from '#game/restaurant/views/dining/FoodTableUI';
import type { TableUI } from '#game/restaurant/views/dining/TableUI';
import { GameEnterUI } from '#game/restaurant/views/entrances/GameEnterUI';
import { GuestUI } from '#game/restaurant/views/guest/GuestUI';
import { guest } from '#game/restaurant/views/guest/guest.prefab';
import type { DrumUI } from '#game/restaurant/views/services/DrumUI';
import { DoorWaiterUI } from '#game/restaurant/views/staff/DoorWaiterUI';
import { WaiterUI } from '#game/restaurant/views/staff/WaiterUI';
import type { UIRestaurantLayer } from '#game/restaurant/views/UIRestaurantLayer';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { misheard } from './support/allAreas';
import { builtContent } from './support/content';
import { loadBundle } from './support/load';
import { ModelGame } from './support/modelGame';

const { room } = mapModelType;

/** A figure is so far behind its model at most. */
const twoSteps = 90;

let game: ModelGame;
let map: UIRestaurantLayer;
let camera: CameraMgr;

beforeAll(async () => {
  // The source must be set before the first bundle is loaded, since the bundles are read from the
  // content built for this test.
  assets.useSource(new DiskAssets(`${await builtContent('map')}/bundles`, bundleCode));
  await Promise.all(
    ['resources', 'aframework', 'gameres/public', 'gameres/restaurant'].map((name) => loadBundle(name)),
  );
});

// Each test gets a new game and a new scene, in an order that matters: camera and prefabs come
// first, then the map is set up, entered and shown, and only then does the room begin to live. The
// last second lets the first figures appear.
beforeEach(() => {
  game = new ModelGame('mid');
  // Steps in a second of the game, so one step is 1 / 30 s. Tests that run for long lower it.
  game.rate = 30;
  NodeFunc.clearCanvas();
  showScene(() => sceneRoots([node('camera', {}, has(Camera), has(CameraMgr))]));
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  AtlasMgr.instance.setPublicPrefabs(prefabsOf('gameres/public'));
  const root = prefabsOf('gameres/restaurant')
    .find(({ name }) => name === 'UIRestaurantLayer')!
    .create();
  NodeFunc.getCanvasDefaultLayer(0).append(root);
  map = root.getByName('UIRestaurantLayer') as UIRestaurantLayer;
  map.setupUi();
  gd.mapmgr!.intoMap(room);
  map.playShow();
  camera = engine.root.getAll(CameraMgr)[0]!;
  gd.room.roomInit();
  game.run(1);
});

/** Everybody whom the models have on the map. */
const present = (): string[] => {
  // A member of staff in work state 2 counts as out unless its rest state is 1; in state 1 it
  // counts whatever the rest state is.
  const isOut = ({ workState, resetState }: StaffRole) =>
    workState === 1 || (workState === 2 && resetState !== 1);
  // The staff map also holds people who belong elsewhere, so type and map are both checked before
  // somebody is expected to have a figure here.
  const staff = [...gd.room.staffs.staffMap.values()].filter(
    (role) => role.type < 10 && role.inMapType === room && isOut(role),
  );
  // Guests in these two states are still listed by the model but aren't expected to have a figure.
  const guests = gd.room.guests.getAllGuestsInMap(room).filter(({ state }) => state !== 14 && state !== 17);
  return [...staff, ...guests].map(({ hid }) => hid).sort();
};
/**
 * Sorted like the list of the models, so that the comparison is about who is there and not about
 * who came first.
 */
const figures = (): string[] => map.nodeLayer.figures.players.map(({ role }) => role!.hid).sort();

describe('the people on the map', () => {
  it('are those whom the models have there, where the models have them', () => {
    // With the door shut no guests would arrive, and the comparison would say little.
    expect(gd.room.arrivals.openDoor).toBe(true);
    for (let minute = 0; minute < 3; minute++) {
      game.run(60);
      expect(figures()).toEqual(present());
      // A walking figure may lag behind by up to 90, while a standing one has to be within 1 of
      // its model.
      const lost = map.nodeLayer.figures.players.filter(({ role, node: { x, y }, onMove }) => {
        const distance = Math.hypot(x - role!.nowPosX!, y - role!.nowPosY!);
        return distance > (onMove ? twoSteps : 1);
      });
      expect(lost.map(({ role }) => role!.hid)).toEqual([]);
    }
    // Keeps the test from passing on an empty restaurant.
    expect(gd.room.guests.getAllGuestsInMap(room).length).toBeGreaterThan(0);
  });

  it('keep step with their models, wherever these are called, and whether anybody looks or not', () => {
    const figure = map.nodeLayer.figures.players.find(
      (player): player is WaiterUI => player instanceof WaiterUI,
    )!;
    const role = figure.role!;
    const { getFoodPoint, staffRestHomePoint } = gd.mapmgr!.points;
    // The walk is ordered on the model; the figure has to take it up from there without being told
    // itself.
    role.goPoint(staffRestHomePoint!);
    game.run(0.5);
    // The figure is outside the view at first: it is hidden, and still it moves. Once the camera
    // is above it, a tenth of a second is enough for it to be shown.
    expect([figure.onMove, figure.outSeizeHide]).toEqual([true, true]);
    camera.setCamera(figure.node.x, figure.node.y);
    game.run(0.1);
    expect([figure.onMove, figure.outSeizeHide]).toEqual([true, false]);
    // The map is switched off in the middle of the walk. The figure must be found walking when it
    // comes back, not stopped where it was last seen.
    map.tempSetActive(false);
    game.run(1);
    map.tempSetActive(true);
    expect(figure.onMove).toBe(true);
    role.goPoint(getFoodPoint!);
    // Single steps make the loop end in the very step in which the model arrives. The figure must
    // then stand exactly on the model's position, with no lag left to catch up.
    while (role.onWalk) game.run(1 / game.rate);
    expect([figure.onMove, figure.node.x, figure.node.y]).toEqual([false, role.nowPosX, role.nowPosY]);
  });

  it('leave nothing behind, however many rush hours come and go', () => {
    // Counts the node itself and everything below it: a node with two children that have none
    // gives 1 + 1 + 1 = 3.
    const nodes = (from: Node = engine.root): number =>
      from.children.reduce((sum, child) => sum + nodes(child), 1);
    // Adds up the handlers of all events, so a listener that a recycled figure forgot to remove
    // shows up here.
    const listeners = (): number =>
      [...EventCenter.instance.m_handlers.values()].reduce((sum, { size }) => sum + size, 0);
    // Looks every five seconds whether a rush is on and starts the next one if not, so five
    // minutes make sixty such looks.
    const rush = (minutes: number): void => {
      for (let second = 0; second < minutes * 60; second += 5) {
        if (!gd.room.popular.checkRushHourTime()) gd.room.popular.toMaxPopu();
        game.run(5);
      }
    };
    // Half the usual steps, as this test plays fifteen minutes.
    game.rate = 15;
    rush(5);
    // Measured after five minutes and not at the start, because the pools fill during the first
    // rushes and that growth is no leak. From 1000 nodes then, ten more minutes may lead to fewer
    // than 1150.
    const before = [nodes(), listeners()] as const;
    rush(10);
    expect(nodes()).toBeLessThan(before[0] * 1.15);
    expect(listeners()).toBeLessThan(before[1] * 1.15);
  });

  it('walk around whatever stands there', () => {
    // The stage is the one facility that people may walk over, so it is left out of the obstacles.
    const stage = 220001;
    const { cave, facilityPoints, mapPoints } = gd.config;
    const { cavePos, decorateItemPos } = gd.mapmgr!.points;
    const facilities = Object.values(cave).filter(({ id, mapType }) => mapType === room && id !== stage);
    // Each entry is an id, the middle of the thing and its size on the ground. Middle or size may
    // be missing, and such entries are passed over in the loop below.
    const things = [
      ...facilities.map(({ id }) => [id, cavePos[id], facilityPoints[id]?.ground] as const),
      ...Object.entries(mapPoints.room.decorationSizes).map(
        ([id, size]) => [Number(id), decorateItemPos[Number(id)], size] as const,
      ),
    ];
    // The ground is seen at a slant, so a thing covers a diamond, and the two sums measure along
    // its two sides. With a size of [100, 60], a point 40 to the right gives 20 and 20, below 46
    // and 26, and is inside; 60 to the right gives 30 and 30, and is outside. The 4 taken off each
    // half lets people brush the edge.
    const isIn = ({ x, y }: Point, middle: Point, [long, wide]: readonly [number, number]): boolean => {
      const [dx, dy] = [x - middle.x, y - middle.y];
      return Math.abs(dx / 2 - dy) < long / 2 - 4 && Math.abs(-dx / 2 - dy) < wide / 2 - 4;
    };
    const crossed = new Set<number>();
    gd.room.popular.toMaxPopu();
    // 600 steps of 0.2 s are two minutes, looked at often enough to catch somebody in the middle
    // of a crossing.
    for (let step = 0; step < 600; step++) {
      game.run(0.2);
      // Those who stand or sit are left out, since they may well have their place at a facility.
      const walking = map.nodeLayer.figures.players.filter(({ onMove }) => onMove);
      for (const [id, place, size] of things) {
        if (place && size && walking.some(({ node }) => isIn(node, place, size))) crossed.add(id);
      }
    }
    // A set of ids rather than a flag, so that a failure names the things that were walked
    // through.
    expect([...crossed]).toEqual([]);
  });

  it('come and go by figures that are used again', () => {
    // The spy just counts; figures are still created.
    const made = vi.spyOn(guest, 'create');
    game.run(300);
    const most = made.mock.calls.length;
    game.run(300);
    // The count goes on from the first five minutes. If 20 figures were made by then, the total
    // must stay below 30, though guests kept coming for as long again.
    expect(made.mock.calls.length).toBeLessThan(most * 1.5);
  });
});

describe('a guest', () => {
  /** Runs the restaurant until one of the guests on the map is like that. */
  const guestWho = (isMeant: (guest: GuestUI) => boolean): GuestUI => {
    const found = () =>
      map.nodeLayer.figures.players.find(
        (figure): figure is GuestUI => figure instanceof GuestUI && isMeant(figure),
      );
    // Looks before it runs, so a guest who already fits is taken at once. After 200 seconds it
    // gives up, and the missing figure makes the test fail where it is first used.
    for (let second = 0; second < 200 && !found(); second++) game.run(1);
    return found()!;
  };

  it('says what it wants at the head of the line, and follows a tap to its table', () => {
    // Nobody at the counter takes the order before the player.
    for (const waiter of gd.room.staffs.staffMap.values()) {
      if (waiter instanceof DoorWaiterRole) waiter.scheduleUpdate = () => {};
    }
    // While the player learns to seat guests, their patience stands still.
    vi.spyOn(gd.guide, 'isGuideState').mockReturnValue(false);
    const waiting = guestWho(({ actionNode }) => actionNode.active);
    expect(waiting.role!.state).toBe(guestRoleState.lineWait);
    // Ten seconds of waiting must be visible on the bar.
    game.run(10);
    expect(waiting.orderWaitBar.fill).toBeGreaterThan(0);
    // It hears the player also while the line moves up.
    waiting.role!.state = guestRoleState.freshLine;
    // Called on the figure, as a tap would do, but the new state is expected on the model.
    waiting.goEat();
    expect([waiting.role!.state, waiting.actionNode.active]).toEqual([guestRoleState.goSeat, false]);
  });

  it('is written down at the counter no longer than it stands there', () => {
    // There has to be a guest at the head of the line before the host has anything to write down.
    guestWho(({ actionNode }) => actionNode.active);
    const host = map.nodeLayer.figures.players.find(
      (figure): figure is DoorWaiterUI => figure instanceof DoorWaiterUI && figure.isWorking,
    )!;
    game.run(2);
    expect(host.onPlayAniName).toBe('work_1');
    // The door is shut first, or new guests would fill the line again and the host would go on
    // working.
    gd.room.arrivals.openDoor = false;
    // The line is copied because guests leave it while the loop goes through it.
    for (const { eatingOrder } of [...gd.room.lines.getGuestLine(0)!])
      gd.room.leaving.leaveOnWait(eatingOrder!.hid);
    game.run(2);
    expect(host.onPlayAniName).toBe('wait');
  });

  it('looks at the belt from either side of the buffet', () => {
    const eater = guestWho(({ role }) => role!.state === guestRoleState.eating);
    // Seats 0 and 9 lie on opposite sides of the belt. The model is changed directly, so the
    // figure has to be told by onStateFresh before its direction is read.
    const looks = [0, 9].map((seat) => {
      Object.assign(eater.role!, { state: guestRoleState.eatingBuffet, seatHid: `120001_${seat}` });
      eater.onStateFresh(eater.role!.hid);
      return eater.forward;
    });
    expect(looks).toEqual([forwardEnum.forward, forwardEnum.behind]);
  });

  it('shows nothing of whom its figure was before', () => {
    const before = guestWho(({ role }) => role!.state === guestRoleState.eating);
    const { eatNode, flowerNode, drinkStateIcon, actionNode, heartNode, musicNode, reactionNode } = before;
    const signs = [eatNode, flowerNode, drinkStateIcon, actionNode, heartNode, musicNode, reactionNode];
    // Every sign is switched on by hand, the worst that a former guest could leave behind.
    for (const sign of signs) sign.active = true;
    before.recycleRoleUI();
    // The same figure is given to another model without a run in between, so setRole and recycling
    // alone must have cleared the signs.
    before.setRole(gd.room.guests.getAllGuestsInMap(room)[0]!);
    expect(signs.filter(({ active }) => active)).toEqual([]);
  });

  it('sits while it waits, and is seen eating', () => {
    const at = (state: guestRoleState) => guestWho(({ role }) => role!.state === state);
    // Either direction will do, since it depends on the seat that the guest happened to get.
    expect(at(guestRoleState.waitEat).onPlayAniName).toMatch(/^[fb]_sit$/);
    expect(at(guestRoleState.eating).onPlayAniName).toMatch(/^[fb]_eat$/);
  });

  it('looks at its table, also when its figure comes later than its model', () => {
    const sitter = guestWho(({ role }) => role!.state === guestRoleState.waitEat);
    const { forward, node, role } = sitter;
    const { x, y } = node.position;
    // The figure is sent to its seat once from the left and once from the right. A figure that
    // kept the direction of its walk would look the wrong way after at least one of them.
    for (const side of [-1, 1]) {
      node.position = { x: x + side * 40, y: y - 20 };
      sitter.roleMove({ hid: role!.hid, time: 0.1, x, y, final: true });
      game.run(1);
      expect([sitter.forward, sitter.onPlayAniName]).toEqual([forward, expect.stringMatching(/_(sit|eat)$/)]);
    }
  });
});

it('shows four packs of a table at most, and none once they are picked up', () => {
  const table = gd.room.tableCave.findCaveByPid(20001) as MoneyCave & {
    addMoneyPack(hid: string, money: number): void;
  };
  // Two packs more than a table shows: 'e' and 'f' must get no place in packMap.
  const hids = ['a', 'b', 'c', 'd', 'e', 'f'];
  for (const hid of hids) table.addMoneyPack(hid, 10);
  game.run(1);
  const { packMap } = map.nodeLayer.packs;
  expect(hids.filter((hid) => packMap.has(hid))).toEqual(['a', 'b', 'c', 'd']);
  table.pickUpMoneyPack();
  // Asks for all six, so a pack that was held back at first mustn't turn up after the others are
  // gone either.
  expect(hids.filter((hid) => packMap.has(hid))).toEqual([]);
});

it('picks up what lies on a table when it is tapped', () => {
  const table = gd.room.tableCave.findCaveByPid(20001) as RestTable;
  table.addMoneyPack('guest', 70);
  // The place of the money is given within the node layer. It goes through the world to the view
  // of the camera, because touches are counted in the window.
  const { x, y } = camera.camera.toView(map.nodeLayer.node.toWorld(table.dropMoneyPos[0]!));
  engine.touches.press(1, x, y);
  engine.touches.lift(1, x, y);
  // No run before this: the tap itself must have picked up the money.
  expect(table.checkMoneyPack()).toBe(false);
});

describe('a cooked order', () => {
  const pass = () => map.nodeLayer.node.getAll(FoodTableUI)[0]!;
  const cooked = () => gd.room.orders.getOrderByStats([orderStateType.cookDone, orderStateType.waitSend]);
  // Places at the pass without an order are dropped, so the list holds just the orders on show, in
  // the order of the places.
  const shown = () => pass().dishPoint.flatMap(({ orderHid }) => orderHid ?? []);
  const dishesOn = (pid: number) => {
    const table = map.nodeLayer.buildings.buildItemUIMap.get(pid) as TableUI;
    return table.tableFoodNode.children.filter(({ active }) => active).length;
  };

  it('waits at the pass, is carried over by a tap, and stands on the table until it is eaten', () => {
    // Waiters who don't act, and a service that hands out no tasks, leave the carrying to the tap
    // alone. Otherwise a dish could be gone before the test looks.
    for (const waiter of gd.room.staffs.staffMap.values()) {
      if (waiter instanceof WaiterRole) waiter.scheduleUpdate = () => {};
    }
    gd.room.service.checkWaiterTask = () => {};
    gd.room.service.checkWaitSendOrder = () => {};
    // Two cooked orders are needed, to see that a tap takes the first and leaves the second at the
    // pass.
    for (let second = 0; second < 200 && cooked().length < 2; second++) game.run(1);
    const [first, second] = cooked();
    expect(shown()).toEqual([first!.hid, second!.hid]);
    expect(dishesOn(first!.tablePid!)).toBe(0);
    pass().onClickQuickSendFood();
    expect(shown()).toEqual([second!.hid]);
    expect(dishesOn(first!.tablePid!)).toBeGreaterThan(0);
    // Makes the guest of the first order leave, which must clear the table although nobody carries
    // the dishes away.
    gd.room.leaving.leaveOnWait(first!.hid, orderResultState.eatTimeOut);
    expect(dishesOn(first!.tablePid!)).toBe(0);
    pass().onClickQuickSendFood();
    // With the last order gone the button to send food must disappear too.
    expect([shown(), pass().sendFoodBtn.node.active]).toEqual([[], false]);
  });
});

it('carries the plates of the buffet around as the restaurant says, with the dishes that lie on them', () => {
  const { tableCave } = gd.room;
  const cave = tableCave.findCaveByPid(120001)!;
  const look = tableCave.desks.deskIdOf(120001, 1);
  // The buffet is opened as if the server had reported it at level 1. The record holds just the
  // fields needed here, hence the cast.
  cave.initFromServ({ id: 120001, level: 1, used: 0, clean: 40, cur_tid: look, npcId: [] } as never);
  cave.emitCenterEvent(eEventMap.tableShowFresh, { pid: 120001 });
  const belt = map.nodeLayer.buildings.buildItemUIMap.get(120001) as BuffetUI;
  const plates = belt.driftNode.getAll(BuffetDishUI);
  const seats = belt.cave.maxSeat;
  // One plate for each seat; the sums further down count on it.
  expect(plates).toHaveLength(seats);
  const [dish] = gd.room.buffet.getAllBuffetOrderByOrder();
  // Any dish will do, so the first of the menu is taken.
  dish!.setMenuId(Number(Object.keys(gd.config.menu_1)[0]));
  dish!.cookFinish();
  belt.emitCenterEvent(eEventMap.onBuffetOrderDone, dish!.hid);
  // The finished dish is one child more while it is on its way to the belt. Ten seconds later it
  // must be gone, with its plate showing the dish instead.
  expect(belt.driftNode.children).toHaveLength(seats + 1);
  game.run(10);
  expect(belt.driftNode.children).toHaveLength(seats);
  // riverIndex counts from one and the plates from zero: a dish with index 3 lies on plates[2].
  expect(plates.map(({ dishNode }) => dishNode.active).indexOf(true)).toBe(dish!.riverIndex - 1);
  // Some seconds later each plate is nearest to the place that the restaurant has it at, or to the next.
  game.run(30);
  const places = belt.dishPoint.children.map(({ position }) => position);
  plates.forEach(({ node }, index) => {
    const distances = places.map(({ x, y }) => Math.hypot(x - node.x, y - node.y));
    const nearest = distances.indexOf(Math.min(...distances));
    // The offset says how many places the belt has moved on. With ten seats and an offset of 4,
    // plate 8 belongs at (8 + 4) % 10 = 2, and may be nearest to 2 or already to 3.
    const place = (index + gd.room.buffet.buffetOffset) % seats;
    expect([place, (place + 1) % seats]).toContain(nearest);
  });
});

describe('the camera', () => {
  const place = () => ({ x: camera.node.x, y: camera.node.y });

  it('stays over the map, also when the window changes', () => {
    // Far beyond the corner, the camera stops half a window from both edges: 360 and 640 for a
    // window of 720 by 1280. The far corner gives 4210 - 360 = 3850 and 640 - 3702 = -3062, as y
    // runs downwards below zero.
    camera.setCamera(-999, 999);
    expect(place()).toEqual({ x: 360, y: -640 });
    camera.setCamera(9999, -9999);
    expect(place()).toEqual({ x: 4210 - 360, y: 640 - 3702 });
    engine.resize(1600);
    game.run(1);
    expect(camera.cameraVec).toEqual({ x: 2545, y: -2416 });
    // The engine is shared by all tests, so the window gets its usual height back.
    engine.resize(1280);
    game.run(1);
  });

  it('flies in time, and a new flight takes the place of the old one', () => {
    const landed: string[] = [];
    // The callback notes the name, so the list tells which flights ended and in what order.
    const fly = (x: number, name: string) => camera.tweenCamera({ x, y: -2416 }, () => landed.push(name));
    fly(2545 + 600, 'first');
    game.run(0.1);
    // Starts while the first flight is under way. That one must neither move the camera any more
    // nor call back, so only 'second' lands.
    fly(2545, 'second');
    game.run(0.4);
    expect([landed, place()]).toEqual([['second'], { x: 2545, y: -2416 }]);
    // A flight of one second: not landed after 0.9, landed after 1.1.
    camera.cameraMoveTime = 1;
    fly(2645, 'slow');
    game.run(0.9);
    expect(landed).toEqual(['second']);
    game.run(0.2);
    expect(landed).toEqual(['second', 'slow']);
    // The time that was set holds for one flight. 'ended' uses it up and is replaced at once, so
    // 'quick' is back at the usual time and lands within 0.4 s.
    camera.cameraMoveTime = 1;
    fly(2845, 'ended');
    fly(2745, 'quick');
    game.run(0.4);
    expect(landed).toEqual(['second', 'slow', 'quick']);
  });

  it('follows a finger wherever it begins, and zooms for two if the player wants it', () => {
    const { touches } = engine;
    const { x } = camera.node;
    touches.press(1, 300, 600);
    // The map goes with the finger: a move to the left brings the camera to the right.
    touches.move(1, 200, 600);
    expect(camera.node.x).toBeGreaterThan(x);
    // The first finger stays down at 200, so the distance between the two goes from 200 to 700 and
    // then to 300.
    const pinch = () => {
      touches.press(2, 400, 600);
      touches.move(2, 900, 600);
      touches.move(2, 500, 600);
      touches.lift(2, 500, 600);
    };
    pinch();
    // Zooming is off until the player asks for it, so the same pinch changes nothing here.
    expect(camera.mapScale).toBe(1);
    gd.player.setSwichMapScale(true);
    pinch();
    expect(camera.mapScale).toBeCloseTo(0.6);
    // Lifted at the end, so that no finger stays on the shared engine for the next test.
    touches.lift(1, 200, 600);
  });
});

it('answers each tap once, and hears with all that can be tapped', () => {
  // A full restaurant has more to tap than one that has just opened.
  gd.room.popular.toMaxPopu();
  game.run(60);
  expect(misheard(game)).toEqual([]);
});

it('points at the place to decorate again when the camera has missed it', () => {
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMapClickGuideInfo').mockReturnValue();
  const { GuideTask, Guide_Line19 } = GameMacro;
  // The step of the tutorial must be set before the editing begins, because entering it is what
  // points for the first time.
  gd.guide.setTempInfo({ tasktp: GuideTask.Line_19, step: Guide_Line19.L19_ClickFlag });
  const { decorations } = gd.room.tableCave;
  decorations.changeEditModel();
  expect(point).toHaveBeenCalledOnce();
  gd.guide.emitGuide();
  expect(point).toHaveBeenCalledTimes(2);
  // The same call ends the editing, and from then on the guide has nothing to point at: the count
  // stays at two.
  decorations.changeEditModel();
  gd.guide.emitGuide();
  expect(point).toHaveBeenCalledTimes(2);
  point.mockRestore();
});

describe('the entrances of the mini-games', () => {
  it('are pointed at when the tutorial has led the player there', () => {
    const { mainMutex } = NodeMgr.instance;
    const point = vi.spyOn(mainMutex, 'showMapClickGuideInfo').mockReturnValue();
    const ask = vi.spyOn(NodeMgr.instance.firstMutex, 'showMiniGameQuery').mockReturnValue();
    gd.player.db_info.stars = gd.guide.targets.unlockXXLStar;
    gd.player.emitStar();
    gd.guide.setTempInfo({ tasktp: GameMacro.GuideTask.Line_12, step: GameMacro.Guide_Line12.L12_Enter });
    camera.ClickJumpBtn(18);
    game.run(1);
    expect(point).toHaveBeenCalled();
    // Runs the callback that was handed over with the pointer, as if the player had tapped the
    // marked place. It must ask about the game and end the step.
    point.mock.calls[0]![0].maskcb!();
    expect(ask).toHaveBeenCalledWith(miniGameId.match3);
    expect(gd.guide.isTempStep(GameMacro.Guide_Line12.L12_Enter)).toBe(false);
  });

  // The entrance is in the map all the time; what changes is whether its main node is active.
  const isShown = (name: string): boolean =>
    map.nodeLayer.node.children.find((child) => child.name === name)!.get(GameEnterUI)!.mainNode.active;

  it('appear with the star that opens them', () => {
    const { unlockXXLStar, unlockLINKStar } = gd.guide.targets;
    // One star below each threshold and exactly on it, so an entrance that opens a star too early
    // or too late is noticed.
    for (const [stars, match3, tiles] of [
      [unlockXXLStar - 1, false, false],
      [unlockXXLStar, true, false],
      [unlockLINKStar - 1, true, false],
      [unlockLINKStar, true, true],
    ] as const) {
      gd.player.db_info.stars = stars;
      // The stars are written straight into the data, so the entrances have to be told.
      gd.player.emitStar();
      expect([isShown('XXEnterUI'), isShown('LinkEnterUI')]).toEqual([match3, tiles]);
    }
  });
});

it('lets staff without work sit, and bathe in the hot spring', () => {
  const waiter = map.nodeLayer.figures.players.find(
    (figure): figure is WaiterUI => figure instanceof WaiterUI,
  )!;
  // One figure goes through all three places. Two seats of the same facility make it look
  // different ways, and the spring gives it another animation.
  const seen = ['150004_0', '150004_1', '150001_0'].map((restPos) => {
    Object.assign(waiter.role!, {
      workState: staffWorkState.noWork,
      resetState: staffRestState.rest,
      restPos,
    });
    waiter.onStateFresh();
    return [waiter.onPlayAniName, waiter.forward];
  });
  const { forward, left } = forwardEnum;
  expect(seen).toEqual([
    ['f_sit', forward],
    ['f_sit', left],
    ['bath', forward],
  ]);
});

it('greets new staff at their posts, and on the farm where their work is', () => {
  const { staffs } = gd.room;
  const { gain_people, factory1 } = gd.config.outdoorMapData;
  // Gives the place where the figures would greet somebody and the position of the cell that the
  // model stands on, which is undefined without a cell.
  const placeOf = (type: RoleType) => {
    const role = [...staffs.staffMap.values()].find((member) => member.type === type)!;
    return [map.nodeLayer.figures.placeOfStaff(role.id), role.nowGrid?.getPosition()];
  };
  expect(placeOf(RoleType.farm_man)[0]).toEqual(gain_people[1]!.p);
  expect(placeOf(RoleType.factory_man)[0]).toEqual(factory1.p_people);
  // Inside the restaurant no place is set in the outdoor data, so the cook is greeted where its
  // model stands.
  const [place, cell] = placeOf(RoleType.cook);
  expect(place).toEqual(cell);
});

describe('the drum', () => {
  it('makes the restaurant popular with each beat of the player, until the crowd comes', () => {
    const { popular } = gd.room;
    const drum = map.nodeLayer.buildings.buildItemUIMap.get(160001) as DrumUI;
    // Staff who do nothing can't change the popularity, so all growth comes from the drum.
    for (const role of gd.room.staffs.staffMap.values()) role.scheduleUpdate = () => {};
    const before = popular.popular;
    const grown = (): number => popular.popular - before;
    drum.onClick();
    expect([grown(), drum.gauge.active]).toEqual([200, true]);
    game.run(0.2);
    // A beat 0.2 s after the last one is too early and adds nothing; at 0.4 s the next one counts,
    // which makes 400.
    drum.onClick();
    expect(grown()).toBe(200);
    game.run(0.2);
    // The player sets the device's time back.
    const time = vi.spyOn(clock, 'now').mockReturnValue(0);
    // The beat must count although the clock says 0, so the pause between beats can't hang on the
    // device's time.
    drum.onClick();
    time.mockRestore();
    expect([grown(), drum.bar.fill]).toEqual([400, popular.percent()]);
    popular.toMaxPopu();
    expect(drum.gauge.active).toBe(false);
    game.run(1);
    // While the crowd is there the drum is of no use: the growth still reads 400 and the gauge
    // stays hidden.
    drum.onClick();
    expect([grown(), drum.gauge.active]).toEqual([400, false]);
  });
});
