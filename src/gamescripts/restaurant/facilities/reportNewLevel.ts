/*
 * Reports a new level once for each group that holds the position's kind, with the group's place
 * in the list as its number. The order is thus part of what is sent: moving a group renumbers
 * others.
 */
import { gd } from '#game/data/DataDrive';
import { facilityCaveType } from '#game/definitions/farmDefine';

/** The kinds that the analytics services count together; one may count twice. */
const groups: readonly (readonly facilityCaveType[])[] = [
  [facilityCaveType.normalTable, facilityCaveType.huoguoTable, facilityCaveType.taocanTable],
  [
    facilityCaveType.hearth_zhu,
    facilityCaveType.hearth_kao,
    facilityCaveType.hearth_chao,
    facilityCaveType.hearth_zheng,
    facilityCaveType.hearthWash,
    facilityCaveType.hearthCut,
    facilityCaveType.hearthBowl,
  ],
  [
    facilityCaveType.barTable,
    facilityCaveType.saveMoney,
    facilityCaveType.drum,
    facilityCaveType.taocanTable,
    facilityCaveType.cleanTable,
    facilityCaveType.waiterTable,
    facilityCaveType.hearth_mian,
    facilityCaveType.frige,
  ],
  [facilityCaveType.buffet],
  [facilityCaveType.facilityItem],
];

export function reportNewLevel(kind: facilityCaveType, deskId: number): void {
  groups.forEach((kinds, group) => {
    // A taocanTable is in the first and third groups and so reports 0 and 2; a staffRestPot is in
    // none and reports nothing.
    if (kinds.includes(kind)) gd.trackEvent.facilityUnlock(group, deskId);
  });
}
