/*
 * Shows the travelling trader with a speech bubble whose words follow the state and the time left.
 * It builds on RoleUI directly, so it has no work, rest or post, and does its own filtering by
 * hid. The bubble is refreshed by events and when the role is set, not from frame to frame.
 */
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { roleActState, traderState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { Trader } from '#game/restaurant/trade/Trader';
import { RoleUI } from '#game/restaurant/views/RoleUI';
import { NetworkMgr } from '#loading/network/NetworkMgr';

/** Seconds until a change of the language has reached the texts. */
const languageDelay = 0.2;

/** Room beside the words in the bubble. */
const margin = 40;

/** The travelling trader, who says what is going on. A tap opens the stall. */
export class TraderUI extends RoleUI {
  @part(UICusTouch) clickBtn!: UICusTouch;
  @part() talkNode!: Node;
  @part(Label) lblTalk!: Label;

  declare role: Trader | undefined;

  override initialize(): void {
    super.initialize();
    this.clickBtn.endListener = () => NodeMgr.instance.firstMutex.showTraderUI();
  }

  override setRole(role: Trader): void {
    // The parts must be there before the role is set, since freshTalk writes into the label.
    this.setupUi();
    super.setRole(role);
    this.freshTalk();
  }

  protected override setAniDisplay(): void {
    if (this.aniRole) return;
    this.showSkeleton('rNPC_Exchange1');
    this.freshAniByForward(roleActState.idle);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.traderStateUpdate, (hid) => this.onStateFresh(hid));
    this.hear(eEventMap.traderDelete, (hid) => this.leave(hid));
    this.hear(Define.EVENTS.LANGUAGE_TARNS, () => this.after(languageDelay, this.freshTalk));
  }

  override freshActive(reposition?: boolean): void {
    super.freshActive(reposition);
    if (this.role) this.onStateFresh(this.role.hid);
  }

  onStateFresh(hid: string): void {
    if (!this.role || hid !== this.role.hid) return;
    this.freshTalk();
    // On the way the bubble alone is refreshed, and pose and direction are left as they are. A
    // trader who sells turns as the stop demands.
    if (this.role.state !== traderState.selling) return;
    this.setForward(gd.mapmgr!.points.traderStayForward[this.role.nowStayPos ?? 0] ?? this.forward);
    this.freshAniByForward(roleActState.idle);
  }

  private leave(hid: string): void {
    if (hid !== this.role?.hid) return;
    // Sent before the figure is recycled, with the hid from the event, so listeners can still tell
    // whose figure goes.
    this.emitCenterEvent(eEventMap.deleteMapRole, hid);
    this.recycleRoleUI();
  }

  // What it says

  private freshTalk(): void {
    if (!this.role) return;
    this.lblTalk.text = i18nMgr.getCfgTxt(this.words);
    // Measured after the new text is in: words 160 wide give a bubble of 200.
    this.talkNode.width = this.lblTalk.node.width + margin;
  }

  private get words(): string {
    const { state, leaveTimer = 0, leaveIntTime, leaveHintTime } = this.role!;
    if (state === traderState.go_out) return 'MerchantExchange010';
    if (state !== traderState.selling) return 'MerchantExchange011';
    // The warning starts ahead of the departure by both spans together. With leaveTimer 1000,
    // leaveIntTime 60 and leaveHintTime 100 it is said from 840 on, as soon as the bubble is next
    // refreshed.
    const isClosing = leaveTimer - leaveIntTime - leaveHintTime <= NetworkMgr.gateNet.serverTime;
    return isClosing ? 'MerchantExchange013' : 'MerchantExchange012';
  }
}
