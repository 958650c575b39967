/*
 * Answers the static calls that the game would make to the Java classes of an Android application.
 * The constructor fills a table of classes, and callStatic finds the method there by name and
 * descriptor. The methods hand their work to the accounts, the store, the video player, the log
 * and the screen, which all classes share: a video shown through one of them bears on what the
 * others say of readiness. Sign-in results come back later through callGame, not as return values.
 */
import { callGame } from '#cfw/bridge/callbacks';
import { type HostBridge, type HostValue, TEXT } from '#cfw/bridge/HostBridge';
import { packRecord, unpackRecord } from '#cfw/bridge/records';
import { CryptoUtils } from '#cfw/CryptoUtils';
import { Define } from '#cfw/Define';
import { Accounts } from './Accounts';
import type { Build } from './builds';
import { Host, type HostOptions } from './Host';
import { Store } from './Store';
import { reportOf } from './videoReport';

const { EnvType, Channel } = Define;

/** Methods by name and descriptor: "isDebug()I". */
type Methods = Record<string, (...values: any[]) => unknown>;

export interface PhoneOptions extends HostOptions {
  /** The build channel, and its build. */
  channel: string;
  build: Build;
  /** The developers' environment, whatever the channel. */
  isDeveloper: boolean;
}

const nothing = (): void => {};

/** An Android phone as the game sees it: the classes of the application that the game runs in. */
export class Phone extends Host implements HostBridge {
  private readonly accounts: Accounts;
  private readonly purchases: Store;
  private readonly classes: Record<string, Methods>;

  constructor(private readonly options: PhoneOptions) {
    super(options);
    const { channel, build, storage, screen, ask } = options;
    this.accounts = new Accounts(this.owner, storage, this.switches, channel, build);
    this.purchases = new Store(screen, ask, build.purchases);
    // Has to come after the accounts and the purchases: google() and store() take them out of the
    // phone at once, and would hold undefined if they ran earlier. Those two are also merged into
    // one class, where an equal key in store() would win.
    this.classes = {
      CusNative: this.device(),
      AppActivity: this.activity(),
      GooglePlayManager: { ...this.google(), ...this.store() },
      TapTapManager: this.taptap(),
      HaoykbManger: { 'initSDK()V': nothing, ...this.signIn() },
      GMAdManagerHolder: this.placements(),
      GDTActionManager: this.gdt(),
      UMManager: { [`trackEvents(${TEXT})V`]: this.log.taking('UM', 'event') },
    };
  }

  callStatic(
    className: string,
    method: string,
    descriptor: string,
    ...values: HostValue[]
  ): HostValue | undefined {
    const called = this.classes[className]?.[method + descriptor];
    // Returning undefined instead would look just like a method that gives nothing back.
    if (!called) throw new Error(`The phone has no ${className}.${method}${descriptor}`);
    return called(...values) as HostValue | undefined;
  }

  private showVideo(scene: string): void {
    // The videos of all three classes start here, whether the game sent a scene, the number of a
    // placement or a record.
    this.videos.show(reportOf(scene));
  }

  private device(): Methods {
    const { channel, build, isDeveloper, screen } = this.options;
    return {
      [`platname()${TEXT}`]: () => channel,
      // Two things go by the name of channel. For the build taptap_g, platname gives taptap_g,
      // while this gives the server it plays on, GooglePlay. A developer's phone changes only the
      // latter.
      [`channel()${TEXT}`]: () => (isDeveloper ? Channel.DevTest : build.channel),
      [`sdkName()${TEXT}`]: () => build.sdkName,
      'isDebug()I': () => Number(isDeveloper),
      'envValue()I': () => (isDeveloper ? EnvType.Dev : EnvType.Pro),
      // Made at random when it is first read and then kept, so the game gets the same text as long
      // as the storage lasts.
      [`getIMEI()${TEXT}`]: () => this.owner.id,
      'exitApp()V': () => screen.showEnd(),
      'hideNavigateBar()V': nothing,
      // The text that comes with the call isn't used: the screen offers the update just as it does
      // for updateGame.
      [`installApk(${TEXT})V`]: () => screen.offerUpdate(),
    };
  }

  private activity(): Methods {
    return {
      'startNativeThreadListener()V': nothing,
      // The page shows a picture behind the game, which covers it with its first frame.
      'hideLuanchPage()V': nothing,
      'checkAndRequestPermission()V': () => callGame('native_checkAndRequestPermission'),
      'requestPermisstionLocation()V': nothing,
    };
  }

