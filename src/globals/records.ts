/** The files that the resource server keeps for each build. What is absent reads as empty. */

/** Switches of one operating system. */
export interface SystemSwitches {
  /** Nobody has to give a real name. */
  jumpRealAuth?: boolean;
  /** Nobody has to accept the user agreement. */
  jumpAgree?: boolean;
  openHotUpdate?: boolean;
}

/** A build channel's version record. */
export interface VersionRecord {
  /** The version that a hot update brings. */
  version?: string;
  http_server_url?: string;
  /** The folder of the hot updates. */
  http_hot_url?: string;
  /** The package of the forced update, and its MD5 digest. */
  http_apkdownload_url?: string;
  apkdownload_md5?: string;
  http_channelset_file?: string;
  http_pricy_weburl?: string;
  /** A hot update forgets the settings. */
  clear_storage?: boolean;
  /** What a hot update brings, for the player. */
  zh_content?: string;
  en_content?: string;
  tw_content?: string;
  /** Why the game has to be installed anew. */
  force_zh?: string;
  force_en?: string;
  force_tw?: string;
  /** By language. */
  infomation?: Record<string, string>;
  iosInfo?: SystemSwitches;
  androidInfo?: SystemSwitches;
}

export interface ServerEntry {
  server_name?: string;
  /** "on" when it takes logins. */
  status?: string;
  login_url?: string;
  l_port?: number;
  g_port?: number;
  realname_auth_port?: number;
  server_id?: number | string;
  /** The client versions that it allows, both included. */
  min_client_ver?: string;
  max_client_ver?: string;
  /** Why it is closed. */
  notice_cn?: string;
  notice_en?: string;
  notice_tw?: string;
}

export interface ServerFile {
  server_list?: ServerEntry[];
  /** Scheme and host of the account centres. */
  account_center_cn?: string;
  account_center_en?: string;
  account_center_hk?: string;
  account_center_test?: string;
}

export interface ChannelSettings {
  channel_tarko: {
    /** Seconds between two looks at this file: at least, and less than. */
    syncBeginTime: number;
    syncEndTime: number;
    /** Where rewarded videos come from. */
    sourceType: number;
  };
}
