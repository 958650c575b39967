import { HostClass } from '#cfw/bridge/HostClass';
import { assets, type Bundle, Component, clock, keepAcrossScenes, type Node, Prefab } from '#engine';
import { answered, insist } from '#globals/insist';
import type { UILoading } from '#loading/UILoading';

/** Until the host's own launch picture has certainly been covered by the first frames of the game. */
const bootDelay = 100;

declare global {
  /** The one persistent root, once there is one. */
  var persistRoot: PersistRoot | undefined;
}
globalThis.persistRoot = undefined;

const loadBundle = (name: string): Promise<Bundle> => answered((done) => assets.loadBundle(name, done));

/** Stays when scenes change, with the loading screen and all windows that lie above everything. */
export class PersistRoot extends Component {
  /** The loading screen. */
  m_loading: Node | undefined;

  /** Where windows above everything hang. */
  get persisitNode(): Node {
    return this.node;
  }

  registPersistRoot(): void {
    keepAcrossScenes(this.node);
    globalThis.persistRoot = this;
    this.node.sortsByZ = true;
    this.node.index = 1000;
    clock.later(bootDelay, () => this.boot());
  }

  private get screen(): UILoading | undefined {
    const { m_loading } = this;
    return m_loading?.isValid ? (m_loading.getByName('UILoading') as UILoading) : undefined;
  }

  /** The player is back at the login. */
  showLoading(): void {
    this.screen?.reView();
  }

  /** Fades the loading screen out. */
  hideLoading(done?: () => void): void {
    this.screen?.fadeoutHide(done);
  }

  hideLuanchPage(): void {
    new HostClass('AppActivity').tell('hideLuanchPage');
  }

  /** Brings in the framework, then the loading screen, which does the rest. */
  private async boot(): Promise<void> {
    this.hideLuanchPage();
    await insist(() => loadBundle('resources'));
    const framework = await insist(() => loadBundle('aframework'));
    const { cfw, installDateFormat } = await insist(() => import('./startCode'));
    cfw.Logger.captureConsole();
    installDateFormat();
    void cfw.LocalMgr.instance;
    cfw.frameworkinit.initGameFrame();
    cfw.frameworkinit.errorHandle();
    framework.loadFolder(
      'prefabs',
      () => {},
      (_error, prefabs) => cfw.PoolMgr.instance.setCachePrefabs(prefabs),
    );
    await insist(() => loadBundle('globals'));
    const loading = await insist(() => loadBundle('loading'));
    const prefab = await insist(() =>
      answered<Prefab>((done) => loading.load('prefabs/UILoading', Prefab, done)),
    );
    if (this.m_loading) return;
    this.m_loading = prefab.create();
    this.node.append(this.m_loading);
  }
}
