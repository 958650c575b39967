import { useHost } from '#cfw/bridge/HostBridge';
import { CusNative } from '#cfw/CusNative';
import { Env } from '#cfw/Env';
import { LocalMgr } from '#cfw/LocalMgr';
import { assets, clock, ManualClock, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { MemoryStorage } from '#engine/services/memory';
import { builds } from '#host/builds';
import type { AskServer } from '#host/gameServer';
import { Phone } from '#host/Phone';
import type { PhoneScreen } from '#host/PhoneScreen';
import type { Purchase } from '#host/Purchase';
import type { Video } from '#host/Video';
import { PlatCore } from '#platform/PlatCore';
import type { PlatformInfo } from '#platform/PlatformInfo';

/** A phone that the test looks at, with a game on it that has just got its adapter. Its time stands still. */
export class TestPhone implements PhoneScreen {
  readonly time = new ManualClock();
  readonly phone: Phone;
  /** What plays now. */
  video: Video | undefined;
  /** The store's sheet. */
  purchase: Purchase | undefined;
  readonly notices: string[] = [];
  platform!: PlatformInfo;
  private readonly settings = new MemoryStorage();

  constructor(channel = 'tarko', ask: AskServer = (_path, _fields, done) => done({ transId: 'a proof' })) {
    const build = builds[channel]!;
    const storage = new MemoryStorage();
    this.phone = new Phone({ channel, build, isDeveloper: false, storage, screen: this, ask });
    this.restart();
  }

  /** The game starts once more, and finds what it has kept. */
  restart(): void {
    clock.use(this.time);
    useServices(headlessServices({ device: new HeadlessDevice('Android', true), storage: this.settings }));
    useHost(this.phone);
    startAdapter();
    this.platform = PlatCore.instance.platform;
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
