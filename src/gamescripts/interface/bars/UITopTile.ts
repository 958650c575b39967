/*
 * Keeps the upper bar in step with the game's data and turns taps into windows. On start it
 * collects the buttons and sets them to the state of the tutorial; while enabled, it hears news
 * and redraws just the counter, button or dot concerned, and each showing redraws what news may
 * have missed. Red dots pass through freshRed and are summed up on the arrow of a folded list, so
 * whatever changes a button or a mark ends in freshSummaries. Most taps go through open or go,
 * which play the click, show the window and close the bubble. Other code asks it for the points
 * where rewards should land.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { engine, Label, type Node, type Picture, type Point, part, parts, prop, Sprite, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  EventPlayerDataId,
  eEventPlayerData,
  eGameGlobalEvnet,
  GameGlobalEventId,
} from '#game/definitions/eventIds';
import { guestComeState, Place, traderState } from '#game/definitions/farmDefine';
import { kobuMoneyState } from '#game/definitions/farmDefine/functions';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { PlatCore } from '#platform/PlatCore';
import { BarButtons } from './BarButtons';
import { ProfileButton } from './ProfileButton';
import { TopBtn } from './TopBtn';
import { topNews } from './topNews';
import { showNextStep, showStarStep } from './topSteps';

/**
 * Task and step reported to the tutorial when the bubble is opened.
 */
const { Line_20 } = GameMacro.GuideTask;
const { L20_Set } = GameMacro.Guide_Line20;

/**
 * Positions in nIcons, txtCurrencys and currencies, and the numbers that end the node names in the
 * prefab.
 */
enum TopCurrency {
  Gold = 0,
  Diamond = 1,
  Star = 2,
}

/**
 * In the order of TopCurrency: the counter tapped with index '2' explains eCurrencyId.Stars.
 */
const currencies = [eCurrencyId.Gold, eCurrencyId.Diamond, eCurrencyId.Stars];

/**
 * Paths start at node_other. Object.values gives whole-number keys in ascending order, not as
 * written here, so btns follows the numbers of TopBtn. Looking up btns[TopBtn.RK] therefore works
 * only while those numbers run from 0 without a gap.
 */
const buttonPaths: Record<TopBtn, string> = {
  [TopBtn.KR]: 'side_left/list_left/btn_keren',
  [TopBtn.ZZ]: 'side_left/list_left/btn_seed',
  [TopBtn.CD]: 'side_right/list_right/btn_show',
  [TopBtn.RK]: 'side_right/list_right/btn_rank',
  [TopBtn.CJ]: 'side_left/list_left/btn_achieve',
  [TopBtn.QD]: 'side_right/list_right/btn_sign',
  [TopBtn.AC]: 'side_left/list_left/btn_activity',
  [TopBtn.TQ]: 'side_right/list_right/btn_privilege',
};

/** Whose red dots show on the arrow of a folded list. */
const leftList = [TopBtn.KR, TopBtn.ZZ, TopBtn.CJ, TopBtn.AC];
/**
 * Moving a button to the other column means changing its path above as well as its list here, or
 * its dot is counted on the wrong arrow.
 */
const rightList = [TopBtn.CD, TopBtn.QD, TopBtn.RK, TopBtn.TQ];

/** From how far on a level's filling begins, and how much is left for the way to the next. */
const levelShare = 0.33;

/** Seconds between two looks at where the ranks' button is. */
const profilePace = 0.2;

/** The bar at the upper edge: money and stars, and the way to everything that isn't needed every minute. */
export class UITopTile extends BaseNode {
  @part() node_other!: Node;
  @parts() nIcons!: Node[];
  @parts(Label) txtCurrencys!: Label[];
  @part(Sprite) img_progress_level!: Sprite;
  @part() btnHuobi!: Node;
  @part() list_left!: Node;
  @part() list_right!: Node;
  @part(Sprite) img_left!: Sprite;
  @part(Sprite) img_right!: Sprite;
  /** An open list's arrow, and a folded one's. */
  @prop imgs_updown: Picture[] = [];
  @part() node_red_left!: Node;
  @part() node_red_right!: Node;
  @part() node_more!: Node;
  /** The way to the laboratory. */
  @part() icon_yanjiu!: Node;
  @part() close_node!: Node;
  @part() node_red_mail!: Node;
  @part() node_red_set!: Node;
  @part() node_red_store!: Node;
  @part() btn_popular!: Node;
  @part() popBtnFire!: Node;
  @part() traderBtn!: Node;
  @part() kobuMoneyBtn!: Node;
  @part(Label) lblVipTime!: Label;

