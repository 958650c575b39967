import { BaseNode } from '#cfw/BaseNode';
import { part } from '#engine';
import { XXL_GameTable } from './view/XXL_GameTable';

/** Match-3, played over the restaurant. */
export class UIXXLgameView extends BaseNode {
  @part(XXL_GameTable) gameTable!: XXL_GameTable;

  setInfo(): void {
    this.gameTable.freshGameBoard();
  }
}
