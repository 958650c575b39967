/*
 * Chooses the platform adapter once the loading screen asks for it, and holds it for the rest of
 * the game. On a phone the channel name picks a class from a table; elsewhere WeChat gets its own
 * adapter and other pages the plain web one. The new adapter is stored and then bound to the
 * host's callbacks. Loading the module also publishes the holder class globally.
 */
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { wechat } from '#cfw/bridge/wechat';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import { services } from '#engine';
import { GooglePlay } from './channels/GooglePlay';
import { HaoYouKuaiBao } from './channels/HaoYouKuaiBao';
import { NativeGoogleQemb } from './channels/NativeGoogleQemb';
import { NativeQemb } from './channels/NativeQemb';
import { NativeTarko } from './channels/NativeTarko';
import { NativeVelmo } from './channels/NativeVelmo';
import { SGWebmobile } from './channels/SGWebmobile';
import { TaptapGoogle } from './channels/TaptapGoogle';
import { TaptapMainLand } from './channels/TaptapMainLand';
import { TaptapQemb } from './channels/TaptapQemb';
import { TestPreview } from './channels/TestPreview';
import type { PlatformInfo } from './PlatformInfo';
import { SGWechatGame } from './wechat/SGWechatGame';

const { PlatName } = Define;

/**
 * SGWechatGame has no entry because `setPlatform` picks it without a channel name.
 */
const adapters: Record<string, new () => PlatformInfo> = {
  [PlatName.GooglePlay]: GooglePlay,
  [PlatName.Tarko]: NativeTarko,
  [PlatName.Velmo]: NativeVelmo,
  [PlatName.Qemb]: NativeQemb,
  [PlatName.QembGoogle]: NativeGoogleQemb,
  [PlatName.Taptap_M]: TaptapMainLand,
  [PlatName.Taptap_Zorp]: TaptapQemb,
  [PlatName.Taptap_G]: TaptapGoogle,
  [PlatName.HaoYkb]: HaoYouKuaiBao,
  [PlatName.CommonWeb]: SGWebmobile,
  [PlatName.Preview]: TestPreview,
};

/** Holds the adapter of the build channel that runs. */
export class PlatCore extends BaseNoOnLoadMgr {
  static _ins: PlatCore | undefined;

  static get instance(): PlatCore {
    PlatCore._ins ??= new PlatCore();
    return PlatCore._ins;
  }

  /** There is none before `setPlatform`. */
  platform!: PlatformInfo;

  /** Takes the adapter of this build. The loading screen's, once. */
  setPlatform(): void {
    // The device is asked first, so the channel name is read on phones alone.
    if (services.device.isNative) this.use(adapterOf(CusNative.platname()));
    else if (wechat()) this.use(SGWechatGame);
    else this.setTsbWebPlatform();
  }

  setTsbWebPlatform(): void {
    this.use(SGWebmobile);
  }

  private use(Adapter: new () => PlatformInfo): void {
    this.platform = new Adapter();
    // The adapter is bound after it is stored, so code that runs during the binding already finds
    // it in `platform`.
    this.platform.bindEvents();
  }
}

function adapterOf(channel: string): new () => PlatformInfo {
  Logger.d('当前渠道: ', channel);
  // An unlisted name such as "moon" gives undefined here; it is logged as an error, and the game
  // goes on as a plain page.
  const Adapter = adapters[channel];
  if (!Adapter) Logger.e('未知渠道: ', channel);
  return Adapter ?? SGWebmobile;
}

/** The holder for code of every bundle. */
export const cpt = { PlatCore };

declare global {
  /** For code that is there before the bundle "aplatform". */
  var w_cpt: typeof cpt | undefined;
}
// Both global names share one object, so it makes no difference through which of them a caller
// reaches PlatCore.
Object.assign(globalThis, { cpt, w_cpt: cpt });
