/** What the game uses of the chat application that plays it as a mini-program. */
export interface Wechat {
  login(request: {
    force: boolean;
    success(answer: { code?: string; anonymousCode?: string; errMsg?: string }): void;
    fail(error: unknown): void;
  }): void;
  createRewardedVideoAd(unit: { adUnitId: string; multiton: boolean }): VideoAd;
  getSystemInfoSync(): { windowWidth: number; windowHeight: number };
  /** Older versions of the platform lack it. */
  createUserInfoButton?(description: { type: string; text: string; style: ButtonStyle }): InfoButton;
  getSetting(request: { success(answer: { authSetting: Record<string, boolean> }): void }): void;
  getUserInfo(request: { success(answer: { userInfo: WechatUser }): void }): void;
  exitMiniProgram(request: { success(): void }): void;
}

export interface WechatUser {
  nickName: string;
  avatarUrl: string;
}

/** Where the button lies, in the platform's pixels, and how it looks. */
export interface ButtonStyle {
  left: number;
  top: number;
  width: number;
  height: number;
  [look: string]: number | string;
}

/** A button of the platform, over the game. */
export interface InfoButton {
  onTap(listener: (answer: { userInfo?: WechatUser }) => void): void;
  hide(): void;
  destroy(): void;
}

/** How a video was closed. Our server pays for those that come with a proof. */
export interface VideoEnd {
  isEnded?: boolean;
  transId?: string;
}

/** One rewarded video of the platform. Its hooks may be missing. */
export interface VideoAd {
  load(): void;
  show(): void;
  hide?(): void;
  onLoad?(listener: () => void): void;
  onError?(listener: (error: unknown) => void): void;
  onClose?(listener: (how?: VideoEnd) => void): void;
  offLoad?(listener: () => void): void;
  offError?(listener: (error: unknown) => void): void;
  offClose?(listener: (how?: VideoEnd) => void): void;
}

const globals = globalThis as { wx?: Wechat };

/** The platform; nothing anywhere else. */
export const wechat = (): Wechat | undefined => globals.wx;

export const useWechat = (platform: Wechat | undefined): void => {
  globals.wx = platform;
};
