/*
 * Lets the player raise the restaurant's popularity by beating a drum, and claim drumsticks, first
 * the day's free ones and then more for videos. open() draws the whole page; after that the events
 * heard in onEnable redraw the stick count, the claim row or the bar. The handlers that claim
 * sticks therefore just send a request and draw nothing themselves. Counts are read from gd at
 * every redraw, and a tap on the drum passes several checks before it costs a stick.
 */
import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Label, type Node, part, Sprite, type Touch, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  dailyID,
  facilityBuffType,
  ItemTypeId,
  Place,
  spItemId,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { offerFullHouse } from '#game/restaurant/popularity/fullHouseVideo';
import { PlayerBeats } from '#game/restaurant/popularity/PlayerBeats';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { Goods } from '#protocol';
import { drumVideos } from './drumVideos';

const sceneName = GameMacro.AdSceneName.Free_Drum;

/** Where the flower on the gauge begins. */
const flowerStart = -177;

/** Where the gauge lies when there is a button beside it. */
const besideButton = -92;

/** How far beside the finger the used drumstick flies up. */
const besideFinger = 90;

/** The drum to beat, with the day's drumsticks. */
export class DrumPage extends BaseNode {
  /** The popularity, and the flower at its end. */
  @part() gauge!: Node;
  @part(Sprite) bar!: Sprite;
  @part() flower!: Node;
  @part() btn_max!: Node;
  @part(AdBtnSprite) maxSign!: AdBtnSprite;
  @part() btn_gu!: Node;
  /** Its pictures: one hand is down, then the other. */
  @part() img_left!: Node;
  @part() img_right!: Node;
  @part(PbPublicSpine) finger!: PbPublicSpine;
  @part(Label) lblStick!: Label;
  @part(Label) lblClaim!: Label;
  @part(Label) lblFree!: Label;
  @part() btn_get!: Node;
  @part() btn_adGet!: Node;
  @part(AdBtnSprite) adSign!: AdBtnSprite;

