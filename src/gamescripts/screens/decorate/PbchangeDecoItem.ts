/*
 * Draws one look for a place, ticks it if it is in use, and applies it on a tap. The tick is read
 * afresh through `placeOf` whenever one of two events reports a change, so the cell that loses it
 * is redrawn just like the one that gains it.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { decorateLinkType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { type CellLesson, teachCell } from '#game/screens/shared/cellLessons';
import { placeOf } from './placeOf';

const lessons: readonly CellLesson[] = [
  { step: GameMacro.Guide_Line19.L19_Buy, target: () => gd.guide.targets.getL19DecorateId },
];

/** A look that a place can be given. */
export class PbchangeDecoItem extends CTableViewCell<{ pid: number; id: number }> {
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  /** It is the one in use. */
  @part() node_select!: Node;

  /**
   * Decided by the view type in `tableCave.looks`, which all cells share, and not by the cell's
   * own data.
   */
  private get isDecoration(): boolean {
    return gd.room.tableCave.looks.cur_decorate_view_dtype === decorateLinkType.decorate;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.replaceDecorateItemSuc, () => this.mark());
    this.hear(eEventMap.tableShowFresh, () => this.mark());
  }

  override reload(_index: number, { id }: { id: number }): void {
    this.lab_name.text = itemName(id);
    this.img_icon.freshRes(itemPicture(id));
    this.mark();
  }

  private mark(): void {
    const { pid, id } = this.curData!;
    // If `placeOf` finds nothing, undefined never equals an id and the tick stays off.
    this.node_select.active = placeOf(pid)?.showId === id;
  }

  onClick(): void {
    const { pid, id } = this.curData!;
    const { tableCave } = gd.room;
    // A decoration is changed at its place, so it needs `pid`; a facility goes by its id alone,
    // passed as a list of one.
    if (this.isDecoration) tableCave.decorations.changeDecorateDisplay(pid, id);
    else tableCave.looks.changeFacilityDisplay([id]);
  }

  override scrollEnd(): void {
    // The lesson reads the id, so a cell without data is skipped.
    if (!this.curData) return;
    const words = [0, this.contentHeight + 35] as const;
    teachCell(this, this.curData.id, lessons, ['UIChangeDecorate'], () => this.onClick(), words);
  }
}
