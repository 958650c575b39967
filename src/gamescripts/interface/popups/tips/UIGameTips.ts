/*
 * Shows one page of the game's guide at a time and turns between them in a circle. `refrashTips`
 * does all the drawing, and both arrows reach it through `turnPage`.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, parts } from '#engine';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/**
 * The length of this list is also the number of pages for turning, so it has to grow together with
 * `node_tips`.
 */
const names = ['gameguide_001', 'gameguide_002', 'gameguide_020'];
/** Number of the first tip's text. */
const firstTip = 4;

/** How the game is played, on three pages. */
export class UIGameTips extends BaseTipNode {
  @parts() node_tips!: Node[];
  @part(Label) lab_name!: Label;
  @part(Label) lab_know!: Label;
  @parts(Label) lab_tips!: Label[];
  @part(Label) lab_title!: Label;

  private m_indeth = 0;

  override setInfo(): void {
    this.refrashTips(0);
  }

  refrashTips(page: number): void {
    this.m_indeth = page;
    this.node_tips.forEach((node, index) => {
      node.active = index === page;
    });
    this.lab_name.text = i18nMgr.getCfgTxt(names[page]!);
    this.lab_know.text = i18nMgr.getCfgTxt('gameguide_003');
    this.lab_title.text = i18nMgr.getCfgTxt('gameguide_012');
    this.lab_tips.forEach((label, index) => {
      // Label 0 takes "gameguide_004" and label 7 takes "gameguide_011".
      label.text = i18nMgr.getCfgTxt(`gameguide_${String(index + firstTip).padStart(3, '0')}`);
    });
  }

  private turnPage(step: number): void {
    this.audioClick();
    // Adding the length keeps the remainder from going negative: left from page 0 gives (0 - 1 +
    // 3) % 3 = 2, the last page.
    this.refrashTips((this.m_indeth + step + names.length) % names.length);
  }
  clickRight(): void {
    this.turnPage(1);
  }
  clickLeft(): void {
    this.turnPage(-1);
  }
}
