/*
 * Runs the tasting window: it fills the list, dresses the waiter and the lamp, and switches
 * between two pages. A dish button raises dishTasted from inside its cell; the window listens for
 * it while enabled, notes the name, gives the dish to the waiter and counts it on the badge. The
 * tabs and the send button both change pages through showPage.
 */
import { BaseNode } from '#cfw/BaseNode';
import { CTableView_Out } from '#cfw/CTableView_Out';
import { assets, EditBox, FigureAsset, FigurePlayer, Label, type Node, part, parts, RichText } from '#engine';
import { dishTasted } from './cells';
import { courses, type Dish } from './courses';
import { Waiter } from './Waiter';

/** A window with a bit of everything: tabs, a list of lists, rich text, an edit box and a waiter to play with. */
export class UITasting extends BaseNode {
  @part(Waiter) waiter!: Waiter;
  @part(FigurePlayer) lamp!: FigurePlayer;
  @part() badge!: Node;
  @part(Label) lab_count!: Label;
  @parts() tab!: Node[];
  @parts() page!: Node[];
  @part(CTableView_Out) courseList!: CTableView_Out;
  @part(RichText) lab_letter!: RichText;
  @part(EditBox) editbox!: EditBox;

  shownPage = 0;
  /**
   * In the order of tasting. A dish tasted twice is in here twice, so the length is the number on
   * the badge.
   */
  readonly tasted: string[] = [];

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.courseList.setLimitCol(1);
    this.courseList.setCellData(courses);
    this.waiter.carry(courses[0]!.dishes[0]!);
    // The figure comes by callback, so the lamp may still be bare when initialize returns.
    assets.common.load('spines/public/ss_deng', FigureAsset, (error, asset) => {
      if (error) throw error;
      this.lamp.asset = asset!;
    });
    this.badge.active = false;
    this.showPage(0);
    // Nobody has typed yet, but the letter needs its first text.
    this.onWrite();
  }

  override onEnable(): void {
    super.onEnable();
    this.addCenterEvent(dishTasted, (dish) => this.taste(dish));
  }

  override onDisable(): void {
    super.onDisable();
    this.offCenterEvent(dishTasted);
  }

  override playShow(): void {
    super.playShow();
    this._tipNodeScaleToMax();
  }

  onTab(_touch: unknown, index: string): void {
    this.showPage(Number(index));
  }

  /**
   * Pages and tabs are paired by index, so each page needs a tab with an 'img_select' child. The
   * comparison is strict, which is why onTab turns its string into a number first.
   */
  showPage(index: number): void {
    this.shownPage = index;
    this.page.forEach((page, i) => {
      page.active = i === index;
      this.tab[i]!.child('img_select')!.active = i === index;
    });
  }

  private taste(dish: Dish): void {
    this.tasted.push(dish.name);
    this.waiter.carry(dish);
    this.lab_count.text = String(this.tasted.length);
    this.badge.active = true;
  }

  /**
   * Writes the whole letter anew at each change; an empty box greets 街坊 instead of a name.
   */
  onWrite(): void {
    this.lab_letter.text =
      `亲爱的<color=#3f8f1f>${this.editbox.text || '街坊'}</color>：<br/>` +
      '今天的试吃会来了<color=#d93a2f>八桌客人</color>，大家最爱的是<size=30>番茄锅</size>。' +
      '灯笼亮起来之前，厨房还会再上<color=#d93a2f>三道</color>新菜，记得留点肚子！';
  }

  onSend(): void {
    this.showPage(0);
  }
}
