const faults: unknown[] = [];

/** Keeps an error for the end of the frame, so that it doesn't keep others from what they have to do. */
export function keepFault(error: unknown): void {
  faults.push(error);
}

/** Runs the code; an error in it is told at the end of the frame. */
export function guarded(act: () => void): void {
  try {
    act();
  } catch (error) {
    keepFault(error);
  }
}

/** At the end of a frame: the first error goes on its way, the others are written down. */
export function tellFaults(): void {
  const [first, ...others] = faults.splice(0);
  for (const error of others) console.error(error);
  if (first !== undefined) throw first;
}