  /**
   * Indexed by TopBtn; filled in initialize, so nothing may look a button up before that.
   */
  btns: Node[] = [];
  isLeftShow = true;
  isRightShow = true;
  private buttons!: BarButtons;
  /**
   * Calls clickRank just as a tap on the ranks' button does, so both ways open the same window and
   * clear the same marks.
   */
  private readonly profile = new ProfileButton(() => this.clickRank());

  private get screens() {
    return NodeMgr.instance.firstMutex;
  }

  /**
   * The settings row in the bubble, reached through its red dot, which has to remain the row's
   * direct child.
   */
  get guide_more_set(): Node {
    return this.node_red_set.parent!;
  }

  override initialize(): void {
    super.initialize();
    // The order matters from here: BarButtons needs the collected nodes, and refresh needs both.
    this.btns = Object.values(buttonPaths).map((path) => this.node_other.find(path)!);
    this.buttons = new BarButtons(this.btns, {
      isNew: (index) => gd.syslocal.isShowTopBtnShow(index),
      open: (index) => gd.syslocal.setlocalTopBtnShowNum(index),
    });
    // The prefab gives the catcher a button without a click, so a tap beside the open bubble
    // closes it only through this.
    this.registButtonClick(this.close_node, 'hideMore', '', 1);
    this.place();
    this.refresh();
    // Only on this platform does a button of the platform's own have to be kept over the ranks'
    // button.
    if (PlatCore.instance.platform.isWechat()) this.every(profilePace, () => this.followRanks());
  }

  private place(): void {
    this.resetWidget();
    this.nodeContent!.y = BaseNode.safeAreaTopY;
    // The catcher is as large as the view, and half a height down puts its upper edge at the
    // origin of nodeContent: for a height of 1000 its middle is at -500 and it reaches from 0 to
    // -1000. Run again whenever the window changes its size.
    this.close_node.resize(view.width, view.height);
    this.close_node.y = -view.height / 2;
  }

  /** Nobody listened while a mini-game was played: everything is looked at anew. */
  override playShow(): void {
    super.playShow();
    this.freshCurrencys();
    this.freshTrader();
    this.freshKobuMoney();
    this.freshFire();
    this.freshVipTime();
    // The keys of an object are strings, while buttons are numbers, hence the conversion.
    for (const button of Object.keys(topNews)) this.freshRed(Number(button));
    this.freshMailRed();
    this.freshStoreRed();
  }

  override onEnable(): void {
    super.onEnable();
    // News of the tutorial may come before initialize has run, when there are no buttons yet to
    // refresh.
    this.hear(GameGlobalEventId, (news) => {
      if (!this.isInit) return;
      if (news.code === eGameGlobalEvnet.GuideStep) this.refresh();
      else if (news.code === eGameGlobalEvnet.GuideStepNew) showNextStep(this, news.guideobj);
    });
    this.hear(EventBagId, ({ code }) => this.hearNews(code));
    // A gain of stars is announced and redraws the star counter; news of stars without an amount
    // is passed over. Any other change of the player's data redraws gold and diamonds.
    this.hearModel(gd.player, EventPlayerDataId, ({ code, upValue }) => {
      if (code === eEventPlayerData.Star && upValue) {
        PublicTool.showStartsChange(upValue);
        this.freshStars();
      } else if (code !== eEventPlayerData.Star) this.freshMoney();
    });
    this.hear(eEventMap.freshPopBtnState, () => this.freshFire());
    // While the player decorates, the whole bar goes except close_node, which lies outside
    // node_other.
    this.hear(eEventMap.onEditDecorateModelChange, () => {
      this.node_other.active = !gd.room.tableCave.decorations.editModel;
    });
    this.hear(eEventMap.WindowResize, () => this.place());
    this.hear(eEventMap.TraderUIBottomUpdate, () => this.freshTrader());
    this.hear(eEventMap.KobuMoneyBtnUpdate, () => this.freshKobuMoney());
    this.hear(eEventMap.UIfreshVipTime, () => this.freshVipTime());
  }

