import { vi } from 'vitest';
import { clock, ManualClock, useServices } from '#engine';
import { FakeSockets } from '#engine/headless/fakeSockets';
import { headlessServices } from '#engine/headless/headless';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { Profile } from '#server/rules/index';
import { RulesGame } from './rulesGame';

/** A Wednesday. */
const noon = new Date(2026, 2, 4, 12);

/** The models' game on the test's own clock, without a screen and without a word. */
export class ModelGame extends RulesGame {
  constructor(profile: Profile = 'new', start = noon) {
    vi.spyOn(console, 'log').mockReturnValue();
    vi.spyOn(GlobalMgr, 'showToast').mockReturnValue();
    clock.use(new ManualClock(start.getTime()));
    const sockets = new FakeSockets();
    useServices(headlessServices({ sockets }));
    super(profile, sockets);
  }
}
