/*
 * Draws one level of a facility as a card and opens its details on a click. The cell's data is an
 * id in facility_desk; reload writes the texts and picture of that row, and drawState turns its
 * state into background, mask, price or check mark. When scrolling ends the card may become the
 * target of a lesson, which is given the same click.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { Functions } from '#cfw/Functions';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, type Picture, part, prop, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { type CellLesson, teachCell } from '#game/screens/shared/cellLessons';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { type Desk, LevelState, stateOf } from './levelState';

const { Line_1, Line_2 } = GameMacro.GuideTask;
const { L1_Facilitie1 } = GameMacro.Guide_Line1;
const { L2_BuyDesk } = GameMacro.Guide_Line2;

/** The first tables. */
const lessons: readonly CellLesson[] = [
  {
    line: Line_1,
    step: L1_Facilitie1,
    // Conditions and targets are functions, so the guide is asked when a lesson is checked and not
    // while the module loads.
    isItsTask: () => gd.guide.targets.isL1TaskId(),
    target: () => GameMacro.FirstEqipmentId,
  },
  { line: Line_2, step: L2_BuyDesk, target: () => gd.guide.targets.getL2DeskId },
];

/** A level of a facility, which is a look of it too. */
export class PbEqipmentItem extends CTableViewCell<number> {
  /** By state. */
  @prop bgs: Picture[] = [];
  /** Not in use, and in use. */
  @prop img_useFrames: Picture[] = [];
  @part(Label) lab_num!: Label;
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() node_mask!: Node;
  @part(Sprite) img_ischoseSP!: Sprite;
  @part() node_level!: Node;
  @part(Label) lab_price!: Label;

  /**
   * reload reads this as well, so curData must already hold the id when reload runs.
   */
  private get desk(): Desk {
    return gd.config.facility_desk[this.curData!]!;
  }

  override reload(_index: number, deskId: number): void {
    const { unlocktStar, buyMoney } = this.desk;
    this.lab_num.text = String(unlocktStar);
    this.lab_name.text = itemName(deskId);
    this.img_icon.freshRes(itemPicture(deskId));
    this.lab_price.text = Functions.changeNumberToKMB(buyMoney);
    this.drawState(stateOf(this.desk));
  }

  private drawState(state: LevelState): void {
    const { position, deskLevel } = this.desk;
    // A place with nothing on it counts as level 0, so level 1 is next there. At level 2, level 3
    // is next (3 - 2 = 1) and level 4 is not.
    const isNext = deskLevel - (gd.room.tableCave.findCaveByPid(position)?.level ?? 0) === 1;
    const isLocked = state === LevelState.locked;
    const isForSale = state === LevelState.buyable && isNext;
    // The state serves as index, so the order of bgs must follow the values of LevelState.
    this.get(Sprite)!.picture = this.bgs[state]!;
    // Mask, price and check mark exclude one another: exactly one of the three is shown.
    this.node_mask.active = isLocked;
    this.node_level.active = isForSale;
    this.img_ischoseSP.node.active = !isLocked && !isForSale;
    this.img_ischoseSP.picture = this.img_useFrames[state === LevelState.inUse ? 1 : 0]!;
  }

  onClick(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.secondMutex.showEqipmentItem(this.desk);
  }

  override scrollEnd(): void {
    const words = [340, -2 * this.contentHeight] as const;
    // A cell without data is passed over.
    if (this.curData) teachCell(this, this.curData, lessons, ['UIEqipment'], () => this.onClick(), words);
  }
}
