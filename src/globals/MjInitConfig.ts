import { Define } from '#cfw/Define';
import { buildSettings } from './buildSettings';

const { PlatName } = Define;

/** What the game connection tells the main scene. */
export enum eEventGameNet {
  /** It was lost, and something is done about it. */
  Reconnect = 0,
  /** It is lost for good. */
  ExitGameNet = 1,
}

type Region = 'homeResources' | 'foreignResources';

/** Where the version record of a build channel lies. */
const recordFolders: Partial<Record<string, readonly [region: Region, folder: string]>> = {
  [PlatName.GooglePlay]: ['foreignResources', 'channel_googleplay_shop'],
  [PlatName.Taptap_G]: ['foreignResources', 'channel_googleplay'],
  [PlatName.Taptap_M]: ['homeResources', 'channel_taptap'],
  [PlatName.Taptap_Zorp]: ['homeResources', 'channel_taptap'],
  [PlatName.HaoYkb]: ['homeResources', 'channel_haoykb'],
  [PlatName.Tarko]: ['foreignResources', 'channel_tarko'],
  [PlatName.Velmo]: ['foreignResources', 'channel_velmo'],
  [PlatName.QembGoogle]: ['foreignResources', 'channel_velmo'],
  [PlatName.Qemb]: ['homeResources', 'channel_qemb'],
};

/** "{0}" stands for the host and "{1}" for the port of the current server. */
const service = (name: string): string => `${buildSettings.scheme}://{0}:{1}/${name}`;

/** Addresses and events of the start. */
export class MjInitConfig {
  /** Seconds after which a login looks at the server list again. */
  static readonly http_server_file_ver_request_distime = 30;
  /** The event of the game connection towards the main scene. */
  static readonly EventNetId = 'game_network_net';
  static readonly EnumGameNet = eEventGameNet;

  static get http_minigame_action_url(): string {
    return service('minigame.action');
  }

  static get http_realauth_action_url(): string {
    return service('realname.action');
  }

  static get http_wechatgame_url(): string {
    return buildSettings.wechatUrl;
  }

  /** The address of a build channel's version record. */
  static versionRecordUrl(platname: string): string {
    const [region, folder] = recordFolders[platname] ?? ['homeResources', 'channel_dev_test'];
    return `${buildSettings.scheme}://${buildSettings[region as Region]}/resources/app/kp/${folder}/custom_version.json`;
  }
}
