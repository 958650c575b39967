// The whole game without a screen, on a phone, from its first scene on. The test turns the clock.
import { setTimeout as sleep } from 'node:timers/promises';
import {
  type AssetSource,
  assets,
  clock,
  EditBox,
  engine,
  type HttpAnswer,
  type HttpRequest,
  Label,
  ManualClock,
  type Node,
  type Services,
  useServices,
} from '#engine';
import { tap } from '#engine/headless/finger';
import { DiskAssets, HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { FetchHttp } from '#engine/services/fetchHttp';
import { MemoryStorage } from '#engine/services/memory';
import { servedFrom } from '#globals/buildSettings';
import { defaultChannel } from '#host/builds';
import type { ChatScreen } from '#host/ChatScreen';
import { askServer } from '#host/gameServer';
import type { Host } from '#host/Host';
import { Card } from '#host/Purchase';
import { surround } from '#host/surround';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { UILoading } from '#loading/UILoading';
import { bundleCode } from '#main/bundleCode';
import { showFirstScene } from '#main/FirstScene';

const frame = 1 / 30;

/** Somebody who watches every video to its end, and pays for everything. */
const viewer: ChatScreen = {
  size: { width: 360, height: 640 },
  coverArea: () => () => {},
  askForProfile: (_name, _picture, answered) => answered(true),
  showVideo(video) {
    video.onWatched = () => video.close();
    video.start();
  },
  hideVideo() {},
  showPurchase(purchase) {
    purchase.onEnd = () => purchase.close();
    purchase.pay(Card.good);
  },
  hidePurchase() {},
  offerUpdate() {},
  showEnd() {},
};

export interface Start {
  channel?: string;
  /** The developers' build, which plays in the developers' environment. */
  isDeveloper?: boolean;
  screen?: Partial<ChatScreen>;
  services?: Partial<Services>;
  /** Where the bundles come from, if not from the built game. */
  source?: AssetSource;
}

/** Starts the game, and gives what it runs in. `content` is the folder of a built game. */
export function launchGame(content: string, port: number, start: Start = {}): Host {
  const { channel = defaultChannel, isDeveloper = true, screen } = start;
  const address = new URL(`http://127.0.0.1:${port}/`);
  servedFrom(address);
  clock.use(new ManualClock(Date.now()));
  const storage = start.services?.storage ?? new MemoryStorage();
  const { host, system, isNative } = surround(channel, {
    isDeveloper,
    storage,
    screen: { ...viewer, ...screen },
    ask: askServer(address.origin, () => NetworkMgr.loginNet),
    picture: '',
  });
  const device = new HeadlessDevice(system, isNative);
  useServices(headlessServices({ device, http: new CountedHttp(), storage, ...start.services }));
  assets.useSource(start.source ?? new DiskAssets(`${content}/bundles`, bundleCode));
  showFirstScene();
  return host!;
}

/** The same, up to the login button. */
export async function startGame(content: string, port: number): Promise<void> {
  launchGame(content, port);
  await until(() => loginScreen()?.nLoginBtns.active);
}

/** The main scene is to be seen. */
export const isInGame = (): boolean => loginScreen()?.node.active === false;

const loginScreen = (): UILoading | null | undefined => globalThis.persistRoot?.m_loading?.get(UILoading);

/** Taps the login button, and waits until the main scene is to be seen. */
export async function enterGame(): Promise<void> {
  await until(() => loginScreen()?.nLoginBtns.active);
  loginScreen()!.onClickLoginYK();
  await until(isInGame);
}

/** The player closes the game: nothing more is heard of it. */
export function quitGame(): void {
  NetworkMgr.loginNet.resetstyle();
  NetworkMgr.gameNet.resetstyle();
}

/** Requests and downloads that aren't over yet. */
let asked = 0;

class CountedHttp extends FetchHttp {
  override send(request: HttpRequest, done: (answer: HttpAnswer) => void): () => void {
    asked += 1;
    return super.send(request, (answer) => {
      asked -= 1;
      done(answer);
    });
  }

  override download(...[url, progress, done]: Parameters<FetchHttp['download']>): () => void {
    asked += 1;
    return super.download(url, progress, (bytes) => {
      asked -= 1;
      done(bytes);
    });
  }
}

/** What is on the wire takes real time, and the game doesn't wait for ever. */
function isWaiting(): boolean {
  const { gameNet } = NetworkMgr;
  return asked > 0 || gameNet._bSendHartBeat || (gameNet._socket !== null && !gameNet.isPlaying());
}

/** Real seconds after which nothing will come any more, also on a busy machine. */
const patience = 90;

/**
 * Lets the game run until something holds: as fast as it goes, but no faster than the real clock while it waits for the
 * wire, or its own patience would end before a busy server's answer.
 */
export async function until(holds: () => unknown): Promise<void> {
  const began = performance.now();
  while (!holds()) {
    if (performance.now() - began > patience * 1000) throw new Error(`It didn't come true: ${holds}`);
    const before = performance.now();
    const waits = isWaiting();
    await sleep(waits ? 5 : 0);
    engine.tick(waits ? Math.min((performance.now() - before) / 1000, frame) : frame);
  }
}

/** Lets some of the game's time pass. */
export async function pass(seconds: number): Promise<void> {
  const end = clock.now() + seconds * 1000;
  await until(() => clock.now() >= end);
}

// The player's eyes and hands

/** Whether a text is to be seen. */
export const sees = (text: string): boolean =>
  engine.root.getAll(Label).some(({ node, text: own }) => node.isRunning && own.includes(text));

/** The node of the name that lies above all others. */
function topmost(name: string, root: Node = engine.root): Node | undefined {
  const below = root.children.filter(({ active }) => active).map((child) => topmost(name, child));
  return below.findLast((node) => node !== undefined) ?? (root.name === name ? root : undefined);
}

/** Waits for a button, and presses it once its window has popped in. */
export async function press(name: string): Promise<void> {
  await until(() => topmost(name));
  await pass(0.5);
  tap(topmost(name)!.worldPosition);
  await pass(0.1);
}

export function write(name: string, text: string): void {
  topmost(name)!.get(EditBox)!.text = text;
}
