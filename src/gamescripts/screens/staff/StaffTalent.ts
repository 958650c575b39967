/*
 * Shows what a member of the staff was born with, all read from the row of the staff table. A cook
 * gets up to three rows of tastes and those listed in told get one line of words. Who has neither
 * sees nothing, as the whole node is hidden.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Component, Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { RoleType } from '#game/definitions/farmDefine';
import { amountText } from '#game/screens/shared/amountText';
import { StaffTool } from './StaffTool';

/** What cooks of each level say of a taste. */
const cookDesc = ['staffui_013', 'staffui_014', 'staffui_015'];

const { cook, waiter, doorWaiter, cleanWaiter, actor, teaSeller, researcher } = RoleType;
const { farm_man, fruit_man, fish_man, breading_man } = RoleType;

/** Whose talent is told in words. */
const told: readonly RoleType[] = [
  ...[waiter, doorWaiter, cleanWaiter, actor, teaSeller, researcher],
  ...[farm_man, fruit_man, fish_man, breading_man],
];

/** What somebody was born with: a cook's hand for tastes, others a talent. */
export class StaffTalent extends Component {
  @part(Label) lab_other!: Label;
  @part() node_sweet!: Node;
  @part() node_suan!: Node;
  @part() node_la!: Node;

  draw(staffId: number): void {
    const { staffType, aSkill, taste_1, taste_2, taste_3 } = StaffTool.getMoreInfo()[staffId]!;
    const isCook = staffType === cook;
    // The numbers of the tastes don't follow the order of the rows: this row takes taste_2 and the
    // next taste_1. Others than cooks pass 0, which hides the row.
    this.drawTaste(this.node_sweet, isCook ? taste_2 : 0, 'staffui_016');
    this.drawTaste(this.node_suan, isCook ? taste_1 : 0, 'staffui_017');
    this.drawTaste(this.node_la, isCook ? taste_3 : 0, 'staffui_018');
    // aSkill is looked up only for the types in told. A row missing from the table hides the line
    // just the same.
    const talent = told.includes(staffType) ? gd.config.staffASkill[aSkill] : undefined;
    this.lab_other.node.active = !!talent;
    if (talent) this.lab_other.text = i18nMgr.getCfgTxt(talent.desc).replace('%d', amountText(talent.value));
    this.node.active = isCook || !!talent;
  }

  private drawTaste(row: Node, level: number, name: string): void {
    row.active = level > 0;
    if (level <= 0) return;
    // Level 2 lights img0 and img1 and leaves img2 dark.
    for (const mark of [0, 1, 2]) row.find(`marks/img${mark}`)!.active = level > mark;
    // Levels 1 to 3 pick entries 0 to 2, so a higher level needs another text in cookDesc and
    // another mark.
    const words = i18nMgr.getCfgTxt(cookDesc[level - 1]!);
    row.child('lab')!.get(Label)!.text = words.replace('%d', i18nMgr.getCfgTxt(name));
  }
}
