/*
 * Keeps the bottom bar in step with the game. initialize fills btns and the BarButtons over them
 * before anything else reads them; from then on events drive the bar. A step of the guide settles
 * which buttons are seen and then lets BottomSteps point at one, while other news redoes single
 * marks, the VIP button, the bell or the edit mode. Taps lead to windows of the first layer, and
 * those that go through open also take away the button's mark as new.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { type Node, type Point, part, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  EventPlayerDataId,
  eEventPlayerData,
  eGameGlobalEvnet,
  GameGlobalEventId,
} from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { WayBack } from '#game/interface/guide/WayBack';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { BarButtons } from './BarButtons';
import { BottomBtn } from './BottomBtn';
import { BottomSteps } from './BottomSteps';

const { Line_1 } = GameMacro.GuideTask;
const { L1_TaskClick1, L1_TaskClick2 } = GameMacro.Guide_Line1;

/** The content's height above the lower edge, or above the phone's own bar there. */
const height = 45;
/** Seconds in which the bell rings for a problem. */
const ringing = 5;
const vipTab = 2;

/**
 * In the order of BottomBtn, whose values are the indices: btn_target stands at 5, like Target.
 * The device remembers by the same index which buttons are new, so another order would give what
 * is stored to other buttons.
 */
const buttonNames = [
  'btn_QuickMove',
  'btn_staff',
  'btn_menu',
  'btn_sheshi',
  'btn_bag',
  'btn_target',
  'btn_decorate',
];

/** The bar at the lower edge: the way to the daily screens, and to what goes wrong. */
export class UIBottom extends BaseNode {
  @part() node_other!: Node;
  @part() node_goal!: Node;
  @part() node_wenhao!: Node;
  @part(PbPublicSpine) guideFinger!: PbPublicSpine;
  @part() node_vip!: Node;
  @part() shakeBtn!: Node;
  @part(PbPublicSpine) shakeHintSP!: PbPublicSpine;
  @part() node_exit!: Node;

  /**
   * Empty until initialize has run; then indexed by BottomBtn, also from BottomSteps.
   */
  btns: Node[] = [];
  /** The player has followed the staff button's red dot. */
  isShowOnce = false;
  /**
   * True from the start of the ringing to endRinging, so that further problems don't start it
   * anew.
   */
  onPlayShake = false;
  private buttons!: BarButtons;
  private readonly steps = new BottomSteps(this);
  private readonly wayBack = new WayBack(this, () => this.steps.leadBack());

  override initialize(): void {
    super.initialize();
    this.btns = buttonNames.map((name) => this.node_other.child(name)!);
    // BarButtons stores nothing itself: what is new is read from and written to the device's data
    // under the button's index.
    this.buttons = new BarButtons(this.btns, {
      isNew: (index) => gd.syslocal.isShowBottomBtnShow(index),
      open: (index) => gd.syslocal.setlocalBottomBtnShowNum(index),
    });
    this.guideFinger.setSkeleton('spines/ui/finger', 'dianji_1');
    this.shakeHintSP.setSkeleton('spines/ui/bell', 'stay');
    this.place();
    // The story comes first, and lets the tutorial begin when it has been told.
    if (gd.task.main.checkTaskCompelte(gd.guide.targets.l1TaskId)) this.refresh();
    else NodeMgr.instance.firstMutex.showPlot();
  }

  /** Nobody listened while a mini-game was played: everything is looked at anew. */
  override playShow(): void {
    super.playShow();
    // Only marks and the VIP button are redone here. Which buttons of the row are seen is left to
    // refresh.
    this.freshTarget();
    this.freshStaffRed();
    this.freshQuickMoveRed();
    this.freshMenuRed();
    this.frehsVipBtn();
  }

  private place(): void {
    this.resetWidget();
    // The content counts from the middle of the screen. With a view 1280 high and a safe area that
    // begins at 34, y is 34 + 45 - 640 = -561, which is 45 above that area's lower edge.
    this.nodeContent!.y = view.safe.y + height - view.height / 2;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(GameGlobalEventId, ({ code }) => {
      if (code === eGameGlobalEvnet.GuideStep) this.refresh();
    });
    this.hear(EventBagId, ({ code }) => this.hearNews(code));
    this.hearModel(gd.player, EventPlayerDataId, ({ code }) => {
      // The button has to be shown before the step points at it; the other way round it would
      // still be hidden, and the prompt would be dropped.
      this.freshDecorate();
      this.steps.decorate();
      if (code === eEventPlayerData.Star) this.steps.starsGrew();
    });
    this.hear(eEventMap.freshShakeHint, () => this.freshShakeHint());
    this.hear(eEventMap.menuLackMetariRedPoint, () => this.freshMenuRed());
    this.hear(eEventMap.onEditDecorateModelChange, () => this.freshEditMode());
    this.hear(eEventMap.WindowResize, () => this.place());
    this.hear(eEventMap.UIfreshVipTime, () => this.frehsVipBtn());
  }

