import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { clamp, Label, type Node, type Point, part, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture, knownName } from '#game/interface/itemLook';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** How near the bubble's middle comes to the sides of the screen, and how far it is from what it explains. */
const sideMargin = 165;
const distance = 150;

interface Explained {
  id: number;
  /** The tapped picture's place, from the middle of the screen. */
  pos: Point;
  /** An item, or a function of the game. */
  isItem: boolean;
}

/** Says what a tapped item is, in a bubble beside it. */
export class UIPropTips extends BaseTipNode {
  @part() move_node!: Node;
  @part(PbResSprite) icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  @part(Label) lab_Type!: Label;
  @part(Label) lab_desc!: Label;

  override initialize(): void {
    super.initialize();
    this.setSplashOpacity(0);
  }

  override setInfo({ id, pos, isItem }: Explained): void {
    const [name, type, desc, picture] = isItem ? ofItem(id) : ofFunction(id);
    this.lab_name.text = name;
    this.lab_Type.text = type && i18nMgr.getCfgTxt(type);
    this.lab_desc.text = i18nMgr.getCfgTxt(desc);
    this.icon.node.active = false;
    this.icon.freshRes(picture, () => {
      this.icon.node.active = true;
    });
    const most = view.width / 2 - sideMargin;
    const x = clamp(pos.x, -most, most);
    this.move_node.place(x, pos.y + (pos.y > 0 ? -distance : distance));
  }
}

type Texts = readonly [name: string, type: string, desc: string, picture: string];

function ofItem(id: number): Texts {
  const { type, desc } = gd.config.getProductItem(id)!;
  // The bar shows the level that the stars have reached, while prices name stars.
  const name = id === eCurrencyId.Stars ? `${knownName(id)} ${gd.player.stars}` : knownName(id);
  return [name, gd.config.itemType[type]?.ENname ?? '', desc, itemPicture(id)];
}

function ofFunction(id: number): Texts {
  const { ENname, ENdesc, icon } = gd.config.LevelMoudle[id]!;
  return [i18nMgr.getCfgTxt(ENname), '', ENdesc, GameMacro.resIconUrl(icon)];
}
