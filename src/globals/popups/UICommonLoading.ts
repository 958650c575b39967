import { BaseNode } from '#cfw/BaseNode';

/** Lies over everything while a request runs, and takes all touches. */
export class UICommonLoading extends BaseNode {
  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
  }
}
