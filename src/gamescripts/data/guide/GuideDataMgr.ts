/*
 * Holds the line that runs beside the main ones and announces its progress to the screens.
 * readData has to come first, since it fills the map that the other methods look lines up in.
 * Starting a line and showing a step both end in one center event, which carries the line object
 * itself, so listeners read the live step from it.
 */
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { GuideDataBase } from './GuideDataBase';

const { Line_20 } = GameMacro.GuideTask;

/** The lines of the tutorial that run beside the others. */
export class GuideDataMgr extends BaseNoOnLoadMgr {
  m_maplist = new Map<GameMacro.GuideTask, GuideDataBase>();

  /** Takes the steps that the server has kept. */
  readData(): void {
    const saved = gd.player.guide_info;
    const line = new GuideDataBase(Line_20);
    // With nothing saved, setStep falls back to 0 and the line stays unstarted, so startGuideItem
    // can still begin it.
    line.setStep(saved[Line_20]);
    this.m_maplist.set(Line_20, line);
    Logger.d('新引导初始数据: ', saved, this.m_maplist);
  }

  getGuideObj(line: GameMacro.GuideTask): GuideDataBase | undefined {
    return this.m_maplist.get(line);
  }

  startGuideItem(line: GameMacro.GuideTask): void {
    // A second start is harmless: setStart returns false then, and no event goes out.
    const guideobj = this.getGuideObj(line);
    if (!guideobj) Logger.w('startGuideItem 找不到这个引导步骤, ', line);
    else if (guideobj.setStart()) this.emitObjGuide(guideobj);
  }

  /** Shows the step if the line has come to it. */
  emit_task_step(line: GameMacro.GuideTask, step: number): void {
    const guideobj = this.getGuideObj(line);
    if (guideobj?.isStep(step)) this.emitObjGuide(guideobj);
  }

  emitObjGuide(guideobj: GuideDataBase): void {
    const news = { code: eGameGlobalEvnet.GuideStepNew, guideobj } as const;
    Logger.w('emitGuide', news);
    this.emitCenterEvent(GameGlobalEventId, news);
  }
}
