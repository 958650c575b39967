import { call, type Node, part, stopTweens, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { Lottery } from '#game/data/player/Lotteries';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { Lamps } from './Lamps';
import { LotteryWindow } from './LotteryWindow';

const { seedExp, seed, menu, menuResearch, npcExp, luzhu, coin } = ItemTypeId;

/** Where the middle of each sector lies, in degrees to the left of the top. */
const currencySectors: Readonly<Record<number, number>> = {
  [eCurrencyId.Brush]: 67.5,
  [eCurrencyId.Gold]: 112.5,
  [eCurrencyId.Diamond]: 337.5,
};
const sectors: Readonly<Record<number, number>> = {
  [seedExp]: 22.5,
  [seed]: 157.5,
  [menu]: 202.5,
  [menuResearch]: 202.5,
  [npcExp]: 247.5,
  [luzhu]: 292.5,
};

/** Seconds of a full turn, and how much slower the last one is. */
const lapTime = 1;
const lastLap = 1.5;
/** Seconds between the last turn and the prize. */
const pause = 0.6;

/** The lucky wheel: one gift for diamonds. */
export class UIDrawSure extends LotteryWindow {
  @part() table_lottery!: Node;
  @part(Lamps) light_animation!: Lamps;

  protected override readonly lottery = Lottery.wheel;
  private confirmed: () => void = () => {};
  /** The server's second in which the wheel began to turn. */
  private startRunTimer = 0;

  override setInfo(confirmed: () => void): void {
    this.confirmed = confirmed;
    this.table_lottery.angle = 0;
    this.light_animation.blink(false);
  }

  clickSure(): void {
    this.audioClick();
    if (!this.isBusy) this.confirmed();
  }

  protected override play(): void {
    this.light_animation.blink(true);
    this.startRunTimer = NetworkMgr.gateNet.serverTime;
    this.lap();
  }

  /** At least one full turn, however fast the answer came. */
  private lap(): void {
    const { table_lottery: wheel } = this;
    wheel.angle = 0;
    const hasTurned = NetworkMgr.gateNet.serverTime >= this.startRunTimer + lapTime;
    const angle = hasTurned ? this.sector() : 360;
    if (!hasTurned)
      tween(
        wheel,
        to(lapTime, { angle: -angle }),
        call(() => this.lap()),
      );
    else {
      const seconds = (lapTime * lastLap * angle) / 360;
      tween(
        wheel,
        to(seconds, { angle: -angle }, 'sineOut'),
        wait(pause),
        call(() => this.showWon()),
      );
    }
  }

  private sector(): number {
    const { gid = 0 } = this.won?.[0] ?? {};
    const { type = 0 } = gd.config.item[gid] ?? {};
    return (type === coin ? currencySectors[gid] : sectors[type]) ?? 0;
  }

  protected override stop(): void {
    stopTweens(this.table_lottery);
  }

  protected override showWon(): void {
    this.light_animation.blink(false);
    super.showWon();
  }
}
