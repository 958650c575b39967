/*
 * Compares the tutorial's present step with what the farm's map holds and, where they fit, shows a
 * pointer whose tap leads on. No state is kept here: each check reads the guide and the map anew,
 * so it can be repeated at will. Most pointers go through point, which shows nothing while another
 * guide is up. A tap usually records the step first and then opens the plot or window; leadBack
 * only reopens what was closed and leaves the progress alone.
 */
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { GuideStepParam } from '#game/interface/guide/GuideStepParam';
import { NodeMgr } from '#game/interface/NodeMgr';
import { MapActiveCtr } from './MapActiveCtr';

const { FirstOutDoorBlockID, FirstRattonBlockID, GuideTask, SeedID_ShuiDao } = GameMacro;
const { L9_First, L9_ClickLand, L9_Select, L9_Plant } = GameMacro.Guide_Line9;
const { L10_First } = GameMacro.Guide_Line10;
const { L11_First } = GameMacro.Guide_Line11;
const { L13_Enter } = GameMacro.Guide_Line13;
const { L16_First, L16_ClickSel, L16_Start } = GameMacro.Guide_Line16;
const { L17_First } = GameMacro.Guide_Line17;
const { L18_First, L18_Select, L18_Plant } = GameMacro.Guide_Line18;

/** What a step points at, and where the camera finds it. */
type Look = Required<Pick<GuideStepParam, 'cameraToVec' | 'over'>> & Pick<GuideStepParam, 'step'>;

/**
 * The id is read and the block looked up only when the pointer asks for its target, not when this
 * module loads. Without such a block the target is undefined.
 */
const plot = (id: () => number) => () => MapActiveCtr.getBlock(id())?.btnClick.node;

const firstPlot: Look = { cameraToVec: [703, -850], over: plot(() => gd.guide.targets.getL9BlockId) };
const firstVine: Look = { cameraToVec: [198, -1495], over: plot(() => FirstRattonBlockID) };
const workshop: Look = { cameraToVec: [2085, -1713], over: () => MapActiveCtr.factory?.clickRect.node };
const store: Look = {
  cameraToVec: [1162, -1775],
  over: () => MapActiveCtr.getWareHouse(GameMacro.LandIds.Caidi1)?.clickRect.node,
};

/** Steps that need the window of the first plot, for its first seed or for a better one, or that of the mill. */
const plotSteps: readonly number[] = [L9_Select, L9_Plant];
const newSeedSteps: readonly number[] = [L18_Select, L18_Plant];
const millSteps: readonly number[] = [L16_ClickSel, L16_Start];

/** Lets the tutorial point at what the farm's map has for it. One thing at a time. */
export class FarmSteps {
  private get layer() {
    return NodeMgr.instance.mainMutex;
  }

  private point(look: Look, maskcb: () => void): void {
    // A look that comes while a guide is showing is dropped and not queued, so its check has to
    // run again later.
    if (!this.layer.isGuideShowing()) this.layer.showMapClickGuideInfo({ ...look, maskcb });
  }

  private isAt(step: number): boolean {
    // Only the exact step counts, not a later one, and a closed guide is at no step.
    return !gd.guide.closeGuide && gd.guide.curGuideStep === step;
  }

  /**
   * The order matters if more than one check fits: once a guide is showing, point turns down the
   * rest.
   */
  checkAll(): void {
    this.checkFirstPlot();
    this.checkWorkshop();
    this.checkStore();
    this.checkVines();
    this.checkNewSeed();
  }

  /** The player has closed the window that a step needs: he finds it again. */
  leadBack(): void {
    const isAtOne = (steps: readonly number[]): boolean => steps.some((step) => this.isAt(step));
    // The guide stays at its later step, such as L9_Select, while the pointer is shown as the
    // earlier L9_ClickLand. The tap passes no line, so it opens the plot without recording
    // anything.
    if (isAtOne(plotSteps)) this.point({ ...firstPlot, step: L9_ClickLand }, () => this.tapFirstPlot());
    if (isAtOne(newSeedSteps)) this.point({ ...firstPlot, step: L18_First }, () => this.tapFirstPlot());
    if (isAtOne(millSteps)) {
      this.point({ ...workshop, step: L16_First }, () => NodeMgr.instance.firstMutex.showWorkShop());
    }
  }