  private hearNews(code: eEventMapBag): void {
    if (code === eEventMapBag.FreshTargetBtnState) this.freshTarget();
    else if (code === eEventMapBag.FreshStaffBtnState) this.freshStaffRed();
    else if (code === eEventMapBag.FreshQuickMoveBtnRed) this.freshQuickMoveRed();
    else if (code === eEventMapBag.FreshActivity) this.frehsVipBtn();
  }

  // What is to be seen

  /** The tutorial has gone on. */
  private refresh(): void {
    // First the buttons, then the steps: check can only light up what is already to be seen. The
    // way back waits last, when check has had its chance to show the step.
    const { buttons } = gd.guide;
    this.buttons.show(BottomBtn.QuickMove, buttons.isBottomQuickMove());
    this.buttons.show(BottomBtn.Staff, buttons.isBottomStaff());
    this.buttons.show(BottomBtn.Menu, buttons.isBottomMenu());
    this.buttons.show(BottomBtn.Sheshi, buttons.isBottomSS());
    this.buttons.show(BottomBtn.Bag, buttons.isBottomBag());
    this.buttons.show(BottomBtn.Target, buttons.isBottomTarget());
    this.freshDecorate();
    this.steps.check();
    this.wayBack.wait();
  }

  private freshDecorate(): void {
    // Apart from the other buttons, because news of the player's data can open this one without a
    // step of the guide. The marks are placed afterwards, as the row may have shifted.
    this.buttons.show(BottomBtn.Decorate, gd.guide.buttons.isBottomDecorate());
    this.placeGoalMarks();
  }

  /** Finger and question mark go with the target button, which moves when others come. */
  private placeGoalMarks(): void {
    const target = this.btns[BottomBtn.Target]!;
    // The marks lie beside the row and not in it, so they don't vanish with it: both the button
    // and the row have to be there.
    this.node_goal.active = target.active && this.node_other.active;
    // The button's y counts from the row, so the row's own y, 14 in the prefab, is added. The row
    // has no x there, so x is taken as it is.
    this.node_goal.place(target.x, target.y + this.node_other.y);
  }

  private freshQuickMoveRed(): void {
    this.buttons.mark(BottomBtn.QuickMove, gd.syslocal.getCanShowTips());
  }

  private freshStaffRed(): void {
    // After clickStaff has set isShowOnce the dot isn't asked for again, even if another of the
    // staff could be improved.
    if (!this.isShowOnce) this.buttons.mark(BottomBtn.Staff, gd.room.staffs.skills.isHaveStaffCanUp());
  }

  private freshMenuRed(): void {
    this.buttons.mark(BottomBtn.Menu, gd.room.shortages.haveNoMeraiRedPoint());
  }

  private freshTarget(): void {
    const { task, guide, config, trackEvent } = gd;
    // Without a main task the id counts as 0. If the table has no row for the id, nothing is ready
    // and the question mark shows.
    const row = config.task[task.main.mainTaskId ?? 0];
    // Progress beyond the goal counts too: 5 of 5 and 6 of 5 are ready, 4 of 5 isn't.
    const isReady = !!row && task.main.currentTaskPro >= task.main.mainMaxTaskPro;
    this.buttons.mark(BottomBtn.Target, isReady);
    this.node_wenhao.active = !isReady;
    // During the tutorial the prompts do the pointing, so the finger waits until the guide is
    // over.
    this.guideFinger.node.active = isReady && guide.isOver();
    if (isReady && !guide.isOver()) {
      trackEvent.mainWork(0, row.descSe, row.id, MapTool.strToGoods(row.reward), 0, 0);
    }
    if (guide.isStep(Line_1, L1_TaskClick2)) guide.emitGuide();
  }

