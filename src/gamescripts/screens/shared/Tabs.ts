import type { BaseNode } from '#cfw/BaseNode';
import { Label, type Node } from '#engine';
import { outlines, Strip } from '#kit';

export interface Tab {
  key: number;
  text: string;
}

/**
 * The tabs of a window, copies of one template. A tap calls the window's `choseClick` with the tab's key:
 *
 *     readonly tabs = new Tabs(this, () => this.btn_oringe);
 *     this.tabs.fill([{ key: 1, text: 'Hall' }, …]);
 *     this.tabs.choose(1);
 */
export class Tabs {
  chosen: number | undefined;

  private readonly strip: Strip;
  private shown: readonly Tab[] = [];

  constructor(
    private readonly window: BaseNode,
    template: () => Node,
    private readonly handler = 'choseClick',
  ) {
    this.strip = new Strip(template);
  }

  fill(tabs: readonly Tab[]): void {
    this.shown = tabs;
    this.strip.fill(tabs, (button, { key, text }) => {
      button.child('lab_name')!.get(Label)!.text = text;
      this.window.registButtonClick(button, this.handler, String(key), 1);
    });
  }

  /** Marks the tab as the chosen one. Without such a tab nothing changes. */
  choose(key: number): boolean {
    if (!this.shown.some((tab) => tab.key === key)) return false;
    this.chosen = key;
    this.each((button, tab) => {
      const isChosen = tab === key;
      button.child('img_select')!.active = isChosen;
      button.child('lab_name')!.get(Label)!.outline = isChosen ? outlines.yellow : outlines.wood;
    });
    return true;
  }

  /** Puts the red dot on those with news. */
  mark(hasNews: (key: number) => boolean): void {
    this.each((button, key) => {
      button.child('red')!.active = hasNews(key);
    });
  }

  private each(act: (button: Node, key: number) => void): void {
    this.shown.forEach(({ key }, index) => {
      act(this.strip.cells[index]!, key);
    });
  }
}
