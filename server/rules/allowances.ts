/** How much of something that only the game's client sees may still be reported. */
export interface Allowance {
  left: number;
  /** When it was counted (server seconds). */
  at: number;
}

interface Pace {
  perMinute: number;
  /** Reports may cover so many minutes. */
  gathering: number;
}

/** As much of `amount` as could have been done by now, and what is left for later reports. */
export function allow(
  { left, at }: Allowance,
  now: number,
  amount: number,
  { perMinute, gathering }: Pace,
): { counted: number; allowance: Allowance } {
  const most = perMinute * gathering;
  // After a clock that was ahead has been put right, nobody knows how long it is ago.
  const minutes = now < at ? gathering : (now - at) / 60;
  const allowed = Math.min(left + minutes * perMinute, most);
  const counted = Math.max(0, Math.min(amount, Math.floor(allowed)));
  return { counted, allowance: { left: allowed - counted, at: now } };
}
