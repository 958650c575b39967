/** How far the player's real-name verification is. */
export enum RnStatus {
  Success = 0,
  Authenting = 1,
  Faild = 2,
  None = 3,
}

/** Text keys of the land areas' names, by land id. */
export const LandAreaType: Readonly<Record<number, string>> = {
  1: 'message_0001',
  2: 'message_0002',
  3: 'message_0003',
  4: 'message_0004',
};
