/*
 * Runs the planting screen in a ModelGame, first by tapping a seed and the plant button, then by
 * dragging a seed's picture to a plot. What the screen sends takes effect when game.run() is
 * called, so the first test can tell what the screen does by itself from what the game data says
 * afterwards.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { engine, Node, type Point, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ePropId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { PbMapBlock_Base } from '#game/maps/outdoor/views/blocks/PbMapBlock_Base';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbPlantItem } from './PbPlantItem';
import { UIPlant } from './UIPlant';

const bundle = 'gameres/plant';
const field = GameMacro.LandIds.Caidi1;
const plot = GameMacro.FirstOutDoorBlockID;
let game: ModelGame;

beforeAll(() => useScreens('plant', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.guide.closeGuide = true;
});

const cropOf = (blockId: number): number => gd.map.outDoor.getAreaBlock(field, blockId)!.cropid;
const cells = (screen: UIPlant): PbPlantItem[] => screen.node.getAll(PbPlantItem);

it('plants the chosen seed in place of what grows there, and closes', () => {
  const before = cropOf(plot);
  const screen = openScreen(bundle, UIPlant);
  screen.setInfo({ blockId: field, gridId: plot, plantId: before });
  // The seed chosen here is the one already growing on the plot, so the tap must send no planting
  // request.
  screen.onClickPlant();
  game.run();
  expect(game.heard).not.toContain('C2s_Plant_seed');

  const other = cells(screen).find(({ curData }) => curData!.data.id !== before)!;
  other.onClick();
  const marked = cells(screen).filter((cell) => cell.get(Sprite)!.picture === cell.bgimgs[1]);
  expect(marked).toEqual([other]);
  expect(screen.lab_desc.text).toMatch(/\*\d+，.* \d+S$/);
  // The player makes the seed better from here.
  const described = screen.lab_desc.text;
  gd.bag.test_addItem(ePropId.sunshine, 10_000);
  gd.bag.seeds.sendUpgradeSeed(other.curData!.data.id, 1);
  game.run();
  // The description has to follow the upgrade while the screen stays open, without another
  // setInfo.
  expect(screen.lab_desc.text).not.toBe(described);
  screen.onClickPlant();
  expect(screen.node.active).toBe(false);
  game.run();
  expect(cropOf(plot)).toBe(other.curData!.data.id);
});

it('plants a seed where the finger drops it, and asks first if something else grows there', () => {
  const at = { x: 300, y: 900 };
  const block = { node: new Node(), landId: field, blockId: plot, mapWordPostion: (): Point => at };
  vi.spyOn(MapActiveCtr, 'stBlocks', 'get').mockReturnValue([block as unknown as PbMapBlock_Base]);
  const asks = vi.spyOn(NodeMgr.instance.firstMutex, 'showCoverPlant').mockReturnValue();
  NodeMgr.instance.cameraMgr = { mapScale: 1 } as typeof NodeMgr.instance.cameraMgr;

  const screen = openScreen(bundle, UIPlant);
  // One whole gesture. Pressing a seed hides the screen, so each drag shows and fills it again
  // first.
  const drag = ({ x, y }: Point): void => {
    screen.playShow();
    screen.setInfo({ blockId: field });
    engine.run(0.5);
    const cell = cells(screen).find(({ curData }) => curData!.data.id !== cropOf(plot))!;
    const picture = cell.img_icon.node;
    const start = picture.worldPosition;
    engine.touches.press(1, start.x, start.y);
    expect(screen.node.active).toBe(false);
    engine.touches.move(1, x, y);
    expect(picture.worldPosition).toEqual({ x, y });
    engine.touches.lift(1, x, y);
    expect(picture.parent).toBe(cell.node);
  };
  // The block's point is (300, 900). A drop at (300, 840) brings no question, while one at (340,
  // 900) asks exactly once.
  drag({ x: at.x, y: at.y - 60 });
  expect(asks).not.toHaveBeenCalled();
  drag({ x: at.x + 40, y: at.y });
  expect(asks).toHaveBeenCalledOnce();
  // restoreAllMocks undoes spies but not a plain assignment, so the shared NodeMgr is put back by
  // hand.
  NodeMgr.instance.cameraMgr = undefined;
});
