/*
 * Shows one guide step as a bubble and a finger over the whole screen, without holding the player
 * up: the touch that takes it away also goes on to what lies below. `showGuideStep` keeps the line
 * that it was given, and `seen` hides the hint and moves that line on by one step. Hiding alone
 * does not move the line.
 */
import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Label, type Node, type Point, part } from '#engine';
import type { GuideDataBase } from '#game/data/guide/GuideDataBase';
import { NodeMgr } from '#game/interface/NodeMgr';
import { boxPlace } from './boxPlace';
import type { GuideStepParam } from './GuideStepParam';
import { stepText } from './stepText';

const middle: Point = { x: 0, y: 0 };

/** A hint that any touch closes. */
export class UIGuideInfo_Will extends BaseNode {
  @part() nDes!: Node;
  @part(Label) txtDes!: Label;
  @part(PbPublicSpine) nArraw!: PbPublicSpine;

  private line: GuideDataBase | undefined;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.nArraw.setSkeleton('spines/ui/finger', 'dianji_1');
    this.node.on('touch-start', (touch) => {
      // What the hint is about may be tapped at once.
      touch.passesOn = true;
      NodeMgr.instance.mainMutex.hideWillGuideInfo();
    });
  }

  showGuideStep(param: GuideStepParam, line: GuideDataBase): void {
    const { desflag = 0, desminVec = middle, arraw = true, arrowVec = middle } = param;
    this.line = line;
    const words = stepText(line.currStep);
    if (words) this.txtDes.text = words;
    this.nDes.active = desflag > 0;
    // A 60 by 60 spot stands for the finger, so that the bubble keeps clear of it; it counts even
    // when `arraw` is false.
    const finger = { place: arrowVec, size: { width: 60, height: 60 } };
    this.nDes.position = boxPlace({ place: desminVec, size: this.nDes.size }, finger);
    this.nArraw.node.active = arraw;
    this.nArraw.node.position = arrowVec;
  }

  /** The player has touched something: the hint was seen, and the next one may come. */
  seen(): void {
    const { line } = this;
    // Forgotten before anything else happens, so that a second call finds no line and adds no
    // second step.
    this.line = undefined;
    this.hide();
    line?.addStep();
  }
}
