/** Ids of positions that the rules name themselves. */
export const placeId = {
  luckyCat: 10004,
  firstTable: 20001,
  mill: 110001,
  buffet: 120001,
  drum: 160001,
  coldStore: 170001,
  stage: 220001,
  teaCounter: 240001,
  researchTable: 250001,
} as const;
