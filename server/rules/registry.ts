import type { Subject } from './subject';

/** What the subjects bring of one kind, by name or number. Two that claim the same one are a mistake. */
export function collect<Part extends 'rules' | 'refusals' | 'receive'>(
  subjects: readonly Subject[],
  part: Part,
): Map<string, NonNullable<NonNullable<Subject[Part]>[keyof Subject[Part]]>> {
  const found = new Map();
  for (const subject of subjects) {
    for (const [name, entry] of Object.entries(subject[part] ?? {})) {
      if (found.has(name)) throw new Error(`Two subjects have "${part}" for ${name}`);
      found.set(name, entry);
    }
  }
  return found;
}
