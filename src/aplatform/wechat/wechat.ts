/** What the game uses of the mini-program platform. */
export interface Wechat {
  login(request: {
    force: boolean;
    success(answer: { code?: string; anonymousCode?: string; errMsg?: string }): void;
    fail(error: unknown): void;
  }): void;
  createRewardedVideoAd(unit: { adUnitId: string; multiton: boolean }): VideoAd;
  getSystemInfoSync(): { windowWidth: number; windowHeight: number };
  /** Older versions of the platform lack it. */
  createUserInfoButton?(description: object): InfoButton;
  getSetting(request: { success(answer: { authSetting: Record<string, boolean> }): void }): void;
  getUserInfo(request: { success(answer: { userInfo: WechatUser }): void }): void;
  exitMiniProgram(request: { success(): void }): void;
}

export interface WechatUser {
  nickName: string;
  avatarUrl: string;
}

/** A button of the platform, over the game. */
export interface InfoButton {
  onTap(listener: (answer: { userInfo?: WechatUser }) => void): void;
  hide(): void;
  destroy(): void;
}

/** One rewarded video of the platform. Its hooks may be missing. */
export interface VideoAd {
  load(): void;
  show(): void;
  hide?(): void;
  onLoad?(listener: () => void): void;
  onError?(listener: (error: unknown) => void): void;
  onClose?(listener: (how?: { isEnded?: boolean }) => void): void;
  offLoad?(listener: () => void): void;
  offError?(listener: (error: unknown) => void): void;
  offClose?(listener: (how?: { isEnded?: boolean }) => void): void;
}

/** The mini-program platform; nothing anywhere else. */
export const wechat = (): Wechat | undefined => (globalThis as { wx?: Wechat }).wx;
