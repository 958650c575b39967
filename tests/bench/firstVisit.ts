/*
 * Lets a new player visit over a slowed line and reports the megabytes as the value; seconds and
 * requests appear in the text alone.
 */
import { visit } from '#tests/support/visit';
import type { Finding } from './finding';

/** A new player on a slow mobile line. */
export async function run(): Promise<Finding> {
  const { megabytes, seconds, requests } = await visit('new', { speed: 1.6, delay: 300 });
  const tells = `megabytes until the restaurant stands furnished, ${seconds.toFixed(1)} seconds after the tap at the door, where ${requests} requests had been made; low is good`;
  return { value: megabytes, tells };
}
