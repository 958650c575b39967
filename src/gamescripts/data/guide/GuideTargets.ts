/*
 * Ties the tutorial's lines to main tasks, star limits and table rows, so that other code asks
 * here and keeps no ids of its own. Task ids are fixed numbers compared with taskGotoTaskId, which
 * is set from outside; limits and row ids are read from the config at the moment of asking. The
 * object can therefore be built before the config is there, but its getters need it.
 */
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';

const { GuideTask } = GameMacro;
const { L2_BuyDesk } = GameMacro.Guide_Line2;
const { L5_First } = GameMacro.Guide_Line5;
const { L6_First } = GameMacro.Guide_Line6;
const { L8_First } = GameMacro.Guide_Line8;
const { L9_First, L9_Select } = GameMacro.Guide_Line9;
const { L14_First } = GameMacro.Guide_Line14;
const { L18_Select } = GameMacro.Guide_Line18;
const { L19_Uplevel } = GameMacro.Guide_Line19;

/** What the tutorial's lines are about: the main tasks that they belong to, and the table rows that their steps point at. */
export class GuideTargets {
  /** The main task of now; the task manager says so. */
  taskGotoTaskId: number | undefined;

  /**
   * These ids have to stand above taskOfLine: fields are initialised from top to bottom, and that
   * table copies their values while the object is being built.
   */
  readonly l1TaskId = 1010001;
  readonly l2TaskId = 1010002;
  /**
   * This task and the next have a check below but no entry in taskOfLine. The table is partial, so
   * a lookup can give undefined and callers have to allow for that.
   */
  readonly l3TaskId = 1010003;
  readonly l4TaskId = 1010004;
  readonly l5TaskId = 1010007;
  readonly l6TaskId = 1010010;
  readonly l7TaskId = 1010013;
  readonly l8TaskId = 1010015;
  readonly l9TaskId = 1010018;
  readonly l10TaskId = 1010020;
  readonly l11TaskId = 1010027;
  readonly l14TaskId = 1010031;
  readonly l16TaskId = 1010036;
  readonly l17TaskId = 1010039;

  /**
   * The checks compare at each call, so they follow taskGotoTaskId as it changes. While it is
   * undefined they are all false. As arrow functions they keep their `this` when handed over as
   * callbacks.
   */
  readonly isL1TaskId = () => this.taskGotoTaskId === this.l1TaskId;
  readonly isL2TaskId = () => this.taskGotoTaskId === this.l2TaskId;
  readonly isL3TaskId = () => this.taskGotoTaskId === this.l3TaskId;
  readonly isL4TaskId = () => this.taskGotoTaskId === this.l4TaskId;
  readonly isL5TaskId = () => this.taskGotoTaskId === this.l5TaskId;
  readonly isL6TaskId = () => this.taskGotoTaskId === this.l6TaskId;
  readonly isL7TaskId = () => this.taskGotoTaskId === this.l7TaskId;
  readonly isL8TaskId = () => this.taskGotoTaskId === this.l8TaskId;
  readonly isL9TaskId = () => this.taskGotoTaskId === this.l9TaskId;
  readonly isL10TaskId = () => this.taskGotoTaskId === this.l10TaskId;
  readonly isL11TaskId = () => this.taskGotoTaskId === this.l11TaskId;
  readonly isL14TaskId = () => this.taskGotoTaskId === this.l14TaskId;
  readonly isL16TaskId = () => this.taskGotoTaskId === this.l16TaskId;
  readonly isL17TaskId = () => this.taskGotoTaskId === this.l17TaskId;

  /** Which main task each line teaches. */
  readonly taskOfLine: Partial<Record<GameMacro.GuideTask, number>> = {
    [GuideTask.Line_1]: this.l1TaskId,
    [GuideTask.Line_2]: this.l2TaskId,
    [GuideTask.Line_5]: this.l5TaskId,
    [GuideTask.Line_6]: this.l6TaskId,
    [GuideTask.Line_7]: this.l7TaskId,
    [GuideTask.Line_8]: this.l8TaskId,
    [GuideTask.Line_9]: this.l9TaskId,
    [GuideTask.Line_10]: this.l10TaskId,
    [GuideTask.Line_11]: this.l11TaskId,
    [GuideTask.Line_14]: this.l14TaskId,
    [GuideTask.Line_16]: this.l16TaskId,
    [GuideTask.Line_17]: this.l17TaskId,
  };

  /** Line 18 begins: the task before it is done. */
  isl18Addtion(): boolean {
    return gd.task.main.checkTaskCompelte(this.l17TaskId);
  }

  // Line 19: decorating

  /** The player can afford to decorate. */
  isL19Addtion(): boolean {
    const { guide1901star, guide1901bamboo } = gd.config.gameConfig;
    // Both amounts must be reached, and having exactly the limit is enough. `gold` is what the
    // player can spend, without the money still locked on the tables.
    return gd.player.stars >= guide1901star && gd.player.gold >= guide1901bamboo;
  }
  isL19DecoratorBuy(): boolean {
    // Asks about the decoration that step L19_Uplevel points at, so the answer depends on that row
    // of the guide table.
    return gd.room.tableCave.decorations.isDecorateFreeUse(this.getL19DecorateId);
  }

  // Stars that open a mini-game or start a line

  get unlockXXLStar(): number {
    return gd.config.gameConfig.match3GameLimit;
  }
  get unlockLINKStar(): number {
    return gd.config.gameConfig.link3GameLimit;
  }
  get unlockHCDXGStar(): number {
    return gd.config.gameConfig.merge2GameLimit;
  }
  get guide2001star(): number {
    return gd.config.gameConfig.guide2001star;
  }

  // Rows

  readonly l10SeedId = 200010001;
  /** The place of line 19's decoration. */
  readonly getL19TableCavePid = 2002;

  get getL2DeskId(): number {
    return targetOf(L2_BuyDesk);
  }
  get getL5RoleId(): number {
    return targetOf(L5_First);
  }
  get getL6RoleId(): number {
    return targetOf(L6_First);
  }
  get getL8MenuId(): number {
    return targetOf(L8_First);
  }
  get getL9BlockId(): number {
    return targetOf(L9_First);
  }
  get getL9ProductId(): number {
    return targetOf(L9_Select);
  }
  get getL14RoleId(): number {
    return targetOf(L14_First);
  }
  /** A seed. */
  get getL18RoleId(): number {
    return targetOf(L18_Select);
  }
  get getL19DecorateId(): number {
    return targetOf(L19_Uplevel);
  }
}

/**
 * Turns a row's `param` into a number, so '2002' gives 2002. A missing row gives NaN instead of an
 * error, and NaN equals no id, so later comparisons just fail. It may stand below the class
 * because the getters call it only when they are read.
 */
const targetOf = (step: number) => Number(gd.config.getGuideItem(step)?.param);
