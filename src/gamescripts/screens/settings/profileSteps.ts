import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { UISystemInfo } from './UISystemInfo';

const { Line_20 } = GameMacro.GuideTask;
const { L20_HeadChange, L20_NickName } = GameMacro.Guide_Line20;

/** Shows that head and name can be changed, if the tutorial has come to it. */
export function showProfileStep(settings: UISystemInfo): void {
  const line = gd.guidemgr.getGuideObj(Line_20);
  const isAt = (step: number): boolean => line?.isStep(step) ?? false;
  // The touch that ends a hint isn't meant for the button below it.
  settings.after(0, () => {
    settings.btn_head.interactable = !isAt(L20_HeadChange);
    settings.btn_name.interactable = !isAt(L20_NickName);
  });
  const point = (arrowVec: Point, y: number): void =>
    NodeMgr.instance.mainMutex.showWillGuideInfo(
      { desflag: 2, uiNames: ['UISystemInfo'], arrowVec, desminVec: { x: 0, y: y - 300 } },
      line!,
    );
  if (isAt(L20_HeadChange)) {
    const { x, y } = settings.toCenterVec(settings.btn_head.node);
    point({ x: x + 30, y: y - 30 }, y);
  } else if (isAt(L20_NickName)) {
    const { x, y } = settings.toCenterVec(settings.btn_name.node);
    point({ x: x + 75, y: y - 10 }, y);
  }
}
