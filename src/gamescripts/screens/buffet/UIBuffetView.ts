/*
 * Shows the dish on one buffet place and lists what can replace it: the player's own dishes if
 * `getMineMap` returns some, otherwise three rows for borrowed ones. `setInfo` has to run first,
 * since it stores the slot that the list, the event handlers and the card read. Results come back
 * as `EventBagId` events, which rebuild the list and, once a dish was placed, also update the slot
 * and the card.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { call, Label, type Node, part, stopTweens, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { type buffetItem, farmDefine } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import type { BuffetMenu } from '#game/restaurant/menus/BuffetMenuMgr';
import { IngredientRow } from '#game/screens/shared/IngredientRow';
import type { BuffetChoice } from './PbBuffetViewItem';

const borrowRows = [1, 2, 3] as const;

/** The dish on one place of the buffet, and what could stand there instead. */
export class UIBuffetView extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_title!: Label;
  @part() node_ui!: Node;
  @part() node_spine!: Node;
  @part() sk_into!: Node;
  @part() node_menu!: Node;
  @part() node_none!: Node;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  @part(Label) lab_price!: Label;
  @part(Label) lab_time!: Label;
  @part(Label) lab_fun!: Label;
  @part(IngredientRow) needs!: IngredientRow;

  /**
   * The object passed to `setInfo`, not a copy: `onPlaced` writes the new `menuId` into it.
   */
  private slot!: buffetItem;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      // The list is rebuilt only when the animation ends, so it shows the offers held at that
      // moment.
      if (news.code === eEventMapBag.RspGetBuffetHelp) this.bringIn(() => this.showBorrowed());
      else if (news.code === eEventMapBag.FreshHelpBuffetInfo) this.onPlaced(() => this.showBorrowed());
      else if (news.code === eEventMapBag.FreshMineBuffetInfo) {
        this.onPlaced(() => this.list(gd.room.buffetMenus.getRefrashMainMap(news.info)));
      }
    });
  }

  override setInfo(slot: buffetItem): void {
    this.slot = slot;
    // The window may have been left in the middle of the animation. Without this, `node_ui` could
    // stay hidden and the old callback could still run for the new place.
    this.endBringingIn();
    // `list` goes through `changeCellData`, which keeps the scroll offset on a redraw, so the rows
    // of the last place are dropped here first.
    this.tableView.setCellData();
    const { buffetMenus } = gd.room;
    buffetMenus.cleanHelpServMap(slot.indeth!);
    const own = buffetMenus.getMineMap();
    this.lab_title.text = i18nMgr.getCfgTxt(own.length > 0 ? 'buffetui_009' : 'buffetui_004');
    if (own.length > 0) this.list(own);
    else this.showBorrowed();
    this.drawDish();
  }

  private list(dishes: readonly Partial<BuffetMenu>[]): void {
    const pos = this.slot.indeth!;
    this.tableView.changeCellData(dishes.map((info): BuffetChoice => ({ info, pos })));
  }

  /** What neighbours offer, and where they can still be asked. */
  private showBorrowed(): void {
    const offers = [...gd.room.buffetMenus.helpMenuMap.values()];
    // Rows follow the index and not the order of arrival: a single offer with index 2 gives an
    // empty row, the dish, then another empty row.
    this.list(borrowRows.map((index) => offers.find((offer) => offer.index === index) ?? { index }));
  }

  private onPlaced(redraw: () => void): void {
    PublicTool.showGameToast('buffetui_014');
    redraw();
    // Read back from `showMenus`, so the event has to come after that map was updated.
    this.slot.menuId = gd.room.buffetMenus.showMenus.get(this.slot.indeth!)?.menuId ?? null;
    this.drawDish();
  }

  private drawDish(): void {
    const menu = gd.config.menu_1[this.slot.menuId ?? 0];
    this.node_menu.active = !!menu;
    this.node_none.active = !menu;
    if (!menu) return;
    this.lab_name.text = itemName(menu.id);
    this.img_icon.freshRes(itemPicture(menu.id));
    this.lab_price.text = String(menu.price);
    this.lab_time.text = `${menu.time}s`;
    // A cooking way without an entry in `cookFun` leaves the label empty.
    const way = farmDefine.cookFun[menu.cooking];
    this.lab_fun.text = way ? i18nMgr.getCfgTxt(way) : '';
    this.needs.show([menu.id]);
  }

  // A neighbour brings a dish

  private bringIn(then: () => void): void {
    this.node_ui.active = false;
    this.node_spine.active = true;
    const dish = this.sk_into;
    // The tween moves only `x`, so `y` is set here too. The steps last 0.5 + 0.15 + 0.15 + 0.4 =
    // 1.2 seconds before `then` runs.
    dish.place(-500, 0);
    tween(
      dish,
      to(0.5, { x: 0 }),
      to(0.15, { scale: 1.2 }),
      to(0.15, { scale: 1 }),
      wait(0.4),
      call(() => {
        this.endBringingIn();
        then();
      }),
    );
  }

  /**
   * Serves both the normal end and a break halfway, which can leave the scale anywhere between 1
   * and 1.2; hence the reset.
   */
  private endBringingIn(): void {
    stopTweens(this.sk_into);
    this.sk_into.scale = 1;
    this.node_ui.active = true;
    this.node_spine.active = false;
  }

  /** Back to all places. What was offered lapses. */
  override clickBlank(): void {
    super.clickBlank();
    // The offers lapse only if the base class really hid the window.
    if (this.node.active) return;
    NodeMgr.instance.firstMutex.showBuffet();
    gd.room.buffetMenus.clearHelpMap();
  }
}
