/*
 * Keeps a choice locally while the list of heads is open and passes it on only when the panel is
 * disabled, so trying several heads changes nothing in the player's record.
 */
import { CTableView } from '#cfw/CTableView';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

const columns = 4;

/** The built-in heads by number; the first bears none. */
const heads = Array.from({ length: 20 }, (_, index) => `default:icon_morentouxiang${index || ''}`);

/** Lets the player choose a head, which counts when this closes. */
export class UIChangeHeads extends BaseTipNode {
  @part(CTableView) tbview!: CTableView;

  private chosen = '';

  override initialize(): void {
    super.initialize();
    this.tbview.setLimitCol(columns);
  }

  override playShow(): void {
    // Must come before the cells are filled, since their `reload` asks `isChosen`.
    this.chosen = gd.player.headurl;
    super.playShow();
    this.tbview.setCellData(heads);
  }

  isChosen(head: string): boolean {
    return head === this.chosen;
  }

  choose(head: string): void {
    this.audioClick();
    this.chosen = head;
    // Redraws the cells so that the old mark goes and the new one appears; places without a cell
    // are skipped.
    for (const cell of this.tbview.cells) cell?.reload(cell.curIndex, cell.curData);
  }

  override onDisable(): void {
    gd.player.look.actChangeHeadUrl(this.chosen);
    super.onDisable();
  }
}
