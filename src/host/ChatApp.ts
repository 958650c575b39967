/*
 * Answers the calls that the game makes to a chat application, with the owner's id and name, the
 * screen and the storage behind them. Leave to know the profile is won through an unseen button
 * over the game; a yes is stored, and getSetting reads it from there. Login and videos depend on
 * the switches shared with the rest of the host.
 */
import type { ButtonStyle, InfoButton, VideoAd, Wechat, WechatUser } from '#cfw/bridge/wechat';
import { clock } from '#engine/core/clock';
import type { ChatScreen } from './ChatScreen';
import { ChatVideo } from './ChatVideo';
import { Host, type HostOptions } from './Host';

export interface ChatOptions extends HostOptions {
  screen: ChatScreen;
  /** The address of the player's picture. */
  picture: string;
}

const allowedKey = 'knowsProfile';

/** A chat application in which the game runs as a mini-program. */
export class ChatApp extends Host implements Wechat {
  constructor(private readonly options: ChatOptions) {
    super(options);
  }

  /** The code is what our server knows the player by. */
  login({ success, fail }: Parameters<Wechat['login']>[0]): void {
    clock.later(this.switches.delay, () => {
      if (this.switches.canSignIn) success({ code: this.owner.id });
      else fail({ errMsg: 'no login' });
    });
  }

  createRewardedVideoAd(): VideoAd {
    return new ChatVideo(this.videos, this.switches);
  }

  getSystemInfoSync(): { windowWidth: number; windowHeight: number } {
    const { width, height } = this.options.screen.size;
    // These are the pixels in which coverArea takes its area, so the game can work out the
    // button's place from them.
    return { windowWidth: width, windowHeight: height };
  }

  /** Nobody sees the button. A tap on it asks the player for name and picture. */
  createUserInfoButton({ style }: { style: ButtonStyle }): InfoButton {
    const { screen, storage } = this.options;
    const { left: x, top: y, width, height } = style;
    // Does nothing until onTap sets a listener. The variable is read only once the player has
    // answered, so a listener that comes after the button is still heard, and a second one
    // replaces the first.
    let tapped = (_answer: { userInfo?: WechatUser }): void => {};
    const remove = screen.coverArea({ x, y, width, height }, () => {
      const { userInfo } = this;
      screen.askForProfile(userInfo.nickName, userInfo.avatarUrl, (isAllowed) => {
        // Only a yes is stored, and before the listener runs, so getSetting already says true
        // within it. After a no the area stays covered, and the next tap asks again.
        if (isAllowed) storage.set(allowedKey, '1');
        tapped(isAllowed ? { userInfo } : {});
      });
    });
    return {
      onTap(listener) {
        tapped = listener;
      },
      hide: remove,
      destroy: remove,
    };
  }

  private get userInfo(): WechatUser {
    return { nickName: this.owner.name, avatarUrl: this.options.picture };
  }

  getSetting({ success }: Parameters<Wechat['getSetting']>[0]): void {
    const isAllowed = this.options.storage.get(allowedKey) !== null;
    success({ authSetting: { 'scope.userInfo': isAllowed } });
  }

  getUserInfo({ success }: Parameters<Wechat['getUserInfo']>[0]): void {
    success({ userInfo: this.userInfo });
  }

  exitMiniProgram({ success }: Parameters<Wechat['exitMiniProgram']>[0]): void {
    this.options.screen.showEnd();
    success();
  }
}
