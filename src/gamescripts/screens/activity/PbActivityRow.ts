import { BaseNode } from '#cfw/BaseNode';
import { Label, part } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** A row of the activity centre. A tap leads to where its offer is taken. */
export abstract class PbActivityRow extends BaseNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_desc!: Label;
  @part(Label) lab_state!: Label;

  setInfo(): void {}

  abstract clickJump(): void;

  /** Closes the centre, and answers where other screens are opened. */
  protected leave(): NodeMgr['firstMutex'] {
    const { firstMutex } = NodeMgr.instance;
    GameAudioMgr.playClick();
    firstMutex.hideActivityCentre();
    return firstMutex;
  }
}
