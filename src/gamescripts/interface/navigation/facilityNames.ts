/*
 * Looks up, by a facility's kind, the texts and ids that tell the player what is lacking there.
 * The three name functions share `textOf`, each with its own table of text keys. The two id
 * functions search the game's config instead and give null when nothing fits.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { facilityCaveType } from '#game/definitions/farmDefine';

const { normalTable, huoguoTable, taocanTable, buffet } = facilityCaveType;
const { hearth_zhu, hearth_chao, hearth_kao, hearth_zheng } = facilityCaveType;

type Keys = Readonly<Partial<Record<facilityCaveType, string>>>;

const noSeat: Keys = {
  [normalTable]: 'order_noSeat_1',
  [huoguoTable]: 'order_noSeat_2',
  [taocanTable]: 'order_noSeat_3',
  [buffet]: 'order_noSeat_4',
};
const noCook: Keys = {
  [hearth_zhu]: 'order_noChef_1',
  [hearth_chao]: 'order_noChef_2',
  [hearth_kao]: 'order_noChef_3',
  [hearth_zheng]: 'order_noChef_4',
};
const hearthNames: Keys = {
  [hearth_zhu]: 'hearth_name_zhu',
  [hearth_kao]: 'hearth_name_kao',
  [hearth_chao]: 'hearth_name_chao',
  [hearth_zheng]: 'hearth_name_zheng',
};

/**
 * An undefined kind, or one that the table doesn't list, gives an empty text, and no lookup is
 * made.
 */
function textOf(keys: Keys, type: facilityCaveType | undefined): string {
  const key = type && keys[type];
  return key ? i18nMgr.getCfgTxt(key) : '';
}

/** No seat is free there. */
export function getTableNameByDebug(type?: facilityCaveType): string {
  return textOf(noSeat, type);
}

/** Nobody cooks there. */
export function getCookNameByDebug(type?: facilityCaveType): string {
  return textOf(noCook, type);
}

export function getHearthNameByDebug(type?: facilityCaveType): string {
  return textOf(hearthNames, type);
}

/** The first of the staff who can work there. */
export function getCookIdByDebug(type?: facilityCaveType): number | null {
  const cook = type && Object.values(gd.config.staff).find(({ workType }) => workType === type);
  return cook ? cook.id : null;
}

/** The first level of the last place of that kind. */
export function getTableItemIdByDebug(type?: facilityCaveType): number | null {
  const places = Object.values(gd.config.cave).filter((place) => place.type === type);
  // The leading 0 keeps `Math.max` from giving -Infinity when no place matches. Places 3 and 7
  // give 7; no places give 0.
  const last = Math.max(0, ...places.map(({ id }) => id));
  // A 0 or missing desk id becomes null, so callers have one value to test for.
  return gd.room.tableCave.desks.deskIdOf(last, 1) || null;
}
