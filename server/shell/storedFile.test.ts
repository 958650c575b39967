/*
 * Saves one growing count many times at once and reads the file back after each save, with a disk
 * error in between.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { expect, test } from 'vitest';
import { StoredFile } from './storedFile';

test('whoever saves finds the own change in the file, also among others and after a disk that refused', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'stored-'));
  const path = join(folder, 'count.json');
  const file = new StoredFile<{ count: number }>(path, () => {});
  const content = { count: 0 };
  const saveNext = async (): Promise<boolean> => {
    content.count += 1;
    const own = content.count;
    // Waits of 0 to 4 ms spread the saves, so that some can arrive while another is being written.
    await sleep(own % 5);
    await file.save(content, content.count);
    // Saves share writings, so the file may already hold a later count than the own one.
    return JSON.parse(readFileSync(path, 'utf8')).count >= own;
  };
  const saveMany = () => Promise.all(Array.from({ length: 50 }, saveNext));
  expect(await saveMany()).not.toContain(false);

  // A folder in the place of the temporary file makes writeFile fail.
  mkdirSync(`${path}.new`);
  await expect(saveNext()).rejects.toThrow('EISDIR');
  // The count is the same as before, but the failure has cleared the revision, so this is a new
  // attempt.
  await expect(file.save(content, content.count)).rejects.toThrow('EISDIR');
  rmSync(`${path}.new`, { recursive: true });
  expect(await saveMany()).not.toContain(false);
  rmSync(folder, { recursive: true });
});
