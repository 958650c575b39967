import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';

/** To the lottery where they are used. */
export function toFiveDraws(): void {
  NodeMgr.instance.firstMutex.hidePrivilege();
  Navigation.inst.JumpTo(eJumpType.MapKobuTV);
}

/** The five-fold draws of the television lottery that some gifts bring besides their goods. */
export class PbFiveDraws extends BaseNode {
  @part(Label) lab_lotterTimes!: Label;

  /** Hidden for a gift without them. */
  setInfo(giftId: number): void {
    const { kobuGift, lotteryFive } = gd.config;
    const bonus = lotteryFive[kobuGift[giftId]!.adValue];
    this.node.active = bonus !== undefined;
    if (bonus) this.lab_lotterTimes.text = `${i18nMgr.getCfgTxt('lotterui_005')}+${bonus.use}`;
  }
}
