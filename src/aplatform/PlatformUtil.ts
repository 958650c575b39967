/** The kinds of platform adapters. */
export enum Platform {
  CommonWeb = 0,
  WechatGame = 1,
  Preview = 2,
  Taptap_Mainland = 3,
  Taptap_Google = 4,
  GooglePlay = 5,
  HaoYouKuaiBao = 6,
  NativeTarko = 7,
  NativeVelmo = 8,
  NativeQemb = 9,
  NativeGoogleQemb = 10,
}

/** A path word for some of the kinds. */
export const PlatformName: Partial<Record<Platform, string>> = {
  [Platform.CommonWeb]: '/default',
  [Platform.WechatGame]: '/wx',
  [Platform.Taptap_Mainland]: '/native',
  [Platform.Taptap_Google]: '/native',
};

export enum AdType {
  Unknow = 0,
  Banner = 1,
  RewardVideo = 2,
  Interstitial = 3,
  Native = 4,
}
