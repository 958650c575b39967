import { unpackRecord } from '#cfw/bridge/records';
import { clock } from '#engine/core/clock';

/** Something that the game reported to an analytics service. */
export interface LogEntry {
  time: number;
  service: string;
  /** What the service was asked to do. */
  call: string;
  data: unknown;
}

const mostEntries = 500;

/** What the game has reported since its start, for testers to read. */
export class AnalyticsLog {
  readonly entries: LogEntry[] = [];
  onEntry = (_entry: LogEntry): void => {};

  add(service: string, call: string, data: unknown): void {
    const entry = { time: clock.now(), service, call, data };
    this.entries.push(entry);
    if (this.entries.length > mostEntries) this.entries.shift();
    this.onEntry(entry);
  }

  /** A method of the phone's application that takes a record for the service. */
  taking =
    (service: string, call: string) =>
    (record: string): void =>
      this.add(service, call, unpackRecord(record));
}
