/*
 * Fills the popup for a single menu from its config, the player's bag and the state that the
 * caller hands over. setInfo stores menuId first, because the draw steps, the recommend tap and
 * the update event all read the menu from there. The steps run in a fixed order: the button areas
 * are switched on or off before the contents are sized and before the hint is placed, since both
 * read those flags. A tap then either toggles the recommendation or closes the menu and leads to
 * one of its sources.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { colorFromHex, Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eJumpType } from '#game/definitions/eJumpType';
import { farmDefine, menuGetType, menuState, menuType } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { pointer } from '#game/interface/navigation/pointer';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { marks } from '#game/screens/shared/marks';
import { Strip } from '#kit';
import { cookingTime, type Ingredient, neededFor, partsOf } from './ingredients';
import { menuLook } from './menuLook';
import { firstDrink } from './menuSteps';
import type { MenuEntry } from './PbMenuItem';

const enough = colorFromHex('#897560');
const tooFew = colorFromHex('#ff5408');

const { lottery, kobuTv, research } = menuGetType;

/** Where a menu that can't be bought is found. */
const sources: Readonly<Record<string, eJumpType>> = {
  [lottery]: eJumpType.MapDraw,
  [kobuTv]: eJumpType.MapKobuTV,
  [research]: eJumpType.MapResearch,
};

/** What a menu consists of reaches down from here, as far as nothing stands below. */
const contentsTop = 31;
const contentsHeight = { aboveButtons: 334, alone: 430 };

