/*
 * Builds the guest table and the matching goods from the same two lists, townsfolk first and
 * parties after them. A person and a party end up in the same row shape; a party borrows taste,
 * hobby and look from its first member and lists the ids of all members in `setGuest`.
 */
import { item } from '#content/tables/goods/item';
import { ItemTypeId } from '#content/tables/goods/kinds';
import { type GuestRow, guestColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { guestGroupType } from './kinds';
import { type Party, parties } from './parties';
import { type Townsperson, townsfolk } from './townsfolk';

/**
 * Figures count from 1: figure 1 is `townsfolk[0]`. A figure outside the list gives undefined, and
 * reading a field of it throws while the tables load.
 */
const personOf = (figure: number) => townsfolk[figure - 1]!;

/**
 * Hobby 1 is eating and leaving, with no spot to visit, so its chance to play is 0 and not 0.3.
 */
const common = (person: Townsperson) => ({
  guest_inf_1: person.taste,
  guest_inf_2: person.hobby,
  playPro: person.hobby === 1 ? 0 : 0.3,
  image_1: person.look,
  icon: person.look,
});

/** Seconds of patience in the line and at the table, of eating and of drinking. */
const times = (kind: number) =>
  kind === guestGroupType.normalGuest
    ? { time_1: 90, time_2: 120, time_3: 14, time_4: 10 }
    : { time_1: 120, time_2: 180, time_3: kind === guestGroupType.buffetGuest ? 16 : 26, time_4: 12 };

/**
 * `getStar` grows by 1 for every 800 stars and stops at 11: a person of group 3 at 4000 stars gets
 * 3 + 5 + 2 = 10.
 */
const single = (person: Townsperson): GuestRow => ({
  id: person.id,
  mType: guestGroupType.normalGuest,
  sType: 0,
  showType: person.group,
  name: `itemA${person.id}`,
  desc: `itemB${person.id}`,
  ...times(guestGroupType.normalGuest),
  unlockStar: person.stars,
  getStar: Math.min(11, 3 + Math.floor(person.stars / 800) + (person.group === 3 ? 2 : 0)),
  getPop: 0,
  ...common(person),
  setGuest: '',
});

/**
 * `members` needs at least one figure, or the lookup of the first one throws. The joined ids also
 * make `guest_weight` give the row its party weight.
 */
const party = ({ id, kind, stars, members }: Party): GuestRow => ({
  id,
  mType: kind,
  sType: 0,
  showType: 0,
  name: `itemA${id}`,
  desc: `itemB${id}`,
  ...times(kind),
  unlockStar: stars,
  getStar: 0,
  getPop: 0,
  ...common(personOf(members[0]!)),
  setGuest: members.map((figure) => personOf(figure).id).join(','),
});

/**
 * Ids are the same as in `guests`, so a guest and its goods entry share one number.
 */
export const guestItems = [
  ...townsfolk.map(({ id, name, desc, look }) => item(id, ItemTypeId.guest, name, desc, look)),
  ...parties.map(({ id, name, desc, members }) =>
    item(id, ItemTypeId.guest, name, desc, personOf(members[0]!).look),
  ),
];

/**
 * People and parties share one key column, so an id may not occur in both lists.
 */
export const guests = table('guest_inf', 'id', guestColumns, [
  ...townsfolk.map(single),
  ...parties.map(party),
]);
