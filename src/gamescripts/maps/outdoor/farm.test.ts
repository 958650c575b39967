/*
 * Plays the farm's model against a simulated server and checks what the player would see. Each
 * test acts through gd.map.outDoor, lets the game run for a while, and then compares the plots and
 * workers with the server's account or with the events gathered in news. What is checked before a
 * run is the client's own guess; what is checked after it includes the server's answer.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventMapOutDoorId, EventWorkShopId, eEventMapOutDoor } from '#game/definitions/eventIds';
import { shakeEventType } from '#game/definitions/farmDefine';
import { GlobalMgr } from '#globals/GlobalMgr';
import { ModelGame } from '#tests/support/modelGame';
import { LandArea } from './LandArea';
import { eTaskCmd, type OutDoorNews } from './outdoorEvents';

const [field, orchard, pasture] = [1, 2, 4];
const firstPlot = 800010001;
const [wheat, carrots, appleTree] = [200010001, 200010002, 200020002];
const [wheatGrain, flour] = [300010001, 300050001];

let game: ModelGame;
let news: OutDoorNews[];

// Each test gets its own game and an empty news list. The listener comes after the game is made,
// so that it sits on the outDoor which that game uses.
beforeEach(() => {
  game = new ModelGame('mid');
  game.rate = 30;
  news = [];
  gd.map.outDoor.addEvent(EventMapOutDoorId, (told) => news.push(told), new Node('map').add(Component));
});

const land = (id = field) => gd.map.outDoor.getLandArea(id)!;
const plot = (id = firstPlot) => land().getBlock(id)!;
const told = (code: eEventMapOutDoor) => news.filter((entry) => entry.code === code);
/** What the field's worker was seen doing. */
const tasks = () =>
  news.flatMap((entry) => ('task' in entry && entry.task.landId === field ? [entry.task] : []));
/**
 * The same plot as plot() gives, but from the server's account, so the two sides can be compared.
 */
const serverPlot = (id = firstPlot) => game.account.farm.lands[field]!.plots[id]!;

describe('planting', () => {
  it('shows at once, and then as the server knows it', () => {
    // Takes whichever of the two seeds isn't growing there, since sending the present one asks for
    // nothing.
    const other = plot().cropid === wheat ? carrots : wheat;
    gd.map.outDoor.plots.sendPlatSeed(field, firstPlot, other);
    // Nothing has run yet, so this is the change made in advance. Only after the run is advance
    // false and the end time the server's.
    expect([plot().cropid, plot().advance]).toEqual([other, true]);
    game.run(1);
    expect([plot().cropid, plot().endTime, plot().advance]).toEqual([other, serverPlot().ripe, false]);
  });

  it('leaves what grows there when the server refuses', () => {
    // A copy, so that changes made in place to m_info can't alter what it is compared with.
    const before = { ...plot().m_info };
    for (const seed of [appleTree, 7]) gd.map.outDoor.plots.sendPlatSeed(field, firstPlot, seed);
    game.run(0.5);
    expect(plot().m_info).toEqual(before);
    expect(told(eEventMapOutDoor.FreshBlockInfo)).not.toEqual([]);
  });

  it('asks for nothing when the seed grows there already', () => {
    // Forgets earlier requests, so that the check below sees only what this planting causes.
    game.heard.length = 0;
    gd.map.outDoor.plots.sendPlatSeed(field, firstPlot, plot().cropid);
    game.run(0.5);
    expect(game.heard).not.toContain('C2s_Plant_seed');
    expect(GlobalMgr.showToast).toHaveBeenCalled();
  });
});

it('opens the places of animals as soon as the stars are there', () => {
  const opened = land(pasture).unlockBlockCount;
  // The field and the orchard are counted too, to show that stars alone open nothing there.
  const ground = [land().unlockBlockCount, land(orchard).unlockBlockCount];
  gd.debug.sendTestAddStar(2000);
  game.run(2);
  // At least four more places must have opened: from 2, a result of 6 passes and 5 doesn't.
  expect(land(pasture).unlockBlockCount).toBeGreaterThan(opened + 3);
  expect([land().unlockBlockCount, land(orchard).unlockBlockCount]).toEqual(ground);
});

