import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/PlayerPrizes';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameMacro } from '../../definitions/GameMacro';

/** One thing that a game has won. */
export class XXLrewardItemUI extends BaseNode {
  @part(PbResSprite) icon!: PbResSprite;
  @part(Label) lblAdd!: Label;

  private id = 0;

  /** A place without a prize isn't seen. */
  freshRewardByData(prize: Prize | undefined): void {
    this.node.active = !!prize?.count;
    if (!prize?.count) return;
    const { gid, count } = prize;
    this.id = gid;
    this.lblAdd.text = `+${Functions.changeNumberToKMB(count)}`;
    this.icon.freshRes(GameMacro.resIconUrl(gd.config.getProductItem(gid)!.icon_0));
  }

  onClickReward(): void {
    if (this.id) NodeMgr.instance.mainMutex.showItemView(this.id, this.toCenterVec(this.node));
  }
}
