import { gd } from '#game/data/DataDrive';
import { menuState, menuType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointer } from '#game/interface/navigation/pointer';
import { windows } from '#game/interface/windows';
import { teach } from '#game/screens/shared/lesson';
import type { PbMenuItem } from './PbMenuItem';

const { Line_8: line } = GameMacro.GuideTask;
const { L8_First, L8_Check } = GameMacro.Guide_Line8;

/** The drink with which recommending is explained: the first that the player has. */
export function firstDrink(): number | undefined {
  const { menus } = gd.room;
  return menus
    .getMenusByTypes([menuType.drinks])
    .find((id) => menus.getMenuStateById(id) === menuState.freeUse);
}

/** From a card's lower edge to the words that explain it. */
const wordsBelow = 55;

/** The tutorial, a task or a hint points at the card of its menu. */
export function pointAt(card: PbMenuItem): void {
  const id = card.curData?.id;
  if (!id) return;
  const isTaught = gd.guide.targets.getL8MenuId === id && gd.guide.targets.isL8TaskId();
  if (!isTaught || !(teachStep(card, L8_First) || teachStep(card, L8_Check))) hintAt(card, id);
}

/** First the menu is bought, then looked at. */
const teachStep = (card: PbMenuItem, step: number): boolean =>
  teach(card, {
    line,
    step,
    target: card.node,
    words: [0, -card.contentHeight - wordsBelow],
    uiNames: [windows.UIMenu.uiName, windows.UIMenuView.uiName],
    tap: () => (step === L8_First ? card.clickState() : card.onClick()),
  });

function hintAt(card: PbMenuItem, id: number): void {
  const { mainMutex } = NodeMgr.instance;
  if (pointer.importId === id) {
    mainMutex.showImportPoint({ over: card.node_state, callback: () => card.clickState() });
  } else if (pointer.ismenuRecommendGuestFirst && id === firstDrink()) {
    mainMutex.showImportPoint({
      over: card.node,
      callback: () => {
        pointer.ismenuRecommendGuestFirst = false;
        pointer.ismenuRecommendGuestSecond = true;
        card.onClick();
      },
    });
  }
}
