/** The kitchen's helpers. They stay at their posts; cooks read what they are worth. */
import { eEventMap } from '#game/definitions/eEventMap';
import { RoleType } from '#game/definitions/farmDefine';
import { StaffRole } from './StaffRole';

/** Washes the dishes: big meals are done sooner. */
export class HearthBowlRole extends StaffRole {
  override type = RoleType.hearthBowl;
}

/** Washes the vegetables. */
export class HearthWashRole extends StaffRole {
  override type = RoleType.hearthWash;
}

/** Cuts: every now and then all cooks are faster. */
export class HearthCutRole extends StaffRole {
  override type = RoleType.hearthCut;
  /** Dishes that are worth a point of experience, and those counted so far. */
  readonly growExpMaxDishStore = 20;
  localExpStoreNum = 0;

  override onSkillStateChange(): void {
    this.emit(eEventMap.waiterCutSkillStateFresh, this.hid);
  }

  /** Counts dishes, and gives the experience that they bring. */
  mathAddGrowExp(dishes: number): number {
    const store = this.localExpStoreNum + dishes;
    this.localExpStoreNum = store % this.growExpMaxDishStore;
    return Math.floor(store / this.growExpMaxDishStore);
  }
}
