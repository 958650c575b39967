import { clock, ManualClock, useServices } from '#engine';
import { FakeSockets } from '#engine/headless/fakeSockets';
import { headlessServices } from '#engine/headless/headless';

/** A Wednesday. */
const noon = new Date(2026, 2, 4, 12);

/** The game runs without a screen, on a clock that moves with its frames. Gives the sockets that it will open. */
export function useOwnClock(start = noon): FakeSockets {
  clock.use(new ManualClock(start.getTime()));
  const sockets = new FakeSockets();
  useServices(headlessServices({ sockets }));
  return sockets;
}
