import { BaseNode } from '#cfw/BaseNode';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemName } from '#game/interface/itemLook';

/** Where the text stands beside the ticket. */
const besideTicket = 26;

/** What a video may be replaced by: so many of the player's tickets, or a VIP card. */
export class AdTickCom extends BaseNode {
  @part(Label) lblTicket!: Label;
  @part() icon!: Node;

  /** `scene` says how many tickets it takes. */
  freshTick(scene: string): void {
    const isVip = gd.player.checkVip();
    this.node.active = isVip || gd.activity.isSuportAdTick;
    this.icon.active = !isVip;
    this.lblTicket.node.x = isVip ? 0 : besideTicket;
    this.lblTicket.text = isVip ? nameOfCard() : `(${gd.bag.propAdFreeCount}/${ticketsFor(scene)})`;
  }
}

const ticketsFor = (scene: string): number => gd.config.videoControl[scene]?.adVoucher ?? 1;

function nameOfCard(): string {
  const card = gd.bag.getVipItemId();
  return card ? itemName(card) : '';
}
