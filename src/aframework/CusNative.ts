import { services } from '#engine/services/services';
import { onHostCall } from './bridge/callbacks';
import { HostClass } from './bridge/HostClass';
import { CryptoUtils } from './CryptoUtils';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { RwDownloadApk } from './RwDownloadApk';

const { PlatName, Channel, SDKName, EnvType, EVENTS } = Define;

const device = new HostClass('CusNative');
const activity = new HostClass('AppActivity');
const adActions = new HostClass('GDTActionManager');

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
  private static package = new RwDownloadApk((path) => CusNative.intallApk(path));

  static isIOS(): boolean {
    return services.device.system === 'iOS';
  }

  static isAndroid(): boolean {
    return services.device.system === 'Android';
  }

  /** The build channel. It never changes while the game runs. */
  static platname(): string {
    CusNative._platname ??= device.text('platname') ?? PlatName.CommonWeb;
    return CusNative._platname;
  }

  /** The entry of the server list that the build uses. */
  static channel(): string {
    return device.text('channel') ?? Channel.DevTest;
  }

  static sdkName(): string {
    return device.text('sdkName') ?? SDKName.Test;
  }

  static isDebug(): boolean {
    return device.isYes('isDebug');
  }

  static envValue(): Define.EnvType {
    return device.number('envValue') ?? EnvType.Pro;
  }

  /** The device's id. Guests sign in with it: only our own servers may know it. */
  static getIMEI(): string {
    return device.text('getIMEI') ?? '';
  }

  /** By this the analytics services tell devices apart. Nobody can sign in with it. */
  static get deviceAlias(): string {
    return CryptoUtils.md5(CusNative.getIMEI());
  }

  static exitApp(): void {
    device.tell('exitApp');
  }

  static startNativeThreadListener(): void {
    activity.tell('startNativeThreadListener');
  }

  /** Takes away the picture that the phone shows until the game has something to show. */
  static hideLuanchPage(): void {
    activity.tell('hideLuanchPage');
  }

  /** The answer comes as `AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT`. */
  static checkAndRequestPermission(): void {
    activity.tell('checkAndRequestPermission');
  }

  static requestPermissionLocatin(): void {
    activity.tell('requestPermisstionLocation');
  }

  static hideNavigateBar(): void {
    device.tell('hideNavigateBar');
  }

  static startApp(): void {
    if (CusNative.isQemb() || CusNative.isTaptapQemb()) adActions.tell('startApp');
  }

  static initSdkApp(): void {
    if (CusNative.isQemb() || CusNative.isTaptapQemb()) adActions.tell('initSdkApp');
  }

  /** Installs an application package from the game's files. */
  static intallApk(path: string): void {
    device.tell('installApk', path);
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

  /** Downloads an application package and installs it if it has this digest; `APKUPDATE_UPDATE` tells how it goes. */
  static dowloadApkUrl(address: string, digest: string): void {
    if (CusNative.isAndroid()) CusNative.package.startTask(address, digest);
  }
}

onHostCall('native_checkAndRequestPermission', () => {
  console.log('授权结果：');
  EventCenter.instance.emit(EVENTS.AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT);
});
