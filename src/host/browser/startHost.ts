import { useHost } from '#cfw/bridge/HostBridge';
import type { Device } from '#engine';
import { PageStorage } from '#engine/browser/webServices';
import { builds, channels, defaultChannel } from '../builds';
import { askServer, type Player } from '../gameServer';
import { Phone } from '../Phone';
import { PhonePanels } from './PhonePanels';

export interface HostOptions {
  /** The game's place in the page. The phone's panels lie over it. */
  frame: HTMLElement;
  player: () => Player | undefined;
}

/** What the game's services are made for: `webServices(storageName, system, isNative)`. */
export interface HostStart {
  /** Each channel keeps settings of its own. */
  storageName: string;
  system: Device['system'];
  isNative: boolean;
}

/**
 * Puts a phone around the game. The page's address chooses the build: "?channel=qemb". With "&developer" it is one of the
 * developers', and "&tester" adds a handle at the left edge that opens the testers' tools.
 */
export function startHost({ frame, player }: HostOptions): HostStart {
  const address = new URLSearchParams(location.search);
  const channel = chosen(address.get('channel'));
  const build = builds[channel];
  if (!build) return { storageName: channel, system: 'web', isNative: false };

  const panels = new PhonePanels(frame);
  const phone = new Phone({
    channel,
    build,
    isDeveloper: address.has('developer'),
    storage: new PageStorage('phone/'),
    screen: panels,
    ask: askServer(location.origin, player),
  });
  useHost(phone);
  if (address.has('tester')) {
    import('./panels').then(({ TestTools }) => panels.add(new TestTools(phone, channel).handle));
  }
  return { storageName: channel, system: 'Android', isNative: true };
}

function chosen(channel: string | null): string {
  if (channel === null) return defaultChannel;
  if (channels.includes(channel)) return channel;
  console.warn(`No channel is called "${channel}". There are: ${channels.join(', ')}`);
  return defaultChannel;
}
