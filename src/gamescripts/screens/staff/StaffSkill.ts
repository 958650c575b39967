/*
 * Shows a member's skill and raises it in two stages: cards fill up the experience, then diamonds
 * buy the level. The touch handlers and scheduleFrame drive CardFeeding, which calls back with
 * each batch to be counted locally, and once more at the end to have the cards used. draw follows
 * staffExpUpdate and changes in the bag, and swaps the card button for the level button when the
 * experience is full. Since that swap can happen under a tapping finger, cardsUntil makes
 * clickLevelup ignore taps that come too soon.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { clock, colorToHex, Label, type Node, part, RichText, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture } from '#game/interface/itemLook';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { type SkillStep, skillStep } from '#game/restaurant/staff/skillStep';
import { amountText } from '#game/screens/shared/amountText';
import { lack } from '#game/screens/shared/lack';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { colors } from '#kit';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CardFeeding } from './CardFeeding';
import { StaffTool } from './StaffTool';

const { cookCard } = ePropId;

/** Seconds for which the hint stays that the button can be held. */
const hintTime = 3;
/** Whole seconds between two remarks that there are no cards. */
const remarkPause = 2;
/** Milliseconds after a card in which nobody means to pay for the level whose button has taken its place. */
const quickTaps = 600;

const good = colorToHex(colors.good);

const { GuideTask, Guide_Line14 } = GameMacro;

/** Somebody's skill: what it is worth, and the way to its next level. */
export class StaffSkill extends BaseNode {
  @part(Label) lab_skillTitle!: Label;
  @part(Label) lab_skillDesc!: Label;
  @part(Label) lab_skillLv!: Label;
  @part(RichText) txt_skillDesb!: RichText;
  @part() node_max!: Node;
  @part() node_progress!: Node;
  @part(Sprite) img_progressb!: Sprite;
  @part(Label) lab_progress!: Label;
  @part() node_skillUP!: Node;
  @part() btn_add!: Node;
  @part() btn_leveUp!: Node;
  @part(Label) lab_nextLv!: Label;
  @part() btnLevelUp!: Node;
  @part(PbResSprite) img_skillNeedIcon!: PbResSprite;
  @part(Label) lab_skillNeedDesc!: Label;
  @part(Label) lab_skillNeedb!: Label;
  @part() node_skillTips!: Node;

  /**
   * Is 0 until setInfo, which the bag listener checks: there is no drawing before somebody has
   * been chosen.
   */
  private staffId = 0;
  private lastRemark = 0;
  /** The steady clock's time until which taps are still meant for the cards. */
  private cardsUntil = 0;
  private readonly feeding = new CardFeeding(
    (cards) => {
      // Each batch pushes the moment forward, so the pause is counted from the last card and not
      // from the first.
      this.cardsUntil = clock.steady() + quickTaps;
      gd.room.staffs.skills.localUseStaffCard(this.staffId, cards);
    },
    () => gd.room.staffs.skills.useStaffCard(this.staffId, cookCard),
  );

  protected override bindDefaultEvents(): void {
    this.enableSFrame = true;
    super.bindDefaultEvents();
  }

