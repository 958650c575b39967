/*
 * Runs the television lottery, from the tap through the video to the lights that stop on the
 * gifts. A paid video sends the request; the result arrives through `LotteryWindow`, which stores
 * it in `won` and calls `play`. The lights then flash in steps timed by `GridRun`, `land` shows
 * the winning cells, and `end` hands the prizes over. Since the result is known before the first
 * flash, the run is only a show and can be broken off without losing anything.
 */
import { Label, type Node, part, parts, random, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { Lottery, type Prize } from '#game/data/player/Lotteries';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { dailyID, ItemTypeId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { turnLuckyWheel } from '#game/interface/navigation/luckyWheel';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { GridRun } from './GridRun';
import { LotteryWindow } from './LotteryWindow';

const { AdSceneName, RewardVideoType } = GameMacro;
const { menu, menuResearch, staffRole } = ItemTypeId;

/** The cells, from 1, that stand for a kind of gift. */
const currencyCells: Readonly<Record<number, readonly number[]>> = {
  [eCurrencyId.Gold]: [2, 5],
  [eCurrencyId.Diamond]: [4, 9],
  [eCurrencyId.Brush]: [1, 8],
};
/**
 * Asked only for gifts without an entry in `currencyCells`. The numbers follow the pictures in the
 * prefab.
 */
const cellsOfType: Readonly<Record<number, readonly number[]>> = {
  [menu]: [6, 7],
  [menuResearch]: [6, 7],
  [staffRole]: [3],
};

/**
 * Picks at random among the cells that show this kind of gift, so gold may stop on 2 or 5. A kind
 * without a cell gives `undefined`, and `light` then lights nothing for it.
 */
function cellOf({ gid }: Prize): number | undefined {
  const cells = currencyCells[gid] ?? cellsOfType[gd.config.item[gid]?.type ?? 0];
  return cells && random.pick(cells);
}

/** Seconds for which the cells of the gifts shine before they are shown. */
const pause = 1;

/** Where the button for one draw stands beside the other. */
const besideFive = -148;

/** The television lottery: gifts for videos. */
export class UIKobuTV extends LotteryWindow {
  @part(Label) lab_time!: Label;
  @part(Label) fiveLotteryTimes!: Label;
  @part() oneLotteryNode!: Node;
  @part() fiveLotteryNode!: Node;
  @part() bottomLotteryNode!: Node;
  @part(Sprite) btn_getad!: Sprite;
  @part(Sprite) btn_getadF!: Sprite;
  @part(AdTickCom) ticketNode_once!: AdTickCom;
  @part(AdTickCom) ticketNode_Five!: AdTickCom;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  @part(AdBtnSprite) adIcon_F!: AdBtnSprite;
  /** The light of each cell, and the sparkle of those that have won. */
  @parts() bg2!: Node[];
  @parts() bg3!: Node[];

  protected override readonly lottery = Lottery.television;
  private run = new GridRun();

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.UpdataWeeklyData && this.updataInfo());
  }

  /**
   * Shows what is already known at once. The weekly numbers are only requested here; when they
   * arrive, the news heard in `onEnable` fills in the texts again.
   */
  override setInfo(): void {
    const hasFive = gd.activity.isSuportVedioLottery;
    this.fiveLotteryNode.active = hasFive;
    this.bottomLotteryNode.active = hasFive;
    this.oneLotteryNode.x = hasFive ? besideFive : 0;
    gd.player.weekly.sendGetADWeekly();
    this.updataInfo();
    this.light([]);
  }

  // What is left to draw

  private get drawsLeft(): number {
    // Without a daily record nothing is left, so `clickOnce` does nothing until the records have
    // come.
    return gd.room.records.getDailyById(dailyID.adDailyTimes)?.available ?? 0;
  }

  private updataInfo(): void {
    const { available = 0, max_num = 0 } = gd.room.records.getDailyById(dailyID.adDailyTimes) ?? {};
    this.lab_time.text = `(${available}/${max_num})`;
    this.fiveLotteryTimes.text = String(gd.player.weekly.WeeklyADInfo?.lottery5_times ?? 0);
    this.ticketNode_once.freshTick(AdSceneName.Lotter_AD);
    this.ticketNode_Five.freshTick(AdSceneName.Lotter_AD_Five);
    this.adIcon.freshBtn(true);
    this.adIcon_F.freshBtn(true);
    // Grey is only the look of the buttons; `clickOnce` and `clickFive` check the same conditions
    // themselves.
    this.btn_getad.grey = available <= 0;
    this.btn_getadF.grey = !gd.player.lotteries.canLotteryFive();
  }

  // Taps

  clickOnce(): void {
    if (this.drawsLeft > 0) this.drawFor(AdSceneName.Lotter_AD, RewardVideoType.R15, 1);
  }

  clickFive(): void {
    if (gd.player.lotteries.canLotteryFive())
      this.drawFor(AdSceneName.Lotter_AD_Five, RewardVideoType.R16, 5);
  }

  /**
   * The draw is requested only in the callback of the video, so a video that isn't paid costs no
   * draw. The transaction id is cleared after the request has been made, not before.
   */
  private drawFor(scene: GameMacro.AdSceneName, kind: GameMacro.RewardVideoType, draws: number): void {
    if (this.isBusy) return;
    this.audioClick();
    NodeMgr.instance.showRewardVideo(scene, kind, () => {
      gd.player.lotteries.sendLotteryStart(this.lottery, draws);
      gd.updata.clearTransId();
    });
  }

  clickJump(): void {
    // Checked here although `clickBlank` checks it too: while busy that call would leave this
    // window open, and the next one would still be shown.
    if (this.isBusy) return;
    this.clickBlank();
    NodeMgr.instance.firstMutex.showPrivilege();
  }

  onClickJumpFoodLottery(): void {
    if (this.isBusy) return;
    this.clickBlank();
    NodeMgr.instance.firstMutex.showDrawSure(turnLuckyWheel);
  }

  // The run

  protected override play(): void {
    // A `GridRun` only ever gets faster and never starts over, so each play needs a fresh one.
    this.run = new GridRun();
    this.step();
  }

  /**
   * Flashes as many cells as there are prizes, then waits for the interval. Five intervals of 250
   * ms, then 220, 190, 160 and 130, then ten of 100 make 2.95 seconds before `land`. It is a field
   * rather than a method, so that `stop` can cancel the very function that was scheduled.
   */
  private readonly step = (): void => {
    const wait = this.run.next();
    if (wait === undefined) this.land();
    else {
      this.light(this.run.flash(this.won!.length));
      this.after(wait, this.step);
    }
  };

  private land(): void {
    // Two gifts of the same kind can pick the same cell, so fewer cells may shine than prizes were
    // won.
    const cells = this.won!.map(cellOf);
    this.light(cells, true);
    this.after(pause, this.end);
  }

  private readonly end = (): void => {
    this.showWon();
    this.updataInfo();
  };

  /**
   * Either the next step or the end may be pending, so both are cancelled. `LotteryWindow` calls
   * this before `showWon` when the window closes; a timer left over would go on with prizes that
   * are already handed over.
   */
  protected override stop(): void {
    this.cancel(this.step);
    this.cancel(this.end);
  }

  /**
   * Takes cells numbered from 1, while the nodes count from 0. Every light is set on each call, so
   * those of the flash before go out; an empty list darkens the grid.
   */
  private light(cells: readonly (number | undefined)[], haveWon = false): void {
    this.bg2.forEach((light, index) => {
      const isLit = cells.includes(index + 1);
      light.active = isLit;
      this.bg3[index]!.active = isLit && haveWon;
    });
  }
}
