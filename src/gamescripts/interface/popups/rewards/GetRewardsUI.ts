/*
 * Lists the goods of a pack in cells copied from `itemPrefab`, and announces the activity's end
 * when the player closes the window.
 */
import { type Node, part } from '#engine';
import { eEventMap } from '#game/definitions/eEventMap';
import type { Good } from '#game/definitions/MapTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Strip } from '#kit';
import { RewardItemUI } from './RewardItemUI';

/** What was in a pack of an activity, whose screen closes with this. */
export class GetRewardsUI extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part() itemPrefab!: Node;

  private activity = 0;
  private readonly cells = new Strip(() => this.itemPrefab);

  override setInfo({ activity, goods }: { activity: number; goods: readonly Good[] }): void {
    this.activity = activity;
    this.cells.fill(goods, (cell, good) => cell.get(RewardItemUI)!.setItem(good));
  }

  onClickClose(): void {
    if (!this.isListening) return;
    // Listeners get the id that `setInfo` kept, so `setInfo` has to run first: before it the id is
    // 0.
    this.emitCenterEvent(eEventMap.CloseActivityMulUI, this.activity);
    this.clickBlank();
  }
}
