import { PageStorage } from '#engine/browser/webServices';
import { channels, defaultChannel } from '#host/builds';
import { askServer, type Player } from '#host/gameServer';
import { type Surroundings, surround } from '#host/surround';
import { PhonePanels } from './PhonePanels';

export interface GamePlace {
  /** The game's place in the page. The phone's panels lie over it. */
  frame: HTMLElement;
  player: () => Player | undefined;
}

/** What the game's services are made for: `webServices(storageName, system, isNative)`. */
export interface HostStart extends Surroundings {
  /** Each channel keeps settings of its own. */
  storageName: string;
}

/**
 * Puts a phone around the game, or a chat application. The page's address chooses the build: "?channel=qemb". With
 * "&developer" it is one of the developers', and "&tester" adds a handle at the left edge that opens the testers' tools.
 */
export function startHost({ frame, player }: GamePlace): HostStart {
  const address = new URLSearchParams(location.search);
  const channel = chosen(address.get('channel'));
  const panels = new PhonePanels(frame);
  const surroundings = surround(channel, {
    isDeveloper: address.has('developer'),
    storage: new PageStorage('phone/'),
    screen: panels,
    ask: askServer(location.origin, player),
    picture: new URL('icon.png', location.href).href,
  });
  const { host } = surroundings;
  if (host && address.has('tester')) {
    import('./panels').then(({ TestTools }) => panels.add(new TestTools(host, channel).handle));
  }
  return { storageName: channel, ...surroundings };
}

function chosen(channel: string | null): string {
  if (channel === null) return defaultChannel;
  if (channels.includes(channel)) return channel;
  console.warn(`No channel is called "${channel}". There are: ${channels.join(', ')}`);
  return defaultChannel;
}
