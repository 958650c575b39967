/*
 * Writes a title and hands each row id to a PbStorePayItem, which looks up the rest itself.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { Strip } from '#kit';
import { PbStorePayItem } from './PbStorePayItem';

/** Cards or packs under a title. */
export class PbStorePayList extends BaseNode {
  @part(Label) lab_title!: Label;
  @part() pb_item!: Node;

  private readonly cells = new Strip(() => this.pb_item);

  /**
   * The title is a text key, and the rows are ids in the store's config, shown in the given order.
   */
  setInfo(title: string, rows: readonly number[]): void {
    this.lab_title.text = i18nMgr.getCfgTxt(title);
    this.cells.fill(rows, (cell, row) => cell.get(PbStorePayItem)!.setItem(row));
  }
}
