/*
 * Career calls follow at each look, ten seconds apart. That either claims a finished main task or
 * does one step of an unfinished one. Purchases aren't made here: wanted names the thing, and
 * Career.buy picks the offer with that id. Claims go through from or withVideo, so that they take
 * time and are noted as gains.
 */
import { tables } from '#content/tables/index';
import type { TaskRow } from '#content/tables/rows';
import { gd } from '#game/data/DataDrive';
import { mainTaskItemState, taskTargetType } from '#game/definitions/farmDefine';
import type { Career } from './Career';

/** How a mini-game that wins nothing ends, by its id. */
const lostGames: Record<string, [cmd: string, args: object]> = {
  2: ['minigame_merge2_result', { landId: 1, score: 0, gameover: true }],
  3: ['minigame_match3_result', { scores: [0, 0, 0, 0], rank_score: 0 }],
  4: ['minigame_link4_result', { score: 0 }],
};

/** It wants the lucky wheel to be turned. */
export const wheelTask = 1010061;
/**
 * Career.exchange keeps this many diamonds back until the wheel's task is rewarded: of 250 it
 * spends 50 at most.
 */
export const wheelPrice = 200;

/** Looks at the board of the main tasks, and does what doesn't come by itself. */
export class Board {
  constructor(private readonly player: Pick<Career, 'from' | 'withVideo' | 'playMiniGame'>) {}

  private get task(): TaskRow | undefined {
    return tables.task.get(gd.task.main.mainTaskId ?? 0);
  }

  /** The thing that the task names; 0 if it names none. */
  get wanted(): number {
    return this.task?.label ?? 0;
  }

  follow(): void {
    gd.player.lotteries.leavePrize();
    if (!this.task) return;
    // One look does either, so what work finishes is claimed at a later one.
    if (gd.task.main.checkTaskCompelte()) this.claim(this.task);
    else this.work(this.task);
  }

  private claim({ ad }: TaskRow): void {
    const { main } = gd.task;
    if (ad > 0) this.player.withVideo('main tasks', (withVideo) => main.sendGetReward(withVideo));
    else this.player.from('main tasks', () => main.sendGetReward());
  }

  private work({ target: deed, mParam }: TaskRow): void {
    switch (deed) {
      case taskTargetType.playDrum:
        gd.task.tempAddTskPro(taskTargetType.playDrum, 5);
        break;
      case taskTargetType.takePolularFull:
        gd.room.popular.drumGrow(gd.room.popular.maxPopu / 30);
        break;
      case taskTargetType.openStoreUI:
        gd.task.addTaskPro2Serv(taskTargetType.openStoreUI);
        break;
      case taskTargetType.plant:
        this.plant(Number(mParam));
        break;
      case taskTargetType.staffLevels:
        this.train(Number(mParam));
        break;
      case taskTargetType.spinWheel:
        this.spin();
        break;
      case taskTargetType.playGame:
        this.player.playMiniGame('minigame_start', { eType: Number(mParam), play_type: 1 });
        // The defeat follows the start at once, without the time of a round. The parameter is also
        // the key of lostGames, so it has to be 2, 3 or 4.
        this.player.playMiniGame(...lostGames[mParam]!);
    }
  }

  private plant(seed: number): void {
    const kind = tables.seed.get(seed)?.seedType;
    const lands = [1, 2, 3, 4].map((id) => gd.map.outDoor.getLandArea(id)!);
    // One plot a look. Plots that already bear the seed are passed over, so that later looks go on
    // to others; a plot with a different crop is taken too.
    const plot = lands
      .flatMap(({ blocks }) => [...blocks.values()])
      .find(({ isUnlock, seedType, cropid }) => isUnlock && seedType === kind && cropid !== seed);
    if (plot) gd.map.outDoor.plots.sendPlatSeed(plot.landId, plot.id, seed);
  }

  private train(member: number): void {
    const { staffs } = gd.room;
    const role = staffs.getRoleById(member);
    if (role && staffs.skills.canLevelUp(role)) staffs.skills.skillLevelUp(role);
  }

  /** Diamonds that are missing come from the day's small tasks. */
  private spin(): void {
    const { daily } = gd.task;
    const done = daily.getTaskList().find(({ status }) => status === mainTaskItemState.TASK_STATUS_COMPLETE);
    // Short of 200 diamonds, one finished daily task is claimed instead, and the next look
    // compares again.
    if (gd.player.diamond >= wheelPrice) gd.player.lotteries.sendLotteryStart();
    else if (done) this.player.from('daily tasks', () => daily.sendDailyTaskReward(done.id, null, false));
  }
}
