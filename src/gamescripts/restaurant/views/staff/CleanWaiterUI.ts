/*
 * Picks the cleaner's clip from its action state and floats a label over it when it earns a tip.
 * The labels are borrowed from the shared node pool by showTip and handed back by hideSigns, both
 * under the same key.
 */
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, cleanActionState, mapNodePoolKey, roleActState } from '#game/definitions/farmDefine';
import { mapNodePool } from '#game/maps/mapNodePool';
import type { CleanWaiterRole } from '#game/restaurant/roles/CleanWaiterRole';
import { ItemPopLblUI } from '#game/restaurant/views/pickups/ItemPopLblUI';
import { tipLabel } from '#game/restaurant/views/pickups/pickups.prefab';
import { StaffRoleUI } from './StaffRoleUI';

const { walk2Table, goMyPoint, cleaning } = cleanActionState;
const { popItemLblPrefab } = mapNodePoolKey;

/** Goes from table to table, and gets tips. */
export class CleanWaiterUI extends StaffRoleUI {
  declare role: CleanWaiterRole | undefined;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.waiterStateFresh, (hid) => this.onStateFresh(hid));
    // This event names the waiter by id, whereas the state event goes by hid.
    this.hear(eEventMap.cleanGetMoneyHint, ({ id, gold }) => {
      if (id === this.role?.id) this.showTip(gold);
    });
  }

  protected override freshDisplay(): void {
    if (!this.isWorking) return;
    const { actionState, onWalk } = this.role!;
    if (actionState === walk2Table || actionState === goMyPoint) this.freshAniByForward(roleActState.walk);
    else if (actionState === cleaning) this.playAniByName(AniPlayName.cleanWaiterWork);
    else if (!onWalk) this.playAniByName('f_idle');
  }

  private showTip(gold: number): void {
    const node = mapNodePool.inst.getNodeByKey(popItemLblPrefab, tipLabel);
    this.body!.append(node);
    // A pooled node may still carry the state of its last use, so activity, place and number are
    // set anew before the tween starts.
    node.active = true;
    node.place(-30, 100);
    const tip = node.get(ItemPopLblUI)!;
    tip.setNum(gold);
    tip.playUpTween();
  }

  protected override hideSigns(): void {
    for (const { node } of this.body!.getAll(ItemPopLblUI)) {
      mapNodePool.inst.pushNodeByKey(popItemLblPrefab, node);
    }
  }
}
