import { CusNative } from '#cfw/CusNative';
import { Env } from '#cfw/Env';
import { LocalMgr } from '#cfw/LocalMgr';
import { assets, clock, ManualClock, type Rect, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { MemoryStorage } from '#engine/services/memory';
import type { ChatScreen } from '#host/ChatScreen';
import type { AskServer } from '#host/gameServer';
import type { Host } from '#host/Host';
import type { Purchase } from '#host/Purchase';
import { surround } from '#host/surround';
import type { Video } from '#host/Video';
import { PlatCore } from '#platform/PlatCore';
import type { PlatformInfo } from '#platform/PlatformInfo';

/**
 * A phone that the test looks at, with a game on it that has just got its adapter: by itself, or in the chat application.
 * Its time stands still.
 */
export class TestPhone implements ChatScreen {
  readonly time = new ManualClock();
  readonly size = { width: 360, height: 640 };
  host!: Host;
  /** What plays now. */
  video: Video | undefined;
  /** The store's sheet. */
  purchase: Purchase | undefined;
  readonly notices: string[] = [];
  /** What lies unseen over the game. */
  area: (Rect & { tap: () => void }) | undefined;
  /** Answers every question whether the game may know name and picture. */
  tellsProfile = true;
  platform!: PlatformInfo;
  private readonly settings = new MemoryStorage();
  private readonly storage = new MemoryStorage();

  constructor(
    private readonly channel = 'tarko',
    private readonly ask: AskServer = (_path, _fields, done) => done({ transId: 'a proof' }),
  ) {
    this.restart();
  }

  /** The game starts once more, and finds what it has kept. */
  restart(): void {
    clock.use(this.time);
    const { channel, storage, ask } = this;
    const picture = 'https://pictures/owner.png';
    const around = surround(channel, { isDeveloper: false, storage, screen: this, ask, picture });
    this.host = around.host!;
    const device = new HeadlessDevice(around.system, around.isNative);
    useServices(headlessServices({ device, storage: this.settings }));
    startAdapter();
    this.platform = PlatCore.instance.platform;
  }

  coverArea(area: Rect, tap: () => void): () => void {
    this.area = { ...area, tap };
    return () => {
      this.area = undefined;
    };
  }

  askForProfile(_name: string, _picture: string, answered: (isAllowed: boolean) => void): void {
    answered(this.tellsProfile);
  }

  showVideo(video: Video): void {
    this.video = video;
    video.start();
  }

  hideVideo(): void {
    this.video = undefined;
  }

  showPurchase(purchase: Purchase): void {
    this.purchase = purchase;
  }

  hidePurchase(): void {
    this.purchase = undefined;
  }

  offerUpdate(): void {
    this.notices.push('update');
  }

  showEnd(): void {
    this.notices.push('end');
  }

  /** What a callback has got once phone and game have had their time, call by call. */
  async answers(ask: (callback: (...answer: any[]) => void) => void): Promise<unknown[][]> {
    const calls: unknown[][] = [];
    ask((...answer) => calls.push(answer));
    await this.pass(0);
    return calls;
  }

  async pass(seconds: number): Promise<void> {
    this.time.advance(seconds * 1000 + 1);
    await settled();
  }
}

/** The adapter of a game that starts on whatever device the services are for. */
export function startAdapter(): void {
  Env.isDebug = false;
  assets.useSource(new FakeAssets());
  LocalMgr._ins = undefined;
  CusNative._platname = undefined;
  PlatCore.instance.setPlatform();
}
