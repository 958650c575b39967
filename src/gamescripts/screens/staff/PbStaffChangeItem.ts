/*
 * Shows somebody at work in a table cell and, on a click, sends the request that puts newId in the
 * place of oriId. The cell shows only oriId; newId just travels along until the click.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Who could take over from whom. */
export interface StaffChange {
  newId: number;
  oriId: number;
}

/** Somebody at work who could make room. */
export class PbStaffChangeItem extends CTableViewCell<StaffChange> {
  @part(Label) lab_name!: Label;
  @part(Label) lab_change!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;

  override reload(_index: number, { oriId }: StaffChange): void {
    this.lab_name.text = itemName(oriId);
    this.lab_change.text = i18nMgr.getCfgTxt('staffui_007');
    this.img_icon.freshRes(itemPicture(oriId));
  }

  clickChange(): void {
    GameAudioMgr.playClick();
    const { newId, oriId } = this.curData!;
    // Only the first place found for oriId counts. If there is none, the click sounds and nothing
    // is sent.
    const cave = gd.room.tableCave.getCavesByNpcId(oriId)[0];
    // The newcomer gets exactly the other's spot: the same cave, and the index oriId holds in it.
    if (cave) gd.room.staffs.workPlaces.sendChangeStaffPos(newId, cave.pid, cave.getNpcPosIndex(oriId));
  }
}
