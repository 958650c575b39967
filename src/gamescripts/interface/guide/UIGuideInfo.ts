import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Label, Layer, type Node, type Point, part, Spotlight, type Tween, to, tween, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { boxPlace } from './boxPlace';
import { stayDark } from './dusk';
import type { GuideStepParam } from './GuideStepParam';
import { between, isSame, type Spot, spotOf } from './spot';
import { stepText } from './stepText';

const { L1_First } = GameMacro.Guide_Line1;

/** Seconds between the camera's arrival and the step. */
const breath = 0.2;
/** Seconds after which the step comes even though the camera hasn't said that it is there. */
const longestTrip = 2;
/** How fast the light moves to the next spot, and the seconds that it takes at most. */
const lightSpeed = 800;
const longestGlide = 0.4;
/** What is bright around the spot: the word below a button reaches over the button's edge. */
const rim = 8;
const middle: Point = { x: 0, y: 0 };
const smallestSpot = { width: 10, height: 10 };
/** Where the finger points without a bright spot: at the button below Grandpa's words. */
const fingerPlace: Point = { x: -70, y: -112 };

/** Grandpa explains a step of the tutorial. Nothing else can be tapped until it is done. */
export class UIGuideInfo extends BaseNode {
  @part() nGray!: Node;
  /** Everything around the bright spot, and what catches the tap there. */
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
  /** What is bright now, and from where the light came. */
  private lit: Spot = { place: middle, size: { width: view.width, height: view.width } };
  private litBefore = this.lit;
  /** How far the light is on its way. */
  private readonly way = { share: 1 };
  private glide: Tween | undefined;
  /** What the last step has darkened, for as long as the next one takes. */
  private dusk: Node | undefined;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
    this.nArraw.setSkeleton('spines/ui/finger', 'dianji_1');
  }

  override onEnable(): void {
    super.onEnable();
    gd.guide.guideActive = true;
    this.hear(GameGlobalEventId, ({ code }) => {
      // The lesson has gone back: this step's turn comes later.
      if (code === eGameGlobalEvnet.GuideStep && gd.guide.curGuideStep < this.step) this.hide();
    });
  }

  override onDisable(): void {
    super.onDisable();
    gd.guide.guideActive = false;
    this.step = 0;
    this.m_operatorFlag = false;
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
    for (const node of [this.nArraw.node, this.nDes, this.nDes2, this.nGray, this.nMask]) node.active = false;
    this.cancel(this.draw);
    this.travel(param);
  }

  /** The camera goes where there is something to see. */
  private travel(param: GuideStepParam): void {
    const { step } = this;
    const target = targetOf(param);
    this.after(target ? longestTrip : (param.pause ?? breath), this.draw);
    if (!target) return;
    NodeMgr.instance.cameraMgr!.setMoveTargetPreset_Guide(target, () => {
      if (this.step !== step || this.m_operatorFlag) return;
      this.cancel(this.draw);
      this.after(breath, this.draw);
    });
  }

  private readonly draw = (): void => {
    const param = this.m_guideParam;
    if (this.isLost) {
      this.giveUp();
      return;
    }
    const { gray = false, bmask = false, arraw = true, arrowVec = fingerPlace } = param;
    const isNew = !this.m_operatorFlag;
    this.m_operatorFlag = true;
    this.dusk?.destroy();
    NodeMgr.instance.closePopups(param.uiNames);
    this.nGray.active = gray;
    this.nArraw.node.active = arraw;
    this.nMask.active = bmask;
    this.explain(param);
    if (bmask) this.light(isNew);
    else this.nArraw.node.position = arrowVec;
  };

  private explain(param: GuideStepParam): void {
    const { desflag = 0, desminVec = middle, step = gd.guide.curGuideStep, bdesminbtn = false } = param;
    const words = stepText(step);
    this.nDes.active = desflag === 1;
    this.txtDes.text = words;
    this.txtBtnDes.text = i18nMgr.getCfgTxt(step === L1_First ? 'gameguide_013' : 'gameguide_014');
    this.nDes2.active = desflag === 2;
    this.txtDes2.text = words;
    this.txtBtnDesmin.text = i18nMgr.getCfgTxt('gameguide_014');
    this.txtBtnDesmin.node.parent!.active = bdesminbtn;
    this.nDes2.position = boxPlace({ place: desminVec, size: this.nDes2.size });
  }

  // The light

  private get spot(): Spot {
    const { maskpos = middle, masksize = smallestSpot } = this.m_guideParam;
    const over = nodeOf(this.m_guideParam);
    return over?.isRunning ? spotOf(over) : { place: maskpos, size: masksize };
  }

  /** A new step's light glides over from where the last one was. Only there can it be tapped. */
  private light(isNew: boolean): void {
    if (isNew) {
      const { place } = this.spot;
      this.litBefore = this.lit;
      const distance = Math.hypot(place.x - this.lit.place.x, place.y - this.lit.place.y);
      const seconds = Math.min(longestGlide, distance / lightSpeed);
      this.way.share = 0;
      this.glide?.stop();
      this.glide = tween(this.way, to(seconds, { share: 1 }, 'cubicOut'));
    }
    this.follow(true);
  }

  /** Light, finger and words stay with what they are about. */
  private follow(isNew = false): void {
    const { spot, m_guideParam } = this;
    const now = between(this.litBefore, spot, this.way.share);
    this.btnMask.active = this.way.share === 1;
    if (!isNew && isSame(now, this.lit)) return;
    this.lit = now;
    const [width, height] = [now.size.width + 2 * rim, now.size.height + 2 * rim];
    this.nMaskGray.hole = { x: now.place.x - width / 2, y: now.place.y - height / 2, width, height };
    this.btnMask.size = spot.size;
    this.btnMask.position = spot.place;
    const { x, y } = spot.place;
    const { arrowVec = { x: x + 0.3 * spot.size.width, y: y - 0.3 * spot.size.height } } = m_guideParam;
    this.nArraw.node.position = arrowVec;
    const { desminVec = spot.place } = m_guideParam;
    this.nDes2.position = boxPlace({ place: desminVec, size: this.nDes2.size }, spot);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.m_operatorFlag && this.nMask.active) this.follow();
  }

  override scheduleUpdate(): void {
    const { uiNames } = this.m_guideParam;
    if (!this.m_operatorFlag) return;
    // What opens behind the step closes again.
    NodeMgr.instance.closePopups(uiNames);
    if (this.isLost) this.giveUp();
  }

  /** What was to be tapped has gone. */
  private get isLost(): boolean {
    const { over } = this.m_guideParam;
    return !!over && !nodeOf(this.m_guideParam)?.isRunning;
  }

  /** The step begins again with what is there to point at, or when the player has looked round. */
  private giveUp(): void {
    this.hide();
    gd.guide.emitGuide();
  }

  // Taps

  private finish(done: (() => void) | undefined): void {
    GameAudioMgr.playClick();
    if (!this.m_operatorFlag || !done) return;
    if (this.nGray.active || this.nMask.active) this.dusk = stayDark(this.node);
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

const nodeOf = ({ over }: GuideStepParam): Node | undefined => (typeof over === 'function' ? over() : over);

/** The point of the map that a step shows, if it has one. */
function targetOf(param: GuideStepParam): Point | undefined {
  const { cameraMgr } = NodeMgr.instance;
  const { cameraToVec } = param;
  const over = nodeOf(param);
  if (!cameraMgr) return undefined;
  if (cameraToVec) return { x: cameraToVec[0], y: cameraToVec[1] };
  return over?.layer === Layer.Map ? cameraMgr.mapPointAt(over) : undefined;
}
