/** One of the mill's lines: it works on one kind of product. */
export interface Line {
  product: number;
  /** Units of it that were brought, and those that are finished. */
  ordered: number;
  complete: number;
  /** When the unit in work was begun (server seconds). */
  begun: number;
  /** Until when hammers speed the line up. */
  hastened: number;
}

/** Seconds for a unit, as usual and with hammers. */
export interface Pace {
  usual: number;
  hastened: number;
}

export const isIdle = ({ ordered, complete }: Line): boolean => complete >= ordered;

/** A unit that the hammers don't see through takes its usual time. */
function endOfUnit({ begun, hastened }: Line, pace: Pace): number {
  return begun + pace.hastened <= hastened ? begun + pace.hastened : begun + pace.usual;
}

/** Finishes what could be finished by now, and gives the number of units. */
export function work(line: Line, pace: Pace, now: number): number {
  const before = line.complete;
  while (!isIdle(line) && endOfUnit(line, pace) <= now) {
    line.begun = endOfUnit(line, pace);
    line.complete += 1;
  }
  return line.complete - before;
}

/** From now on the hammers help; what is done of the unit in work stays done. */
export function hasten(line: Line, pace: Pace, now: number, seconds: number): void {
  line.begun = now - Math.round((now - line.begun) * (pace.hastened / pace.usual));
  line.hastened = now + seconds;
}
