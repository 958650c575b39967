import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { OpenRequest } from '#game/data/OpenRequest';
import { eEventMap } from '#game/definitions/eEventMap';
import { debugData, ItemTypeId, menuMtype, RoleType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { CMD, type GameMessages } from '#protocol';
import type { Roster } from './Roster';

/** What a finished meal teaches those who wash up, by the kind of its menu. */
const washingUp: Partial<Record<number, number>> = { [menuMtype.setMeal]: 2, [menuMtype.huoGuo]: 1 };

/** Everybody gains experience by work and by cards, and the player pays for the next level of a skill. */
export class StaffSkills extends ModelPart {
  /** Experience that the server hasn't been told of, by staff id. */
  readonly skillProMap = new Map<number, { sid: number; pro: number }>();
  private readonly nextLevel = new OpenRequest();

  constructor(private readonly roster: Roster) {
    super();
  }

  // By work

  onStaffSkillProUp({ id }: StaffRole, units: number): void {
    const pro = units + (this.skillProMap.get(id)?.pro ?? 0);
    this.skillProMap.set(id, { sid: id, pro });
  }

  private teach(type: RoleType, units: number): void {
    for (const role of this.roster.ofType(type)) this.onStaffSkillProUp(role, units);
  }

  /** A guest was delighted. */
  onGuestGoodNpcExpSync(): void {
    this.teach(RoleType.hearthWash, 1);
  }

  onCookMenuDoneNpcExpSync(menuId: number): void {
    const units = washingUp[gd.config.menu_1[menuId]?.mType ?? 0];
    if (units) this.teach(RoleType.hearthBowl, units);
  }

  onEatMenuDone(menuId: number): void {
    const dishes = MapTool.getSubMenu(gd.config.menu_1[menuId]?.setMune)?.length ?? 1;
    for (const role of this.roster.ofType(RoleType.hearthCut)) {
      const units = role.mathAddGrowExp(dishes);
      if (units > 0) this.onStaffSkillProUp(role, units);
    }
  }

  /** Tells the server what everybody has gained since the last time. */
  syncSkillPro(): void {
    if (this.skillProMap.size === 0) return;
    const skillPros = [...this.skillProMap.values()]
      .sort((a, b) => a.sid - b.sid)
      .map(({ sid, pro }) => ({ tid: sid, skillPrograss: pro }));
    this.skillProMap.clear();
    this.network.sendCmdData(CMD.C2s_Staff_Skill_ProUp, { skillPros });
  }

  /** The same for one member, at once. */
  sendStaffSkillProUp(tid: number, skillPrograss = 1): void {
    if (tid > 0) this.network.sendCmdData(CMD.C2s_Staff_Skill_ProUp, { skillPros: [{ tid, skillPrograss }] });
  }

  // By cards

  /** Shows what so many cards bring, and never takes more than fill the bar. The server hears of it with `useStaffCard`. */
  localUseStaffCard(staffId: number, count: number): void {
    const role = this.roster.get(staffId);
    const card = gd.bag.getItemVOByType(ItemTypeId.npcExp).find(({ id }) => gd.bag.getItemNum(id) > 0);
    if (!role || !card || role.skillPro >= role.lvMaxExp) return;
    const wanted = Math.ceil((role.lvMaxExp - role.skillPro) / debugData.npcExpItemAddNum);
    const used = Math.min(count, gd.bag.getItemNum(card.id), wanted);
    gd.bag.lockItem(card.id, used);
    role.localAddExp(used * debugData.npcExpItemAddNum);
    this.emitCenterEvent(eEventMap.staffExpUpdate, staffId);
  }

  useStaffCard(staffId: number, cardId: number): void {
    const num = gd.bag.unlockAll(cardId);
    if (num > 0) this.network.sendCmdData(CMD.C2s_Use_exp_card, { tid: cardId, target_id: staffId, num });
  }

  receiveCard({ result, target_id, target_exp }: GameMessages['C2s_Rsp_Use_exp_card']): void {
    const role = this.roster.get(target_id);
    if (!role) return;
    role.clearLocalExp();
    if (result === 0) role.resetExpByServ(target_exp);
    this.emitCenterEvent(eEventMap.staffExpUpdate, target_id);
  }

  // The next level

  /** One at a time: the one after it has another price. */
  skillLevelUp({ id }: StaffRole): void {
    this.nextLevel.begin(() => this.network.sendCmdData(CMD.C2s_Staff_Level_Up, { staffId: id }));
  }

  levelAnswered(): void {
    this.nextLevel.answered();
  }

  canLevelUp(role: StaffRole): boolean {
    const ladder = gd.config.staffBSkill_1[gd.config.staff[role.id]!.bSkill];
    return !!ladder && role.skillLevel < ladder.mostLevle && role.skillPro >= role.lvMaxExp;
  }

  getCanlevelStaffs(): number[] {
    return this.roster.members.filter((role) => this.canLevelUp(role)).map(({ id }) => id);
  }

  isHaveStaffCanUp(): boolean {
    return this.roster.members.some((role) => this.canLevelUp(role));
  }
}
