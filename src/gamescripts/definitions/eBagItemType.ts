/** The kinds by which the bag sorts its items: `itemType` of `package`. */
export enum eBagItemType {
  Seed = 1,
  Product = 2,
}
