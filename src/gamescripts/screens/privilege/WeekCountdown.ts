import { BaseNode } from '#cfw/BaseNode';
import { DateFunc } from '#cfw/DateFunc';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { NetworkMgr } from '#loading/network/NetworkMgr';

const units = ['timeui_001', 'timeui_002', 'timeui_003'];

/** Tells how long the week still lasts, and asks for the next one when it is over. */
export class WeekCountdown extends BaseNode {
  @part(Label) lab_time!: Label;

  override onEnable(): void {
    super.onEnable();
    this.enableSUpdate = true;
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.UpdataWeeklyData && this.draw());
    this.draw();
  }

  private get secondsLeft(): number | undefined {
    const end = gd.player.WeeklyADInfo?.next_time;
    return end ? end - NetworkMgr.gateNet.serverTime : undefined;
  }

  private draw(): void {
    const time = DateFunc.formatCusDateT((this.secondsLeft ?? 0) * 1000);
    this.lab_time.text = units.map((unit, i) => `${time[i]}${i18nMgr.getCfgTxt(unit)}`).join('');
  }

  override scheduleUpdate(): void {
    const { secondsLeft } = this;
    if (secondsLeft === undefined) return;
    if (secondsLeft <= 0) gd.player.sendGetADWeekly();
    else this.draw();
  }
}