  override onDisable(): void {
    super.onDisable();
    // A disabled bar must not leave the platform's button behind on the screen.
    this.profile.follow(undefined);
  }

  /**
   * Looks at what a tap would really hit. A window over the ranks' button makes targetAt answer
   * another node, and then the platform's button has to go, since it would take taps meant for the
   * window.
   */
  private followRanks(): void {
    const ranks = this.btns[TopBtn.RK]!;
    const canBeTapped = engine.touches.targetAt(ranks.worldPosition) === ranks;
    this.profile.follow(canBeTapped ? this.btnRankVec() : undefined);
  }

  private hearNews(code: eEventMapBag): void {
    if (code === eEventMapBag.FreshActivity) this.freshEvents();
    else if (code === eEventMapBag.FreshStoreBtnRed) this.freshStoreRed();
    else if (code === eEventMapBag.FreshEmail || code === eEventMapBag.FreshEmailItem) this.freshMailRed();
    // Runs for every code, also for those handled above, so one piece of news can redraw a counter
    // and several dots.
    for (const [button, { codes }] of Object.entries(topNews)) {
      if (codes.includes(code)) this.freshRed(Number(button));
    }
  }

  // Money and stars

  private freshCurrencys(): void {
    this.freshMoney();
    this.freshStars();
  }

  private freshMoney(): void {
    const { gold, diamond } = gd.player;
    this.txtCurrencys[TopCurrency.Gold]!.text = Functions.changeNumberToKMB(gold);
    this.txtCurrencys[TopCurrency.Diamond]!.text = Functions.changeNumberToKMB(diamond);
  }

  private freshStars(): void {
    const { player, config } = gd;
    const level = player.levels.getLevel();
    // The row is looked up even at the highest level, so config.kobuLevel needs one for every
    // level that getLevel can give.
    const goal = Object.values(config.kobuLevel).find((row) => row.level === level)!.star;
    this.txtCurrencys[TopCurrency.Star]!.text = String(level);
    // No stars give 0.33 * (0 - 1) + 1 = 0.67, the left end of the visible third; half the goal
    // gives 0.835 and the whole goal 1. The stars are set against the goal as a total, so a new
    // level need not begin at the left end.
    this.img_progress_level.fill = player.levels.isStarMax() ? 1 : levelShare * (player.stars / goal - 1) + 1;
  }

  // Buttons

  /** The tutorial has gone on. */
  private refresh(): void {
    const { buttons } = gd.guide;
    this.btn_popular.active = buttons.isBottomPopular();
    this.buttons.show(TopBtn.KR, buttons.isTopKR());
    this.buttons.show(TopBtn.ZZ, buttons.isTopZZ());
    this.buttons.show(TopBtn.CD, buttons.isTopCD());
    this.buttons.show(TopBtn.RK, buttons.isTopRank());
    this.buttons.show(TopBtn.CJ, gd.guide.isLine13Over());
    this.freshEvents();
    showStarStep(this);
  }

  private freshEvents(): void {
    const { activity, player, config } = gd;
    const { signLimit, activityCentent, kobuPrivilage } = config.gameConfig;
    // An activity missing from the list counts as open; only a listed one is asked whether it is
    // enabled.
    const isSignOpen = !activity.m_activityList[eActivityType.SEVEN_SIGN] || activity.isSevenSignEnable();
    this.buttons.show(TopBtn.QD, player.stars >= signLimit && isSignOpen);
    this.buttons.show(TopBtn.AC, player.stars >= activityCentent && activity.getShowActivityNum() > 0);
    this.buttons.show(TopBtn.TQ, player.stars >= kobuPrivilage && activity.isSuportVedioLottery);
    this.freshSummaries();
  }

