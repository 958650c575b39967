import { PbActivityRow } from './PbActivityRow';

const vipTab = 2;

export class PbActivityStore extends PbActivityRow {
  override clickJump(): void {
    this.leave().showStore();
  }
}

/** The cards, and what else the store has beside them. */
export class PbActivityVip extends PbActivityRow {
  override clickJump(): void {
    this.leave().showStore(vipTab);
  }
}
