/*
 * Shows one guest's texts, tastes and reward, and asks for the stars. setInfo remembers the
 * guest's id; the button's visibility and the request both go by it, so it has to run first.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { EGuestState } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** A guest, what they like, and the stars for having met them. */
export class UIGuestView extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_des!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_get!: Label;
  @part(Label) lab_sweet!: Label;
  @part(Label) lab_hobby!: Label;
  @part(Label) lab_know!: Label;
  @part() node_get!: Node;

  private guestId = 0;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // The news is not asked which guest it concerns; the remembered one is simply looked up
      // again.
      if (code === eEventMapBag.FreshGuestData) this.drawReward();
    });
  }

  override setInfo(guestId: number): void {
    this.guestId = guestId;
    const { guest, guestInfo_1: tastes, guestInfo_2: hobbies, item } = gd.config;
    // The guest needs a row in both guest and item, while a missing taste or hobby only leaves its
    // label empty.
    const row = guest[guestId]!;
    const { name, desc } = item[guestId]!;
    this.lab_name.text = i18nMgr.getCfgTxt(name);
    this.lab_des.text = i18nMgr.getCfgTxt(desc);
    this.lab_get.text = `+${row.getStar}`;
    this.lab_sweet.text = textOf(tastes[row.guest_inf_1]);
    this.lab_hobby.text = textOf(hobbies[row.guest_inf_2]);
    this.lab_know.text = i18nMgr.getCfgTxt('guestui_4');
    this.img_icon.freshRes(itemPicture(guestId));
    this.drawReward();
  }

  private drawReward(): void {
    this.node_get.active = gd.room.records.unlockGuests.get(this.guestId) === EGuestState.unlock;
  }

  ClickGetReward(): void {
    this.audioClick();
    // The button stays until FreshGuestData news finds that the state is no longer unlock.
    gd.room.records.sendUpdataGuest(this.guestId, EGuestState.rewardOver);
  }
}

/**
 * Being a const below the class, it is ready only once the module has loaded, which is early
 * enough for setInfo.
 */
const textOf = (row: { desc: string } | undefined): string => (row ? i18nMgr.getCfgTxt(row.desc) : '');
