/*
 * Shows the rewards of one sign-in day as copies of a template cell, with picture and amount, and
 * opens an item's details on a tap. `setInfo` makes the cells and `light` works on those that
 * exist, so it has to come second.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Strip } from '#kit';

/** What a day of the sign-in gives. */
export class PbSevevSignItem extends BaseNode {
  @part() node_item!: Node;

  private readonly cells = new Strip(() => this.node_item);

  setInfo(day: number): void {
    // `day` must be a key of the table; there is no fallback for a day without an entry.
    const { reward, icon } = gd.config.sevenSgin[day]!;
    const pictures = icon.split(',');
    // Goods and pictures are matched by position, so both lists in the table must keep the same
    // order.
    this.cells.fill(MapTool.strToGoods(reward) ?? [], (cell, { id, num }, index) => {
      const picture = cell.child('icon')!;
      picture.get(PbResSprite)!.freshRes(GameMacro.resIconUrl(pictures[index] ?? ''));
      cell.child('lab')!.get(Label)!.text = `+${Functions.changeNumberToKMB(num)}`;
      this.registButtonClick(picture, 'clickShowItem', String(id));
    });
  }

  /** Today's shine. */
  light(isToday: boolean): void {
    for (const cell of this.cells.cells) cell.child('bg_in')!.active = isToday;
  }

  clickShowItem({ target }: { target: Node }, id: string): void {
    // The id travels through the button as text and is turned back here; the details are placed by
    // the tapped picture.
    NodeMgr.instance.secondMutex.showItemView(Number(id), this.toCenterVec(target));
  }
}
