/*
 * Opens the question about a draw and, if `turnLuckyWheel` then returns true, shows one of three
 * random lines in a bubble that grows, stays and vanishes.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { call, Label, type Node, part, random, stopTweens, to, tween, wait } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { turnLuckyWheel } from '#game/interface/navigation/luckyWheel';
import { MapEntranceUI } from './MapEntranceUI';

const growTime = 0.2;
const talkTime = 2;

/** The lucky wheel. It has a word for everybody who turns it. */
export class StaffHomeUI extends MapEntranceUI {
  @part() talkNode!: Node;
  @part(Label) lblTalk!: Label;

  protected readonly figure = 'lucky_wheel';

  protected openWindow(): void {
    NodeMgr.instance.firstMutex.showDrawSure(() => {
      if (turnLuckyWheel()) this.talk();
    });
  }

  private talk(): void {
    const { talkNode } = this;
    this.lblTalk.text = random.pick([
      i18nMgr.getCfgTxt('drawui_020'),
      i18nMgr.getCfgTxt('drawui_021'),
      '...',
    ]);
    talkNode.active = true;
    talkNode.scale = 0;
    // Another turn may come while the bubble still shows. Without this the older run would go on
    // and switch the bubble off before the new one's 2.2 seconds are over.
    stopTweens(talkNode);
    tween(
      talkNode,
      to(growTime, { scale: 1 }),
      wait(talkTime),
      call(() => {
        talkNode.active = false;
      }),
    );
  }
}
