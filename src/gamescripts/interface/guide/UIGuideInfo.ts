import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { call, Label, type Node, part, Spotlight, type Tween, to, tween } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GameMacro } from '../../definitions/GameMacro';
import { NodeMgr } from '../NodeMgr';
import { boxPlace } from './boxPlace';
import { closePopups } from './closePopups';
import { fingerPlace, type GuideStepParam, middle } from './GuideStepParam';
import { stepText } from './stepText';

const { L1_First } = GameMacro.Guide_Line1;

/** Seconds between the camera's arrival and the step. */
const breath = 0.2;
/** Seconds after which the step comes even though the camera hasn't said that it is there. */
const longestTrip = 2;
/** How fast the light moves to the next thing, and the seconds that it takes at most. */
const lightSpeed = 800;
const longestGlide = 0.4;
const smallestHole = { width: 10, height: 10 };

/** Grandpa explains a step of the tutorial. Nothing else can be tapped until it is done. */
export class UIGuideInfo extends BaseNode {
  @part() btnContinue!: Node;
  @part() nGray!: Node;
  /** The light's middle and size. */
  @part() nMask!: Node;
  @part(Spotlight) nMaskGray!: Spotlight;
  @part() btnMask!: Node;
  @part() nDes!: Node;
  @part(Label) txtDes!: Label;
  @part(Label) txtBtnDes!: Label;
  @part() nDes2!: Node;
  @part(Label) txtDes2!: Label;
  @part(Label) txtBtnDesmin!: Label;
  @part(PbPublicSpine) nArraw!: PbPublicSpine;

  private m_guideParam: GuideStepParam = {};
  /** The step is drawn, and taps count. */
  private m_operatorFlag = false;
  /** The step that is shown, or will be as soon as the camera is there. */
  private step = 0;
  private glide: Tween | undefined;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
    this.nArraw.setSkeleton('spines/ui/finger', 'dianji_1');
  }

  override onEnable(): void {
    super.onEnable();
    gd.guide.guideActive = true;
  }

  override onDisable(): void {
    super.onDisable();
    gd.guide.guideActive = false;
    this.step = 0;
    this.cancel(this.draw);
  }

  /** Shows a step. One that is shown already only takes what has changed: it may be asked for at any time. */
  showGuideStep(param: GuideStepParam): void {
    this.m_guideParam = param;
    const { curGuideStep } = gd.guide;
    const isShown = this.step === curGuideStep;
    this.step = curGuideStep;
    this.setCActive(true);
    if (isShown) {
      if (this.m_operatorFlag) this.draw();
      return;
    }
    this.m_operatorFlag = false;
    this.clear();
    this.cancel(this.draw);
    const { cameraMgr } = NodeMgr.instance;
    if (!param.cameraToVec || !cameraMgr) {
      this.after(breath, this.draw);
      return;
    }
    this.after(longestTrip, this.draw);
    const [x, y] = param.cameraToVec;
    cameraMgr.setMoveTargetPreset_Guide({ x, y }, () => {
      if (this.step !== curGuideStep || this.m_operatorFlag) return;
      this.cancel(this.draw);
      this.after(breath, this.draw);
    });
  }

  private clear(): void {
    for (const node of [this.nArraw.node, this.nDes, this.nDes2, this.nGray, this.nMask.parent!]) {
      node.active = false;
    }
  }

  private readonly draw = (): void => {
    const param = this.m_guideParam;
    this.cancel(this.draw);
    this.m_operatorFlag = true;
    closePopups(param.uiNames);
    param.step = gd.guide.curGuideStep;
    this.nGray.active = param.gray === true;
    this.explain(param);
    this.point(param);
    this.nMask.parent!.active = param.bmask === true;
    if (param.bmask) this.light(param);
  };

  private explain(param: GuideStepParam): void {
    const { desflag = 0, desminVec = middle, step = 0, bdesminbtn = false } = param;
    const words = stepText(step);
    this.nDes.active = desflag === 1;
    this.txtDes.text = words;
    this.txtBtnDes.text = i18nMgr.getCfgTxt(step === L1_First ? 'gameguide_013' : 'gameguide_014');
    this.nDes2.active = desflag === 2 && words !== '';
    this.txtDes2.text = words;
    this.txtBtnDesmin.text = i18nMgr.getCfgTxt('gameguide_014');
    this.txtBtnDesmin.node.parent!.active = bdesminbtn;
    const { maskpos = middle, masksize = smallestHole } = param;
    const hole = param.bmask ? { place: maskpos, size: masksize } : undefined;
    this.nDes2.position = boxPlace({ place: desminVec, size: this.nDes2.size }, hole);
  }

  private point({
    arraw = true,
    arrowVec,
    bmask,
    maskpos = middle,
    masksize = smallestHole,
  }: GuideStepParam) {
    const corner = { x: maskpos.x + 0.3 * masksize.width, y: maskpos.y - 0.3 * masksize.height };
    this.nArraw.node.active = arraw;
    this.nArraw.node.position = arrowVec ?? (bmask ? corner : fingerPlace);
  }

  /** The light glides over from where it was. Only there can it be tapped. */
  private light({ maskpos = middle, masksize = smallestHole }: GuideStepParam): void {
    const { nMask, btnMask } = this;
    btnMask.size = masksize;
    btnMask.position = maskpos;
    btnMask.active = false;
    this.glide?.stop();
    const distance = Math.hypot(maskpos.x - nMask.x, maskpos.y - nMask.y);
    const seconds = Math.min(longestGlide, distance / lightSpeed);
    this.glide = tween(
      nMask,
      to(seconds, { ...maskpos, ...masksize }, 'cubicOut'),
      call(() => {
        this.followLight();
        btnMask.active = true;
      }),
    );
    this.followLight();
  }

  private followLight(): void {
    const { x, y, width, height } = this.nMask;
    this.nMaskGray.hole = { x: x - width / 2, y: y - height / 2, width, height };
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.glide?.isRunning) this.followLight();
  }

  /** What opens behind the step closes again. */
  override scheduleUpdate(): void {
    if (this.m_operatorFlag) closePopups(this.m_guideParam.uiNames);
  }

  // Taps

  private finish(done: (() => void) | undefined): void {
    GameAudioMgr.playClick();
    if (!this.m_operatorFlag || !done) return;
    this.hide();
    done();
  }

  clickMask(): void {
    this.finish(this.m_guideParam.maskcb);
  }

  clickContinue(): void {
    this.finish(this.m_guideParam.continuecb);
  }

  clickSwallowContinue(): void {
    if (this.m_guideParam.bcontinueswallow) this.clickContinue();
  }
}
