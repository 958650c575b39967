// The built game in a real browser, from the page's first picture to the main scene.
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { RunningServer } from '#server/createServer';
import { launchBrowser, openTab } from '#tests/support/chromium';
import { builtGame } from '#tests/support/content';
import { enterGame, tapNode } from '#tests/support/finger';
import { startServer, storedAccount } from '#tests/support/server';

const size = { width: 720, height: 1280 };
/** The place of the first table. */
const tableOne = 20001;
let server: RunningServer;
let browser: Browser;
let tab: Page;
/**
 * Grows through the whole run and is never emptied, so a fault in one test also fails the later
 * ones that look here. Only the first tab reports to it; the tabs opened further down have no
 * listeners.
 */
const faults: string[] = [];

beforeAll(async () => {
  server = await startServer({ pageFolder: await builtGame() });
  browser = await launchBrowser();
  tab = await openTab(browser, size.width, size.height);
  tab.on('pageerror', (error) => faults.push(error.message));
  tab.on('console', (message) => {
    // The browser also writes a file that fails to load to the console as an error, so a missing
    // file counts as a fault too.
    if (message.type() === 'error') faults.push(message.text());
  });
});
afterAll(async () => {
  await browser?.close();
  await server?.close();
});

/** Waits for something of the loading screen, whose component is `it`. */
const until = (expression: string) =>
  tab.waitForFunction(`(() => {
    const it = globalThis.persistRoot?.m_loading?.getByName('UILoading');
    return it && (${expression});
  })()`);

/** Kilobytes of script that have come over the wire. */
const scripts = (): Promise<number> =>
  tab.evaluate(`performance.getEntriesByType('resource')
    .filter(({ name }) => name.endsWith('.js'))
    .reduce((sum, { transferSize }) => sum + transferSize, 0) / 1024`);

/** What the page's models say of purse and bag is what the server has stored. */
async function compare(): Promise<void> {
  // The rank data is cleared before it is asked for, because old data would end the wait at once.
  // The check then runs every 20 milliseconds until an answer has filled it, and only then are
  // purse and bag read. evaluate waits for the promise, so held is the finished list.
  const held = await tab.evaluate(`new Promise((done) => {
    const { player, bag, rank } = w_gd;
    rank._m_rankData = null;
    rank.sendGetRank();
    const check = () => {
      if (!rank.m_rankData) return setTimeout(check, 20);
      const goods = [...bag.bagDataMap_byID.keys()].map((id) => [id, bag.getItemNum(id)]);
      done([player.gold, player.diamond, player.stars, Object.fromEntries(goods)]);
    };
    check();
  })`);
  // Read after the page has answered, so that the server's side is not older than what the page
  // was told.
  const { player, bag } = storedAccount(server);
  // Object.fromEntries turns the ids into text keys on both sides, so number ids in the page's map
  // still match the stored ones.
  const goods = Object.entries(bag.goods).map(([id, { num }]) => [id, num]);
  expect(held).toEqual([player.gold, player.diamond, player.stars, Object.fromEntries(goods)]);
}

it('is entered with one tap', async () => {
  await tab.goto(`http://127.0.0.1:${server.port}/`);
  // What comes before the loading screen; the models, which grow with the game, come while it is up.
  await until('true');
  // Has to be measured before enterGame, since entering brings further scripts that would be added
  // to the sum.
  expect(await scripts()).toBeLessThan(280);
  await enterGame(tab);
  expect(faults).toEqual([]);
});

/** Middle of what the story or Grandpa's finger wants to be tapped, from the upper left corner of the page. */
const wantedTap = `(() => {
  const find = (node, name) => {
    if (!node.active) return undefined;
    if (node.name === name) return node;
    for (const child of node.children) {
      const found = find(child, name);
      if (found) return found;
    }
  };
  let stage = persistRoot.node;
  while (stage.parent) stage = stage.parent;
  const story = find(stage, 'UIPlot');
  const target = story ? find(story, 'btn_next') : (find(stage, 'btn_shengyu') ?? find(stage, 'btnMask'));
  if (!target) return null;
  const { x, y, width, height } = target.worldBounds;
  return { x: x + width / 2, y: innerHeight - y - height / 2 };
})()`;

it('leads a new player by taps alone from the story to the first table', async () => {
  // Ends 30 seconds before the test's own limit of 120, so that a player who is stuck is reported
  // with the guide's step and not as a bare timeout.
  const deadline = Date.now() + 90_000;
  while ((await tab.evaluate('w_gd.player.stars')) === 0) {
    if (Date.now() > deadline) throw new Error(`stuck at ${await tab.evaluate('w_gd.guide.curGuideStep')}`);
    // Null while nothing wants a tap, for example while a window is still opening; the loop then
    // only waits and asks again.
    const place = (await tab.evaluate(wantedTap)) as { x: number; y: number } | null;
    // wantedTap has already turned y round: a button with y 100 and height 60 in a window 1280
    // high gives 1280 - 100 - 30 = 1150. It must not be turned again here.
    if (place) await tab.mouse.click(place.x, place.y, { delay: 40 });
    await tab.waitForTimeout(250);
  }
  // The page's stars ended the loop; the table is looked up in the server's store, so both sides
  // are checked.
  expect(storedAccount(server).facilities[tableOne]?.level).toBe(1);
  expect(faults).toEqual([]);
}, 120_000);

