/*
 * Plays the mail screens against a model game, in which run lets requests and answers go through.
 * The first test follows a mail from the box to its claimed gifts, the second a claim during which
 * the line breaks. Both look at what is switched on in the real screens.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbMailItem } from './PbMailItem';
import { UIMail } from './UIMail';
import { UIMailView } from './UIMailView';

const bundle = 'gameres/mail';

beforeAll(() => useScreens('mail', bundle));

it('a mail is read when it is opened, and its gifts are taken once', () => {
  const game = new ModelGame();
  // With the spy in place the click opens no view; the test opens one itself further down, with
  // the same mail.
  const opened = vi.spyOn(NodeMgr.instance.secondMutex, 'showMailView').mockReturnValue();
  const floats = vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
  const box = openScreen(bundle, UIMail);
  box.setInfo();
  game.run();
  const [letter] = gd.mail.m_mailData!.mails;
  const [cell] = box.node.getAll(PbMailItem) as [PbMailItem];
  expect(cell.node_red.active).toBe(true);
  cell.onClick();
  game.run();
  // Reading takes away the red dot but not the gift, which depends on received alone.
  expect([cell.node_red.active, cell.node_gift.active]).toEqual([false, true]);
  expect(opened).toHaveBeenCalledWith(letter);

  const view = openScreen(bundle, UIMailView);
  view.setInfo(letter!);
  const { gold } = gd.player;
  view.clickGet();
  // Both clicks come before the game runs, yet the gold may rise by 1000 only once and the rewards
  // may show only once.
  view.clickGet();
  game.run();
  expect(gd.player.gold).toBe(gold + 1000);
  expect(floats).toHaveBeenCalledOnce();
  expect([view.node_get.active, view.node.active]).toEqual([false, false]);
});

it('offers no gifts again whose claim went through before the line broke', () => {
  const game = new ModelGame();
  gd.mail.sendGetMail();
  game.run();
  const view = openScreen(bundle, UIMailView);
  view.setInfo(gd.mail.m_mailData!.mails[0]!);
  expect(view.node_get.active).toBe(true);
  view.clickGet();
  game.breakLine();
  game.run(20);
  // The button goes because the mails are loaded again, not because the claim was answered; that
  // is why the view stays open here, unlike in the first test.
  expect([view.node_get.active, view.node.active]).toEqual([false, true]);
});
