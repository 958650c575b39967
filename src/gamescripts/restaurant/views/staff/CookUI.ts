/*
 * Draws a cook at the hearth and one bubble at the head: waiting, cooking with dish and progress,
 * or stopped for lack of an ingredient. State events run freshDisplay, which plays the post clip
 * and picks the bubble, and scheduleUpdate moves the progress bar between those events. The kind
 * of hearth, read from the staff config, decides the clip's name and which way the cook is turned.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, cookRoleState, facilityCaveType, forwardEnum } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import type { CookRole } from '#game/restaurant/roles/CookRole';
import { MenuProBarUI } from '#game/restaurant/views/pickups/MenuProBarUI';
import { elapsedShare } from './elapsedShare';
import { StaffRoleUI } from './StaffRoleUI';

const { hearth_teaMake, hearth_zheng, hearth_zhu, hearth_chao } = facilityCaveType;
/**
 * Taken off its class and called bare, so it must not rely on its this.
 */
const { getCfgTxt } = i18nMgr;

/** Where cooks look at their hearths; at the others they are drawn as they stand. */
const facings: Readonly<Record<number, forwardEnum>> = {
  [hearth_teaMake]: forwardEnum.forward,
  [hearth_zheng]: forwardEnum.forward,
  [hearth_zhu]: forwardEnum.left,
  [hearth_chao]: forwardEnum.right,
};

/** A cook at the hearth, with the dish, or what is missing for it, over the head. */
export class CookUI extends StaffRoleUI {
  /** Holds the bubbles at the head. */
  @part() stateNode!: Node;
  @part() waitStateNode!: Node;
  @part() cookingStateNode!: Node;
  @part() stopCookStateNode!: Node;
  @part(MenuProBarUI) dish!: MenuProBarUI;
  @part(Sprite) cookPro!: Sprite;
  @part(PbResSprite) noMateIcon!: PbResSprite;
  @part(Label) lblNoMate!: Label;
  @part(Label) lbl2!: Label;

  declare role: CookRole | undefined;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.cookStateFresh, (hid) => this.onStateFresh(hid));
  }

  private get hearth(): number {
    return gd.config.staff[this.role!.id]?.workType ?? 0;
  }

  /**
   * The state gives the basic clip, and tea makers get their bench's number added: position 0
   * takes the ending _1, any other _2. Without a cave for this cook the plain name is used.
   */
  protected override get postClip(): string {
    const { id, state } = this.role!;
    const clip = state === cookRoleState.cook ? AniPlayName.cookPlay : AniPlayName.wait;
    if (this.hearth !== hearth_teaMake) return clip;
    const [cave] = gd.room.tableCave.getCavesByNpcId(id);
    // Tea makers have a bench each.
    return cave ? `${clip}_${cave.getNpcPosIndex(id) === 0 ? 1 : 2}` : clip;
  }

  protected override get postScale(): number {
    const facing = facings[this.hearth];
    return facing === undefined ? 1 : this.getForwardScaleX(facing);
  }

  /**
   * Heads differ in height from one skeleton to the next, so the bubbles take the height of the
   * skeleton's own head point. Without that point they stay where they are.
   */
  protected override onSkeleton(): void {
    const head = this.aniRole?.getSpAni()?.worldPoint('headPoint');
    if (head) this.stateNode.y = this.stateNode.parent!.toLocal(head).y;
  }

  protected override freshDisplay(): void {
    super.freshDisplay();
    // Comes before the check for work, so that a cook who goes off duty loses the bubble as well.
    this.hideSigns();
    if (!this.isWorking) return;
    this.onSkeleton();
    const { state, cookingOrder } = this.role!;
    this.waitStateNode.active = state === cookRoleState.wait;
    this.cookingStateNode.active = state === cookRoleState.cook;
    this.stopCookStateNode.active = state === cookRoleState.cookingStop;
    if (state === cookRoleState.cook && cookingOrder) this.dish.freshDisplayByMenuId(cookingOrder.menuId);
    if (state === cookRoleState.cookingStop) this.showLack();
    this.freshProgress();
  }

  private showLack(): void {
    // Just the first missing item is named, even if several are lacking.
    const [lack] = this.role!.lackMetaialRes?.lackOfItem ?? [];
    if (!lack?.proId) return;
    this.noMateIcon.freshRes(itemPicture(lack.proId));
    this.lblNoMate.text = `${itemName(lack.proId)}${getCfgTxt('cook_stopWork_no_full')}`;
    this.lbl2.text = getCfgTxt('cook_can_be_done');
  }

  override scheduleUpdate(): void {
    this.freshProgress();
  }

  private freshProgress(): void {
    if (this.role?.state !== cookRoleState.cook) return;
    // Without a current time the end stands in for it and the bar is full. With start 100, end 160
    // and current time 130 the fill is 30 / 60 = 0.5.
    const { orderStartTimer: start, orderEndTimer: end, curTimePro = end } = this.role;
    this.cookPro.fill = elapsedShare(curTimePro, start, end);
  }

  protected override hideSigns(): void {
    for (const bubble of this.stateNode.children) bubble.active = false;
  }
}
