/*
 * Draws one menu of the book, or a question mark for an entry without an id. The list calls reload
 * and an event with this menu's id redraws the card; either way draw fetches the state afresh,
 * fills picture and texts, and drawState picks the mark at the foot. Red dot and recommendation
 * also have events of their own that touch nothing else. A click on the card opens the details,
 * one on the price tries to buy.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { menuGetType, menuState } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { lack } from '#game/screens/shared/lack';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { menuLook } from './menuLook';
import { pointAt } from './menuSteps';

const { lottery, research, normal, exchange } = menuGetType;
const holiday = 2;

export interface MenuEntry {
  id: number | null;
  state: number;
}

/** A menu in the book, or the question mark at the end of a page. */
export class PbMenuItem extends CTableViewCell<MenuEntry> {
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_state!: Node;
  @part(Label) lab_state!: Label;
  @part(PbResSprite) coin_icon!: PbResSprite;
  @part() node_wenhao!: Node;
  @part() node_unlock!: Node;
  @part() node_useless!: Node;
  @part() img_getType!: Node;
  @part(Label) lab_star!: Label;
  @part(Label) lab_cj!: Label;
  @part() node_num!: Node;
  @part(Label) lab_Num!: Label;
  @part() node_red!: Node;
  @part() node_zq!: Node;
  @part() node_commend!: Node;
  @part() node_had!: Node;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.menuStateFresh, (id) => {
      if (id !== this.curData?.id) return;
      this.draw();
      pointAt(this);
    });
    this.hear(eEventMap.menuLackMetariRedPoint, () => this.freshRed());
    this.hear(eEventMap.recommendMenuUpdate, () => this.freshRecommended());
  }

  override reload(): void {
    this.draw();
  }

  override scrollEnd(): void {
    pointAt(this);
  }

  private draw(): void {
    const entry = this.curData!;
    const hasMenu = entry.id !== null;
    this.node_wenhao.active = !hasMenu;
    this.img_icon.node.active = hasMenu;
    this.lab_name.node.active = hasMenu;
    if (entry.id !== null) {
      // Written into the entry itself, so that clickState and the details opened by onClick get
      // the state last drawn and not the one from when the list was made.
      entry.state = gd.room.menus.getMenuStateById(entry.id);
      this.drawMenu(entry.id);
    }
    this.drawState(hasMenu ? entry : undefined);
    this.freshRed();
    this.freshRecommended();
  }

  private drawMenu(id: number): void {
    const { name, picture } = menuLook(id);
    this.lab_name.text = name;
    this.img_icon.freshRes(picture);
    this.lab_star.text = String(gd.config.menu_1[id]!.unlockStar);
    this.lab_Num.text = String(gd.room.menus.menuShowId.get(id));
  }

  /** What the menu costs, or what it still takes to get it. */
  private drawState(entry: MenuEntry | undefined): void {
    // The question mark looks up 0 and counts on finding no menu there. Its state then falls back
    // on freeUse, which keeps the line for node_state from reading expend of nothing.
    const menu = gd.config.menu_1[entry?.id ?? 0];
    const state = entry?.state ?? menuState.freeUse;
    const isFound = menu?.getType === lottery || menu?.getType === research;
    const isLocked = state === menuState.lock && !isFound;
    const isOwned = state === menuState.freeUse;
    this.node_useless.active = isFound && !isOwned;
    this.img_getType.active = isFound && !isOwned;
    this.node_unlock.active = isLocked;
    // Hint, lock, price and check mark exclude one another. A normal menu in the state noBuy that
    // costs 500 shows its price; at a cost of 0 it shows none of the four.
    this.node_state.active = !isOwned && !isFound && !isLocked && menu!.expend > 0;
    this.node_had.active = isOwned && menu !== undefined;
    this.node_zq.active = menu?.event === holiday;
    this.node_num.active = menu !== undefined && i18nMgr.isEn();
    if (!menu) return;
    this.lab_cj.text = i18nMgr.getCfgTxt(menu.getType === research ? 'kobuDrink0031' : 'bagui_008');
    this.lab_state.text = Functions.changeNumberToKMB(menu.expend);
    // Lottery and research menus get the picture of menuSp too, but unseen, because node_state is
    // off for them.
    const price = menu.getType === normal ? eCurrencyId.Gold : ePropId.menuSp;
    this.coin_icon.freshRes(itemPicture(price));
  }

  private freshRed(): void {
    // An entry without an id asks for 0, which gives no dot as long as no menu has that number.
    this.node_red.active = gd.room.shortages.menuLackHintMap.has(this.curData?.id ?? 0);
  }

  private freshRecommended(): void {
    this.node_commend.active = gd.room.menus.isRecommend(this.curData?.id ?? 0);
  }

  onClick(): void {
    if (!this.curData?.id) return;
    GameAudioMgr.playClick();
    NodeMgr.instance.secondMutex.showMenuItem(this.curData);
  }

  clickState(): void {
    GameAudioMgr.playClick();
    const { id, state } = this.curData!;
    // In other states the click only makes its sound.
    if (id === null || state !== menuState.noBuy) return;
    const { getType, expend } = gd.config.menu_1[id]!;
    // The exact price is enough: at a cost of 500 a player with 500 gold buys, one with 499 gets
    // the message instead. Menus for exchange are measured in the same way against propSPCount.
    if (getType === normal && expend > gd.player.gold) lack('toast_game_0008', eCurrencyId.Gold);
    else if (getType === exchange && expend > gd.bag.propSPCount) lack('toast_game_0017', ePropId.menuSp);
    else gd.room.menus.buyMenu(id);
  }
}
