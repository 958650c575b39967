/*
 * Draws a window of daily sign-in rewards from gd.activity.sevenSign.sevensignData and sends the
 * player's claims. setInfo draws at once when the data is there and otherwise asks for it;
 * FreshSevenSign, heard through EventBagId, then leads to refreshStatus, which redraws each day
 * and the buttons. The click methods only send a claim and change nothing on the screen
 * themselves, so a new look has to come by that event. Days count from 1, while the arrays of
 * nodes and of status count from 0.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { restOfDay, secondsOfDay } from '#game/screens/shared/restOfDay';
import { outlines } from '#kit';
import { PbSevevSignItem } from './PbSevevSignItem';

const { AdSceneName, RewardVideoType } = GameMacro;

/** What the server says of a day. */
enum dayState {
  /** Today's waits, or an earlier one can be made up for. */
  open = 1,
  claimed = 2,
  madeUp = 4,
}

/** Seven days with a reward each, and another seven after them. */
export class UISevenSign extends BaseTipNode {
  @part(Label) lab_timedown!: Label;
  @part() btn_get!: Node;
  @part() btn_double!: Node;
  @part(AdTickCom) ticketNode_double!: AdTickCom;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  /** By day, from the first. */
  @parts() node_today!: Node[];
  @parts() node_status!: Node[];
  @parts() node_missed!: Node[];
  @parts(Label) lab_status!: Label[];
  @parts() node_make!: Node[];
  @parts(PbSevevSignItem) node_icon!: PbSevevSignItem[];

  override initialize(): void {
    super.initialize();
    // The countdown lives in scheduleUpdate, which needs this switched on.
    this.enableSUpdate = true;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // EventBagId carries news of many kinds under one name, so the code has to be checked first.
      // The info is optional: without it the days are redrawn and no rewards are shown.
      if (news.code !== eEventMapBag.FreshSevenSign) return;
      this.refreshStatus();
      if (news.info) PublicTool.showRewardsTips(news.info);
    });
  }

  override setInfo(): void {
    this.node_icon.forEach((strip, index) => {
      strip.setInfo(index + 1);
    });
    if (gd.activity.sevenSign.sevensignData) this.refreshStatus();
    else gd.activity.sevenSign.sendGetSevenSign();
  }

  /**
   * Is 0 until there is data. stateOf(0) then finds no entry and gives 0 as well, so isTodayOpen
   * is false and both claims stay shut.
   */
  private get today(): number {
    return gd.activity.sevenSign.sevensignData?.day ?? 0;
  }

  private stateOf(day: number): number {
    return gd.activity.sevenSign.sevensignData?.status[day - 1] ?? 0;
  }

  private get isTodayOpen(): boolean {
    return this.stateOf(this.today) === dayState.open;
  }

  private refreshStatus(): void {
    for (let day = 1; day <= this.node_icon.length; day++) this.showDay(day);
    this.setTime();
    this.btn_get.active = this.isTodayOpen;
    this.btn_double.active = this.isTodayOpen;
    this.adIcon.freshBtn(true);
    this.ticketNode_double.freshTick(AdSceneName.Sign_double);
    // This can only hide the ticket: a node that is already inactive stays so. It comes after
    // freshTick to have the last word on a day that isn't open.
    this.ticketNode_double.node.active &&= this.isTodayOpen;
  }

  private showDay(day: number): void {
    const { today } = this;
    const index = day - 1;
    const state = this.stateOf(day);
    const isToday = day === today;
    // Both claimed (2) and madeUp (4) count as done, which is why the comparison is by size and
    // not by equality.
    const isClaimed = state >= dayState.claimed;
    const isOpen = state === dayState.open;
    const caption = this.lab_status[index]!;
    this.node_today[index]!.active = isToday;
    this.node_icon[index]!.light(isToday);
    // With today at 3, days 1 and 2 show their status, day 3 shows it only once it is no longer
    // open, and day 4 shows none.
    this.node_status[index]!.active = day <= today && !(isToday && isOpen);
    this.node_missed[index]!.active = !isClaimed;
    // madeUp has to be asked first, because isClaimed is true for it too.
    const word = state === dayState.madeUp ? 'signui_014' : isClaimed ? 'signui_013' : 'signui_012';
    caption.text = i18nMgr.getCfgTxt(word);
    caption.outline = isClaimed ? outlines.green : outlines.gray;
    // Today has its own claim buttons, so making up is offered only on other days that are open.
    this.node_make[index]!.active = !isToday && isOpen;
  }

  // The day's end

  private setTime(): void {
    this.lab_timedown.text = restOfDay();
  }

  override scheduleUpdate(): void {
    if (!gd.activity.sevenSign.sevensignData) return;
    // When the day has run out, fresh data is asked for instead of drawing the time; the answer
    // redraws the window for the new day.
    if (secondsOfDay() <= 0) gd.activity.sevenSign.sendGetSevenSign();
    else this.setTime();
  }

  // Claiming

  clickget(): void {
    this.audioClick();
    if (!this.isTodayOpen) return;
    gd.activity.sevenSign.sendSign();
    gd.trackEvent.sign(this.today, 0);
  }

  clickgetdouble(): void {
    this.audioClick();
    if (!this.isTodayOpen) return;
    // The claim goes out from the callback and not on the click. The day is read there too, so
    // what is tracked is the day at that moment.
    NodeMgr.instance.showRewardVideo(AdSceneName.Sign_double, RewardVideoType.R6, () => {
      gd.activity.sevenSign.sendSign(true);
      gd.trackEvent.sign(this.today, 1);
    });
  }

  /**
   * The day arrives as text and counts from 1. A day already claimed or made up is dropped before
   * the click sounds.
   */
  clickMakeUp(_touch: unknown, text: string): void {
    const day = Number(text);
    if (this.stateOf(day) >= dayState.claimed) return;
    this.audioClick();
    const sceneName = AdSceneName.Sign_Supplement;
    Navigation.inst.showRewardAdQuery({
      sceneName,
      des: i18nMgr.getCfgTxt('adGain0006'),
      // Two steps lie before the claim: the player agrees to the query, and then the video calls
      // back. The day was fixed at the click, so both the claim and the tracking name the same
      // one.
      okListener: () =>
        NodeMgr.instance.showRewardVideo(sceneName, RewardVideoType.R10, () => {
          gd.activity.sevenSign.sendSign(true, day);
          gd.trackEvent.sign(day, 2);
        }),
    });
  }
}
