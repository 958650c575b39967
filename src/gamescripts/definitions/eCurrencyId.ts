/** Items that money and goods are counted by. */
export { eCurrencyId, ePropId } from '#content/tables/goods/ids';