describe('the harvest worker', () => {
  /** Until the worker has brought in what was ripe. */
  const letHarvest = () => {
    game.run(1);
    // Goes on in steps of 1 because the harvest starts only when the worker's rest is over. The
    // loop ends with the first task seen on the field.
    while (!tasks().length) game.run(1);
  };

  it('goes from plot to plot, which look ripe until then', () => {
    letHarvest();
    // A plot with tempInfo is one whose harvest the worker has still to show.
    const held = [...land().blocks.values()].filter(({ tempInfo }) => tempInfo);
    expect(held.length).toBeGreaterThan(2);
    expect(held.every(({ isCanHarvest }) => isCanHarvest)).toBe(true);
    // Allows 0.3 for each plot and 1 to spare: with 5 plots it runs for 2.5.
    game.run(0.3 * held.length + 1);
    // One AutoGain for each plot, then a single Reset, which the worker sends when no task is
    // left.
    expect(tasks().map(({ cmd }) => cmd)).toEqual([...held.map(() => eTaskCmd.AutoGain), eTaskCmd.Reset]);
  });

  it('leaves a plot to the player who taps it, and plants before harvesting on', () => {
    letHarvest();
    const { gainNpc } = land();
    const held = [...land().blocks.values()].filter(({ tempInfo }) => tempInfo);
    // The last plot, because the first has left the worker's list as soon as he began on it, and
    // clearTask would no longer find it.
    const last = held.at(-1)!;
    // The first call removes the task, so the second finds none and returns false without telling
    // the map again.
    expect([gainNpc.clearTask(last.id), gainNpc.clearTask(last.id)]).toEqual([true, false]);
    expect([last.isCanHarvest, told(eEventMapOutDoor.GainOperator).length]).toEqual([false, 1]);
    const other = plot().cropid === wheat ? carrots : wheat;
    const shown = tasks().length;
    gd.map.outDoor.plots.sendPlatSeed(field, firstPlot, other);
    game.run(0.4);
    // Plantings are taken before harvests, so this one comes next although the harvests were
    // queued earlier. It still waits for the harvest already being shown.
    expect(tasks()[shown]).toMatchObject({ cmd: eTaskCmd.Plant, blockId: firstPlot });
    gd.map.outDoor.freshOutdoorBlocks();
    // Refreshing all plots ends the pretence: none may go on looking ripe for a worker.
    expect([...land().blocks.values()].some(({ tempInfo }) => tempInfo)).toBe(false);
  });

  it('is known as soon as the roster knows him', () => {
    // The roster knows nobody for now, so both workers stay unknown and keep the cdTime of 9999
    // they start with.
    const look = vi.spyOn(gd.room.staffs, 'getRoleById').mockReturnValue(null);
    const area = new LandArea(field);
    area.setRoleIds(land().role_ids);
    const { gainNpc, sendNpc } = area;
    expect(gainNpc.skill.cdTime).toBe(9999);
    look.mockRestore();
    // An update asks the roster again for a worker who has a role but isn't known yet, and then
    // takes the rest from his skill.
    area.c_scheduleUpdate();
    expect([gainNpc.skill.cdTime, sendNpc.skill.cdTime]).toEqual([30, 60]);
  });

  it('goes on with the work when the line has broken, and the carrier with his way', () => {
    gd.map.outDoor.startWorkState();
    game.run(20);
    // The moment the present rest began. It would differ if the reconnection started the rest
    // again.
    const restSince = land().gainNpc.skill.lastTime;
    game.breakLine();
    game.run(8);
    expect(game.heard.filter((request) => request === 'C2s_Get_Map_OutDoor_info')).toHaveLength(2);
    // Read again after the break, so that the check holds for the workers the land has now.
    const { gainNpc, sendNpc } = land();
    expect([gainNpc.skill.lastTime, sendNpc.move.isMoving]).toEqual([restSince, true]);
  });
});

it('gives a free place back when the server refuses', () => {
  const { role_ids } = land();
  // Empties the first place on the client only; the server's list stays as it was, which is why it
  // refuses.
  land().role_ids = [0, role_ids[1]!];
  // The server has somebody there.
  expect(gd.map.outDoor.workers.npcUnlockWork(400030001)).toBe(true);
  // Nothing has run between the two calls, so this false comes from the client's own state and not
  // from the server's answer.
  expect(gd.map.outDoor.workers.npcUnlockWork(400030001)).toBe(false);
  game.run(0.5);
  expect(land().role_ids).toEqual(game.account.farm.lands[field]!.workers);
});

describe('the mill', () => {
  it('gets its material from the miller, who walks for it', () => {
    const { workshop } = gd.map.outDoor;
    expect(workshop.factory1.isHasWorkLine).toBe(true);
    const before = gd.bag.getItemNum(flour);
    game.run(120);
    // One event is told for each piece of the way, so a single walk can give several.
    expect(told(eEventMapOutDoor.FactoryNpcMove).length).toBeGreaterThan(10);
    expect(gd.bag.getItemNum(flour)).toBeGreaterThan(before);
  });

  it('calls when what it needs is nowhere', () => {
    // Empties the stores on the server's side only; the client learns of it through
    // sendGetOutDoorInfo below.
    for (const { store } of Object.values(game.account.farm.lands)) for (const id in store) delete store[id];
    // Removes earlier alerts, so that the one found at the end belongs to this order.
    gd.room.alerts.clearShakeEvent();
    gd.map.outDoor.sendGetOutDoorInfo();
    const heard = vi.fn();
    gd.map.outDoor.workshop.addEvent(EventWorkShopId, heard, new Node('window').add(Component));
    gd.map.outDoor.workshop.sendSetFactory([wheatGrain]);
    game.run(0.5);
    expect(heard).toHaveBeenCalledTimes(2);
    expect(gd.map.outDoor.workshop.factory1.isStoreLackMater).toBe(true);
    expect(gd.room.alerts.shakeEvent.map(({ type }) => type)).toContain(shakeEventType.fac_noMetar);
  });
});

it('begins anew for the next player', () => {
  // Kept because logging out puts another model in its place: the old one must be disabled, the
  // new one not yet initialised.
  const old = gd.map.outDoor;
  game.logOut();
  expect([old.enabled, gd.map.outDoor === old, gd.map.outDoor.isInit]).toEqual([false, false, false]);
});
