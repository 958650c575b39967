import { CusNative } from '#cfw/CusNative';
import type { Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { boardSteps } from '#game/data/guide/guideLines';
import { eJumpType } from '#game/definitions/eJumpType';
import { cameraMoveTargets, QuickMove } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { windows } from '#game/interface/windows';
import { BottomBtn } from './BottomBtn';
import type { UIBottom } from './UIBottom';

const { Line_1, Line_2, Line_12, Line_13, Line_19, Line_20 } = GameMacro.GuideTask;
const { L1_First, L1_Dialog2, L1_TaskClick1, L1_TaskClick2 } = GameMacro.Guide_Line1;
const { L2_TipBuyDesk, L2_BuyDesk, L2_Buy, L2_LookDish, L2_Reved } = GameMacro.Guide_Line2;
const { L12_First } = GameMacro.Guide_Line12;
const { L13_First } = GameMacro.Guide_Line13;
const { L19_First, L19_Uplevel, L19_Model, L19_ExitEdit } = GameMacro.Guide_Line19;
const { L20_First } = GameMacro.Guide_Line20;

/** Steps of buying the second table, and those in the decoration shop. */
const deskSteps = [L2_BuyDesk, L2_Buy];
const shopSteps = [L19_Uplevel, L19_Model];

/** Steps of the tutorial that point at the bottom bar, or begin when the stars reach a mark. */
export class BottomSteps {
  /**
   * The bar makes this object in a field of its own, before its initialize has filled btns. So the
   * constructor keeps the reference and reads nothing from it.
   */
  constructor(private readonly bar: UIBottom) {}

  private get layer() {
    return NodeMgr.instance.mainMutex;
  }

  /** Lights up a button; the tap there does what the button does. The words may be another step's. */
  private lightUp(button: BottomBtn, maskcb: () => void, step?: number): void {
    // The enum's value is the index in btns: Target is 5, and the sixth name in the bar's list is
    // btn_target.
    this.point(this.bar.btns[button]!, maskcb, step);
  }

  /** What isn't to be seen can't be tapped, and would only be asked for again and again. */
  private point(over: Node, maskcb: () => void, step?: number): void {
    if (over.isRunning) this.layer.showMaskGuideInfo({ over, maskcb, step });
  }

  /** Shows the step of now, if it is one of the bar's. */
  check(): void {
    // welcome doesn't test its line itself, so the test stands here. The others look at their own
    // step and return when it isn't the current one.
    if (gd.guide.guideInfo.tasktp === Line_1) this.welcome();
    this.decorate();
    this.buyDesk();
    this.lookAtDish();
    this.claimTarget();
  }

  /** The player has closed the window that a step needs, or left the game before it: he finds it again. */
  leadBack(): void {
    const { guide, guidemgr } = gd;
    const isAt = (line: GameMacro.GuideTask, steps: readonly number[]): boolean =>
      steps.some((step) => guide.isStep(line, step));
    // While a guide is on the screen the player isn't lost, and it is left as it is.
    if (this.layer.isGuideShowing()) return;
    if (isAt(Line_1, boardSteps))
      this.lightUp(BottomBtn.Target, () => this.bar.clickShowTarget(), L1_TaskClick1);
    else if (isAt(Line_2, deskSteps)) {
      // There is no setNextGuide here, unlike in buyDesk: the guide already stands at L2_BuyDesk
      // or L2_Buy, and just the window is missing.
      const openDesk = (): void =>
        Navigation.inst.JumpTo(eJumpType.UIEqipment, guide.targets.getL2DeskId, true);
      this.lightUp(BottomBtn.Sheshi, openDesk, L2_TipBuyDesk);
    } else if (shopSteps.some((step) => guide.isTempStep(step))) this.leadToShop();
    else guidemgr.emit_task_step(Line_20, L20_First);
  }

  private welcome(): void {
    const { guide } = gd;
    // The tutorial keeps quiet while the plot window is the current one of the first layer. A
    // later GuideStep brings the bar back to check.
    if (NodeMgr.instance.firstMutex.currUIName === windows.UIPlot.uiName) return;
    const { step } = guide.guideInfo;
    if (step === L1_First || step === L1_Dialog2) {
      // The step is kept from the moment the prompt is shown, so the tap moves on from that one
      // even if guideInfo has changed since.
      const continuecb = (): void => void guide.setNextGuide(Line_1, step);
      this.layer.showGuideInfo({ desflag: 1, gray: true, continuecb });
    } else if (step === L1_TaskClick1 || step === L1_TaskClick2) {
      // The callback needs no setNextGuide, because clickShowTarget makes that call for both of
      // these steps.
      this.lightUp(BottomBtn.Target, () => this.bar.clickShowTarget());
    }
  }

  private buyDesk(): void {
    if (!gd.guide.isStep(Line_2, L2_TipBuyDesk)) return;
    this.lightUp(BottomBtn.Sheshi, () => {
      gd.guide.setNextGuide(Line_2, L2_TipBuyDesk);
      this.bar.clickEqipment();
    });
  }

  private lookAtDish(): void {
    if (!gd.guide.isStep(Line_2, L2_LookDish)) return;
    const { cameraMgr } = NodeMgr.instance;
    // Set before the prompt hands over its camera target, so that the time is there for the move.
    // Without a camera the text is still shown.
    if (cameraMgr) cameraMgr.cameraMoveTime = 1;
    this.layer.showGuideInfo({
      cameraToVec: cameraMoveTargets.guide_lookdish,
      desflag: 2,
      bdesminbtn: true,
      desminVec: { x: 0, y: -60 },
      arrowVec: { x: 182, y: -162 },
      continuecb: () => {
        gd.guide.setNextGuide(Line_2, L2_LookDish);
      },
    });
  }

  private claimTarget(): void {
    if (!gd.guide.isStep(Line_2, L2_Reved)) return;
    this.lightUp(BottomBtn.Target, () => {
      gd.guide.setNextGuide(Line_2, L2_Reved);
      this.bar.clickShowTarget();
    });
  }

  // Decorating: line 19

  decorate(): void {
    const { guide } = gd;
    // This runs on each piece of news of the player's data, so a branch is taken again and again
    // for as long as its condition holds.
    if (guide.targets.isL19Addtion() && guide.isNotStart(Line_19)) this.beginDecorating();
    else if (guide.isTempStep(L19_ExitEdit)) this.endDecorating();
  }

  private beginDecorating(): void {
    const { guide } = gd;
    // Money comes in all the time, and each coin asks again.
    if (guide.isTempStep(L19_First) && this.layer.isGuideShowing()) return;
    // Comes before the button is lit, as the guard above reads this step. If the button can't be
    // seen, point shows nothing, and unless another guide is showing, the next news tries again.
    guide.setTempInfo({ tasktp: Line_19, step: L19_First });
    this.lightUp(BottomBtn.Decorate, () => {
      guide.setNextTempStep(L19_First);
      this.bar.clickDecorate();
    });
  }

  private endDecorating(): void {
    // The exit isn't one of btns, so it is pointed at directly. Its parent is hidden outside the
    // edit mode, and point then drops the request.
    this.point(this.exit, () => {
      gd.guide.setNextTempStep(L19_ExitEdit);
      this.bar.clickExitDecorate();
    });
  }

  private get exit(): Node {
    return this.bar.node_exit.child('btn_exit')!;
  }

  /** Whoever decorates has to end that first. */
  private leadToShop(): void {
    const leave = (): void => {
      this.bar.clickExitDecorate();
      gd.guide.emitGuide();
    };
    // In the edit mode the row with the decorate button is hidden, so the exit is the one that can
    // be lit.
    if (gd.room.tableCave.decorations.editModel) this.point(this.exit, leave, L19_ExitEdit);
    else this.lightUp(BottomBtn.Decorate, () => this.bar.clickDecorate(), L19_First);
  }

  // What the stars open

  starsGrew(): void {
    const { guide, guidemgr, player } = gd;
    const { targets } = guide;
    if (!CusNative.isMainland() && player.stars >= targets.guide2001star) guidemgr.startGuideItem(Line_20);
    else if (player.stars >= targets.unlockHCDXGStar) this.meetMergeGame();
    else if (player.stars >= targets.unlockXXLStar) this.meetMatchGame();
  }

  private meetMergeGame(): void {
    // The swing is outdoors: there the camera just jumps to it, and from elsewhere the map is
    // changed with the same target.
    this.meetGame(Line_13, L13_First, () => {
      if (this.layer.isOutDoor) NodeMgr.instance.cameraMgr?.ClickJumpBtn(QuickMove.swing);
      else this.layer.showMapOutDoors(QuickMove.swing);
    });
  }

  private meetMatchGame(): void {
    // The reverse of the merging game: from outdoors the restaurant is shown first, and inside it
    // the camera jumps.
    this.meetGame(Line_12, L12_First, () => {
      if (this.layer.isOutDoor) this.layer.showRestaurant(QuickMove.matchGame);
      else NodeMgr.instance.cameraMgr?.ClickJumpBtn(QuickMove.matchGame);
    });
  }

  private meetGame(tasktp: GameMacro.GuideTask, step: number, goThere: () => void): void {
    const { guide } = gd;
    // Once a mark is reached, each further star leads here again, so a line that has begun is left
    // alone.
    if (!guide.isNotStart(tasktp)) return;
    guide.setTempInfo({ tasktp, step });
    const continuecb = (): void => {
      guide.setNextTempStep(step);
      goThere();
    };
    this.layer.showGuideInfo({ gray: true, desflag: 1, continuecb });
  }
}
