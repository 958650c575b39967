import { AudioMgr } from '#cfw/AudioMgr';
import { BaseNode } from '#cfw/BaseNode';
import { CusNative } from '#cfw/CusNative';
import { frameworkinit } from '#cfw/frameworkinit';
import { Logger } from '#cfw/Logger';
import { XWebSocket } from '#cfw/XWebSocket';
import { EditBox, Label, type Node, part, parts, type Slider, Toggle } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { DebugInfo } from '#game/data/DebugInfo';
import { NodeMgr } from '#game/interface/NodeMgr';
import { buildSettings } from '#globals/buildSettings';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { PlatCore } from '#platform/PlatCore';

/** What the six switches turn off (or on) on the farm's map. */
const farmSwitches = [
  'closeDecorator',
  'closeBlocks',
  'closeShouhuoSpine',
  'closeFishPond',
  'openBackgroundRender',
  'closeFarm',
] as const satisfies readonly (keyof DebugInfo)[];

/** Frames between two messages at most. */
const mostFrames = 10;

/** The developers' panel. Players never see it. */
export class UIDebug extends BaseNode {
  @part(EditBox) edit_id!: EditBox;
  @part(EditBox) edit_num!: EditBox;
  @part(Label) userId!: Label;
  @part(Label) lab_userId!: Label;
  @part(Label) userKey!: Label;
  @part(Label) userKey2!: Label;
  @part() node_changeUser!: Node;
  @part(EditBox) edit_Userid!: EditBox;
  @part(EditBox) taskJump!: EditBox;
  @part(EditBox) charid!: EditBox;
  @parts(Toggle) toggle!: Toggle[];
  @part(Label) originFrame!: Label;
  @part(Label) txtChangePayModel!: Label;
  @part(Label) txtNetSendDt!: Label;
  @part(Label) txtMusicVol!: Label;
  @part(Label) txtEffectVol!: Label;

  private isFarmShown = true;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
    for (const [index, name] of farmSwitches.entries()) this.toggle[index]!.checked = gd.debug[name];
    const { cmtLocalMgr } = this;
    this.userId.text = `ID: ${gd.player.userId}`;
    this.lab_userId.text = NetworkMgr.gateNet.testCode;
    this.userKey.text = cmtLocalMgr.getUserKey() ?? '';
    this.userKey2.text = cmtLocalMgr.getUserKey2() ?? '';
    this.showPayModel();
    this.txtMusicVol.text = `当前音乐音量：${cmtLocalMgr.audioMusicVolume()}`;
    this.txtEffectVol.text = `当前音效音量：${cmtLocalMgr.audioEffectVolume()}`;
  }

  override update(dt: number): void {
    super.update(dt);
    this.originFrame.text = `预设FPS: ${frameworkinit.presetFrame}, 当前FPS: ${frameworkinit.originFrame}`;
  }

  clickclose(): void {
    this.hide();
  }

  // Goods and progress

  clickSure(): void {
    gd.bag.test_addItem(Number(this.edit_id.text), Number(this.edit_num.text));
  }

  onClickAddCurrencyStars(): void {
    gd.debug.sendAddGold(999_999);
    gd.debug.sendAddDiamond(99_999);
    gd.debug.sendTestAddStar(9999);
  }

  clickAddAllResearchMenu(): void {
    for (const id of Object.keys(gd.config.kobuDrink)) gd.bag.test_addItem(Number(id), 2);
  }

  clickTaskJump(): void {
    gd.task.main.sendJumpTask(Number(this.taskJump.text));
  }

  /** Ends the tutorial for this run. */
  clickGuideNeedAll(): void {
    gd.guide.closeGuide = true;
    gd.guide.emitGuide();
  }

  /** The singer's song begins or ends. */
  onClickSwitchPoint(): void {
    const { song, staffs } = gd.room;
    if (!staffs.actor) return;
    if (song.isSpeedUp) {
      staffs.actor.startIdle();
      song.noSpeedUp();
    } else {
      staffs.actor.startSing();
      song.speedUp();
    }
  }

  // The maps

  onClickShowMapGrids(): void {
    this.emitCenterEvent('debugShowMapGrids');
  }

  onClickShowTstGridID(): void {
    gd.debug.tstGridId = true;
  }

  onClickHideRoom(): void {
    NodeMgr.instance.mainMutex.setMapRoomTempActive(false);
  }

  onClickMapoutdoorActive(): void {
    this.isFarmShown = !this.isFarmShown;
    NodeMgr.instance.mainMutex.setMapOutdoorTempActive(this.isFarmShown);
  }

  onCheckToggle({ checked }: Toggle, index: string): void {
    gd.debug[farmSwitches[Number(index)]!] = checked;
  }

  // Accounts and purchases

  clickShowChangeUser(): void {
    this.node_changeUser.active = !this.node_changeUser.active;
  }

  /** The next login is that account's. */
  clickChangeUser(): void {
    this.clickShowChangeUser();
    const { text } = this.edit_Userid;
    if (text) this.cmtLocalMgr.setLocalData(GlobalMgr.local_usercode_key, text);
  }

  onClickChangePayModel(): void {
    const { platform } = PlatCore.instance;
    platform.debugPay = !platform.debugPay;
    this.showPayModel();
  }

  private showPayModel(): void {
    this.txtChangePayModel.text = `支付模式: ${PlatCore.instance.platform.debugPay ? '开启' : '关闭'}`;
  }

  onClickChargeTest(): void {
    Logger.d('充值测试: ', this.charid.text);
    gd.fee.startPurchasePay(Number(this.charid.text));
  }

  clickExitApp(): void {
    Logger.d('下载测试app');
    const { url, digest } = buildSettings.testPackage;
    if (url) CusNative.dowloadApkUrl(url, digest);
  }

  onClickBackLogin(): void {
    NodeMgr.instance.logoOutLogin();
  }

  // Line and sound

  onNetSendSlider({ progress }: Slider): void {
    const frames = Math.ceil(mostFrames * progress);
    XWebSocket.framesPerMessage = frames;
    this.txtNetSendDt.text = `webscoket发送频率:${frames}帧,默认为1帧`;
  }

  onMusicVolSlider({ progress }: Slider): void {
    AudioMgr.instance.setMusicVolume(progress);
    this.txtMusicVol.text = `当前音乐音量: ${progress}`;
  }

  onEffectVolSlider({ progress }: Slider): void {
    AudioMgr.instance.setEffectVolume(progress);
    this.txtEffectVol.text = `当前音效音量: ${progress}`;
  }
}
