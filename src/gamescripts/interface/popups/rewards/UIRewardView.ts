/*
 * Shows a list of rewards under a title, with one cell for each entry of `goods`, copied from
 * `node_item`. The button only closes the window; what is shown has no effect on what the player
 * owns.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import type { Good } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';

export interface RewardViewParam {
  title: string;
  goods: readonly Good[];
}

/** Several things that the player has got. */
export class UIRewardView extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) lab_title!: Label;
  @part() node_item!: Node;
  private readonly cells = new Strip(() => this.node_item);

  override setInfo({ title, goods }: RewardViewParam): void {
    this.lab_title.text = title;
    // Entries are not merged: the same id twice in `goods` gives two cells.
    this.cells.fill(goods, (cell, { id, num }) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      cell.child('lab')!.get(Label)!.text = `X${num}`;
    });
  }

  clickSure(): void {
    this.clickBlank();
  }
}
