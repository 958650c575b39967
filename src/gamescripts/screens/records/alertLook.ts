/*
 * Holds for each listed kind of alert its place, its action and the functions that make its
 * picture and sentence. ShakeEventItemUI finds the entry by the alert's type and calls both
 * functions with the alert's details. Details may be missing, so the helpers turn an absent id
 * into an empty string, which the row shows as no picture or no name. An entry without an action
 * gives a row without a button.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { facilityCaveType, shakeEventType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';
import {
  getCookNameByDebug,
  getHearthNameByDebug,
  getTableItemIdByDebug,
  getTableNameByDebug,
} from '#game/interface/navigation/facilityNames';
import type { AlertDetails } from '#game/restaurant/room/Alerts';

/** How an alert is told. Places and actions are keys of texts. */
interface AlertLook {
  place: string;
  /** What the player can do about it. */
  action?: string;
  picture: (details: AlertDetails) => string;
  says: (details: AlertDetails) => string;
}

const door = 'businessRecords0024';
const kitchen = 'quickmove_007';
const mill = 'quickmove_006';
const hall = 'quickmove_008';

const { hearth_zhu, hearth_kao, hearth_chao, hearth_zheng } = facilityCaveType;
/** Who is missing, by the stove. */
const cooks: Readonly<Record<number, string>> = {
  [hearth_zhu]: 'icon_zhucai',
  [hearth_kao]: 'icon_shaokao',
  [hearth_chao]: 'icon_chaocai',
  [hearth_zheng]: 'icon_zhengcai',
};

/**
 * Gives back a function, so the text is looked up when the alert is drawn and not when the module
 * loads.
 */
const say = (key: string) => (): string => i18nMgr.getCfgTxt(key);
const named = (id: number | undefined): string => (id ? `[${itemName(id)}]` : '');

/** "[Noodles] needs [Flour]", or just "Needs [Flour]". */
function needs(who: number | undefined, what: number | undefined): string {
  // With a name missing, trim takes off any space the middle text leaves at that end. The capital
  // matters only when the first name is missing, as a "[" has no upper case.
  const sentence = `${named(who)}${i18nMgr.getCfgTxt('businessRecords0008')}${named(what)}`.trim();
  return sentence.charAt(0).toUpperCase() + sentence.slice(1);
}

const lacking = ({ lack }: AlertDetails): string => (lack ? itemPicture(lack) : '');

function facilityPicture(type: facilityCaveType | undefined): string {
  const facility = getTableItemIdByDebug(type);
  return facility ? itemPicture(facility) : '';
}

/** Of a party, its first member. */
function guestPicture({ guest = 0 }: AlertDetails): string {
  // If guest 5 is a party whose setGuest begins with 12, the picture is that of guest 12, or of
  // the party itself when 12 has no row. A guest without setGuest stands for itself. If no row is
  // found at all, the picture is empty.
  const party = gd.config.guest[guest];
  const [first = guest] = MapTool.getSingleArr(party?.setGuest) ?? [];
  const row = gd.config.guest[first] ?? party;
  return row ? itemPicture(row.id) : '';
}

/**
 * Partial, because a kind may have no entry; whoever reads the table has to allow for undefined.
 */
export const alertLooks: Readonly<Partial<Record<shakeEventType, AlertLook>>> = {
  [shakeEventType.doorWaiterNoPass_noMetar]: {
    place: door,
    action: 'businessRecords0001',
    picture: lacking,
    says: ({ menu, lack }) => needs(menu, lack),
  },
  [shakeEventType.doorWaiterNoPass_noMetarSeed]: {
    place: door,
    action: 'facui_007',
    picture: lacking,
    // The picture shows the lacking product, while the sentence names the seed it grows from. If
    // no seed is found, the second name is left out.
    says: ({ menu, lack = 0 }) => needs(menu, gd.bag.seeds.getSeedIdByProductId(lack) ?? undefined),
  },
  [shakeEventType.doorWaiterNoPass_noMenu]: {
    place: door,
    action: 'facui_007',
    picture: ({ menu }) => (menu ? itemPicture(menu) : ''),
    // Here menu is what is missing and bigMenu what needs it, whereas in the two entries before
    // this one menu is the one in need.
    says: ({ bigMenu, menu }) => needs(bigMenu, menu),
  },
  [shakeEventType.doorWaiterNoPass_noSeat]: {
    place: door,
    // Picture and name both come from the type of table, and there is no action to offer.
    picture: ({ tableType }) => facilityPicture(tableType),
    says: ({ tableType }) => getTableNameByDebug(tableType),
  },
  [shakeEventType.doorWaiterNoPass_noHearth]: {
    place: door,
    action: 'facui_007',
    picture: ({ fac }) => facilityPicture(fac),
    says: ({ fac }) => `${i18nMgr.getCfgTxt('take_order_hint_noHearth')}[${getHearthNameByDebug(fac)}]`,
  },
  [shakeEventType.doorWaiterNoPass_noCook]: {
    place: door,
    action: 'staffui_020',
    // A cookType that is not among cooks, or none at all, falls back to the picture no_cook.
    picture: ({ cookType = 0 }) => `restaurant/face/${cooks[cookType] ?? 'no_cook'}`,
    says: ({ cookType }) => getCookNameByDebug(cookType),
  },
  [shakeEventType.guestWaitTooLong_Line]: {
    place: door,
    picture: guestPicture,
    says: say('businessRecords0009'),
  },
  [shakeEventType.guestWaitTooLong_Table]: {
    place: hall,
    picture: guestPicture,
    says: say('businessRecords0012'),
  },
  [shakeEventType.cookStop_noMetar]: {
    place: kitchen,
    action: 'businessRecords0001',
    picture: lacking,
    // No one in need is named here, so the sentence begins with the capital that needs puts in.
    says: ({ lack }) => needs(undefined, lack),
  },
  [shakeEventType.fac_noMetar]: {
    place: mill,
    action: 'businessRecords0001',
    picture: lacking,
    says: ({ lack }) => needs(undefined, lack),
  },
  [shakeEventType.fac_noSet]: {
    place: mill,
    action: 'businessRecords0003',
    // Takes no details: the picture is the same for each alert of this kind.
    picture: () => facilityPicture(facilityCaveType.hearth_mian),
    says: say('businessRecords0010'),
  },
  [shakeEventType.cookDoneShakeEvent]: {
    place: 'businessRecords0026',
    action: 'businessRecords0025',
    picture: () => GameMacro.resIconUrl('task_403'),
    says: say('businessRecords0027'),
  },
  [shakeEventType.traderCome]: {
    place: 'businessRecords0032',
    picture: () => GameMacro.resIconUrl('feature_trader'),
    says: say('businessRecords0033'),
  },
};
