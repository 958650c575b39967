import { type Node, part, parts, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { PbActivityRow } from './PbActivityRow';
import { PbZhongQiu } from './PbZhongQiu';
import { UIActivityView } from './UIActivityView';

const { AD_GIFT_PCAK, AD_GIFT_PCAKT } = eActivityType;

/** Around the rows on their sheet, and what stays free above it. */
export const margin = { top: 78, bottom: 24, outside: 130 };

/** What runs for this player just now. */
export class UIActivity extends BaseTipNode {
  /** In the order of the model's `ActivityItemTypes`. */
  @parts(PbActivityRow) items!: PbActivityRow[];
  @part() paper!: Node;
  /** The column of the rows. */
  @part() content!: Node;
  @part(PbZhongQiu) pbZhongQiu!: PbZhongQiu;
  @part(UIActivityView) uiActivityView!: UIActivityView;

  override initialize(): void {
    super.initialize();
    this.uiActivityView.setupUi();
    this.pbZhongQiu.node_view = this.uiActivityView;
  }

  /** The rows follow what is known already; the answer is for the next time. */
  override setInfo(): void {
    const { activity } = gd;
    activity.sendGetActivityList();
    activity.ActivityItemTypes.forEach((type, index) => {
      const row = this.items[index]!;
      const waits = type === AD_GIFT_PCAKT && activity.showActivity(AD_GIFT_PCAK);
      row.node.active = activity.isListed(type) && !waits;
      row.setInfo();
    });
    this.paper.height = Math.min(
      view.height - margin.outside,
      margin.top + this.content.height + margin.bottom,
    );
  }
}
