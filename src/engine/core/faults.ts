const faults: unknown[] = [];

/** Runs the code. An error in it is told at the end of the frame, and keeps nobody from what they have to do. */
export function guarded(act: () => void): void {
  try {
    act();
  } catch (error) {
    faults.push(error);
  }
}

/** At the end of a frame: the first error goes on its way, the others are written down. */
export function tellFaults(): void {
  const [first, ...others] = faults.splice(0);
  for (const error of others) console.error(error);
  if (first !== undefined) throw first;
}
