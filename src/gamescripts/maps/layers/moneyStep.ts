import type { Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { MoneyCave } from '#game/restaurant/facilities/MoneyCave';

const { Line_2 } = GameMacro.GuideTask;
const { L2_PickMoney } = GameMacro.Guide_Line2;

/** Lets the tutorial point at the first money on a table, if it has come to that. */
export function showMoneyStep(table: MoneyCave, pack: Node): void {
  const { mainMutex } = NodeMgr.instance;
  if (!gd.guide.isStep(Line_2, L2_PickMoney) || mainMutex.isGuideShowing()) return;
  mainMutex.showMapClickGuideInfo({
    over: pack,
    maskcb: () => {
      table.pickUpMoneyPack();
      table.emitCenterEvent(eEventMap.pickMoneyResetEvent, table.pid);
      gd.guide.setNextGuide(Line_2, L2_PickMoney);
    },
  });
}
