/*
 * Shows what hiring one member of the staff takes and carries the hiring out, for gold or for
 * videos watched. setInfo stores the id and fills in what depends on the tables alone, then draw
 * adds what changes with the role, the facility and the count of videos. Both roads end in hire,
 * which checks stars and gold before anything is sent. For videos the count comes from the
 * achievements: clickAdForNpc asks for it after a video, and videoCounted hires or redraws when
 * CheckStaffByAd is heard.
 */
import { BaseNode } from '#cfw/BaseNode';
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { eJumpType } from '#game/definitions/eJumpType';
import { menuGetType, RoleType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { lack } from '#game/screens/shared/lack';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { StaffTool } from './StaffTool';
import { welcome } from './welcome';

const { GuideTask, Guide_Line5, Guide_Line6, AdSceneName, RewardVideoType } = GameMacro;
/**
 * The names are also the keys of the table below and are compared with both getType and the ways
 * listed for an item.
 */
const { lottery, kobuTv, normal, byAd } = menuGetType;

/** Where each way to win somebody lies. */
const lotteries: Readonly<Record<number, eJumpType>> = {
  [lottery]: eJumpType.MapDraw,
  [kobuTv]: eJumpType.MapKobuTV,
};

/** What it takes until somebody works for the player: a contract, and a facility to work at. */
export class StaffNeeds extends BaseNode {
  @part() node_hire!: Node;
  @part() node_getByMoney!: Node;
  @part(Label) lab_price!: Label;
  @part() node_getByAd!: Node;
  @part(Label) lab_getByAd!: Label;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part() node_con!: Node;
  @part(Label) lab_con!: Label;
  @part(Label) lab_condition!: Label;
  @part() node_get!: Node;
  @part() node_kobu!: Node;
  @part() node_tv!: Node;
  @part() node_fac!: Node;
  @part(Label) lab_NeedFac!: Label;
  @part(Label) lab_facState!: Label;

  /**
   * Is 0 until setInfo. The row is looked up by it without a check, so setInfo has to come before
   * whatever reads row.
   */
  private staffId = 0;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // The news doesn't say whom it is about, so videoCounted looks at the count of the member
      // shown here.
      if (code === eEventMapBag.CheckStaffByAd) this.videoCounted();
    });
    this.hear(eEventMap.staffServFresh, ({ tid }) => {
      if (tid === this.staffId) this.draw();
    });
  }

  private get row() {
    return StaffTool.getMoreInfo()[this.staffId]!;
  }
  private get role() {
    return gd.room.staffs.getRoleById(this.staffId);
  }

  /**
   * The parts set here aren't touched by draw, so a change in them shows only after another
   * setInfo.
   */
  setInfo(staffId: number): void {
    this.staffId = staffId;
    const { getType, hire, hireCon, unlockStar } = this.row;
    this.lab_price.text = Functions.changeNumberToKMB(hire);
    this.node_getByMoney.active = getType === normal;
    this.node_getByAd.active = getType === byAd;
    if (getType === byAd) this.adIcon.freshBtn(true);
    this.node_con.active = unlockStar > 0;
    this.lab_con.text = i18nMgr.getCfgTxt('seedui_010');
    this.lab_condition.text = String(unlockStar);
    this.lab_NeedFac.text = i18nMgr.getCfgTxt(hireCon);
    this.draw();
  }

  private draw(): void {
    const { role, staffId } = this;
    const { getType, hire } = this.row;
    const hasFacility = gd.room.staffs.workPlaces.checkStaffCanUpFacility(staffId);
    // Hiring is offered only when nobody is hired yet, the table asks for more than 0, and there
    // is a facility. Without one, node_fac takes its place.
    this.node_hire.active = !role && hire > 0 && hasFacility;
    this.node_fac.active = !hasFacility;
    this.lab_facState.text = i18nMgr.getCfgTxt(role ? 'staffui_011' : 'staffui_012');
    this.node_get.active = !role && getType === lottery;
    // One item may list several ways, so the wheel and the television can both show. node_get goes
    // by the single getType instead.
    const ways = MapTool.getSingleArr(gd.config.item[staffId]!.get) ?? [];
    this.node_kobu.active = ways.includes(lottery);
    this.node_tv.active = ways.includes(kobuTv) && gd.activity.isSuportVedioLottery;
    if (getType !== byAd) return;
    this.ticketNode.freshTick(this.adScene);
    const { watched } = this;
    if (watched !== undefined) {
      // With hire at 5 and 2 videos watched the label ends in X3. The floor of 0 keeps a count
      // above hire from showing as a negative number.
      const left = Math.max(0, hire - watched);
      this.lab_getByAd.text = `${i18nMgr.getCfgTxt('staffui_019')}X${left}`;
    }
  }

  // Hiring

  clickHire(): void {
    GameAudioMgr.playClick();
    this.hire();
  }

  /**
   * The guide moves on before the checks, so it does so even when stars or gold are lacking.
   */
  private hire(): void {
    const { staffId, row } = this;
    const { guide, player, room } = gd;
    guide.setNextGuide(GuideTask.Line_6, Guide_Line6.L6_Buy);
    guide.setNextGuide(GuideTask.Line_5, Guide_Line5.L5_Buy);
    // Stars are checked first, so somebody short of both hears only about the stars.
    if (row.unlockStar > player.stars) PublicTool.showGameToast('toast_game_0011', false, true);
    else if (row.getType !== byAd && player.gold < row.hire) lack('toast_game_0012', eCurrencyId.Gold);
    else {
      room.staffs.hireStaff(staffId);
      this.leave();
      welcome(this, staffId);
    }
  }

  // Hiring for videos, which the server counts among the achievements

  private get watched(): number | undefined {
    // Is undefined as long as the achievements hold no entry for this member, which is not the
    // same as 0 videos. Callers do nothing with the count in that case.
    return gd.task.achievements.getAchiveDataById(this.staffId)?.num;
  }

  /**
   * The id is appended, so each member has a scene of their own for tickets and videos.
   */
  private get adScene(): string {
    return AdSceneName.Unlock_Npc + this.staffId;
  }

  clickAdForNpc(): void {
    GameAudioMgr.playClick();
    const { watched, row } = this;
    if (watched === undefined) return;
    // When enough videos are counted already, the click hires at once and no further one is shown.
    if (watched >= row.hire) this.hire();
    else {
      NodeMgr.instance.showRewardVideo(this.adScene, RewardVideoType.R20, () =>
        gd.task.achievements.sendGetAchievement(),
      );
    }
  }

  private videoCounted(): void {
    const { watched, role, row } = this;
    // The news can also arrive when somebody is hired already or isn't hired by videos at all;
    // without this check hire would run for them as well.
    if (role || row.getType !== byAd || watched === undefined) return;
    if (watched >= row.hire) this.hire();
    else this.draw();
  }

  // Elsewhere

  /** The map is to be seen. */
  private leave(): void {
    NodeMgr.instance.secondMutex.hideMutextNode();
    NodeMgr.instance.firstMutex.hideStaffUI();
  }

  clickJump(_touch: unknown, way: string): void {
    GameAudioMgr.playClick();
    this.leave();
    // The way comes as text and has to be one of the two keys of lotteries.
    Navigation.inst.JumpTo(lotteries[Number(way)]!);
  }

  clickToEqipment(): void {
    GameAudioMgr.playClick();
    const { staffs } = gd.room;
    const isCook = this.row.staffType === RoleType.cook;
    // Cooks have a lookup of their own for their facility; the other types of staff share the
    // second one.
    const facility = isCook
      ? staffs.workPlaces.getStaffFacilityIDByCookId(this.staffId)
      : staffs.workPlaces.getStaffFacilityID(this.staffId);
    this.leave();
    Navigation.inst.JumpTo(eJumpType.UIEqipment, facility, true);
  }
}
