/*
 * Checks how StaffSkills gathers experience and when it reports it, using a real Roster and a spy
 * in place of the network. Gains from direct calls and from cooked menus add up by staff id, and
 * nothing is sent until syncSkillPro runs. The whole sum then leaves in one message.
 */
import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { menuMtype, RoleType, staffWorkState } from '#game/definitions/farmDefine';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD } from '#protocol';
import { Roster } from './Roster';
import { StaffSkills } from './StaffSkills';

const { singleMenu, setMeal } = menuMtype;

it('collects experience until an order is paid', () => {
  const sendCmdData = vi.fn();
  vi.spyOn(NetworkMgr, 'gateNet', 'get').mockReturnValue({ sendCmdData } as unknown as NetworkMgr);
  const menu_1 = { 1: { mType: singleMenu }, 2: { mType: setMeal } };
  gd.config = { menu_1 } as unknown as typeof gd.config;
  const roster = new Roster();
  const hire = (id: number, type: RoleType): StaffRole => {
    const role = { id, type, workState: staffWorkState.working } as StaffRole;
    roster.hire(id, role);
    return role;
  };
  const washer = hire(30, RoleType.hearthBowl);
  const [second, first] = [hire(20, RoleType.doorWaiter), hire(10, RoleType.doorWaiter)];

  const skills = new StaffSkills(roster);
  skills.syncSkillPro();
  expect(sendCmdData).not.toHaveBeenCalled();
  // The higher id gains first, so the map holds 20 before 10, and only sorting gives the expected
  // order.
  skills.onStaffSkillProUp(second, 1);
  skills.onStaffSkillProUp(first, 1);
  skills.onStaffSkillProUp(first, 2);
  // The single menu has no entry in the washing-up table and teaches nothing; the set meal brings
  // the washer's 2.
  for (const menu of [1, 2]) skills.onCookMenuDoneNpcExpSync(menu);
  skills.syncSkillPro();
  // The first call has emptied the map, so this one sends nothing.
  skills.syncSkillPro();
  const skillPros = [
    { tid: first.id, skillPrograss: 3 },
    { tid: second.id, skillPrograss: 1 },
    { tid: washer.id, skillPrograss: 2 },
  ];
  expect(sendCmdData.mock.calls).toEqual([[CMD.C2s_Staff_Skill_ProUp, { skillPros }]]);
});
