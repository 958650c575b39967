import { NetworkMgr } from '#loading/network/NetworkMgr';

/** How long somebody rests between two pieces of work (seconds of the server's clock). */
export class OutDoorNpcSkill {
  lastTime = 0;
  cdTime = 9999;

  private get now(): number {
    return NetworkMgr.gateNet.serverTime;
  }

  /** The rest begins. */
  begin(): void {
    this.lastTime = this.now;
  }

  get surCDTime(): number {
    return Math.max(0, this.cdTime - (this.now - this.lastTime));
  }
  /** How much of the rest is over, up to 1. */
  get surCDProgress(): number {
    return Math.max(0, (this.cdTime - this.surCDTime) / this.cdTime);
  }
}
