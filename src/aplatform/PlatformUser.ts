import type { Define } from '#cfw/Define';
import { clock, random } from '#engine';

/** The player as the platform knows them. The settings keep it. */
export interface PlatformUser {
  loginType?: Define.LoginType;
  /** The account's id for our own servers. */
  openid?: string;
  nickName?: string;
  avatarUrl?: string;
  wechat_id?: string;
  ios_id?: string;
  taptap_id?: string;
}

/** An id for a guest without a device id. */
export function newGuestId(): string {
  const draw = (): number => random.whole(1, 100);
  return `yk_${String(clock.now()).slice(-5)}${draw()}${draw()}${draw()}`;
}