  private frehsVipBtn(): void {
    // Depends on the store's activity and on the player's VIP time, which is why news of either
    // leads here.
    this.node_vip.active = gd.activity.showActivity(eActivityType.STORE) && !gd.player.checkVip();
  }

  private freshEditMode(): void {
    const { editModel } = gd.room.tableCave.decorations;
    // Row and exit take turns: one is shown, the other hidden. The marks follow last, because they
    // read whether the row is active.
    this.node_other.active = !editModel;
    this.node_exit.active = editModel;
    this.placeGoalMarks();
  }

  // The bell

  private freshShakeHint(): void {
    // An empty list silences the bell at once. Otherwise it rings for 5 seconds, and a second
    // problem after 3 of them doesn't prolong it. When it has stopped, the next news with a
    // problem in the list rings again.
    if (gd.room.alerts.shakeEvent.length === 0) this.endRinging();
    else if (!this.onPlayShake) {
      this.onPlayShake = true;
      this.shakeBtn.active = true;
      this.shakeHintSP.setAnimation('ilde');
      this.after(ringing, this.endRinging);
    }
  }

  /**
   * A field with an arrow function, so that after and cancel get the very same function and this
   * stays bound.
   */
  private readonly endRinging = (): void => {
    // If the problems are gone after 2 seconds, the timer still has 3 to run. Left alone, it would
    // cut short a ringing that begins in the meantime.
    this.cancel(this.endRinging);
    this.onPlayShake = false;
    this.shakeHintSP.setAnimation('stay');
    this.shakeBtn.active = false;
  };

  // Taps

  private open(index: BottomBtn, show: () => void): void {
    GameAudioMgr.playClick();
    show();
    // While a button is new, mark keeps its red dot off. That ends here, so clickQuickMove and
    // clickMenu look at their dots again afterwards.
    this.buttons.open(index);
  }

  clickQuickMove(): void {
    this.open(BottomBtn.QuickMove, () => NodeMgr.instance.firstMutex.showQuickMove());
    this.freshQuickMoveRed();
  }

  clickStaff(): void {
    // Asked before the window opens, so that nothing done there can change the answer. A tap
    // without a dot leaves isShowOnce as it is, and a dot can still come later.
    const isMarked = this.buttons.isMarked(BottomBtn.Staff);
    this.open(BottomBtn.Staff, () => NodeMgr.instance.firstMutex.showStaffUI());
    if (!isMarked) return;
    this.buttons.mark(BottomBtn.Staff, false);
    this.isShowOnce = true;
  }

  clickMenu(): void {
    this.open(BottomBtn.Menu, () => NodeMgr.instance.firstMutex.showMenu());
    this.freshMenuRed();
  }

  clickEqipment(): void {
    this.open(BottomBtn.Sheshi, () => NodeMgr.instance.firstMutex.showEqipment());
  }

  clickBag(): void {
    this.open(BottomBtn.Bag, () => NodeMgr.instance.firstMutex.showBag());
  }

  clickDecorate(): void {
    this.open(BottomBtn.Decorate, () => NodeMgr.instance.firstMutex.showDecorate());
  }

  clickShowTarget(): void {
    const { task, guide } = gd;
    GameAudioMgr.playClick();
    task.clearTempDataMap();
    // Both calls are made at each tap, whichever step is current. The later step goes first, so
    // that a move out of L1_TaskClick1 isn't followed by a call for L1_TaskClick2 in the same tap.
    guide.setNextGuide(Line_1, L1_TaskClick2);
    guide.setNextGuide(Line_1, L1_TaskClick1);
    task.main.getTaskInfo();
    NodeMgr.instance.firstMutex.showTarget();
  }

  clickVip(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.firstMutex.showStore(vipTab);
  }

  clickExitDecorate(): void {
    GameAudioMgr.playClick();
    // Nothing is shown or hidden here: freshEditMode swaps row and exit when it hears
    // onEditDecorateModelChange.
    gd.room.tableCave.decorations.changeEditModel();
  }

  clickHint(): void {
    GameAudioMgr.playClick();
    // The last entry of the list. If the list is empty there is none, and the tap only clicks.
    const newest = gd.room.alerts.shakeEvent.at(-1);
    if (newest) Navigation.inst.jumpShakeEventFromUI(newest);
  }

  /** Where goods fly that go into the bag. */
  getBagVec(): Point {
    // Needs initialize to have run, since btns has no bag button before.
    return this.toCenterVec(this.btns[BottomBtn.Bag]!, -15, -5);
  }
}
