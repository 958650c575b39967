import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import { cameraMoveTargets } from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { NodeMgr } from '../../interface/NodeMgr';
import type { MoneyCave } from '../../restaurant/facilities/MoneyCave';

const { Line_2 } = GameMacro.GuideTask;
const { L2_PickMoney } = GameMacro.Guide_Line2;

/** Lets the tutorial point at the first money on a table, if it has come to that. */
export function showMoneyStep(table: MoneyCave): void {
  const { mainMutex } = NodeMgr.instance;
  if (!gd.guide.isStep(Line_2, L2_PickMoney) || mainMutex.isGuideShowing()) return;
  mainMutex.showMapClickGuideInfo({
    cameraToVec: cameraMoveTargets.guide_packmoney,
    maskpos: { x: 0, y: 0 },
    masksize: { width: 100, height: 100 },
    desminVec: { x: 0, y: -200 },
    maskcb: () => {
      table.pickUpMoneyPack();
      table.emitCenterEvent(eEventMap.pickMoneyResetEvent, table.pid);
      mainMutex.hideGuideInfo();
      gd.guide.setNextGuide(Line_2, L2_PickMoney);
    },
  });
}
