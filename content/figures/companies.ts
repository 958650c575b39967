/** So many guests come in one file. */
const guestsTogether = 4;

/**
 * Who is mostly seen together, by the figures' paths. Each company's pictures come in a file of their own, also those that
 * others have as well. The first line that fits a path counts, and gets what stands in its brackets.
 */
const companies: readonly [paths: RegExp, name: (part: string) => string][] = [
  // While the game loads.
  [/^spines_new\/(waiter_1|order_1|order1_work_1)$|^spines\/public\/cat$/, () => 'first figures'],
  // The restaurant's staff in the order in which they are hired: the first of each kind, the second ones …
  [/^spines_new\/(?:order|waiter|clean)_(\d)$/, (turn) => `hosts ${turn}`],
  [/^spines_new\/(?:cook_(?!tea).*|cut|bowl|wash)_(\d)$/, (turn) => `kitchen ${turn}`],
  [/^spines_new\/(?:cook_tea|tea_seller|researcher)_(\d)$/, (turn) => `tea house ${turn}`],
  [/^spines_new\/(?:drummer|singer)_(\d)$/, (turn) => `musicians ${turn}`],
  // The farm's by what they look after.
  [/^spines_new\/(?:gather|carry)_(.*)_\d$/, (place) => `farm hands ${place}`],
  [/^spines_new\/(?:miller|mill)_\d$/, () => 'mill'],
  // Guests get to know the restaurant in the order of their numbers.
  [/^spines\/guests\/guest(\d+)$/, (number) => `guests ${Math.ceil(Number(number) / guestsTogether)}`],
  [/^spines\/animals\/(?:pig|cow|sheep|chicken|duck)/, () => 'pasture'],
  [/^spines\/animals\//, () => 'pond'],
  [/^spines_new\/fa_1_1[3-6]/, () => 'hearths'],
  [/^spines_new\/fa_1_23/, () => 'lucky cats'],
  [/^spines_new\//, () => 'facilities'],
  [/^spines\/outdoor\//, () => 'farm life'],
  [/^spines\/public\/(?:fruit_lover|tile_player|television|lucky_wheel|sleeping_dog)$/, () => 'entrances'],
  [/^spines\/public\/.*(?:_effect|shengji)/, () => 'effects'],
  [/^spines\/ui\/(?:finger|bell|send_food)$/, () => 'helping hands'],
  [/^spines\/ui\/(?:merge|match|link|flower)/, () => 'mini games'],
];

export function companyOf(path: string): string {
  for (const [paths, name] of companies) {
    const found = paths.exec(path);
    if (found) return name(found[1] ?? '');
  }
  return 'other figures';
}
