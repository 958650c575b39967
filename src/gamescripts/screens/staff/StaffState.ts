import { i18nMgr } from '#cfw/i18nMgr';
import { Component, has, Label, type NodeDescription, type Placement, part, Sprite } from '#engine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { label, stretched } from '#kit';
import { StaffTool } from './StaffTool';

/** Says what somebody of the staff is at, in the colour of that. */
export class StaffState extends Component {
  @part(Label) lab_state!: Label;

  /** `offer`: the key of what is said of those who aren't hired. */
  draw(role: StaffRole | null, offer: string): void {
    this.get(Sprite)!.tint = StaffTool.colorOf(role);
    this.lab_state.text = i18nMgr.getCfgTxt(role ? GameMacro.worldState[role.workState]! : offer);
  }
}

export const staffState = (name: string, place: Placement): NodeDescription =>
  stretched(
    name,
    'theme/white_round',
    { ...place, size: [124, 34] },
    has(StaffState),
    label('lab_state', { size: [112, 30], style: 'count', fontSize: 20 }),
  );
