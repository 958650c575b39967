// Where "Go" leads: to a window, or to what the player came for, in reach of a finger.
import { setTimeout as sleep } from 'node:timers/promises';
import { beforeAll, expect, it, vi } from 'vitest';
import { seedKind } from '#content/tables/farm/seeds';
import { tables } from '#content/tables/index';
import { eJumpType as jump } from '#content/tables/jumps';
import { engine, type Node } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { CounterUI } from '#game/restaurant/views/dining/CounterUI';
import { FoodTableUI } from '#game/restaurant/views/dining/FoodTableUI';
import { GuestTableUI } from '#game/restaurant/views/dining/GuestTableUI';
import { LinkEnterUI } from '#game/restaurant/views/entrances/LinkEnterUI';
import { XXEnterUI } from '#game/restaurant/views/entrances/XXEnterUI';
import { DrumUI } from '#game/restaurant/views/services/DrumUI';
import { ResearcherUI } from '#game/restaurant/views/staff/ResearcherUI';
import { developer, TestGame } from '#server/rules/fixture';
import type { Account } from '#server/rules/index';
import { builtContent } from './support/content';
import { seen } from './support/newcomer';
import { enterMainScene, loadGame } from './support/newGame';
import type { RulesGame } from './support/rulesGame';
import { reachable } from './support/stroller';

// Follows the "Go" targets from several content tables in a running game and collects the ones
// that lead nowhere. Table rows become signposts, duplicates are merged, and each one is handed to
// Navigation; then the game is stepped until a window is open, a node listed in the sights can be
// reached, or the trader's toast has been shown. Content must be loaded before a scene is entered.
// One game serves all signposts of a case, so each round clears up before the next one starts.
beforeAll(async () => loadGame(await builtContent('signposts')));

/**
 * Gives back a function, not a list: the sights are set up when no scene exists yet, and the
 * blocks are looked up afresh at each call.
 */
const plots = (kind: number) => () =>
  MapActiveCtr.stBlocks
    .filter(({ blockId }) => tables.grid.get(blockId)?.seedType === kind)
    .map(({ btnClick }) => btnClick.node);
/**
 * Deferred like the plots. Both conditions must hold, so with 50001 as the meant pid a usable
 * table of pid 20001 is left out.
 */
const tablesWhere = (isMeant: (pid: number) => boolean) => () =>
  engine.root
    .getAll(GuestTableUI)
    .filter(({ cave }) => cave.checkCanUse() && isMeant(cave.pid))
    .map(({ pickMoneyBtn }) => pickMoneyBtn.node);

const counter = () => engine.root.getAll(CounterUI).map(({ shakeClick }) => shakeClick.node);

/** What the player comes for who is brought to a place. Every other way opens a window. */
const sights: Partial<Record<number, () => (Node | undefined)[]>> = {
  [jump.MapHall]: tablesWhere(() => true),
  // Money comes with the guests.
  [jump.MapGetMoney]: () => [...tablesWhere(() => true)(), ...counter()],
  [jump.MapTaoCanTable]: tablesWhere((pid) => pid === 50001),
  [jump.MapHouGuo]: tablesWhere((pid) => pid === 40001),
  [jump.MapDrink]: tablesWhere((pid) => pid === 260001),
  [jump.MapReception]: counter,
  [jump.MapServe]: () =>
    engine.root.getAll(FoodTableUI).map(({ sendFoodBtn: { node } }) => {
      // As if something were ready.
      node.active = true;
      return node;
    }),
  [jump.MapDrum]: () => engine.root.getAll(DrumUI).map(({ clickBtn }) => clickBtn.node),
  [jump.MapResearch]: () => engine.root.getAll(ResearcherUI).map(({ clickBtn }) => clickBtn.node),
  [jump.GameXXL]: () => engine.root.getAll(XXEnterUI).map(({ clickBtn }) => clickBtn.node),
  [jump.GameLink]: () => engine.root.getAll(LinkEnterUI).map(({ clickBtn }) => clickBtn.node),
  // As long as roleHCDXG is unset the list holds undefined, which isOfUse skips before it asks
  // whether a node is reachable.
  [jump.GameHC]: () => [MapActiveCtr.roleHCDXG?.btn.node],
  [jump.MapVeg]: plots(seedKind.field),
  [jump.MapVine]: plots(seedKind.vine),
  [jump.MapGuoShu]: plots(seedKind.fruitTree),
  [jump.MapGuoDi]: plots(seedKind.fruitField),
  [jump.MapGuoTeng]: plots(seedKind.fruitVine),
  [jump.MapFish]: () => [MapActiveCtr.fishPond?.clickRect.node],
  [jump.MapPasture]: () => [MapActiveCtr.farm?.clickRect.node],
  [jump.MapWareHouseVeg]: () => [MapActiveCtr.getWareHouse(1)?.clickRect.node],
  [jump.MapProcess]: () => [MapActiveCtr.factory?.clickRect.node],
};

