/*
 * Implements the platform interface by calling the mini-program platform and passing its replies
 * to the game's callbacks. A sign-in stores the code it gets, and a stored id spares later
 * sign-ins. Videos go to SGAdRewardVideos, which `bindEvents` fills. Name and picture come from an
 * earlier permission or from a tap on an overlay button, and both ways end in `take`.
 */
import { type Wechat, wechat } from '#cfw/bridge/wechat';
import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import { view } from '#engine';
import { MjInitConfig } from '#globals/MjInitConfig';
import { outsideServices } from '#platform/outsideServices';
import {
  PlatformInfo,
  type RewardVideoDone,
  type SignInDone,
  type UserInfoButton,
} from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';
import { SGAdRewardVideos } from './SGAdRewardVideos';

interface Size {
  width: number;
  height: number;
}

/** The game as a mini-program: no store and no analytics. */
export class SGWechatGame extends PlatformInfo {
  override platType = Platform.WechatGame;
  /** The player lets the game know name and picture. */
  m_scopeUserInfo = false;

  private get wechat(): Wechat {
    // Holds only inside the mini-program; elsewhere there is no platform object, and using the
    // result throws.
    return wechat()!;
  }

  override get sdkName(): string {
    return Define.SDKName.Wechat;
  }

  override bindEvents(): void {
    super.bindEvents();
    // The order of the list fixes the index by which the game asks for a placement: three units
    // give 0 to 2.
    SGAdRewardVideos.instance.initRewardVideos(outsideServices.wechatVideos.map((unit) => ({ unit })));
  }

  override startLogin(done: SignInDone): void {
    // Kept as well because `httpGetOpenId` answers through it.
    this.m_loginFinishCallback = done;
    if (this.openid) {
      done(true);
      return;
    }
    this.wechat.login({
      force: false,
      success: ({ code, anonymousCode, errMsg }) => {
        const isKnown = Boolean(code || anonymousCode);
        if (!isKnown) Logger.d('登录失败！', errMsg);
        // Only `code` is stored. A login that brings just an `anonymousCode` still succeeds,
        // though it leaves no id behind.
        this.setOpenid(code ?? '');
        done(isKnown);
      },
      fail: (error) => {
        Logger.d('登录失败！', error);
        done(false);
      },
    });
  }

  override signIn(done: SignInDone): void {
    this.startLogin(done);
  }

  /** Exchanges the code of a sign-in for the player's id. */
  httpGetOpenId(code: string): void {
    const address = `${MjInitConfig.http_wechatgame_url}/GetOpenId?code=${encodeURIComponent(code)}`;
    this.cmtHttpMgr.get(address, (success, answer) => {
      // A failed request and an answer without an id both leave the stored id alone and report
      // false.
      const id = success && answer?.data?.openId;
      if (id) this.setOpenid(id);
      this.m_loginFinishCallback?.(Boolean(id));
    });
  }

  override setRewardVideo(index: number, _scene: string, done: RewardVideoDone): void {
    SGAdRewardVideos.instance.setRewardVideo(index, done);
  }

  override isRewardVideo(index: number): boolean {
    return SGAdRewardVideos.instance.isRewardLoaded(index);
  }

  isScropUserInfo(): boolean {
    return this.m_scopeUserInfo;
  }

  /** Learns name and picture of a player who has allowed it before. */
  checkScopeUserInfo(): void {
    this.wechat.getSetting({
      success: ({ authSetting }) => {
        // Without the permission the flag stays as it was, so the button can still ask for it.
        if (!authSetting['scope.userInfo']) return;
        this.m_scopeUserInfo = true;
        this.wechat.getUserInfo({ success: ({ userInfo }) => this.take(userInfo) });
      },
    });
  }

  private take({ nickName, avatarUrl }: { nickName: string; avatarUrl: string }): void {
    this.setNickName(nickName);
    this.setAvatar(avatarUrl);
  }

  /** Lays an invisible button over a part of the screen: a tap on it asks the player for name and picture. */
  override createUserInfoButton({ pos, size, success_func, create_func }: UserInfoButton): void {
    // In both cases the caller hears nothing: neither `create_func` nor `success_func` is called.
    if (!this.wechat.createUserInfoButton || this.m_scopeUserInfo) {
      Logger.d('平台不支持授权操作');
      return;
    }
    // The position is the button's centre, while the platform wants the top left corner, so half
    // the size is taken off below.
    const { left, top, width, height } = this.transVecToPlatPx(pos, size);
    const button = this.wechat.createUserInfoButton({
      type: 'text',
      text: '',
      style: {
        left: left - width / 2,
        top: top - height / 2,
        width,
        height,
        lineHeight: 40,
        backgroundColor: '#00000000',
        color: '#000000000',
        textAlign: 'center',
        fontSize: 10,
        borderRadius: 4,
      },
    });
    button.onTap(({ userInfo }) => {
      // After a refusal the button stays, and the player can tap it again.
      if (!userInfo) {
        Logger.e('Error: CreateUserInfoButton error: ');
        return;
      }
      this.take(userInfo);
      button.hide();
      button.destroy();
      success_func?.();
    });
    create_func?.(button);
  }

  /** A place of the game, whose origin is the centre, in the platform's pixels. */
  transVecToPlatPx(pos: { x: number; y: number }, size: Size): Size & { left: number; top: number } {
    // Platform pixels for one unit of the game: a window 360 wide and a view 720 wide give 0.5, so
    // a width of 100 becomes 50.
    const across = this.cwinwidth / view.width;
    const down = this.cwinheight / view.height;
    // The game's y grows upwards and the platform's downwards, so y is subtracted from half the
    // height while x is added to half the width.
    return {
      left: (view.width / 2 + pos.x) * across,
      top: (view.height / 2 - pos.y) * down,
      width: size.width * across,
      height: size.height * down,
    };
  }

  /**
   * Read from the platform at each use and not kept here, so a conversion asks twice, once for
   * each axis.
   */
  get cwinsize(): Size {
    const { windowWidth, windowHeight } = this.wechat.getSystemInfoSync();
    return { width: windowWidth, height: windowHeight };
  }
  get cwinwidth(): number {
    return this.cwinsize.width;
  }
  get cwinheight(): number {
    return this.cwinsize.height;
  }

  override exitGame(): void {
    this.wechat.exitMiniProgram({ success: () => Logger.d('推出小游戏') });
  }
}
