/*
 * Checks the holiday window against the model game: trading lanterns for a decoration, and the
 * countdown to the end of the fair. Both tests ask for the activity list and let the game run
 * before opening the window, because what it shows comes from that data. The first then drives one
 * item of the window through its states, from too few lanterns to traded. The second moves the end
 * of the fair and reads the text again after each update.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbActivity_nationalItem } from './PbActivity_nationalItem';
import { UIActivity_nationalday } from './UIActivity_nationalday';

const bundle = 'gameres/activity_model/nationalday';
const lantern = 2100010001;

beforeAll(() => useScreens('holiday', bundle));

it('a decoration costs exactly its lanterns, and then leads to where it is put up', () => {
  const game = new ModelGame('mid');
  gd.activity.sendGetActivityList();
  // Tops the lanterns up to 349 whatever the account held, one short of the price of 350, so the
  // first tap must be refused with a toast.
  gd.debug.test_addItem(lantern, 349 - gd.bag.propLanternCount);
  game.run();
  const window = openScreen(bundle, UIActivity_nationalday);
  game.run();
  const [fence] = window.node.getAll(PbActivity_nationalItem) as [PbActivity_nationalItem];
  const looks = () => [fence.btn_exchange.active, fence.btn_jumpgo.active, window.txtCount.text];
  expect([fence.txtCount.text, ...looks()]).toEqual(['x350', true, false, 'x349']);
  fence.onClickExchange();
  expect(PublicTool.showGameToast).toHaveBeenCalledWith('toast_game_0016', false, true);
  gd.debug.test_addItem(lantern, 1);
  game.run();
  fence.onClickExchange();
  // The second tap finds the decoration already traded; the count must end at 0 and the button to
  // the decoration must have replaced the trade.
  fence.onClickExchange();
  game.run();
  expect(looks()).toEqual([false, true, 'x0']);
  const jump = vi.spyOn(Navigation.inst, 'JumpTo').mockReturnValue();
  fence.onClickJumpGo();
  expect(jump).toHaveBeenCalledWith(expect.anything(), fence.curData!.itemId);
});

it('the last day of the fair is counted in seconds', () => {
  const game = new ModelGame('mid');
  gd.activity.sendGetActivityList();
  game.run();
  const window = openScreen(bundle, UIActivity_nationalday);
  const fair = gd.activity.m_activityList[110001]!;
  const left = (seconds: number) => {
    fair.excEnd = gd.activity.sTime + seconds;
    // The later of the two ends counts, so with this one at 0 `excEnd` alone decides.
    fair.endtime = 0;
    window.scheduleUpdate();
    return window.txtEndTime.text;
  };
  const units: Record<string, string> = {
    timeui_001: 'd',
    timeui_002: 'h',
    timeui_003: 'm',
    timeui_004: 's',
  };
  // Texts without a unit, such as the words before the time, become empty, so only numbers and
  // units are compared.
  vi.spyOn(i18nMgr, 'getCfgTxt').mockImplementation((key) => units[key!] ?? '');
  // A full day still shows days, hours and minutes. One second less is 23 × 3600 + 59 × 60 + 59
  // and switches to seconds; a time already past is held at zero.
  expect([86_400, 86_399, -5].map(left)).toEqual(['1d0h0m', '23h59m59s', '0h0m0s']);
});
