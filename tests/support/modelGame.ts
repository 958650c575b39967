import { vi } from 'vitest';
import { PublicTool } from '#game/interface/PublicTool';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { Profile } from '#server/rules/index';
import { RulesGame } from './rulesGame';
import { useOwnClock } from './useOwnClock';

/** The models' game on the test's own clock, without a screen and without a word. */
export class ModelGame extends RulesGame {
  constructor(profile: Profile = 'new') {
    vi.spyOn(console, 'log').mockReturnValue();
    vi.spyOn(GlobalMgr, 'showToast').mockReturnValue();
    vi.spyOn(PublicTool, 'showGameToast').mockReturnValue();
    super(profile, useOwnClock());
  }
}
