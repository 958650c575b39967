import { HostClass } from '#cfw/bridge/HostClass';

const host = new HostClass('HaoykbManger');

/** The phone's HaoYouKuaiBao account. */
export class HaoykbNative {
  static initSDK(): void {
    host.tell('initSDK');
  }

  /** The answer comes through `sdk_Haoykb_onUserInfo`. */
  static signIn(): void {
    host.tell('signIn');
  }

  /** When somebody is signed in, the user-info callback follows. */
  static checkLogin(): boolean {
    return host.isYes('checkLogin');
  }
}
