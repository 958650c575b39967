import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import type { GuideData } from './GuideData';

const { Line_1, Line_2, Line_16, Line_19 } = GameMacro.GuideTask;
const { L1_TaskGo1, L1_StarTips, L1_TaskGo2 } = GameMacro.Guide_Line1;
const { L2_BuyDesk, L2_Order2, L2_Over } = GameMacro.Guide_Line2;
const { L16_First, L16_Over } = GameMacro.Guide_Line16;
const { L19_Uplevel, L19_Model, L19_Buy } = GameMacro.Guide_Line19;

/** What is bought in a lesson. The steps go on with the tap. */
interface Purchase {
  line: GameMacro.GuideTask;
  /** The steps that rely on it, and the first of those that lead to it. */
  from: number;
  to: number;
  back: number;
  isThere: () => boolean;
  request: PurchaseCommand;
  /** The answer that tells what the player has. */
  records: CMD;
}

type PurchaseCommand = CMD.C2s_unlock_facility | CMD.C2s_Buy_Decorate_Item | CMD.C2s_Set_factory;

const table = { request: CMD.C2s_unlock_facility, records: CMD.C2s_Rsp_Get_Staff_Info } as const;

const purchases: readonly Purchase[] = [
  {
    ...table,
    line: Line_1,
    from: L1_StarTips,
    to: L1_TaskGo2,
    back: L1_TaskGo1,
    isThere: () => gd.room.tableCave.isPositionUnock(GameMacro.FirstEqipmentId),
  },
  {
    ...table,
    line: Line_2,
    from: L2_Order2,
    to: L2_Over,
    back: L2_BuyDesk,
    isThere: () => gd.room.tableCave.isPositionUnock(gd.guide.targets.getL2DeskId),
  },
  {
    request: CMD.C2s_Set_factory,
    records: CMD.C2s_Rsp_Get_factory,
    line: Line_16,
    from: L16_Over,
    to: L16_Over,
    back: L16_First,
    // Later the mill may well stand still.
    isThere: () => gd.map.outDoor.workshop.isGuideLine() || !gd.guide.targets.isL16TaskId(),
  },
  {
    request: CMD.C2s_Buy_Decorate_Item,
    records: CMD.C2s_Rsp_Get_Staff_Info,
    line: Line_19,
    from: L19_Model,
    to: L19_Buy,
    back: L19_Uplevel,
    isThere: () => gd.guide.targets.isL19DecoratorBuy(),
  },
];

/** What the player is led to at a step. */
const purchaseAt = (line: GameMacro.GuideTask, step: number): Purchase | undefined =>
  purchases.find((each) => each.line === line && step >= each.back && step < each.from);

/** No lesson stands at a purchase that the player has made, nor behind one that he hasn't. */
export class Purchases {
  /** The connection on which each was asked for, until it is known what came of it. */
  private readonly asked = new Map<CMD, number>();

  constructor(private readonly guide: Pick<GuideData, 'm_guides' | 'goTo'>) {}

  private get connection(): number {
    return NetworkMgr.gateNet.loginSuccnt;
  }

  /** The request goes out; that may be some time after the tap. */
  ask(request: PurchaseCommand): void {
    this.asked.set(request, this.connection);
  }

  /** The models have taken the message in. Records of the same connection may be older than the request. */
  hear({ cmd }: ServerMessage): void {
    const settled = purchases.filter(({ request, records }) => {
      const connection = this.asked.get(request);
      if (connection === undefined) return false;
      return cmd === request + 1 || (cmd === records && connection !== this.connection);
    });
    for (const { request, line, from, to, back, isThere } of settled) {
      this.asked.delete(request);
      const step = this.guide.m_guides[line] ?? 0;
      if (isThere()) {
        if (step >= back && step < from) this.guide.goTo(line, from);
      } else if (step >= from && step <= to) this.guide.goTo(line, back);
    }
  }

  /** The step that follows one that the player has done. */
  stepAfter(line: GameMacro.GuideTask, step: number): number {
    const next = step + 1;
    const purchase = purchaseAt(line, next);
    return purchase?.isThere() ? purchase.from : next;
  }

  /** The line stands at a purchase that the player hasn't made. */
  isMissing(line: GameMacro.GuideTask): boolean {
    return purchaseAt(line, this.guide.m_guides[line] ?? 0)?.isThere() === false;
  }
}
