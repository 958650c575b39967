import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';

const { L20_First, L20_Over } = GameMacro.Guide_Line20;

enum State {
  None = 0,
  Start = 1,
  Over = 2,
}

/** A line of the tutorial that starts when something happens, and runs beside the others. Only line 20 is one. */
export class GuideDataBase {
  _currStep = 0;
  _state = State.None;

  constructor(readonly arrIndex: GameMacro.GuideTask) {}

  get currStep(): number {
    return this._currStep;
  }

  isStep(step: number): boolean {
    return this._currStep === step;
  }

  isStart(): boolean {
    return this._state === State.Start;
  }

  isOver(): boolean {
    return this._state === State.Over;
  }

  /** Takes the step that was saved; 0 for a line that hasn't begun. */
  setStep(step = 0): void {
    if (step >= L20_First) this._state = State.Start;
    if (this.isStart()) this._setCurrStep(step);
  }

  _setCurrStep(step: number): void {
    if (this.isStep(step)) return;
    this._currStep = Math.min(step, L20_Over);
    if (step >= L20_Over) this._state = State.Over;
    gd.player.sendGuideInfo(this.arrIndex, step);
    gd.trackEvent.guide(step);
  }

  addStep(): void {
    if (this.isStart()) this._setCurrStep(this._currStep + 1);
  }

  /** Begins the line, once. */
  setStart(): boolean {
    if (this._state !== State.None) {
      Logger.d('GuideDataBase', 'setStart 开启失败, ');
      return false;
    }
    this.setStep(L20_First);
    return true;
  }

  setOver(): void {
    this._setCurrStep(L20_Over);
  }
}