/** A menu of the book in full: how it is made, from what, and where it is found. */
export class UIMenuView extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_des!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_way!: Node;
  @part() node_time!: Node;
  @part() node_price!: Node;
  @part() node_con!: Node;
  @part() node_contents!: Node;
  @part() node_orige!: Node;
  /** Behind what a menu consists of: the usual one, and that of broths. */
  @prop icon_bgs: Picture[] = [];
  @part(Label) lab_had!: Label;
  @part() node_get!: Node;
  @part() node_kobu!: Node;
  @part() node_tv!: Node;
  @part() node_research!: Node;
  @part() node_mask!: Node;
  @part() node_commend!: Node;
  @part() node_select!: Node;

  private menuId = 0;
  /**
   * The strip gets a function, so node_orige is read when the strip asks for it and not while the
   * fields are being initialised.
   */
  private readonly contents = new Strip(() => this.node_orige);

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.recommendMenuUpdate, () => this.freshRecommended());
  }

  /**
   * The state comes with the entry and is not looked up again, so the source and recommend buttons
   * are as current as the caller's entry. The look of the menu asks the game for its own state
   * instead.
   */
  override setInfo({ id, state }: MenuEntry): void {
    this.menuId = id!;
    gd.room.shortages.checkMenu(this.menuId);
    this.drawLook();
    this.drawFacts();
    this.drawSources(state);
    this.drawContents();
    const isDrink = gd.config.menu_1[this.menuId]!.showType === menuType.drinks;
    // Has to be settled before the next three lines: fitContents, freshRecommended and the hint
    // all read this flag.
    this.node_commend.active = isDrink && state === menuState.freeUse;
    this.fitContents();
    this.freshRecommended();
    if (this.node_commend.active) this.pointAtRecommend();
  }

  private drawLook(): void {
    const { name, desc, picture, isSecret } = menuLook(this.menuId);
    this.lab_name.text = name;
    this.lab_des.text = desc;
    this.img_icon.freshRes(picture);
    this.node_mask.active = isSecret;
  }

  /**
   * A missing or zero value turns into an empty string, which makes drawFact hide the node. A
   * price of 0 therefore leaves the price out instead of showing "0", and a cooking way without an
   * entry in cookFun leaves out the way.
   */
  private drawFacts(): void {
    const { cooking, price, unlockStar } = gd.config.menu_1[this.menuId]!;
    const way = farmDefine.cookFun[cooking];
    const time = cookingTime(this.menuId);
    const text = i18nMgr.getCfgTxt;
    drawFact(this.node_way, text('menuui_002'), way ? text(way) : '');
    drawFact(this.node_time, text('menuui_003'), time ? `${time}S` : '');
    drawFact(this.node_price, text('menuui_004'), price ? String(price) : '');
    const condition = [text('seedui_010'), text('seedui_012')].join(marks.colon());
    drawFact(this.node_con, condition, unlockStar ? String(unlockStar) : '');
  }

  /**
   * Two config fields are at work. The menu's single getType, together with the state, decides on
   * node_get, while the comma-separated `get` of its product decides on the three ways, so several
   * of them can be on at once. The TV way also needs the activity flag.
   */
  private drawSources(state: number): void {
    const { getType } = gd.config.menu_1[this.menuId]!;
    const isFound = getType === lottery || getType === research;
    this.node_get.active = isFound && state < menuState.noPlay;
    const ways = gd.config.getProductItem(this.menuId)!.get.split(',').map(Number);
    this.node_kobu.active = ways.includes(lottery);
    this.node_tv.active = ways.includes(kobuTv) && gd.activity.isSuportVedioLottery;
    this.node_research.active = ways.includes(research);
  }

  /**
   * Dishes come first in the strip, then ingredients, but the counter covers only dishes: a set
   * meal of three with two at hand reads "[2/3]". Without dishes the counter is hidden.
   */
  private drawContents(): void {
    const parts = partsOf(this.menuId);
    const there = parts.filter(({ isThere }) => isThere).length;
    this.lab_had.node.active = parts.length > 0;
    this.lab_had.text = `[${there}/${parts.length}]`;
    this.contents.fill([...parts, ...neededFor(this.menuId)], (cell, entry) => this.drawPart(cell, entry));
  }

  /**
   * Half the height is taken off so that the top edge stays at 31 whichever height applies: 334
   * puts y at -136, and 430 puts it at -184.
   */
  private fitContents(): void {
    const { aboveButtons, alone } = contentsHeight;
    const height = this.node_get.active || this.node_commend.active ? aboveButtons : alone;
    this.node_contents.height = height;
    this.node_contents.y = contentsTop - height / 2;
  }

  /**
   * An undefined `need` marks a dish, which gets a tick when it is there. An ingredient gets an
   * amount instead, such as "2/3" in the colour for too few.
   */
  private drawPart(cell: Node, { name, picture, isThere, isBroth, need, stock }: Ingredient): void {
    const isDish = need === undefined;
    const count = cell.child('lab_num')!.get(Label)!;
    cell.child('bg_yuan')!.get(Sprite)!.picture = this.icon_bgs[isBroth ? 1 : 0]!;
    cell.child('img_icon')!.get(PbResSprite)!.freshRes(picture);
    cell.child('lab_name')!.get(Label)!.text = name;
    cell.child('icon_xuan')!.active = isDish && isThere;
    // A dish has no needed amount, so the text set below means nothing for it and must stay
    // hidden.
    count.node.active = !isDish;
    count.text = `${stock}/${need}`;
    count.color = isThere ? enough : tooFew;
  }

  // Recommending

  private freshRecommended(): void {
    if (this.node_commend.active) this.node_select.active = gd.room.menus.isRecommend(this.menuId);
  }

  /**
   * The new value is the opposite of what node_select shows, so the mark has to agree with the
   * game before a tap. The limit holds back only switching on; with a full list a drink can still
   * be taken off.
   */
  clickRecommend(): void {
    this.audioClick();
    const { menus } = gd.room;
    const on = !this.node_select.active;
    if (on && menus.recommendMenus.length >= menus.maxRecommendNum) {
      PublicTool.showGameToast('kobuDrink0027');
      return;
    }
    this.node_select.active = on;
    menus.resetRecommend(this.menuId, on);
    if (gd.syslocal.isShowRecommendUse()) gd.syslocal.setlocalRecommendUse();
  }

  /** The second half of the hint that began in the book. */
  private pointAtRecommend(): void {
    // The second flag is set when the card in the book is tapped, and cleared only in the callback
    // below. Until then the hint comes back whenever this drink is shown.
    if (this.menuId !== firstDrink() || !pointer.ismenuRecommendGuestSecond) return;
    if (!gd.syslocal.isShowRecommendUse()) return;
    NodeMgr.instance.mainMutex.showImportPoint({
      pos: this.toCenterVec(this.node_commend),
      size: this.node_commend.box,
      callback: () => {
        pointer.ismenuRecommendGuestSecond = false;
        this.clickRecommend();
      },
    });
  }

  // Where it is found

  clickJump(_touch: unknown, source: string): void {
    // The source arrives as text because `sources` is keyed by strings; clickGoResearch converts
    // its number for that reason.
    this.audioClick();
    NodeMgr.instance.firstMutex.hideMenu();
    this.playHide();
    Navigation.inst.JumpTo(sources[source]!);
  }

  clickGoResearch(): void {
    this.clickJump(undefined, String(research));
  }
}

/** A fact that doesn't apply is left out. */
function drawFact(fact: Node, caption: string, value: string): void {
  fact.active = value !== '';
  fact.child('lab_desc')!.get(Label)!.text = caption;
  fact.child('lab_num')!.get(Label)!.text = value;
}
