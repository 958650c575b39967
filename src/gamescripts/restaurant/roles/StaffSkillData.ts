import { gd } from '#game/data/DataDrive';
import { staffSkillType } from '#game/definitions/farmDefine';
import type { StaffSkill } from '#protocol';

const skill = staffSkillType;

/** They always count, or run by themselves. */
const steady: readonly number[] = [skill.cut_dish, skill.order_speed_up, skill.clean_speed_up];

/** A member's skill: what it is worth, and its turns of being on and off while the member works. */
export class StaffSkillData {
  buffId = 0;
  value1 = 0;
  value2 = 0;
  value3 = 0;
  /** One of `staffSkillType`, or a kind without turns. */
  skillType: number | undefined;
  staffId = 0;
  skillOn = false;
  /** The server's time of the next turn; 0: there has been none. */
  nextSkillTimer = 0;

  initByServer(record: StaffSkill | null, staffId: number): void {
    this.staffId = staffId;
    if (!record) return;
    this.buffId = record.buffId;
    this.value1 = record.value_1;
    this.value2 = record.value_2;
    this.value3 = record.value_3;
    this.skillType = gd.config.staffSkill[record.buffId]?.type ?? this.skillType;
  }

  /** In each second of work. Tells whether the skill has just switched on or off. */
  scheduleUpdate(now: number): boolean {
    if (this.skillType === undefined || steady.includes(this.skillType)) return false;
    const isFirst = !this.nextSkillTimer;
    if (!isFirst && now < this.nextSkillTimer) return false;
    this.skillOn = isFirst ? this.skillType === skill.drumPlay : !this.skillOn;
    const duration = this.getDuration();
    this.nextSkillTimer = duration === undefined ? 0 : now + duration;
    return !isFirst;
  }

  /** Seconds of the turn that begins; none for a kind without turns. */
  getDuration(): number | undefined {
    const { value1, value2, value3, skillOn } = this;
    switch (this.skillType) {
      case skill.cook_zhu_time:
      case skill.cook_chao_time:
      case skill.cook_kao_time:
      case skill.cook_zheng_time:
      case skill.sendFood_speed_up:
        return skillOn ? value3 : value1;
      case skill.wash_bowl:
        return skillOn ? value2 : value3;
      case skill.drumPlay:
        return skillOn ? value1 : value2;
      default:
        return undefined;
    }
  }
}
