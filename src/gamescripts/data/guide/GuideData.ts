import { GameMacro } from '../../definitions/GameMacro';
import { gd } from '../DataDrive';
import { GuideProgress } from './GuideProgress';

const { GuideTask } = GameMacro;
const { L1_TaskClick1, L1_Facilitie2 } = GameMacro.Guide_Line1;

/** The tutorial, and what it keeps back of the game until the player has come to it. */
export class GuideData extends GuideProgress {
  /** A line's subject is known: the line is over, or its task was done without it. */
  private knows(line: GameMacro.GuideTask, task: number): boolean {
    return this.isLineOver(line) || gd.task.main.checkTaskCompelte(task);
  }

  // Buttons of the top bar

  isTopKR(): boolean {
    return this.isLineOver(GuideTask.Line_2);
  }
  isTopZZ(): boolean {
    return this.knows(GuideTask.Line_9, 1010019);
  }
  isTopCD(): boolean {
    return true;
  }
  isTopRank(): boolean {
    return this.knows(GuideTask.Line_14, this.l14TaskId);
  }

  // Buttons of the bottom bar

  isBottomQuickMove(): boolean {
    return !this.isNotStart(GuideTask.Line_9) || gd.task.main.checkTaskCompelte(this.l9TaskId);
  }
  isBottomStaff(): boolean {
    return this.knows(GuideTask.Line_5, this.l5TaskId);
  }
  isBottomMenu(): boolean {
    return this.knows(GuideTask.Line_8, this.l8TaskId);
  }
  isBottomSS(): boolean {
    return this.hasReached(GuideTask.Line_1, L1_Facilitie2);
  }
  isBottomBag(): boolean {
    return this.isBottomMenu();
  }
  isBottomTarget(): boolean {
    return this.hasReached(GuideTask.Line_1, L1_TaskClick1);
  }
  isBottomPopular(): boolean {
    return this.knows(GuideTask.Line_7, 1010012);
  }
  isBottomDecorate(): boolean {
    return this.isL19Addtion() || this.isL19Start();
  }

  // The mini-games: lines 12 and 13

  isLine12Over(): boolean {
    return this.knows(GuideTask.Line_12, 1010049);
  }
  isLine13Over(): boolean {
    return this.knows(GuideTask.Line_13, 1010054);
  }
  setXXLGuideOver(): void {
    this.setGuide(GuideTask.Line_12, GameMacro.Guide_Line12.L12_Over);
  }
  setHCDXGGuideOver(): void {
    this.setGuide(GuideTask.Line_13, GameMacro.Guide_Line13.L13_Over);
  }

  // A new seed: line 18. Decorating: line 19

  isl18Addtion(): boolean {
    return gd.task.main.checkTaskCompelte(this.l17TaskId);
  }

  /** The player can afford to decorate. */
  isL19Addtion(): boolean {
    const { guide1901star, guide1901bamboo } = gd.config.gameConfig;
    return gd.player.stars >= guide1901star && gd.player.gold >= guide1901bamboo;
  }
  isL19Start(): boolean {
    return !this.isNotStart(GuideTask.Line_19);
  }
  isL19Over(): boolean {
    return this.isLineOver(GuideTask.Line_19);
  }
  isL19DecoratorBuy(): boolean {
    return gd.room.tableCave.decorations.isDecorateFreeUse(this.getL19DecorateId);
  }
}
