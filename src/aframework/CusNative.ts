import { services } from '#engine/services/services';
import { onHostCall } from '#host/bridge/callbacks';
import { callHost, type HostValue } from '#host/bridge/HostBridge';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { RwDownloadApk } from './RwDownloadApk';

const { PlatName, Channel, SDKName, EnvType, EVENTS } = Define;

/** Classes of the phone's application. */
const device = 'CusNative';
const activity = 'AppActivity';
const adActions = 'GDTActionManager';

/** Descriptors of the methods that are called here. */
const givesText = '()Ljava/lang/String;';
const givesNumber = '()I';
const givesNothing = '()V';
const takesText = '(Ljava/lang/String;)V';

const mainlandPlats: readonly string[] = [
  PlatName.CommonWeb,
  PlatName.Taptap_M,
  PlatName.Taptap_Zorp,
  PlatName.HaoYkb,
  PlatName.Qemb,
];

/** The phone that the game runs on. Elsewhere each question has a fixed answer: that of the test channel. */
export class CusNative {
  /** The build channel, once it has been asked for. */
  static _platname: string | undefined;
  static #package = new RwDownloadApk((path) => CusNative.intallApk(path));

  static isIOS(): boolean {
    return services.device.system === 'iOS';
  }

  static isAndroid(): boolean {
    return services.device.system === 'Android';
  }

  /** The build channel. It never changes while the game runs. */
  static platname(): string {
    CusNative._platname ??= String(ask(device, 'platname', givesText, PlatName.CommonWeb));
    return CusNative._platname;
  }

  /** The entry of the server list that the build uses. */
  static channel(): string {
    return String(ask(device, 'channel', givesText, Channel.DevTest));
  }

  static sdkName(): string {
    return String(ask(device, 'sdkName', givesText, SDKName.Test));
  }

  static isDebug(): boolean {
    return ask(device, 'isDebug', givesNumber, 0) === 1;
  }

  static envValue(): Define.EnvType {
    return Number(ask(device, 'envValue', givesNumber, EnvType.Pro));
  }

  /** The device's id. */
  static getIMEI(): string {
    return String(ask(device, 'getIMEI', givesText, ''));
  }

  static exitApp(): void {
    tell(device, 'exitApp');
  }

  static startNativeThreadListener(): void {
    tell(activity, 'startNativeThreadListener');
  }

  /** Takes away the picture that the phone shows until the game has something to show. */
  static hideLuanchPage(): void {
    tell(activity, 'hideLuanchPage');
  }

  /** The answer comes as `AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT`. */
  static checkAndRequestPermission(): void {
    tell(activity, 'checkAndRequestPermission');
  }

  static requestPermissionLocatin(): void {
    tell(activity, 'requestPermisstionLocation');
  }

  static hideNavigateBar(): void {
    tell(device, 'hideNavigateBar');
  }

  static startApp(): void {
    if (CusNative.isQemb() || CusNative.isTaptapQemb()) tell(adActions, 'startApp');
  }

  static initSdkApp(): void {
    if (CusNative.isQemb() || CusNative.isTaptapQemb()) tell(adActions, 'initSdkApp');
  }

  /** Installs an application package from the game's files. */
  static intallApk(path: string): void {
    if (CusNative.isAndroid()) callHost(device, 'installApk', takesText, path);
  }

  static isTestweb(): boolean {
    return CusNative.platname() === PlatName.CommonWeb;
  }
  static isPreview(): boolean {
    return CusNative.platname() === PlatName.Preview;
  }
  static isGoogleShop(): boolean {
    return CusNative.platname() === PlatName.GooglePlay;
  }
  static isTaptapGoogle(): boolean {
    return CusNative.platname() === PlatName.Taptap_G;
  }
  static isTaptapMainland(): boolean {
    return CusNative.platname() === PlatName.Taptap_M;
  }
  static isTaptapQemb(): boolean {
    return CusNative.platname() === PlatName.Taptap_Zorp;
  }
  static isHaoykb(): boolean {
    return CusNative.platname() === PlatName.HaoYkb;
  }
  static isTarko(): boolean {
    return CusNative.platname() === PlatName.Tarko;
  }
  static isVelmo(): boolean {
    return CusNative.platname() === PlatName.Velmo;
  }
  static isGoogleQemb(): boolean {
    return CusNative.platname() === PlatName.QembGoogle;
  }
  static isQemb(): boolean {
    return CusNative.platname() === PlatName.Qemb;
  }

  static isMainland(): boolean {
    return mainlandPlats.includes(CusNative.platname());
  }

  /** Opens a web page outside the game. */
  static openWebUrl(address: string): void {
    if (/^https?:\/\//i.test(address)) services.device.openAddress(address);
  }

  /** Downloads an application package and installs it; `APKUPDATE_UPDATE` tells how it goes. */
  static dowloadApkUrl(address: string): void {
    if (CusNative.isAndroid()) CusNative.#package.startTask(address);
  }
}

function ask(className: string, method: string, descriptor: string, elsewhere: HostValue): HostValue {
  return CusNative.isAndroid() ? (callHost(className, method, descriptor) ?? elsewhere) : elsewhere;
}

function tell(className: string, method: string): void {
  if (CusNative.isAndroid()) callHost(className, method, givesNothing);
}

onHostCall('native_checkAndRequestPermission', () => {
  console.log('授权结果：');
  EventCenter.instance.emit(EVENTS.AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT);
});
