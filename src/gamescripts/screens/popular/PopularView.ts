/*
 * Switches the popup between the drum page and the singer page. setInfo marks the tab, activates
 * one page and then opens it; scheduleUpdate afterwards keeps just the visible page's bar up to
 * date.
 */
import { Label, type Node, part } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { colors, textStyles } from '#kit';
import { DrumPage } from './DrumPage';
import { SingerPage } from './SingerPage';

enum Page {
  drum,
  singer,
}

/** How the house gets full: the drum, and the singer. */
export class PopularView extends BaseTipNode {
  @part() btn_drum!: Node;
  @part() btn_play!: Node;
  @part(DrumPage) drumPage!: DrumPage;
  @part(SingerPage) singerPage!: SingerPage;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
  }

  override setInfo(page: Page = Page.drum): void {
    // The buttons must stand in the order of Page, because their index is compared with it.
    for (const [index, button] of [this.btn_drum, this.btn_play].entries()) {
      button.child('bg_chose')!.active = index === page;
      button.child('lab_name')!.get(Label)!.color = index === page ? colors.white : textStyles.light.color;
    }
    // Activation comes before open(), so the page already hears its events when it is drawn.
    this.drumPage.node.active = page === Page.drum;
    this.singerPage.node.active = page === Page.singer;
    if (page === Page.drum) this.drumPage.open();
    else this.singerPage.open();
  }

  override scheduleUpdate(): void {
    // Only the moving parts are redrawn here; texts and buttons of the drum page wait for its
    // events.
    if (this.drumPage.node.active) this.drumPage.freshBar();
    else this.singerPage.freshProgress();
  }

  clickBtnDrum(): void {
    this.audioClick();
    this.setInfo(Page.drum);
  }

  clickBtnPlay(): void {
    this.audioClick();
    this.setInfo(Page.singer);
  }

  override onDisable(): void {
    super.onDisable();
    NodeMgr.instance.firstMutex.destroyPupolar();
  }
}
