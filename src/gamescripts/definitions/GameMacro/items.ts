export { eCurrencyId as CurrencyId } from '#game/definitions/eCurrencyId';

/** What a good of the store is paid with: `currencytype` of `store`. */
export enum StoreCurrencyType {
  /** Real money. */
  Dollar = 1,
  Zusun = 2,
  Zuzi = 3,
}

/** `itemType` of `package`. */
export enum ItemType {
  Seed = 1,
  Product = 2,
  Other = 3,
  Activity = 4,
  Menu = 5,
}

/** `mType` of `package`. */
export enum MType_Seed {
  Common = 1,
  /** The workshop can process it. */
  CanWork = 2,
}
