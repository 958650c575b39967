import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { GuideButtons } from './GuideButtons';
import { GuideTargets } from './GuideTargets';
import { guideFromWorld } from './guideFromWorld';
import { firstStepOf, lastSteps } from './guideLines';
import { Purchases } from './Purchases';

const { GuideTask } = GameMacro;
const { L2_First, L2_LookDish } = GameMacro.Guide_Line2;

/** Where the player is in the tutorial: `tasktp` is the line. */
export interface GuideInfo {
  tasktp: GameMacro.GuideTask;
  step: number;
}

/** Lines that only begin when the game starts them. */
const startedLines = [GuideTask.Line_12, GuideTask.Line_13, GuideTask.Line_19];

/**
 * The tutorial's lines, each a chain of steps. One after the other is the line of now; a temporary one may run beside it.
 * The server keeps the step of each line.
 */
export class GuideData extends FrameBase {
  readonly targets = new GuideTargets();
  readonly buttons = new GuideButtons(this);
  readonly purchases = new Purchases(this);

  /** The step of each line; 0 before it has begun. */
  m_guides: number[] = [];
  m_guideInfo: GuideInfo | undefined;
  m_tempInfo: GuideInfo | undefined;
  /** Switches the tutorial off: every line counts as finished. */
  closeGuide = false;
  /** A step is being shown, or the camera is on its way to it. */
  guideActive = false;

  /** Finds out how far the player is. It takes the player, the tasks, the restaurant and the farm. */
  readData(): void {
    const saved = gd.player.guide_info;
    Logger.d('GuideData: 当前引导数据1: ', saved);
    this.m_guides = guideFromWorld(this.targets, saved);
    this.m_tempInfo = undefined;
    this.checkL16Step();
    this._checkAllGuides();
    Logger.d('GuideData: 回溯后的引导数据: ', this.m_guides, this.m_guideInfo);
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    this.purchases.hear(message);
  }

  /** Tasks may have finished lines. */
  checkAllGuides(): void {
    this.checkL16Step();
    if (gd.task.main.checkTaskCompelte(this.targets.l17TaskId)) {
      this.finish(GuideTask.Line_17);
      this.finish(GuideTask.Line_18);
    }
    // Who was paid for a task without having been taught it needs no lesson any more.
    for (const line of lastSteps.keys()) {
      const task = this.targets.taskOfLine[line as GameMacro.GuideTask];
      const isPaid = task && gd.task.main.checkTaskRecved(task);
      if (isPaid && !this.purchases.isMissing(line)) this.finish(line);
    }
    this._checkAllGuides();
  }

  checkL16Step(): void {
    const isWorking = gd.map.outDoor.workshop.isGuideLine();
    if (isWorking || gd.task.main.checkTaskCompelte(this.targets.l16TaskId)) this.finish(GuideTask.Line_16);
  }

  /** The server needn't know: the world says the same the next time. */
  private finish(line: GameMacro.GuideTask): void {
    this.m_guides[line] = lastSteps[line]!;
  }

  // One line

  hasReached(line: GameMacro.GuideTask, step: number): boolean {
    return this.closeGuide || (this.m_guides[line] || firstStepOf(line)) >= step;
  }

  isLineOver(line: GameMacro.GuideTask): boolean {
    return this.hasReached(line, lastSteps[line]!);
  }

  /** A line's subject is known: the line is over, or its task was done without it. */
  knows(line: GameMacro.GuideTask, task: number): boolean {
    return this.isLineOver(line) || gd.task.main.checkTaskCompelte(task);
  }

  isNotStart(line: GameMacro.GuideTask): boolean {
    return !this.hasReached(line, firstStepOf(line) + 1);
  }

  isGuideFirst(line: GameMacro.GuideTask): boolean {
    return this.m_guides[line] === firstStepOf(line);
  }

  get guideFirst(): boolean {
    return this.isNotStart(GuideTask.Line_1);
  }

  /** The whole tutorial is behind the player. */
  isOver(): boolean {
    return this.isLineOver(GuideTask.Line_18);
  }

  /** The player still learns how to seat guests. */
  isGuideState(): boolean {
    const step = this.m_guides[GuideTask.Line_2] ?? 0;
    const isSeating = step === 0 || (step >= L2_First && step < L2_LookDish);
    return !this.closeGuide && (this.guideInfo.tasktp < GuideTask.Line_2 || isSeating);
  }

  // The mini-games: lines 12 and 13. Decorating: line 19

