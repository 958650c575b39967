/** How a player signs in. */
export enum LoginType {
  /** As a guest. */
  Youke = 0,
  SdkWechat = 1,
  SdkIos = 2,
  SdkTaptap = 3,
  SdkGooglePlay = 4,
}

/** The build channel as the host names it; it decides the platform adapter. */
export enum PlatName {
  CommonWeb = 'dev_test',
  Taptap_M = 'taptap_m',
  Taptap_G = 'taptap_g',
  Taptap_Zorp = 'taptap_zorp',
  GooglePlay = 'googleplay',
  HaoYkb = 'haoyoukuaibao',
  Tarko = 'tarko',
  Velmo = 'velmo',
  Qemb = 'qemb',
  QembGoogle = 'qemb_g',
  Preview = 'preview',
}

/** The entry of the server list that a build uses. */
export enum Channel {
  DevTest = 'dev_test',
  Taptap = 'taptap',
  GooglePlay = 'GooglePlay',
  Haoykb = 'haoyoukuaibao',
  Stress = 'stress',
  TarKo = 'TarKo',
  Velmo = 'VelMo',
  TestPure = 'TestPure',
  Qemb = 'QembPrime',
}

/** What the account centre and the login server know a build by. */
export enum SDKName {
  Test = 'test',
  Preview = 'preview',
  Taptap = 'taptap',
  Google = 'google',
  Haoykb = 'haoyoukuaibao',
  Tarko = 'tarko',
  Velmo = 'velmo',
  Qemb = 'qemb',
  Wechat = 'wechat',
}

export const Channel_Tarko = {
  /** Where this channel's rewarded videos come from. */
  adSourceType: { All: 0, Admob: 1, Omads: 2, AdmobToOmads: 3, OmadsToAdmob: 4 },
} as const;

export enum Sex {
  None = 0,
  Man = 1,
  WoMan = 2,
}

export enum AdRewarVideoProcess {
  onClick = 1,
}
