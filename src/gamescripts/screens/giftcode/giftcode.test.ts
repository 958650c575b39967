/*
 * Checks that the gift code window sends one request at a time, shows a refusal briefly, and is
 * ready again after being closed early.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { i18nMgr } from '#cfw/i18nMgr';
import { NodeMgr } from '#game/interface/NodeMgr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UIExchangeCode } from './UIExchangeCode';

const bundle = 'gameres/exchangeCode';

beforeAll(() => useScreens('giftcode', bundle));

it('an impatient finger sends one code, and a refusal is gone after a moment', () => {
  const game = new ModelGame();
  const shown = vi.spyOn(NodeMgr.instance.secondMutex, 'showRewardView').mockReturnValue();
  const window = openScreen(bundle, UIExchangeCode);
  window.setInfo();
  // Both clicks come before the game runs, so the second one meets a request that is still open.
  const send = (code: string): void => {
    window.edit_id.text = code;
    window.ClickSure();
    window.ClickSure();
    game.run();
  };
  send('SPRUCE');
  expect(shown).toHaveBeenCalledOnce();
  expect([window.edit_id.text, window.node_Error.active]).toEqual(['', false]);
  // The first round used the code up, so this one is refused with the text that errorStr holds for
  // 3.
  send('SPRUCE');
  expect(shown).toHaveBeenCalledOnce();
  expect([window.node_Error.active, window.lab_Error.text]).toEqual([
    true,
    i18nMgr.getCfgTxt('giftcodeui_011'),
  ]);
  // Just past noteTime, which is 1 second.
  game.run(1.1);
  expect(window.node_Error.active).toBe(false);
});

it('takes another code after it was closed before the answer', () => {
  const game = new ModelGame();
  const window = openScreen(bundle, UIExchangeCode);
  window.ClickSure();
  // Closing marks the request as answered. Otherwise the click after reopening would be dropped
  // and no refusal would show.
  window.hide();
  game.run();
  window.playShow();
  window.ClickSure();
  game.run();
  expect(window.node_Error.active).toBe(true);
});
