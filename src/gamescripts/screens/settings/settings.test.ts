/*
 * Runs the settings window and its panels against a model of the game, calling the click handlers
 * directly. `game.run` lets the model's time pass, so that answers and closing have happened
 * before the result is tested.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UIChangeHeads } from './UIChangeHeads';
import { UIChangeNickName } from './UIChangeNickName';
import { UISystemInfo } from './UISystemInfo';

const bundle = 'gameres/tipnodes/systemInfo';
let game: ModelGame;

beforeAll(() => useScreens('settings', bundle));
// Earlier spies are taken off first, so that the counts of one test don't run into the next; each
// test also gets a game of its own.
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
});

it('sends another head once, when its list is closed', () => {
  const settings = openScreen(bundle, UISystemInfo);
  const heads = settings.node.getAll(UIChangeHeads)[0]!;
  // Watches the call that sends the change, since the head in the model alone wouldn't show how
  // often it was sent.
  const send = vi.spyOn(gd.player.look, '_sendUpdateNicknameHeadUrl');
  const openList = (): void => {
    settings.onClickChangeHeads();
    game.run(0.5);
  };
  openList();
  heads.choose('default:icon_morentouxiang7');
  expect(send).not.toHaveBeenCalled();
  heads.clickBlank();
  game.run();
  expect(gd.player.headurl).toBe('default:icon_morentouxiang7');
  // Opened and closed again without a choice: the head equals the present one, so the count must
  // stay at 1.
  openList();
  heads.clickBlank();
  expect(send).toHaveBeenCalledTimes(1);
});

it('wants a name that is one', () => {
  const settings = openScreen(bundle, UISystemInfo);
  const editor = settings.node.getAll(UIChangeNickName)[0]!;
  settings.onClickChangeNickName();
  // The first two are empty after the trim, and `Functions.isNull` must refuse the word 'nil' as
  // well: three tries, three toasts.
  for (const name of ['', '  ', 'nil']) {
    editor.editbox.text = name;
    editor.onClickChangeName();
  }
  expect(PublicTool.showGameToast).toHaveBeenCalledTimes(3);
  editor.editbox.text = '小云';
  editor.onClickChangeName();
  game.run();
  expect([settings.txtName.text, editor.node.active]).toEqual(['小云', false]);
});

it('marks the language that was chosen as soon as the game speaks it', async () => {
  const settings = openScreen(bundle, UISystemInfo);
  settings.onClickLangEn();
  // The change of language isn't finished when the handler returns, so the test waits for the
  // mark.
  await vi.waitFor(() => expect(settings.sprLangEn.source).toBe('theme/small_yellow'));
  expect(settings.sprLangCh.source).toBe('theme/small_green');
});
