/** 0.29 is "29%", and 0.125 "12.5%": rounded to hundredths, since the product alone would be 28.999999999999996. */
export const percent = (share: number): string => `${Math.round(share * 10_000) / 100}%`;
