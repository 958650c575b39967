/*
 * Picks an answer by the path asked for and builds it from the options and the public address. The
 * version record comes first in a client's course: it carries the URLs of the server list and the
 * channel settings, which are answered here too. Nothing is kept between calls, so a changed
 * option shows in the next answer. The results are plain objects, and turning them into text is
 * left to the caller.
 */
import type { ServerOptions } from '#server/options';
import type { PublicAddress } from './publicAddress';
import { serverNames } from './serverNames';
import { newestUpdate, packageDigest, packageName, updatePath } from './updates';

// The JSON files that a build reads before it logs in.

const serverListPath = '/server_list.json';
const channelSettingsPath = '/channel_settings.json';

/**
 * Anchored at both ends, so nothing may stand before or after. The group takes only letters,
 * digits and underscores, so a folder with a slash, dot or hyphen never matches.
 */
const versionRecordPath = /^\/resources\/app\/kp\/(\w+)\/custom_version\.json$/;

/** The folders of the builds' version records. */
const channelFolders = [
  'channel_googleplay_shop',
  'channel_googleplay',
  'channel_taptap',
  'channel_haoykb',
  'channel_tarko',
  'channel_velmo',
  'channel_qemb',
  'channel_dev_test',
];

/** The build that shows the agreement and asks for the player's real name. */
const gatedFolder = 'channel_qemb';

/**
 * Paths are compared whole: '/server_list.json?x=1' gives undefined, so a query must be cut off
 * beforehand. A folder that isn't listed ends in undefined as well.
 */
export async function configurationFile(
  path: string,
  options: ServerOptions,
  address: PublicAddress,
): Promise<object | undefined> {
  const folder = versionRecordPath.exec(path)?.[1];
  if (folder && channelFolders.includes(folder)) return versionRecord(folder, options, address);
  if (path === serverListPath) return serverList(options, address);
  if (path === channelSettingsPath) return channelSettings;
  return undefined;
}

async function versionRecord(
  folder: string,
  { updateFolder, playerGroup }: ServerOptions,
  { origin }: PublicAddress,
): Promise<object> {
  // Looked up once for both fields that depend on it: without an update, the version is '0.0.0'
  // and openHotUpdate is false.
  const update = newestUpdate(updateFolder);
  const skipsGates = folder !== gatedFolder;
  const switches = { jumpRealAuth: skipsGates, jumpAgree: skipsGates, openHotUpdate: update !== undefined };
  return {
    version: update ?? '0.0.0',
    http_server_url: `${origin}${serverListPath}`,
    http_hot_url: `${origin}${updatePath}`,
    http_apkdownload_url: `${origin}${updatePath}${packageName}`,
    apkdownload_md5: await packageDigest(updateFolder),
    http_channelset_file: `${origin}${channelSettingsPath}`,
    http_pricy_weburl: `${origin}/privacy.html`,
    clear_storage: false,
    zh_content: '小镇又添了新东西，更新一下就能看到。',
    en_content: 'There is something new in town. Update the game to see it.',
    tw_content: '小鎮又添了新東西，更新一下就能看到。',
    force_zh: '这个版本已经太旧，进不了小镇了。请先安装新版本。',
    force_en: 'This version is too old to enter the town. Please install the new one first.',
    force_tw: '這個版本已經太舊，進不了小鎮了。請先安裝新版本。',
    infomation: { zh: playerGroup, zh_tw: playerGroup, en: playerGroup },
    iosInfo: switches,
    androidInfo: switches,
  };
}

function serverList(options: ServerOptions, { scheme, hostname, port }: PublicAddress): object {
  const accountCentre = `${scheme}://${hostname}`;
  // The order of serverNames decides the ids: the first name gets 1, the second 2, so a name put
  // in front shifts all others. Every entry leads to the same host and port.
  return {
    server_list: serverNames.map((server_name, index) => ({
      server_name,
      status: options.closed ? 'off' : 'on',
      login_url: hostname,
      l_port: port,
      g_port: port,
      realname_auth_port: port,
      server_id: index + 1,
      min_client_ver: options.minClientVersion,
      max_client_ver: options.maxClientVersion,
      // Told to those who are turned away, and to those whose account has come in on another device.
      notice_cn: '这扇门先关上了：餐厅在打扫，或者你在别处进了门。',
      notice_en: 'This door is closed for now: we are cleaning, or you have come in elsewhere.',
      notice_tw: '這扇門先關上了：餐廳在打掃，或者你在別處進了門。',
    })),
    account_center_cn: accountCentre,
    account_center_en: accountCentre,
    account_center_hk: accountCentre,
    account_center_test: accountCentre,
  };
}

/** Seconds between two looks at this file, and the ad source of the tarko build. */
const channelSettings = { channel_tarko: { syncBeginTime: 300, syncEndTime: 600, sourceType: 0 } };
