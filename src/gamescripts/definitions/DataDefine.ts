/** Ids, names and events that tables, the server and several parts of the game agree on. */
export * from './EventBagId';
export * from './eActivityType';
export * from './eBagItemType';
export * from './eCuOutdoorLayer';
export * from './eCurrencyId';
export * from './eEventMap';
export * from './eJumpType';
export * from './eMatrialState';
export * from './eRankType';
export * from './eVersionControl';
export * from './eventIds';
export * from './LandType';
export * from './MutualItem';
export * from './track_event_config';
