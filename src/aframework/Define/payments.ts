export enum FeeType {
  GooglePay = 1,
  VaskPay = 2,
}

/** What the host's store tells of a payment. */
export enum SdkGooglePlayFeeCode {
  Details = 0,
  Success = 1,
  Purchase = 2,
  Faild = 3,
}

/** The attribution event for income from the store. */
export const ADJUST_INCOME_TOKEN = 'store_income';
