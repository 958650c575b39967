/*
 * Draws one cell of the seed catalogue from a seed id: name, picture, the way to get the seed, and
 * two marks. reload fills the whole cell, while bag events and taps redraw just the marks through
 * drawMarks, which goes by curData. A tap opens the seed's own view and clears its mark as new.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eJumpType } from '#game/definitions/eJumpType';
import { menuGetType } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Where seeds are won that no stars unlock. */
const signs: Readonly<Record<number, string>> = {
  [menuGetType.lottery]: 'theme/wheel',
  [menuGetType.kobuTv]: 'theme/television',
};

/** A seed of the catalogue, the player's or not. */
export class PbSeedItem extends CTableViewCell<number> {
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  /** Stars unlock it. */
  @part() node_con!: Node;
  @part(Label) lab_price!: Label;
  /** It has to be won. */
  @part() node_none!: Node;
  @part(Sprite) img_getType!: Sprite;
  @part() node_red!: Node;
  @part() node_new!: Node;

  override onEnable(): void {
    super.onEnable();
    // These events redraw the marks alone. The grey picture and the price wait for the next
    // reload.
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshSeedUpgrade || code === eEventMapBag.FreshBagMax) this.drawMarks();
    });
  }

  override reload(_index: number, seedId: number): void {
    const { getType, unlockStar } = gd.config.getSeed(seedId)!;
    const isOwned = !!gd.bag.getItemVOById(seedId);
    const isWon = getType !== menuGetType.normal;
    this.lab_name.text = itemName(seedId);
    this.img_icon.freshRes(itemPicture(seedId));
    // A seed that the player lacks is grey and shows either its stars or the button to win it,
    // never both. An owned seed shows neither, though the sign of a won seed stays.
    this.img_icon.spr.grey = !isOwned;
    this.node_con.active = !isOwned && !isWon;
    this.node_none.active = !isOwned && isWon;
    this.img_getType.node.active = isWon;
    this.img_getType.source = signs[getType] ?? '';
    this.lab_price.text = String(unlockStar);
    this.drawMarks();
  }

  /** What is new needs no other mark. */
  private drawMarks(): void {
    // Without the seed in the bag there is nothing to look up, and both marks stay off.
    const seed = gd.bag.getItemVOById(this.curData!);
    const isNew = !!seed && gd.syslocal.isShowSeedTips(seed.id);
    this.node_new.active = isNew;
    this.node_red.active = !!seed && !isNew && gd.bag.seeds.isSeedReady(seed);
  }

  onMyClick(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.secondMutex.showSeedView(this.curData!);
    if (!this.node_new.active) return;
    // The seed has to be noted as seen before the redraw, which may then bring out the red dot
    // that the new mark held back.
    gd.syslocal.setlocalSeedTips(this.curData!);
    this.drawMarks();
  }

  /** To the lucky wheel. */
  clickJump(): void {
    NodeMgr.instance.firstMutex.hideSeed();
    Navigation.inst.JumpTo(eJumpType.MapDraw);
  }
}
