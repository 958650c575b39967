// Every button that a curious player finds, one after the other.
import { beforeAll, expect, it, vi } from 'vitest';
import { i18nMgr } from '#cfw/i18nMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { builtContent } from './support/content';
import { enterMainScene, loadGame } from './support/newGame';
import { Stroller } from './support/stroller';

// Lets a simulated player act 400 times in a fresh scene, once per profile and language, and then
// checks what was gathered on the way: misprints, console errors and problems of the server.
beforeAll(async () => loadGame(await builtContent('stroll')));

it.each([
  ['mid', 'en'],
  ['full', 'zh'],
] as const)(
  'a player of the profile "%s" finds nothing that fails or reads badly in "%s"',
  async (profile, language) => {
    vi.spyOn(console, 'log').mockReturnValue();
    const errors = vi.spyOn(console, 'error').mockReturnValue();
    GlobalMgr.localVersion = '1.0.0';
    const game = enterMainScene(profile);
    i18nMgr.setLanguage(language);
    const player = new Stroller(game, language);
    for (let looks = 0; looks < 400; looks++) await player.act();
    expect([...player.misprints]).toEqual([]);
    // The spy keeps errors silent during the run; turned into strings, they show up in the failure
    // message.
    expect(errors.mock.calls.map(String)).toEqual([]);
    expect(game.server.problems).toEqual([]);
    // Guards against an empty success: a stroller that found hardly anything to tap would also
    // report no faults.
    expect(player.taps.size).toBeGreaterThan(60);
  },
);