  /**
   * The button must have an entry in topNews, as it is read without a check. That is why open
   * looks first.
   */
  private freshRed(button: TopBtn): void {
    this.buttons.mark(button, topNews[button]!.isDue());
    this.freshSummaries();
  }

  /**
   * Reads which buttons are active and marked, so it has to run after those have been set. An
   * arrow carries a dot only while its list is folded; an open list shows its own dots.
   */
  private freshSummaries(): void {
    // A new player has nothing to fold yet.
    this.img_left.node.active = leftList.some((button) => this.btns[button]!.active);
    const isMarked = (button: TopBtn): boolean => this.buttons.isMarked(button);
    this.node_red_left.active = !this.isLeftShow && leftList.some(isMarked);
    this.node_red_right.active = !this.isRightShow && rightList.some(isMarked);
  }

  private freshMailRed(): void {
    this.node_red_mail.active = gd.mail.getHaveNew();
    this.node_red_set.active = gd.syslocal.isSysUIScaleRed();
  }

  private freshStoreRed(): void {
    this.node_red_store.active = gd.store.iscanGet();
  }

  // Guests from elsewhere, and the rush hour

  private freshTrader(): void {
    const state = gd.room.trade.trader?.state;
    this.traderBtn.active = state === traderState.walk2Point || state === traderState.selling;
  }

  private freshKobuMoney(): void {
    this.kobuMoneyBtn.active = gd.activity.kobuMoney.kobuMoneyState === kobuMoneyState.hint;
  }

  private freshFire(): void {
    const { rushHourState } = gd.room.popular;
    // The state before the rush hour leaves the flame as it was, lit or not.
    if (rushHourState !== guestComeState.preRushHour) {
      this.popBtnFire.active = rushHourState === guestComeState.rushHour;
    }
  }

  // VIP

  private freshVipTime(): void {
    // Cancelled first, since this runs on every showing and on every change, and timers would
    // otherwise pile up.
    this.cancel(this.countVip);
    const isVip = gd.player.checkVip();
    this.lblVipTime.node.active = isVip;
    if (!isVip) return;
    // Set before the first count, so that this count can already cancel it when no time is left.
    this.every(1, this.countVip);
    this.countVip();
  }

  /**
   * A field rather than a method: every and cancel have to be given the very same function.
   */
  private readonly countVip = (): void => {
    const left = gd.player.getVipLeftTime();
    if (left <= 0) {
      this.cancel(this.countVip);
      this.lblVipTime.node.active = false;
      return;
    }
    // Days, hours and minutes from seconds: 93784 gives 1, 2 and 3, shown as 01:02:03. Seconds are
    // dropped, so the last minute reads 00:00:00.
    const parts = [left / 86400, (left / 3600) % 24, (left / 60) % 60];
    this.lblVipTime.text = parts.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
  };

  // Folding

  private fold(arrow: Sprite, list: Node, isOpen: boolean): void {
    // The caller has already turned isLeftShow or isRightShow, which freshSummaries reads to
    // decide about the arrow's dot.
    GameAudioMgr.playClick();
    list.active = isOpen;
    arrow.picture = this.imgs_updown[isOpen ? 0 : 1]!;
    this.hideMore();
    this.freshSummaries();
  }

  clickLeft(): void {
    this.isLeftShow = !this.isLeftShow;
    this.fold(this.img_left, this.list_left, this.isLeftShow);
  }

  clickRight(): void {
    this.isRightShow = !this.isRightShow;
    this.fold(this.img_right, this.list_right, this.isRightShow);
  }

