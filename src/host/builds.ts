import type { CallbackName } from '#cfw/bridge/callbacks';
import { Define } from '#cfw/Define';

const { PlatName, Channel, SDKName } = Define;

/** One build of the game, as the phone's application knows it. */
export interface Build {
  /** The server that the build plays on, and its SDK, by the names that the servers know. */
  channel: Define.Channel;
  sdkName: Define.SDKName;
  /** How the game hears of somebody who has signed in, and of somebody who couldn't. */
  signedIn: CallbackName;
  signFaild: CallbackName;
  /** How the game hears of a purchase that is paid, of one that is closed, and of one that came to nothing. */
  purchases: { paid: CallbackName; consumed: CallbackName; faild: CallbackName };
}

/** The callbacks for purchases bear one beginning. */
const purchasesOf = (service: 'Pay' | 'GooglePlay'): Build['purchases'] => ({
  paid: `sdk_${service}_onFeePurchase`,
  consumed: `sdk_${service}_onFeePurchaseSuccess`,
  faild: `sdk_${service}_onFeeFaild`,
});

const build = (
  channel: Define.Channel,
  sdkName: Define.SDKName,
  signedIn: CallbackName = 'sdk_GooglePlay_onUserInfo',
  signFaild: CallbackName = 'sdk_Login_onSignFaild',
  purchases = purchasesOf('Pay'),
): Build => ({ channel, sdkName, signedIn, signFaild, purchases });

/** The builds by channel. */
export const builds: Partial<Record<string, Build>> = {
  [PlatName.Tarko]: build(Channel.TarKo, SDKName.Tarko),
  [PlatName.Velmo]: build(Channel.Velmo, SDKName.Velmo),
  [PlatName.QembGoogle]: build(Channel.Qemb, SDKName.Google),
  [PlatName.GooglePlay]: build(
    Channel.GooglePlay,
    SDKName.Google,
    'sdk_GooglePlay_onUserInfo',
    'sdk_GooglePlay_onSignFaild',
    purchasesOf('GooglePlay'),
  ),
  [PlatName.Taptap_M]: build(Channel.Taptap, SDKName.Taptap, 'sdk_Login_onUserInfo_Taptap'),
  [PlatName.Taptap_Zorp]: build(Channel.Taptap, SDKName.Taptap, 'sdk_Login_onUserInfo_Taptap'),
  // By this pair our server knows the build without videos, whose rewards need no proof.
  [PlatName.Taptap_G]: build(
    Channel.GooglePlay,
    SDKName.Taptap,
    'sdk_TapTap_onUserInfo',
    'sdk_TapTap_onSignFaild',
  ),
  [PlatName.HaoYkb]: build(Channel.Haoykb, SDKName.Haoykb, 'sdk_Haoykb_onUserInfo', 'sdk_Haoykb_onSignFaild'),
  // All players of these two are guests.
  [PlatName.Qemb]: build(Channel.Qemb, SDKName.Qemb),
  [PlatName.Preview]: build(Channel.DevTest, SDKName.Preview),
};

/** The build that plays in a chat application. */
export const chatChannel = 'wechat';

/** All that the page's address can choose from. The last one plays in a plain page. */
export const channels: readonly string[] = [...Object.keys(builds), chatChannel, PlatName.CommonWeb];

export const defaultChannel = PlatName.Tarko;