  private readonly beats = new PlayerBeats();

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.useGoodsFreshUI, () => this.freshSticks());
    this.hear(eEventMap.drumPoluUpdate, () => this.freshClaim());
    this.hear(eEventMap.drumpProUpdate, () => this.freshBar());
    this.hear(eEventMap.onGetReward, ({ goods }) => goods && this.showClaimed(goods));
  }

  open(): void {
    gd.task.addTaskPro2Serv(taskTargetType.OpenPolularUI);
    this.btn_max.active = gd.activity.isSuportAbroadAd;
    // With the button shown the gauge moves 92 to the left to make room; without it the gauge
    // stays in the middle.
    this.gauge.x = this.btn_max.active ? besideButton : 0;
    this.finger.node.active = gd.syslocal.isUIDrawFirst();
    this.finger.setSkeleton('spines/ui/finger', 'dianji_1');
    this.freshBar();
    this.freshSticks();
    this.freshClaim();
  }

  freshBar(): void {
    const share = gd.room.popular.percent();
    this.bar.fill = share;
    // The prefab makes the bar 354 wide, so a share of 0 puts the flower at -177, 0.5 at 0 and 1
    // at 177, on the end of the filled part.
    this.flower.x = this.bar.node.width * share + flowerStart;
  }

  private freshSticks(): void {
    this.lblStick.text = `X${gd.bag.propDrumstickCount}`;
  }

  // The day's drumsticks

  private get isFree(): boolean {
    // A daily record that has not arrived counts as nothing free.
    return (gd.room.records.getDailyById(dailyID.drumFree)?.available ?? 0) > 0;
  }

  private freshClaim(): void {
    const { isFree } = this;
    const level = gd.room.tableCave.findCaveByPid(Place.drum)?.level ?? 0;
    // Free sticks depend on the level of the drum, taken as 0 if there is none; a video brings a
    // fixed number from the settings.
    const amount = isFree
      ? gd.room.tableCave.desks.getCaveAskillNum(Place.drum, level, facilityBuffType.drumpTollAdd)
      : gd.config.gameConfig.AdDrumpStickProduct;
    const hasVideos = gd.activity.isSuportAbroadAd && drumVideos.areLeft();
    this.lblClaim.text = i18nMgr.getCfgTxt(isFree ? 'popularui_005' : 'popularui_006');
    this.lblFree.text = `+${amount}`;
    // Free sticks come before videos. When neither is left, both buttons and the amount are hidden
    // and only the caption stays.
    this.lblFree.node.active = isFree || hasVideos;
    this.btn_get.active = isFree;
    this.btn_adGet.active = !isFree && hasVideos;
    this.adSign.freshBtn(true);
    this.maxSign.freshBtn(true);
  }

  onClickGetTool(): void {
    GameAudioMgr.playClick();
    gd.room.records.sendGetDrumTool();
  }

  onClickAdGetTool(): void {
    GameAudioMgr.playClick();
    Navigation.inst.showRewardAdQuery({
      sceneName,
      des: i18nMgr.getCfgTxt('adGain0008'),
      okListener: () =>
        NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R8, () => {
          // Runs from the video's callback, not from the tap, so a video that never gets this far
          // neither asks for sticks nor counts towards the day's limit.
          gd.room.records.sendGetDrumTool(true);
          drumVideos.count();
        }),
    });
  }

  /** The counter still says whether these were the free ones. */
  private showClaimed({ id, num }: Goods): void {
    // Sticks from a video arrive when nothing is free any more, so they open no reward popup here.
    if (!this.isFree) return;
    NodeMgr.instance.secondMutex.showReward({
      title: i18nMgr.getCfgTxt('popularui_007'),
      desc: i18nMgr.getCfgTxt('popularui_008'),
      item: id,
      count: num,
    });
  }

  onClickToMaxPopu(): void {
    GameAudioMgr.playClick();
    offerFullHouse();
  }

  // The drum

  clickGU(touch: Touch): void {
    gd.syslocal.setlocalDrawState();
    // The pointing finger goes at the first tap, even if that tap is then turned down.
    this.finger.node.active = false;
    const { popular } = gd.room;
    // In rush hour the tap ends here, before a stick could be spent.
    if (popular.checkRushHourTime()) {
      PublicTool.showGameToast('toast_game_0014');
      return;
    }
    // This must come before useStick: a tap that follows too quickly moves no hand, spends no
    // stick and adds no popularity.
    if (!this.beats.beat()) return;
    this.strike();
    // useStick both spends the stick and decides the amount, so it may be called just once for a
    // beat.
    popular.drumGrow(
      this.useStick(touch) ? popular.sinlgeStickAdd : gd.config.gameConfig.polular.freeDrumpClick,
    );
  }

  /** The other hand comes down, and the drum shakes. */
  private strike(): void {
    // The prefab starts with the left picture shown, so the first beat shows the right one.
    const isLeft = this.img_right.active;
    this.img_left.active = isLeft;
    this.img_right.active = !isLeft;
    this.btn_gu.child('drum')!.scale = 0.94;
    tween(this.btn_gu.child('drum')!, to(0.12, { scale: 1 }, 'backOut'));
  }

  /** Beats with a drumstick, if the player has one. */
  private useStick({ position }: Touch): boolean {
    if (gd.bag.getItemNumByType(ItemTypeId.drumTool) <= 0) return false;
    // The first kind of drumstick in the bag is used; the default id covers an empty list.
    const [id = spItemId.ITEM_DrumTool] = gd.bag.getItemsByType(ItemTypeId.drumTool);
    gd.bag.sendUseGoods(id, 1);
    gd.trackEvent.use_drump_stick();
    // The touch is measured from a corner of the window, the flying item from its middle. In a
    // window 720 wide, a touch at x 360 gives 0, plus 90 beside the finger.
    const { x, y } = position;
    PublicTool.showItemDance(id, '-1', {
      x: x - this.winWidth / 2 + besideFinger,
      y: y - this.winHeight / 2,
    });
    return true;
  }
}