  clickShowMore(): void {
    GameAudioMgr.playClick();
    // Taken before showMore changes it, as the tutorial is told only of an opening, not of a
    // closing.
    const isOpen = !this.node_more.active;
    this.icon_yanjiu.active = gd.room.tableCave.isBuilt(Place.researchTable);
    this.showMore(isOpen);
    if (gd.syslocal.isSysUITopScaleRed()) gd.syslocal.addMapScaleValue();
    this.buttons.open(TopBtn.CD);
    // Comes after addMapScaleValue, so that the dot on the settings row is judged by the new
    // value.
    this.freshMailRed();
    this.freshRed(TopBtn.CD);
    if (isOpen) gd.guidemgr.emit_task_step(Line_20, L20_Set);
  }

  hideMore(): void {
    this.showMore(false);
  }

  /**
   * Bubble and catcher go together: a catcher left active would go on taking taps beside a closed
   * bubble.
   */
  private showMore(isShown: boolean): void {
    this.node_more.active = isShown;
    this.close_node.active = isShown;
  }

  // Taps

  private open(button: TopBtn, show: () => void): void {
    // The window comes first and the dot is judged afterwards, so whatever opening it has settled
    // is taken into account.
    this.go(show);
    this.buttons.open(button);
    if (button in topNews) this.freshRed(button);
  }

  private go(show: () => void): void {
    GameAudioMgr.playClick();
    show();
    this.hideMore();
  }

  onClickGuest(): void {
    this.open(TopBtn.KR, () => this.screens.showGuest());
  }
  clickSeed(): void {
    this.open(TopBtn.ZZ, () => this.screens.showSeed());
  }
  clickRank(): void {
    this.open(TopBtn.RK, () => this.screens.showRank());
  }
  clickDailyTask(): void {
    this.open(TopBtn.CJ, () => this.screens.showDailyTask(0));
  }
  clickSevenSign(): void {
    this.open(TopBtn.QD, () => this.screens.showSevenSign());
  }
  clickAcyivity(): void {
    this.open(TopBtn.AC, () => this.screens.showActivityCentre());
  }
  clickPrivilege(): void {
    this.open(TopBtn.TQ, () => this.screens.showPrivilege());
  }
  clickPopular(): void {
    this.go(() => this.screens.showPupolar(0));
  }
  onClickSystemInfo(): void {
    this.go(() => this.screens.showSystemInfo());
    // Opening the settings counts as having seen them; the dots are then looked at again.
    if (gd.syslocal.isSysUIScaleRed()) gd.syslocal.addMapScaleValue();
    this.freshMailRed();
  }
  clickToAddStars(): void {
    this.go(() => this.screens.showAddStars());
  }
  clickResearch(): void {
    this.go(() => this.screens.showResearchUI());
  }
  onClickGameTips(): void {
    this.go(() => this.screens.showGameToast());
  }
  clickShowMail(): void {
    this.go(() => this.screens.showMail());
  }
  onClickExchangeCode(): void {
    this.go(() => this.screens.showExchangeCode());
  }
  onClickCurrency(): void {
    GameAudioMgr.playClick();
    this.screens.showStore();
  }
  onClickTraderBtn(): void {
    Navigation.inst.jumpTrader();
  }
  onClickKobuMoney(): void {
    this.screens.showKobuMoneyUI();
  }

  /** Explains what a counter counts. */
  clickShowItemView(_touch: unknown, index: string): void {
    GameAudioMgr.playClick();
    const icon = this.nIcons[Number(index)]!;
    NodeMgr.instance.secondMutex.showItemView(currencies[Number(index)]!, this.toCenterVec(icon));
  }

  // Where rewards fly, from the middle of the screen

  getGoldVec(): Point {
    return this.toCenterVec(this.nIcons[TopCurrency.Gold]!);
  }
  getDiamondVec(): Point {
    return this.toCenterVec(this.nIcons[TopCurrency.Diamond]!);
  }
  btnHuobiVec(): Point {
    return this.toCenterVec(this.btnHuobi);
  }
  btnRankVec(): Point {
    return this.toCenterVec(this.btns[TopBtn.RK]!);
  }

  // The same in the world

  getGoldWorldVec(): Point {
    return this.nIcons[TopCurrency.Gold]!.worldPosition;
  }
  getPopularFlowerVec(): Point {
    return this.btn_popular.worldPosition;
  }
}
