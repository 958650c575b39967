/**
 * Wraps one `requestAnimationFrame` callback in a promise that resolves with its timestamp.
 */
export const nextFrame = (): Promise<unknown> => new Promise((resolve) => requestAnimationFrame(resolve));
