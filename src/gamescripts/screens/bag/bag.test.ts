/*
 * Walks through the bag with a model game: the order of the cards, the mark on a full item, the
 * window behind each kind of card, and the jump to the fridge. The windows and the jump are
 * replaced by spies, so only the calls are checked.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbBagItem } from './PbBagItem';
import { UIBag } from './UIBag';

const bundle = 'gameres/bag';
const wheat = 300010001;

beforeAll(() => useScreens('bag', bundle));

it('shows what is owned of each kind, by id, marks what is full, and leads to the fridge', () => {
  const game = new ModelGame('mid');
  game.run();
  const bag = openScreen(bundle, UIBag);
  // Counts only the cells in use, leaving out nodes that aren't running.
  const cells = () => bag.node.getAll(PbBagItem).filter(({ node }) => node.isRunning);
  const ids = () => cells().map(({ curData }) => curData!);
  // Adds just what is missing up to the limit, so wheat is exactly full and the next product
  // isn't.
  gd.bag.test_addItem(wheat, gd.bag.getItemMaxValue(wheat) - gd.bag.getItemNum(wheat));
  game.run();
  bag.setInfo();
  expect(ids()[0]).toBe(wheat);
  expect(ids()).toEqual([...ids()].sort((a, b) => a - b));
  expect([cells()[0]!.node_max.active, cells()[1]!.node_max.active]).toEqual([true, false]);

  const explained = vi.spyOn(NodeMgr.instance.secondMutex, 'showItemView').mockReturnValue();
  const detailed = vi.spyOn(NodeMgr.instance.secondMutex, 'showBagItem').mockReturnValue();
  cells()[0]!.onClick();
  // The key is passed as text, as a tab passes it.
  bag.choseClick(undefined, '3');
  cells()[0]!.onClick();
  // By now `ids()` reads the second tab, so its first id belongs to the second click.
  expect([explained.mock.calls[0]![0], detailed.mock.calls[0]![0]]).toEqual([wheat, ids()[0]]);

  const jump = vi.spyOn(Navigation.inst, 'JumpTo').mockReturnValue();
  bag.clickUpMax();
  // Checks the position of the level jumped to and not its id, which depends on config.
  expect(gd.config.facility_desk[jump.mock.calls[0]![1] as number]!.position).toBe(170001);
  expect(jump.mock.calls[0]![0]).toBe(eJumpType.UIEqipment);
});
