import { useHost } from '#cfw/bridge/HostBridge';
import { useWechat } from '#cfw/bridge/wechat';
import type { Device } from '#engine/services/services';
import { builds, chatChannel } from './builds';
import { ChatApp, type ChatOptions } from './ChatApp';
import type { Host } from './Host';
import { Phone } from './Phone';

/** What the game takes its device for, and the application around it. */
export interface Surroundings {
  system: Device['system'];
  isNative: boolean;
  host?: Host;
}

/** Puts the application around the game that the channel's build is made for. In a plain page there is none. */
export function surround(channel: string, options: ChatOptions & { isDeveloper: boolean }): Surroundings {
  const build = builds[channel];
  const phone = build && new Phone({ channel, build, ...options });
  const chat = channel === chatChannel ? new ChatApp(options) : undefined;
  useHost(phone);
  useWechat(chat);
  return phone
    ? { system: 'Android', isNative: true, host: phone }
    : { system: 'web', isNative: false, host: chat };
}
