/*
 * Shows a prop's name, count and description, and leads to the screen where it is used. `setInfo`
 * remembers the id, and `clickGo` uses it to look up the item's type in `uses`, a table from type
 * to action.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { marks } from '#game/screens/shared/marks';

/** A drink that costs recipe scraps. */
const scrapMenu = 700070154;

/**
 * A function, so the manager is looked up at the time of a tap and not while the module loads.
 */
const screens = () => NodeMgr.instance.firstMutex;

/** Where each type of prop is used. */
const uses: Readonly<Record<number, () => void>> = {
  [ItemTypeId.npcExp]: () => screens().showStaffUI(),
  [ItemTypeId.drumTool]: () => screens().showPupolar(0),
  [ItemTypeId.seedExp]: () => screens().showSeed(),
  [ItemTypeId.luzhu]: () => screens().showSeed(),
  [ItemTypeId.mucui]: () => Navigation.inst.JumpTo(eJumpType.UIWorkShop),
  // The only entry that also names a target: the menu is opened at this drink.
  [ItemTypeId.menusp]: () => Navigation.inst.JumpTo(eJumpType.UIMenu, scrapMenu),
};

/** A prop: what it does, where it comes from, and the way to where it is used. */
export class UIItemView extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_num!: Label;
  @part(Label) lab_des!: Label;
  @part(Label) lab_way!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;

  private m_id = 0;

  override setInfo(id: number): void {
    // Kept for `clickGo`, which gets no id of its own.
    this.m_id = id;
    const { name, desc } = gd.config.getProductItem(id)!;
    // The first text is the lead-in and the other three are the ways: the line reads lead-in,
    // colon, then the ways joined by `marks.and()`.
    const [from, ...ways] = ['bagui_005', 'bagui_006', 'bagui_007', 'bagui_008'].map((key) =>
      i18nMgr.getCfgTxt(key),
    );
    this.lab_name.text = i18nMgr.getCfgTxt(name);
    this.lab_num.text = String(gd.bag.getItemNum(id));
    this.lab_des.text = i18nMgr.getCfgTxt(desc);
    this.lab_way.text = from + marks.colon() + ways.join(marks.and());
    this.img_icon.freshRes(itemPicture(id));
  }

  clickGo(): void {
    this.audioClick();
    // This window and the bag are closed before the next screen opens.
    this.hide();
    screens().hideBag();
    // A type without an entry in `uses` just closes the two windows.
    uses[gd.config.getProductItem(this.m_id)!.type]?.();
  }
}
