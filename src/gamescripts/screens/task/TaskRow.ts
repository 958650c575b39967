/*
 * Draws the progress that tasks and achievements have in common and turns a tap into what the
 * status allows. A subclass looks up its text and target, passes them to draw from its reload, and
 * supplies claim. It overrides go only if there is a place to lead to.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, Sprite } from '#engine';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { GameAudioMgr } from '#globals/GameAudioMgr';

const { TASK_STATUS_UNLOCK, TASK_STATUS_COMPLETE, TASK_STATUS_REWARD } = mainTaskItemState;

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
    // More than needed isn't shown: 7 of 5 reads 5/5.
    this.lab_progress.text = `${Math.min(num, needed)}/${needed}`;
    // A target of 0 gives a full bar instead of a division by zero.
    this.img_progress.fill = needed > 0 ? Math.min(1, num / needed) : 1;
    this.btn_open.active = status === TASK_STATUS_UNLOCK;
    this.btn_claim.active = status === TASK_STATUS_COMPLETE;
    this.node_claimed.active = status === TASK_STATUS_REWARD;
  }

  clickBtn(): void {
    GameAudioMgr.playClick();
    // Once the reward is taken, a tap makes its sound and does nothing else.
    const { status } = this.curData!;
    if (status === TASK_STATUS_UNLOCK) this.go();
    else if (status === TASK_STATUS_COMPLETE) this.claim();
  }

  /** To where it is done. */
  protected go(): void {}

  protected abstract claim(): void;
}
