let last = 0;

/** An id that no other object of this run has. It starts with a letter, so that records keyed by ids keep their order. */
export const newId = (): string => `u${(++last).toString(36)}`;