it('holds what the server holds, after gifts, refusals, a lost connection and a log-out', async () => {
  await compare();
  const before = await tab.evaluate('w_gd.player.gold');
  // The same code twice and then another, without a wait between them: whatever the server grants
  // or refuses, the page has to agree with it afterwards.
  await tab.evaluate(`for (const code of ['SPRUCE', 'SPRUCE', 'NOTHING']) w_gd.bag.sendExchangeCode(code)`);
  await compare();
  expect(await tab.evaluate('w_gd.player.gold')).toBeGreaterThan(before as number);

  // Both calls run in one go, so the page can't deal with an answer to the lottery before its
  // connection is closed. The comparison below shows whether the two sides still agree after that.
  await tab.evaluate(`w_gd.player.lotteries.sendLotteryStart(); w_net.gameNet.close()`);
  await tab.waitForFunction('w_net.gameNet.isPlaying()');
  await compare();

  // The server says that it closes: the game goes back to the login.
  await tab.evaluate('w_gd.serverCenter.netDealBufferMessages({ cmd: 35, data: {} })');
  await enterGame(tab);
  await compare();
  expect(faults).toEqual([]);
});

// Each row holds a name for the title, a script that takes something away from the browser, and a
// wait for what the player must see in spite of it.
it.each([
  [
    'keeps nothing',
    `for (const store of ['localStorage', 'indexedDB'])
       Object.defineProperty(window, store, { get() { throw new DOMException('denied') } })`,
    () => until('it.nLoginBtns.active'),
  ],
  [
    'draws nothing',
    'HTMLCanvasElement.prototype.getContext = () => null',
    () => tab.waitForSelector('text=WebGL'),
  ],
  ['is too old', 'delete window.createImageBitmap', () => tab.waitForSelector('text=Please update it')],
])('meets a browser that %s', async (_kind, limit, ready) => {
  // An init script stays with its tab for every later page load, so each limit gets a tab of its
  // own.
  await tab.close();
  tab = await openTab(browser, size.width, size.height);
  // Has to be added before goto: it runs ahead of the page's own scripts, which must already meet
  // the limited browser.
  await tab.addInitScript(limit);
  await tab.goto(`http://127.0.0.1:${server.port}/`);
  await ready();
});

describe('a server that hands out files', () => {
  // The part after the dash may be any word characters, so the pattern holds when a build gives
  // the file another name.
  const story = /\/plot-\w+\.js$/;

  // Routes go with the tab they were set on, so what one test refuses does not reach the next.
  beforeEach(async () => {
    await tab.close();
    tab = await openTab(browser, size.width, size.height);
  });

  const enter = async (): Promise<void> => {
    await tab.goto(`http://127.0.0.1:${server.port}/`);
    // The loading screen comes up before its buttons do, so the tap has to wait for them.
    await until('it.nLoginBtns.active');
    await enterGame(tab);
  };
  // The expression gives null until there is something to tap, and waitForFunction asks again
  // until it gives a place.
  const seesStory = () => tab.waitForFunction(`(${wantedTap})`);

  it('may refuse the scripts of the page and of a window at first, and the font', async () => {
    for (const file of [/\/page-\w+\.js$/, story, /\.woff2$/]) {
      let end = 0;
      await tab.route(file, (route) => {
        // The two seconds start with the first request for each file and are set only once. If
        // that comes at second 5, a second try at 6.5 is refused as well, and one at 7.1 gets
        // through.
        end ||= Date.now() + 2000;
        return Date.now() < end ? route.abort() : route.continue();
      });
    }
    await enter();
    await seesStory();
    await tab.waitForFunction(`document.fonts.check('20px "Spruce Round"', 'Spruce')`);
  });

  it('may have newer ones, with which the player may start again', async () => {
    // Here the server answers that the file is gone, which differs from the test above, where the
    // connection breaks and a later try helps.
    await tab.route(story, (route) => route.fulfill({ status: 404 }));
    await enter();
    // The wait begins before the tap, as the tap is what sets off the reload.
    const reloaded = tab.waitForEvent('load');
    await tapNode(tab, 'btnSure');
    // Taken away while the page reloads; otherwise the new page would be refused its story as
    // well.
    await tab.unroute(story);
    await reloaded;
    // Nobody taps the login this time: after the restart the page has to reach the story by
    // itself.
    await until('true');
    await seesStory();
  });

  it('may have newer panels for the phone, which the player hears when buying', async () => {
    await enter();
    // Set only after entering, so that the game starts as usual and the first request for the
    // panels is the one that fails.
    await tab.route(/\/panels-\w+\.js$/, (route) => route.fulfill({ status: 404 }));
    await tab.evaluate('w_gd.fee.startPurchasePay(1)');
    const reloaded = tab.waitForEvent('load');
    await tapNode(tab, 'btnSure');
    await reloaded;
  });
});