  /** A service that tells by itself who is signed in, as soon as it is asked whether anybody is. */
  private signIn(): Methods {
    return {
      'signIn()V': () => this.accounts.signIn(),
      'checkLogin()I': () => {
        const { isSignedIn } = this.accounts;
        // Called before the number is returned, and only for a player who has signed in. Nobody
        // else is told anything but the 0.
        if (isSignedIn) this.accounts.tellPlayer();
        return Number(isSignedIn);
      },
    };
  }

  /**
   * Unlike in signIn(), checkLogin only gives 1 or 0 here. The game gets the player by
   * getPlayerInfo, or after a signIn that succeeds.
   */
  private google(): Methods {
    const { accounts, log } = this;
    const show = (scene: string): void => this.showVideo(scene);
    // One player stands behind both kinds of video, so they are ready together, and the index that
    // isRewardAdLoad is given makes no difference.
    const isReady = (): number => Number(this.videos.isReady);
    return {
      'signIn()V': () => accounts.signIn(),
      'checkLogin()I': () => Number(accounts.isSignedIn),
      'getPlayerInfo()V': () => accounts.tellPlayer(),
      'updateGame()V': () => this.options.screen.offerUpdate(),

      [`showRewardedVideo(${TEXT})V`]: show,
      'isRewardAdLoad(I)I': isReady,
      [`showOmRewardVideo(${TEXT})V`]: show,
      'isOmRewardAdLoad()I': isReady,

      [`trackEvent(${TEXT})V`]: log.taking('Google', 'event'),
      [`firebaseTrackEvents(${TEXT})V`]: log.taking('Firebase', 'event'),
      // The id comes as bare text and not as a record, so it goes into the log without being
      // unpacked.
      [`firebaseSetUserID(${TEXT})V`]: (id: string) => log.add('Firebase', 'player', id),
      [`firebaseDefaultEventParameters(${TEXT})V`]: log.taking('Firebase', 'every event'),
      [`firebaseSetUserProperty(${TEXT})V`]: log.taking('Firebase', 'player'),
      [`flyerTrackEvents(${TEXT})V`]: log.taking('AppsFlyer', 'event'),
    };
  }

  private store(): Methods {
    const { purchases } = this;
    // Serves both forms of buyProduct. The third text of the longer one is dropped, as JavaScript
    // ignores surplus arguments.
    const buy = (productId: string, order: string): void => purchases.buy(productId, order);
    return {
      // The ids arrive as one encoded text with commas between them: decoded, "a,b" asks for the
      // two products a and b.
      [`querySkuDetailsAsync(${TEXT})V`]: (ids: string) =>
        purchases.look(CryptoUtils.decryptBase64(ids).split(',')),
      // An unknown product becomes null, which JSON can write, unlike undefined; the descriptor
      // promises a text in either case.
      [`googleShopStore(${TEXT})${TEXT}`]: (id: string) => packRecord(purchases.product(id) ?? null),
      [`buyProduct(${TEXT}${TEXT})V`]: buy,
      [`buyProduct(${TEXT}${TEXT}${TEXT})V`]: buy,
      [`consume(${TEXT})V`]: (token: string) => purchases.consume(token),
      [`trackOrderRevenue(${TEXT})V`]: (record: string) => {
        // The event's name lies inside the record, so taking() can't serve here: eventName becomes
        // the call, and only the product and its price are logged with it.
        const { eventName, productId, price } = unpackRecord(record);
        this.log.add('Income', eventName, { productId, price });
      },
    };
  }

  private taptap(): Methods {
    const { log } = this;
    return {
      ...this.signIn(),
      'updateGame()V': () => this.options.screen.offerUpdate(),
      [`trackEvents(${TEXT})V`]: log.taking('TapTap', 'event'),
      [`deviceInitialize(${TEXT})V`]: log.taking('TapTap', 'player, once'),
      [`deviceUpdate(${TEXT})V`]: log.taking('TapTap', 'player'),
      [`registerDynamicProperties(${TEXT})V`]: log.taking('TapTap', 'every event'),
    };
  }

  /** This agent for videos knows no scenes, only the numbers of placements. */
  private placements(): Methods {
    return {
      [`initRewardAdVideos(${TEXT})V`]: nothing,
      'showRewardedVideo(I)V': (index: number) => this.showVideo(String(index)),
      'isRewardAdLoad(I)I': () => Number(this.videos.isReady),
    };
  }

  private gdt(): Methods {
    return {
      'initSdkApp()V': nothing,
      'startApp()V': nothing,
      [`trackEvent(${TEXT})V`]: this.log.taking('GDT', 'event'),
      // The scene is a field of a record here, while GooglePlayManager gets it as bare text.
      [`showRewardedVideo(${TEXT})V`]: (record: string) => this.showVideo(unpackRecord(record).scene),
      'isRewardAdLoad(I)I': () => Number(this.videos.isReady),
    };
  }
}
