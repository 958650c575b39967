import { expect, it } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { ModelGame } from '#tests/support/modelGame';
import { BagResearch } from './BagResearch';

it('fills the slots of the laboratory', () => {
  const research = new BagResearch({ askFor: () => {}, getItemNum: () => 1 });
  const slots = (productId: number): number[] => {
    research.setSelectResearchInfo(productId);
    return [...research.selectResearchInfo, research.getSelectIndex(), research.getHadUpNum()];
  };
  research.setResearchInfo(3);
  // Each row gives the three slots, the first empty one and how many are filled. The second 5
  // takes the first out again, 8 goes into the gap it left, and 10 changes nothing because no slot
  // is empty.
  expect([5, 7, 5, 8, 9, 10].map(slots)).toEqual([
    [5, 0, 0, 1, 1],
    [5, 7, 0, 2, 2],
    [0, 7, 0, 0, 1],
    [8, 7, 0, 2, 2],
    [8, 7, 9, -1, 3],
    [8, 7, 9, -1, 3],
  ]);
});

it('learns a menu, at the price that the server takes', () => {
  const game = new ModelGame('mid');
  const { bag, player } = gd;
  const { research } = bag;
  const [recipe] = research.getExchangeResearchMenu();
  bag.test_addItem(2100020001, 900);
  research.sendBuyResearchMenu(recipe!);
  game.run();
  expect(research.getAll()).toEqual([recipe]);
  const { counts, products, num } = research.researchMenusMap[recipe!]!;
  expect(num).toBe(1);

  research.selectResearchMenuId = recipe!;
  research.setResearchInfo(counts.length);
  expect(research.checkCanResearch()).toBe(false);
  for (const product of products) research.setSelectResearchInfo(product);
  expect(research.checkCanResearch()).toBe(true);
  // Reckoned before the request, while the gold is still unspent.
  const gold = player.gold - research.getResearchCost();
  research.sendResearchMenu(recipe!, research.selectResearchInfo);
  game.run();
  // The only copy is used up by the attempt, so the recipe leaves the map.
  expect([player.gold, research.getAllResearch()]).toEqual([gold, []]);
  const isLearned = gd.room.menus.getMenuStateById(gd.config.kobuDrink[recipe!]!.menuId);
  expect(isLearned).toBe(4);
});
