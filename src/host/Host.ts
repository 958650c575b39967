import type { Storage } from '#engine/services/services';
import { AnalyticsLog } from './AnalyticsLog';
import type { AskServer } from './gameServer';
import { Owner } from './Owner';
import type { PhoneScreen } from './PhoneScreen';
import { Switches } from './Switches';
import { VideoPlayer } from './VideoPlayer';

export interface HostOptions {
  /** Kept outside the game's settings, and the same for all channels. */
  storage: Storage;
  screen: PhoneScreen;
  ask: AskServer;
}

/** The application that the game runs in: what all of them have. */
export class Host {
  readonly log = new AnalyticsLog();
  readonly switches = new Switches();
  readonly owner: Owner;
  protected readonly videos: VideoPlayer;

  constructor({ storage, screen, ask }: HostOptions) {
    this.owner = new Owner(storage);
    this.videos = new VideoPlayer(screen, this.switches, (done) =>
      ask('video', {}, (answer) => done(answer?.transId)),
    );
  }
}
