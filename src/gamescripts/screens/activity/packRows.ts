import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { moneyPrice } from '#game/interface/moneyPrice';
import { PbActivityRow } from './PbActivityRow';

const ticketTab = 2;

/** A pack for money. The store sells it under the number of its activity. */
abstract class PackRow extends PbActivityRow {
  @part(Label) lab_price!: Label;

  protected abstract readonly pack: eActivityType;

  override setInfo(): void {
    if (!gd.activity.m_activityList[this.pack]) return;
    this.lab_price.text = moneyPrice(this.pack, 'US $');
    this.lab_state.text = i18nMgr.getCfgTxt('taskui_005');
  }
}

/** The pack of the first purchase. Who has it sees the way to its gifts. */
export class PbActivityFirst extends PackRow {
  @part() node_price!: Node;
  @part() node_go!: Node;

  protected override readonly pack = eActivityType.FIRST_RECHARGE_T;

  override setInfo(): void {
    super.setInfo();
    const isBought = !!gd.activity.firstRechargeData?.day_time;
    this.node_price.active = !isBought;
    this.node_go.active = isBought;
  }

  override clickJump(): void {
    this.leave().showFirstRecharge();
  }
}

/** The head chef's pack. */
export class PbActivityBG extends PackRow {
  protected override readonly pack = eActivityType.BIG_GIFT_PACK;

  override clickJump(): void {
    this.leave().showBigPack();
  }
}

/** The small pack of ad tickets. */
export class PbActivityLG extends PackRow {
  protected override readonly pack: eActivityType = eActivityType.AD_GIFT_PCAK;

  override clickJump(): void {
    this.leave().showStore(ticketTab);
  }
}

/** The large one. */
export class PbActivityLGT extends PbActivityLG {
  protected override readonly pack = eActivityType.AD_GIFT_PCAKT;
}
