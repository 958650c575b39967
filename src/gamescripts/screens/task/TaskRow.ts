import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, Sprite } from '#engine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { taskStatus } from './byStatus';

interface Entry {
  id: number;
  num: number;
  status: number;
}

/** A task or an achievement: how far it is, and the button that belongs to that. */
export abstract class TaskRow<T extends Entry> extends CTableViewCell<T> {
  @part(Label) lab_name!: Label;
  @part(Label) lab_progress!: Label;
  @part(Sprite) img_progress!: Sprite;
  @part() btn_open!: Node;
  @part() btn_claim!: Node;
  @part() node_claimed!: Node;

  protected draw(nameKey: string, needed: number): void {
    const { num, status } = this.curData!;
    this.lab_name.text = i18nMgr.getCfgTxt(nameKey);
    this.lab_progress.text = `${Math.min(num, needed)}/${needed}`;
    this.img_progress.fill = needed > 0 ? Math.min(1, num / needed) : 1;
    this.btn_open.active = status === taskStatus.open;
    this.btn_claim.active = status === taskStatus.claimable;
    this.node_claimed.active = status === taskStatus.claimed;
  }

  clickBtn(): void {
    GameAudioMgr.playClick();
    const { status } = this.curData!;
    if (status === taskStatus.open) this.go();
    else if (status === taskStatus.claimable) this.claim();
  }

  /** To where it is done. */
  protected go(): void {}

  protected abstract claim(): void;
}
