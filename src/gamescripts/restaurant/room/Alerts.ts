import { clock } from '#engine';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import type { shakeEventType } from '#game/definitions/farmDefine';

/** Older ones are forgotten. */
const mostAlerts = 30;

/** What an alert is about; `timeLimit` seconds must pass before the next one with the same `timeLimitKey`. */
export interface AlertDetails {
  menu?: number;
  bigMenu?: number;
  lack?: number;
  tableType?: number;
  fac?: number;
  cookType?: number;
  guest?: number;
  landId?: number;
  timeLimitKey?: number;
  timeLimit?: number;
}

/** Something that went wrong in the restaurant. */
export interface Alert {
  hid: string;
  /** By the clock's steady milliseconds. */
  timer: number;
  type: shakeEventType;
  /** The facility that it points to. */
  mapPid: number | undefined;
  para: AlertDetails | undefined;
}

/** What the restaurant calls the player's attention to, oldest first. */
export class Alerts extends ModelPart {
  shakeEvent: Alert[] = [];
  /** There is one that the player hasn't seen. */
  shakeEventRedPoint = false;
  /** What has been told once, and what was told when. */
  private readonly shakeSameMap = new Set<string>();
  private readonly shakeTimeMap = new Map<string, number>();
  private localStaticHid = 0;

  /** With a key, only once. What is told no more often than so takes the place of its last alert. */
  addSahkeEvent(type: shakeEventType, mapPid?: number, para?: AlertDetails, onceKey?: string): void {
    const timer = clock.steady();
    if (onceKey !== undefined && !this.isFirst(`${type}_${onceKey}`)) return;
    if (para?.timeLimit) {
      const { timeLimit, timeLimitKey } = para;
      if (!this.isDueAgain(`${type}_${mapPid}_${timeLimitKey}`, timeLimit)) return;
      this.shakeEvent = this.shakeEvent.filter(
        (alert) => alert.type !== type || alert.para?.timeLimitKey !== timeLimitKey,
      );
    }
    this.localStaticHid += 1;
    const hid = `${type}_${timer}_${this.localStaticHid}`;
    this.shakeEvent = [...this.shakeEvent, { hid, timer, type, mapPid, para }].slice(-mostAlerts);
    this.shakeEventRedPoint = true;
    this.emitCenterEvent(eEventMap.freshShakeHint);
    this.emitCenterEvent(eEventMap.shakeRedPointUpdate);
  }

  private isFirst(key: string): boolean {
    if (this.shakeSameMap.has(key)) return false;
    this.shakeSameMap.add(key);
    return true;
  }

  private isDueAgain(key: string, seconds: number): boolean {
    const last = this.shakeTimeMap.get(key);
    if (last !== undefined && clock.steady() - last <= seconds * 1000) return false;
    this.shakeTimeMap.set(key, clock.steady());
    return true;
  }

  removeShakeEventByHid(hid: string): void {
    this.shakeEvent = this.shakeEvent.filter((alert) => alert.hid !== hid);
  }

  /** Those of the same missing menu. */
  removeShakeEventByType(type: shakeEventType, menu: number): void {
    this.shakeEvent = this.shakeEvent.filter((alert) => alert.type !== type || alert.para?.menu !== menu);
  }

  clearShakeEvent(): void {
    this.shakeEvent = [];
    this.shakeSameMap.clear();
    this.shakeTimeMap.clear();
  }
}