  isLine12Over(): boolean {
    return this.knows(GuideTask.Line_12, 1010049);
  }
  isLine13Over(): boolean {
    return this.knows(GuideTask.Line_13, 1010054);
  }
  setXXLGuideOver(): void {
    this.setGuide(GuideTask.Line_12, GameMacro.Guide_Line12.L12_Over);
  }
  setHCDXGGuideOver(): void {
    this.setGuide(GuideTask.Line_13, GameMacro.Guide_Line13.L13_Over);
  }
  isL19Start(): boolean {
    return !this.isNotStart(GuideTask.Line_19);
  }
  isL19Over(): boolean {
    return this.isLineOver(GuideTask.Line_19);
  }

  // The line of now

  get guideInfo(): GuideInfo {
    this.m_guideInfo ??= { tasktp: GuideTask.Line_1, step: 0 };
    this.m_guideInfo.step ||= firstStepOf(this.m_guideInfo.tasktp);
    return this.m_guideInfo;
  }

  get curGuideStep(): number {
    return (this.m_tempInfo ?? this.guideInfo).step;
  }

  /** The step's number says its line already. */
  isStep(_line: GameMacro.GuideTask, step: number): boolean {
    return !this.closeGuide && this.guideInfo.step === step;
  }

  /** The player did what a step asks. Callers may try several: only the step of now moves on. */
  setNextGuide(line: GameMacro.GuideTask, step: number, emit = true): boolean {
    if (!this.isStep(line, step) || !this.isItsTask(line)) {
      Logger.d('GuideData setNextGuide Faild!, ', line, step, { ...this.m_guideInfo });
      return false;
    }
    this.setGuide(line, this.purchases.stepAfter(line, step), emit);
    this.guideActive = false;
    return true;
  }

  /** Two of the lines wait for their main task. */
  private isItsTask(line: GameMacro.GuideTask): boolean {
    if (line === GuideTask.Line_16) return this.targets.isL16TaskId();
    return line !== GuideTask.Line_17 || this.targets.isL17TaskId();
  }

  setGuide(line: GameMacro.GuideTask, step: number, emit = false): void {
    this.saveStep(line, step);
    if (this.isLineOver(line)) this._checkAllGuides();
    else this.m_guideInfo = { tasktp: line, step };
    if (emit) this.emitGuide();
  }

  /** The lesson goes on where it belongs by what the player has bought. */
  goTo(line: GameMacro.GuideTask, step: number): void {
    if (this.m_tempInfo?.tasktp === line) this.setTempStep(step);
    else this.setGuide(line, step);
    this.emitGuide();
  }

  private saveStep(line: GameMacro.GuideTask, step: number): void {
    this.m_guides[line] = step;
    this.save(line, step);
  }

  save(line: GameMacro.GuideTask, step: number): void {
    gd.player.sendGuideInfo(line, step);
    gd.trackEvent.guide(step);
  }

  startGuide(line: GameMacro.GuideTask): void {
    if (this.isNotStart(line)) this.m_guideInfo = { tasktp: line, step: firstStepOf(line) };
  }

  /** Takes the first line that isn't over. */
  _checkAllGuides(): void {
    const { staffs } = gd.room;
    if (staffs.isHireStaffOrder_xiaoxiao()) this.finish(GuideTask.Line_5);
    if (staffs.isHireStaffWait_zhenzhu()) this.finish(GuideTask.Line_6);
    const next = lastSteps.findIndex(
      (_, line) => !this.isLineOver(line) && !(startedLines.includes(line) && this.isNotStart(line)),
    );
    const tasktp = next < 0 ? GuideTask.Line_19 : next;
    this.m_guideInfo = { tasktp, step: next < 0 ? lastSteps[tasktp]! : this.m_guides[tasktp]! };
  }

  /** Lets the views draw the step of now. */
  emitGuide(): void {
    this.emitCenterEvent(GameGlobalEventId, { code: eGameGlobalEvnet.GuideStep });
  }

  // The temporary line

  setTempInfo({ tasktp, step }: GuideInfo): void {
    this.m_tempInfo = { tasktp, step };
  }

  isTempStep(step: number): boolean {
    return this.m_tempInfo?.step === step;
  }

  setTempStep(step: number): void {
    if (!this.m_tempInfo) return;
    this.m_tempInfo.step = step;
    this.saveStep(this.m_tempInfo.tasktp, step);
  }

  setNextTempStep(step: number, emit = true): boolean {
    if (!this.m_tempInfo || !this.isTempStep(step)) return false;
    this.setTempStep(this.purchases.stepAfter(this.m_tempInfo.tasktp, step));
    if (this.isLineOver(this.m_tempInfo.tasktp)) {
      this.m_tempInfo = undefined;
      this.emitGuide();
    }
    if (emit) this.emitGuide();
    return true;
  }
}
