import { PageView, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Seconds in which a page slides in after a tap. */
const slide = 0.2;

/** How it all began. The tutorial waits until it has been told. */
export class UIPlot extends BaseTipNode {
  @part(PageView) pageView!: PageView;

  /** Turns the page; after the last one the game begins. */
  clickNext(): void {
    const { index, pages } = this.pageView;
    this.audioClick();
    if (index + 1 < pages.length) this.pageView.showPage(index + 1, slide);
    else this.playHide();
  }

  override onDisable(): void {
    super.onDisable();
    gd.guide.emitGuide();
    NodeMgr.instance.firstMutex.dectroyPlotUI();
  }
}
