/*
 * Draws one alert as a row of the list and handles its button. The type picks the entry in
 * alertLooks, para fills in its picture and sentence, and timer gives the age. A tap closes the
 * view, takes the alert off the room's list and leads to its cause.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { clock, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { Navigation } from '#game/interface/navigation/Navigation';
import type { Alert } from '#game/restaurant/room/Alerts';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { colors } from '#kit';
import { alertLooks } from './alertLook';

/**
 * Ages are counted in milliseconds.
 */
const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
/** So long an alert is "just now". */
const freshTime = 15 * second;

const text = i18nMgr.getCfgTxt;

/** "12 s ago" */
function ageText(age: number): string {
  // The limits are tried from short to long and numbers are rounded down: 15000 is still "just
  // now", 59999 gives 59 and 90000 gives 1 minute. From an hour on, one text without a number
  // serves for every age.
  if (age <= freshTime) return text('businessRecords0007');
  if (age < minute) return Math.floor(age / second) + text('businessRecords0004');
  if (age < hour) return Math.floor(age / minute) + text('businessRecords0005');
  return text('businessRecords0006');
}

/** Something that went wrong in the restaurant, and what helps. */
export class ShakeEventItemUI extends CTableViewCell<Alert> {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lblTime!: Label;
  @part() timeNode!: Node;
  @part(Label) lblPos!: Label;
  @part(Label) lblDesc!: Label;
  @part(Label) lblAction!: Label;
  @part() actionBtn!: Node;

  /**
   * Picture and texts are emptied when there is nothing to show, so nothing stays from an alert
   * drawn here before. A type without an entry in alertLooks keeps only its age and loses the
   * button.
   */
  override reload(_index: number, { type, timer, para = {} }: Alert): void {
    this.drawAge(clock.steady() - timer);
    const look = alertLooks[type];
    const picture = look?.picture(para);
    if (picture) this.img_icon.freshRes(picture);
    else this.img_icon.clearSpr();
    this.lblPos.text = look ? text(look.place) : '';
    this.lblDesc.text = look?.says(para) ?? '';
    this.actionBtn.active = !!look?.action;
    if (look?.action) this.lblAction.text = text(look.action);
  }

  /**
   * Called from reload alone, so the age stands still until the list is filled again.
   */
  private drawAge(age: number): void {
    const isFresh = age <= freshTime;
    this.lblTime.text = ageText(age);
    this.lblTime.color = isFresh ? colors.white : 0xd49f10;
    this.timeNode.child('bg1')!.active = isFresh;
    this.timeNode.child('bg2')!.active = !isFresh;
  }

  onClickJumpAction(): void {
    GameAudioMgr.playClick();
    // Held before the view closes, as the removal and the jump both still need it.
    const alert = this.curData!;
    this.emitCenterEvent(eEventMap.closeShakeView);
    gd.room.alerts.removeShakeEventByHid(alert.hid);
    Navigation.inst.jumpShakeEvent(alert);
  }
}
