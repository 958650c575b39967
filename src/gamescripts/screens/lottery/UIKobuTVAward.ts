/*
 * Fills the popup that lists the gifts of a draw. `setInfo` goes through the prizes once, filling
 * a cell for each and adding up what the doubles were exchanged for. Those sums then fill the
 * second strip, and finally everything received is announced together.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import type { Prize } from '#game/data/player/Lotteries';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';
import { prizeLook } from './prizeLook';

/**
 * Only these types carry a line saying whether the gift is new or was already there.
 */
const stated: readonly number[] = [ItemTypeId.menu, ItemTypeId.seed];

/** Several gifts of one draw, and what the doubles among them have become. */
export class UIKobuTVAward extends BaseTipNode {
  @part() pb_ItemsF!: Node;
  @part() node_had!: Node;
  @part() node_awardItem!: Node;

  /**
   * The template is handed over as a function, so the part is read when the strip needs it and not
   * while the fields are being set up.
   */
  private readonly gifts = new Strip(() => this.pb_ItemsF);
  private readonly exchanges = new Strip(() => this.node_awardItem);

  override setInfo(prizes: readonly Prize[]): void {
    const sums = new Map<number, number>();
    this.gifts.fill(prizes, (cell, prize) => {
      const { type, picture, text, level, exchange } = prizeLook(prize);
      const label = (name: string) => cell.child(name)!.get(Label)!;
      cell.child('img_iconOther')!.get(PbResSprite)!.freshRes(picture);
      label('lab_name').text = text;
      const state = cell.child('lab_state')!;
      state.active = stated.includes(type);
      label('lab_state').text = i18nMgr.getCfgTxt(prize.duplicate ? 'drawui_018' : 'drawui_017');
      cell.child('icon_Sji')!.active = level !== undefined;
      cell.child('icon_Sji')!.child('lab_level')!.get(Label)!.text = level ?? '';
      // Doubles that became the same item are added up: 10 and 20 of one item appear below as a
      // single entry of 30.
      if (exchange) sums.set(exchange, (sums.get(exchange) ?? 0) + prize.count);
    });
    this.node_had.active = sums.size > 0;
    this.exchanges.fill([...sums], (cell, [id, count]) => {
      cell.child('img_icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab_award')!.get(Label)!.text = `X${Functions.changeNumberToKMB(count)}`;
    });
    // Announces the item a double turned into, not the double itself, as only the former was
    // gained.
    PublicTool.showRewardsTips(
      prizes.map((prize) => ({ id: prizeLook(prize).exchange ?? prize.gid, num: prize.count })),
    );
  }
}
