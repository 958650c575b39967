import { assets } from '#engine/assets/assets';
import { JsonAsset } from '#engine/assets/kinds';
import { random } from '#engine/core/random';
import { Define } from './Define';
import { Logger } from './Logger';
import { englishNames, fancyNames, femaleNames, maleNames, surnames } from './nickNameParts';

/** Random nicknames, from the table of the framework's bundle once that is loaded, from built-in parts before. */

const { Sex } = Define;

interface NickNameTable {
  Items?: { firstname?: string; lastname?: string; symbol?: string }[];
}

const table = { first: [] as string[], last: [] as string[], symbol: [] as string[] };

const chance = (percent: number): boolean => random.whole(1, 101) <= percent;

function builtInName(): string {
  const sex = random.pick([Sex.Man, Sex.WoMan]);
  if (!chance(20)) return random.pick(fancyNames);
  return random.pick(surnames) + random.pick(sex === Sex.Man ? maleNames : femaleNames);
}

/** A part of each kind in any order; every other time the last one is left out. */
function tableName(): string {
  const parts = [table.first, table.last, table.symbol].map((list) => (list.length ? random.pick(list) : ''));
  const mixed = random.shuffled(parts);
  if (chance(50)) mixed.pop();
  return mixed.join('');
}

/** The language manager says so: it stands above this file. */
let isEnglish = false;
export function nameInEnglish(on: boolean): void {
  isEnglish = on;
}

const englishName = (): string => `${random.pick(englishNames.first)} ${random.pick(englishNames.last)}`;

/** A nickname at once, in the player's language. */
export function randNickName(): string {
  if (isEnglish) return englishName();
  return table.first.length > 0 ? tableName() : builtInName();
}

/** Calls back once the table is there, or can't be had. */
export function loadJsonNickName(done?: () => void): void {
  if (table.first.length > 0) {
    done?.();
    return;
  }
  const path = 'json/nickname';
  const fail = (error: Error | undefined): void => {
    Logger.e('loadJsonNickName', path, error);
    done?.();
  };
  assets.loadBundle(Define.BUNDLE_NAME.FRAMEWORK, (error, bundle) => {
    if (!bundle) return fail(error);
    bundle.load(path, JsonAsset<NickNameTable>, (error, asset) => {
      if (!asset) return fail(error);
      fillTable(asset.json);
      done?.();
    });
  });
}

function fillTable({ Items = [] }: NickNameTable): void {
  const column = (name: 'firstname' | 'lastname' | 'symbol'): string[] =>
    Items.map((row) => row[name]).filter((part) => part !== undefined && part !== '') as string[];
  table.first = column('firstname');
  table.last = column('lastname');
  table.symbol = column('symbol');
}

/** A nickname, from the table if it can be had. */
export const syncRandNickName = (done: (name: string) => void): void =>
  loadJsonNickName(() => done(randNickName()));
