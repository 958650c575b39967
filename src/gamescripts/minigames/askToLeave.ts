import { i18nMgr } from '#cfw/i18nMgr';
import { NodeMgr } from '#game/interface/NodeMgr';

/** Asks whether the running game shall end now. Most games pay for what was reached until then. */
export function askToLeave(leave: () => void, isPaid = true): void {
  const text = (key: string): string => i18nMgr.getCfgTxt(key);
  NodeMgr.instance.mainMutex.showDialog({
    title: text('message_0009'),
    desc: text(isPaid ? 'minigame_tip_009' : 'message_0010'),
    leftBtnStr: text('message_0008'),
    leftBtnFunc: leave,
    rightBtnStr: text('message_0006'),
  });
}