/** Has the stars of everything, and three tables. */
function beginner(): Account {
  // Two separate games are made: the new one supplies the account that is returned, the full one
  // only lends its guide, stars and main tasks.
  const [{ account }, { account: full }] = (['new', 'full'] as const).map(
    (profile) => new TestGame(profile, {}, undefined, developer),
  ) as [TestGame, TestGame];
  account.player.guide = full.player.guide;
  account.player.stars = full.player.stars;
  account.mainTasks = full.mainTasks;
  for (const pid of [20001, 20002, 20003]) {
    // The first row whose position equals the pid supplies the design. A pid without such a row
    // would end the test here with a TypeError.
    const { id } = tables.facility_0.rows.find(({ position }) => position === pid)!;
    account.facilities[pid] = { level: 1, design: id, used: 0, staff: [] };
  }
  return account;
}

interface Signpost {
  go: number;
  /** What a list should point at. */
  label?: number;
}

const { task, dailyTask, module, adsicon, seed, product_1 } = tables;
/**
 * Only the target is kept, so these signposts carry no label and an open window is enough for
 * them.
 */
const always: Signpost[] = [module, dailyTask, adsicon, seed, product_1].flatMap(({ rows }) =>
  rows.map(({ go }) => ({ go })),
);

/** Real milliseconds after which no window will come any more, also on a busy machine. */
const patience = 10_000;
const traderIsAway = 'MerchantExchange010';

/** Lets some of the game's time pass, and what is being loaded arrive. */
async function pass(game: RulesGame): Promise<void> {
  // The real pause gives pending promises and timers a turn; the step after it moves the game's
  // own clock by 0.25.
  await sleep(1);
  game.run(0.25);
}

/** Follows a way until it was worth it; tells if it wasn't. */
async function isOfUse(game: RulesGame, { go, label = 0 }: Signpost): Promise<boolean> {
  const { firstMutex } = NodeMgr.instance;
  const toasts = vi.spyOn(PublicTool, 'showGameToast').mockReturnValue();
  const began = performance.now();
  Navigation.inst.JumpTo(go, label, label > 0);
  while (performance.now() - began < patience) {
    await pass(game);
    if (toasts.mock.calls.some(([text]) => text === traderIsAway)) return true;
    const isOpen = firstMutex.curPanel?.isValid;
    // With a label the window alone doesn't count: UIImportShow has to be seen as well.
    if (isOpen && (label === 0 || seen('UIImportShow'))) return true;
    // A sight counts only with no window open and the camera at rest, since its place on the
    // screen still changes during the move.
    const isThere = !isOpen && !NodeMgr.instance.cameraMgr?.tweenMoving;
    // A target without an entry in the sights gives undefined here, so only a window or the toast
    // can satisfy it.
    if (isThere && sights[go]?.().some((node) => node && reachable(node))) return true;
  }
  return false;
}

it.each<[string, () => RulesGame, Signpost[]]>([
  ['a beginner', () => enterMainScene('new', beginner()), [...task.rows, ...always]],
  ['a player who has everything', () => enterMainScene('full'), always],
])(
  'every "Go" leads %s to what can be tapped, or to what is missing for it',
  async (_who, enter, signposts) => {
    vi.spyOn(console, 'log').mockReturnValue();
    const game = enter();
    const lost: Signpost[] = [];
    // The key joins target and label: two rows with target 5 and no label both become "5 0" and
    // are followed once.
    const known = new Map(signposts.map(({ go, label = 0 }) => [`${go} ${label}`, { go, label }]));
    for (const signpost of known.values()) {
      if (!(await isOfUse(game, signpost))) lost.push(signpost);
      // The finger goes with the window that it points into.
      NodeMgr.instance.firstMutex.hideMutextNode();
      await pass(game);
    }
    // Failures are gathered and compared at the end, so one run names all lost signposts.
    expect(lost).toEqual([]);
    expect(game.server.problems).toEqual([]);
  },
);
