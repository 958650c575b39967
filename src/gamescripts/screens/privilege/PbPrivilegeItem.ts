/*
 * Draws one gift of the weekly ladder: its mark, its state, its goods and any extra draws. reload
 * fills the cell from the gift's id, and the click handlers use the id it kept.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { Gift } from '#game/data/player/WeeklyGifts';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { Strip } from '#kit';
import { PbFiveDraws, toFiveDraws } from './PbFiveDraws';

/** A gift of the ladder, by its id. */
export class PbPrivilegeItem extends CTableViewCell<number> {
  @part(Label) lab_progress!: Label;
  @part() node_done!: Node;
  @part() node_get!: Node;
  @part() node_item!: Node;
  @part(PbFiveDraws) node_ad!: PbFiveDraws;

  private m_id = 0;
  private readonly items = new Strip(() => this.node_item);

  override reload(_index: number, id: number): void {
    const { player, config } = gd;
    // The handlers need the id of the gift shown now, so every reload must set it.
    this.m_id = id;
    // Ids count from 1 and the list from 0, so gift 3 reads status[2]. Before the weekly data
    // arrives the status is undefined and neither mark is shown.
    const status = player.weekly.WeeklyADInfo?.status[id - 1];
    this.lab_progress.text = String(config.kobuGift[id]!.adValue);
    this.node_get.active = status === Gift.ready;
    this.node_done.active = status === Gift.taken;
    this.node_ad.setInfo(id);
    this.items.fill(player.weekly.getProvilegeGift(id), (cell, [item, count]) => {
      cell.child('icon')!.get(PbResSprite)!.freshRes(itemPicture(item!));
      cell.child('lab')!.get(Label)!.text = String(count);
    });
  }

  clickGet(): void {
    GameAudioMgr.playClick();
    // Only asks for the gift; PbPrivilegePart redraws the list when the answer comes.
    gd.player.weekly.sendGetPrivilegeReward(this.m_id);
  }

  clickcheck(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.secondMutex.showPrivilegeView(this.m_id);
  }

  clickGo(): void {
    GameAudioMgr.playClick();
    toFiveDraws();
  }
}
