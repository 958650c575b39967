import { gd } from '#game/data/DataDrive';
import { EventMapOutDoorId, eEventMapOutDoor } from '#game/definitions/eventIds';
import { RoleType } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import { eTaskCmd, type GainTask } from '#game/maps/outdoor/outdoorEvents';
import { OutDoorNpcCommon } from './OutDoorNpcCommon';

enum GainNpcState {
  None = 0,
  Planting = 1,
  Gaining = 2,
}

/**
 * Plants what the player has chosen, and harvests all that is ripe once the rest is over. The server does it at once;
 * the worker is then seen going from plot to plot.
 */
export class GainNpcRole extends OutDoorNpcCommon {
  static readonly eTaskCmd = eTaskCmd;

  protected readonly jobs = [RoleType.farm_man, RoleType.fruit_man, RoleType.fish_man, RoleType.breading_man];
  private m_state = GainNpcState.None;
  /** What is still to be shown: plantings come first. */
  private m_plantTasks: GainTask[] = [];
  /** Harvests by plot. */
  private readonly m_tasks = new Map<number, GainTask>();
  private readonly m_schedulecall = (): void => {
    this.m_state = GainNpcState.None;
    this._emitTask();
  };

  get isNone(): boolean {
    return this.m_state === GainNpcState.None;
  }

  override c_scheduleUpdate(): void {
    super.c_scheduleUpdate();
    if (!this.isKnown || this.skill.surCDTime > 0) return;
    this.sendStaffSkillProUp();
    gd.map.outDoor.getLandArea(this.landId)?.harvestBatch();
    this.skill.begin();
  }

  // What is to be seen

  private taskOf(cmd: eTaskCmd, blockId: number, speeds: readonly number[]): GainTask {
    return { cmd, blockId, landId: this.landId, duration: this.isUnlock ? speeds[this.landId] : 0 };
  }

  pushPlant(blockId: number, products: Good[]): void {
    const { plantSpeed } = gd.config.gameConfig.outdoor;
    this.m_plantTasks.push({ ...this.taskOf(eTaskCmd.Plant, blockId, plantSpeed), products });
    this._emitTask();
  }

  pushAutoGain(blockId: number): void {
    const { harvestSpeed } = gd.config.gameConfig.outdoor;
    this.m_tasks.set(blockId, this.taskOf(eTaskCmd.AutoGain, blockId, harvestSpeed));
    this._emitTask();
  }

  private nextTask(): GainTask | undefined {
    const [first] = this.m_tasks.values();
    const task = this.m_plantTasks.shift() ?? first;
    if (task && task === first) this.m_tasks.delete(task.blockId!);
    return task;
  }

  private _emitTask(): void {
    if (!this.isNone) return;
    const task = this.nextTask();
    const { outDoor } = gd.map;
    if (!task) {
      const reset = { cmd: eTaskCmd.Reset, landId: this.landId };
      outDoor.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.GainNpcTaskReset, task: reset });
      return;
    }
    this.m_state = task.cmd === eTaskCmd.AutoGain ? GainNpcState.Gaining : GainNpcState.Planting;
    outDoor.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.GainNpcTask, task: { ...task } });
    this.after(task.duration ?? 0, this.m_schedulecall);
  }

  /** Nobody watches any more, or the map shows everything as it is. */
  clearTasks(): void {
    this.cancel(this.m_schedulecall);
    this.m_state = GainNpcState.None;
    this.m_plantTasks = [];
    this.m_tasks.clear();
  }

  /** The player takes over the harvest of a plot to which the worker is still to come. Tells whether there was one. */
  clearTask(blockId: number): boolean {
    if (!this.m_tasks.delete(blockId)) return false;
    const { landId } = this;
    const block = gd.map.outDoor.getAreaBlock(landId, blockId);
    const cropid = block?.cropid ?? 0;
    block?.fresh();
    gd.map.outDoor.emitGainOperator({ landId, blockId, cropid, byWorker: true });
    return true;
  }
}
