/*
 * Fills one cell of the list of features that a star level has opened. The cell's data is an id
 * into `LevelMoudle`, from which come icon, name and the place to go. Clicks read the same data,
 * so they need a cell that has been filled.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { eJumpType } from '#game/definitions/eJumpType';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { leaveFor } from './leaveFor';

/** Something that the restaurant can do on its star level. */
export class PbLevelItem extends CTableViewCell<number> {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  /** Seen for the first time. */
  @part() node_new!: Node;

  private get row() {
    return gd.config.LevelMoudle[this.curData!]!;
  }

  override reload(_index: number, id: number): void {
    const { icon, ENname } = this.row;
    this.img_icon.freshRes(GameMacro.resIconUrl(icon));
    this.lab_name.text = i18nMgr.getCfgTxt(ENname);
    this.node_new.active = gd.syslocal.isShowLevelTips(id);
    // Stored only after the tag was decided. The other way round, the feature would already count
    // as seen and the tag would not show at its first appearance.
    if (this.node_new.active) gd.syslocal.setlocalLevelTips(id);
  }

  clickGo(): void {
    leaveFor(this.row.go as eJumpType);
  }

  /** Explains it. */
  clickTips(): void {
    NodeMgr.instance.secondMutex.showItemView(this.curData!, this.toCenterVec(this.node), false);
  }
}
