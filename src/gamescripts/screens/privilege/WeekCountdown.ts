/*
 * Keeps lab_time in step with the server's time. onEnable draws at once and turns on
 * scheduleUpdate, which then redraws, or sends for new weekly data when no time is left.
 * UpdataWeeklyData leads to a redraw as well.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { threeUnits } from '#game/screens/shared/threeUnits';
import { NetworkMgr } from '#loading/network/NetworkMgr';

/** Tells how long the week still lasts, and asks for the next one when it is over. */
export class WeekCountdown extends BaseNode {
  @part(Label) lab_time!: Label;

  override onEnable(): void {
    super.onEnable();
    this.enableSUpdate = true;
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.UpdataWeeklyData && this.draw());
    this.draw();
  }

  /**
   * In seconds, hence the * 1000 in draw: 90 left become 90000. It is undefined while no end is
   * known; draw shows that as 0, but scheduleUpdate does not take it for a week that is over and
   * sends nothing.
   */
  private get secondsLeft(): number | undefined {
    const end = gd.player.weekly.WeeklyADInfo?.next_time;
    return end ? end - NetworkMgr.gateNet.serverTime : undefined;
  }

  private draw(): void {
    this.lab_time.text = threeUnits((this.secondsLeft ?? 0) * 1000);
  }

  override scheduleUpdate(): void {
    const { secondsLeft } = this;
    if (secondsLeft === undefined) return;
    if (secondsLeft <= 0) gd.player.weekly.sendGetADWeekly();
    else this.draw();
  }
}