  override onLoad(): void {
    super.onLoad();
    // The end of a touch feeds one more card before finishing, which is what makes a plain tap
    // count. A cancelled touch finishes without that card.
    this.btn_add.on('touch-start', this.startFeeding, this);
    this.btn_add.on('touch-end', this.endFeeding, this);
    this.btn_add.on('touch-cancel', this.stopFeeding, this);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.staffExpUpdate, () => this.draw());
    // More cards were bought.
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshBagMax && this.staffId) this.draw();
    });
  }

  override onDisable(): void {
    // A finger may still be down when the window goes. Stopping here closes the feeding, so that
    // the cards counted so far are still passed to useStaffCard.
    this.stopFeeding();
    super.onDisable();
  }

  setInfo(staffId: number): void {
    this.staffId = staffId;
    this.node_skillTips.active = false;
    this.draw();
  }

  private get role(): StaffRole | null {
    return gd.room.staffs.getRoleById(this.staffId);
  }

  private get skillId(): number {
    return StaffTool.getMoreInfo()[this.staffId]!.bSkill;
  }

  /**
   * Without a role the level counts as 0, so this is the step to level 1.
   */
  private get next(): SkillStep {
    return skillStep(this.skillId, (this.role?.skillLevel ?? 0) + 1);
  }

  private draw(): void {
    const { role, next, skillId } = this;
    const level = role?.skillLevel ?? 0;
    // The last level differs by skill and comes from its table. From there on the progress and the
    // way up are hidden.
    const isTop = level >= gd.config.staffBSkill_1[skillId]!.mostLevle;
    const skill = gd.config.staffSkill[skillId]!;
    this.lab_skillTitle.text = i18nMgr.getCfgTxt('staffui_004');
    this.lab_skillDesc.text = i18nMgr.getCfgTxt(skill.skillDesc);
    this.lab_skillLv.text = `LV.${level}`;
    this.lab_nextLv.text = `LV.${level + 1}`;
    this.txt_skillDesb.text = this.effectText(skill.desc, level, isTop);
    this.node_skillUP.active = !!role && !isTop;
    this.node_max.active = isTop;
    this.node_progress.active = !isTop;
    const experience = role?.skillPro ?? 0;
    this.img_progressb.fill = experience / next.experience;
    // Experience may go beyond what the step needs: 130 of 100 reads 100/100.
    this.lab_progress.text = `${Math.min(experience, next.experience)}/${next.experience}`;
    if (role) this.drawNeed(experience >= next.experience, next);
  }

  /** The value of now, and in green the next one. */
  private effectText(key: string, level: number, isTop: boolean): string {
    // The value and its addition fill the same %d, so the translated text needs one place only. At
    // the top there is no next value to add.
    const value = amountText(skillStep(this.skillId, level).value);
    const next = isTop ? '' : ` <color=${good}>↑(${amountText(this.next.value)})</color>`;
    return i18nMgr.getCfgTxt(key).replace('%d', value + next);
  }

  /** Experience comes from cards; when there is enough, the level costs diamonds. */
  private drawNeed(isFull: boolean, { diamonds }: SkillStep): void {
    const needed = isFull ? eCurrencyId.Diamond : cookCard;
    this.lab_skillNeedDesc.text = i18nMgr.getCfgTxt(isFull ? 'staffui_006' : 'staffui_005');
    // The number changes its meaning with the icon: the price in diamonds when full, otherwise the
    // cards in the bag.
    this.lab_skillNeedb.text = String(isFull ? diamonds : gd.bag.getItemNum(cookCard));
    this.img_skillNeedIcon.freshRes(itemPicture(needed));
    this.btn_leveUp.active = isFull;
  }

  // The next level

  clickLevelup(): void {
    const now = clock.steady();
    // A card at 1000 blocks until 1600. A tap at 1500 is swallowed and moves that to 2100, so
    // quick tapping never pays, while a tap at 2200 does.
    if (now < this.cardsUntil) {
      this.cardsUntil = now + quickTaps;
      return;
    }
    GameAudioMgr.playClick();
    gd.guide.setNextGuide(GuideTask.Line_14, Guide_Line14.L14_Up);
    // Diamonds are checked before the role, so the lack of them is told even of somebody not
    // hired.
    if (gd.player.diamond < this.next.diamonds) lack('toast_game_0010', eCurrencyId.Diamond);
    else if (this.role) gd.room.staffs.skills.skillLevelUp(this.role);
  }

  // Cards

  private startFeeding(): void {
    if (gd.syslocal.isShowStaffTimecTips()) {
      gd.syslocal.setlocalStaffCardNum();
      this.node_skillTips.active = true;
      // The hint goes by itself after three seconds, even if the finger is still down.
      this.after(hintTime, this.hideHint);
    }
    if (gd.bag.getItemNum(cookCard) > 0) this.feeding.begin();
    else this.remarkNoCards();
  }

  /**
   * An arrow function keeps its own this, so it can be handed to the timer as it is.
   */
  private readonly hideHint = (): void => {
    this.node_skillTips.active = false;
  };

  private remarkNoCards(): void {
    const now = NetworkMgr.gateNet.serverTime;
    // After a remark at 100, a touch at 101 stays silent and one at 102 speaks again. Without
    // this, quick tapping would pile up remarks.
    if (now - this.lastRemark < remarkPause) return;
    this.lastRemark = now;
    lack('staffui_021', cookCard);
  }

  override scheduleFrame(seconds: number): void {
    // A held finger feeds 2 cards after 0.12 seconds, then 3, 4 and so on up to 10 in a batch;
    // lifting it adds one more.
    this.feeding.step(seconds);
  }

  private endFeeding(): void {
    // lift gives false when no feeding had begun, as with an empty bag, and then there is no click
    // to hear.
    if (this.feeding.lift()) GameAudioMgr.playClick();
  }

  private stopFeeding(): void {
    this.feeding.cancel();
  }
}
