/*
 * Tells for each button whether the player may have it yet, by the steps of the tutorial's lines
 * and the main tasks. Nothing is kept here: every call asks GuideData or the tasks again, so an
 * answer changes as soon as a step does. With the tutorial switched off every step counts as
 * reached, and all buttons are there.
 */
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { GuideData } from './GuideData';

const { GuideTask } = GameMacro;
const { L1_TaskClick1, L1_Facilitie2 } = GameMacro.Guide_Line1;

/** The buttons that the tutorial keeps back until the player has come to their subject. */
export class GuideButtons {
  /**
   * GuideData passes itself in while its own fields are still being set, so nothing may be read
   * from it here.
   */
  constructor(
    private readonly guide: Pick<
      GuideData,
      'targets' | 'hasReached' | 'isLineOver' | 'isNotStart' | 'isL19Start' | 'knows'
    >,
  ) {}

  // Top bar

  isTopKR(): boolean {
    return this.guide.isLineOver(GuideTask.Line_2);
  }
  isTopZZ(): boolean {
    return this.guide.knows(GuideTask.Line_9, 1010019);
  }
  isTopCD(): boolean {
    return true;
  }
  isTopRank(): boolean {
    return this.guide.knows(GuideTask.Line_14, this.guide.targets.l14TaskId);
  }

  // Bottom bar

  isBottomQuickMove(): boolean {
    const { targets } = this.guide;
    return !this.guide.isNotStart(GuideTask.Line_9) || gd.task.main.checkTaskCompelte(targets.l9TaskId);
  }
  isBottomStaff(): boolean {
    return this.guide.knows(GuideTask.Line_5, this.guide.targets.l5TaskId);
  }
  isBottomMenu(): boolean {
    return this.guide.knows(GuideTask.Line_8, this.guide.targets.l8TaskId);
  }
  isBottomSS(): boolean {
    return this.guide.hasReached(GuideTask.Line_1, L1_Facilitie2);
  }
  isBottomBag(): boolean {
    return this.isBottomMenu();
  }
  isBottomTarget(): boolean {
    return this.guide.hasReached(GuideTask.Line_1, L1_TaskClick1);
  }
  isBottomPopular(): boolean {
    return this.guide.knows(GuideTask.Line_7, 1010012);
  }
  isBottomDecorate(): boolean {
    return this.guide.targets.isL19Addtion() || this.guide.isL19Start();
  }
}