  /**
   * Without a line the plot is only clicked. The comparison with undefined lets a line whose value
   * is 0 still count as one.
   */
  private tapFirstPlot(line?: GameMacro.GuideTask, step = 0): void {
    const block = MapActiveCtr.getBlock(gd.guide.targets.getL9BlockId);
    // Leaves before the guide is touched, so the tutorial can't move on from a plot that isn't on
    // the map.
    if (!block) return;
    // Comes before the click, so that whatever the click opens finds the guide already changed.
    if (line !== undefined) gd.guide.setNextGuide(line, step);
    block.onClickBlock();
  }

  private checkFirstPlot(): void {
    const { Line_9 } = GuideTask;
    if (gd.guide.guideInfo.tasktp !== Line_9) return;
    // The first step also needs the matching task; L9_ClickLand below is pointed at without asking
    // for it.
    if (this.isAt(L9_First) && gd.guide.targets.isL9TaskId())
      this.point(firstPlot, () => this.tapFirstPlot(Line_9, L9_First));
    if (this.isAt(L9_ClickLand)) this.point(firstPlot, () => this.tapFirstPlot(Line_9, L9_ClickLand));
  }

  checkFirstHarvest(): void {
    if (this.isAt(L10_First)) this.point(firstPlot, () => this.tapFirstPlot(GuideTask.Line_10, L10_First));
  }

  /**
   * One line in the mill is enough to skip this, finished or not, as isGuideLine looks only at how
   * many there are. Before the factory's data has arrived it says false, and the pointer may
   * appear.
   */
  private checkWorkshop(): void {
    if (!this.isAt(L16_First) || !gd.guide.targets.isL16TaskId() || gd.map.outDoor.workshop.isGuideLine())
      return;
    this.point(workshop, () => {
      gd.guide.setNextGuide(GuideTask.Line_16, L16_First);
      NodeMgr.instance.firstMutex.showWorkShop();
    });
  }

  private checkStore(): void {
    if (!this.isAt(L11_First) || !gd.guide.targets.isL11TaskId()) return;
    this.point(store, () => {
      gd.guide.setNextGuide(GuideTask.Line_11, L11_First);
      // Looked up again at the tap, since the map may have changed since the pointer was shown. If
      // the warehouse is gone, the step is recorded but nothing opens.
      MapActiveCtr.getWareHouse(GameMacro.LandIds.Caidi1)?.onClickWarehosue();
    });
  }

  checkVines(): void {
    const { targets } = gd.guide;
    // Gives way as soon as isl18Addtion holds, which is just what checkNewSeed asks for, so the
    // two don't compete.
    if (!this.isAt(L17_First) || !targets.isL17TaskId() || targets.isl18Addtion()) return;
    const block = MapActiveCtr.getBlock(FirstRattonBlockID);
    // A block that has no blockInfo yet counts as empty and is pointed at.
    if (!block || block.blockInfo?.isHasCrop) return;
    this.point(firstVine, () => {
      gd.guide.setNextGuide(GuideTask.Line_17, L17_First);
      MapActiveCtr.getBlock(FirstRattonBlockID)?.onClickBlock();
    });
  }

  /** A better seed is there for the first plot. */
  checkNewSeed(): void {
    if (!this.isAt(L18_First) || !gd.guide.targets.isl18Addtion()) return;
    const block = MapActiveCtr.getBlock(FirstOutDoorBlockID);
    // An empty plot is pointed at too: only this very seed, already growing there, makes the step
    // needless.
    if (block && block.blockInfo?.cropid !== SeedID_ShuiDao) this.point(firstPlot, () => this.tapFirstPlot());
  }

  /** The merging game is behind the swing, wherever the camera has it. */
  checkSwing(): void {
    const swing = MapActiveCtr.roleHCDXG;
    // This step is a temporary one, which the guide tracks apart from the step that isAt compares.
    if (!swing?.node.active || !gd.guide.isTempStep(L13_Enter) || this.layer.isGuideShowing()) return;
    // Doesn't use point, because a Look must say where the camera goes and here it stays put. That
    // is why the test for a showing guide is repeated above.
    this.layer.showMapClickGuideInfo({
      over: swing.btn.node,
      maskcb: () => {
        gd.guide.setNextTempStep(L13_Enter);
        swing.onClickRolePlantUI();
      },
    });
  }
}
