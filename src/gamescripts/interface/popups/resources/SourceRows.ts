import type { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node } from '#engine';
import { Strip } from '#kit';
import { PbAddStartsItem } from './PbAddStartsItem';

/** Places that yield something, one below the other. A tap calls the owner's `clickGo` with the place's `go`. */
export class SourceRows {
  private readonly rows: Strip;

  constructor(
    private readonly owner: BaseNode,
    template: () => Node,
  ) {
    this.rows = new Strip(template);
  }

  fill(places: readonly { id: number; ENadpoint: string; go: number }[]): void {
    this.rows.fill(places, (row, { id, ENadpoint, go }) => {
      row.child('lab_name')!.get(Label)!.text = i18nMgr.getCfgTxt(ENadpoint);
      row.child('icons')!.get(PbAddStartsItem)!.setInfo(id);
      this.owner.registButtonClick(row.child('btn_go')!, 'clickGo', String(go));
    });
  }
}
