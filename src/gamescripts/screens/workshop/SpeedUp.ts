/*
 * Offers to speed up one line of the mill and shows how long a running boost lasts. setLine()
 * binds the button to a line; from then on scheduleFrame() follows the line's time and redraws the
 * button when the boost begins or ends. A click pays with hammers if there are enough, otherwise
 * with a video while some are left for the day, and both ways end in sendUseFacHammer with the
 * number of the line.
 */
import { BaseNode } from '#cfw/BaseNode';
import { DateFunc } from '#cfw/DateFunc';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import type { WorkShpProductionLine } from '#game/maps/outdoor/workshop/WorkShpProductionLine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { colors } from '#kit';
import { DataTempWorkShop } from './DataTempWorkShop';

const { Fac_buff } = GameMacro.AdSceneName;
const { R6 } = GameMacro.RewardVideoType;

/** What pays for it: `type` of the request. */
enum Payment {
  hammers = 1,
  video = 2,
}

/** The button that lets a line of the mill run faster for a while: for hammers, or for a video who has too few. */
export class SpeedUp extends BaseNode {
  /** As usual, and while the line is fast. */
  @prop sprfBtnState: Picture[] = [];
  @part(Label) txtASBtnState!: Label;
  /** How long it still helps. */
  @part(Label) txtASTime!: Label;
  @part(Label) txtASHammerCnt!: Label;
  @part(Label) txtASHammerConsume!: Label;
  @part() nBtnAsHammer!: Node;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;

  private line: WorkShpProductionLine | undefined;
  /** Counted from 1. */
  private number = 0;
  /**
   * The state drawn last, compared in scheduleFrame() to notice a change.
   */
  private isFast = false;

  setLine(line: WorkShpProductionLine, number: number): void {
    this.line = line;
    this.number = number;
    this.draw(line.isAddSpeed);
    this.scheduleFrame();
  }

  /**
   * Hammers go first: the video is offered when they don't suffice and the day still has some.
   */
  private get offersVideo(): boolean {
    return gd.map.outDoor.workshop.factory1.adsDayTimes > 0 && !gd.bag.canWorlkQuick;
  }

  private draw(isFast: boolean): void {
    const { propHammerCount, propHammerFactoryUseConsume, canWorlkQuick } = gd.bag;
    this.isFast = isFast;
    this.get(Sprite)!.picture = this.sprfBtnState[isFast ? 1 : 0]!;
    this.txtASBtnState.text = i18nMgr.getCfgTxt(isFast ? 'workshopui_012' : 'workshopui_011');
    // At most one of the two shows: none while the line is fast, otherwise the video or the
    // hammers. With neither hammers nor videos left, the hammers show, their count in the bad
    // colour.
    this.adIcon.node.active = !isFast && this.offersVideo;
    this.nBtnAsHammer.active = !isFast && !this.offersVideo;
    this.txtASHammerCnt.text = String(propHammerCount);
    this.txtASHammerCnt.color = canWorlkQuick ? colors.white : colors.bad;
    this.txtASHammerConsume.text = `/${propHammerFactoryUseConsume}`;
    if (this.adIcon.node.active) this.adIcon.freshBtn(true);
  }

  override scheduleFrame(): void {
    // May run before setLine() has given it a line.
    if (!this.line) return;
    const { isAddSpeed, addSurplusSpeedTime } = this.line;
    this.txtASTime.node.active = isAddSpeed;
    // The line counts in seconds and the formatter gets milliseconds: 75 becomes 75000.
    this.txtASTime.text = DateFunc.formatDateZoneSub8(addSurplusSpeedTime * 1000, 'mm:ss');
    // The whole button is drawn again just when the boost starts or stops, not each time the clock
    // moves on.
    if (isAddSpeed !== this.isFast) this.draw(isAddSpeed);
  }

  onClickAddSpeed(): void {
    GameAudioMgr.playClick();
    // Taken at the click, so that a cell reloaded during the video or the question doesn't send
    // the number of another line.
    const { number, offersVideo } = this;
    const { workshop } = gd.map.outDoor;
    // Nothing happens on a line that is already fast, or when there is no way to pay.
    if (this.line?.isAddSpeed || !(gd.bag.canWorlkQuick || offersVideo)) return;
    if (offersVideo) {
      const pay = (): void => workshop.sendUseFacHammer(number, Payment.video);
      Navigation.inst.showRewardAdQuery({
        sceneName: Fac_buff,
        des: i18nMgr.getCfgTxt('adGain0003'),
        okListener: () => NodeMgr.instance.showRewardVideo(Fac_buff, R6, pay),
      });
      return;
    }
    const pay = (): void => workshop.sendUseFacHammer(number, Payment.hammers);
    // A stored local setting lets the payment go through at once. Without it, the window's
    // question gets the payment to carry out.
    if (this.cmtLocalMgr.getLocalData(GameMacro.LOCALKEYS.WorkShopAddSpeedQuery)) pay();
    else DataTempWorkShop.uiWorkShop?.assSpeedQuery.ask(pay);
  }
}
