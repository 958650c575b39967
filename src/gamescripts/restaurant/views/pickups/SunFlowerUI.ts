/*
 * A tap plays a sound, reports the map and the spot to the popularity data and hides the node.
 * `posId` has to be set from outside first, since its initial 0 is no spot.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { mapModelType } from '#game/definitions/farmDefine';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** A sunflower to pick. */
export class SunFlowerUI extends BaseMapItem {
  @part(UICusTouch) clickBtn!: UICusTouch;

  mapType = mapModelType.room;
  /** Its spot, numbered from 1. */
  posId = 0;

  override initialize(): void {
    this.clickBtn.endListener = () => this.onClick();
  }

  onClick(): void {
    GameAudioMgr.playFarm_R();
    gd.room.popular.flowers.onPickSunflower(this.mapType, this.posId);
    // The node is hidden, not destroyed, so it can be shown again.
    this.node.active = false;
  }
}
