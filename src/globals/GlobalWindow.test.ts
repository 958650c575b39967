/*
 * Hides the message box before its prefab has arrived and checks that it stays hidden, then that a
 * later message shows it.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { i18nMgr } from '#cfw/i18nMgr';
import { engine } from '#engine';
import { useScreens } from '#tests/support/openScreen';
import { GlobalMgr } from './GlobalMgr';

beforeAll(() => useScreens('globals'));

/** Whether the message box is to be seen as soon as it is there. */
async function isBoxShown(): Promise<boolean> {
  // Loading moves on with ticks and settled promises, so both get their turn until the box is
  // made.
  while (!GlobalMgr.m_msgbox.made) {
    engine.tick();
    await Promise.resolve();
  }
  return GlobalMgr.m_msgbox.made.node.active;
}

it('shows nothing that was hidden before it arrived', async () => {
  vi.spyOn(i18nMgr, 'getCfgTxt').mockReturnValue('');
  GlobalMgr.showMsgBox({ content: 'The connection is lost' });
  GlobalMgr.hideMsgBox();
  expect(await isBoxShown()).toBe(false);
  GlobalMgr.showMsgBox({ content: 'It is back' });
  expect(await isBoxShown()).toBe(true);
});
