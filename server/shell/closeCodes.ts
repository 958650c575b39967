/** Why the server closes a socket. */
export const CloseCode = { GoingAway: 1001, Refused: 1008, ServerError: 1011 } as const;
