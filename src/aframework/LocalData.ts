import { clock } from '#engine/core/clock';
import { services } from '#engine/services/services';
import { DateFunc } from './DateFunc';
import { Functions } from './Functions';

/** Where a document is kept. */
export interface LocalDocument {
  now: string;
  /** Key of an older copy, which is deleted at the next reading; or the empty text. */
  last: string;
}

/** A value that was kept for a while, or why it is gone. */
export interface Kept<T = any> {
  value?: T;
  error?: string;
  /** 0 for a value, 2 for one of an earlier day, -1 for none that could be read. */
  errCode?: number;
}

const overdue = '数据已过期';
const unreadable = '数据解析异常';

/** Texts and records on the device, each under a key of its own, some of which end by themselves. */
export class LocalData {
  /** Keeps a value for so many seconds. */
  setItemOverDue(key: string, value: unknown, dueSeconds: number): void {
    this.setItem(key, JSON.stringify({ time: clock.now(), value, due: dueSeconds }));
  }

  getItemOverDue(key: string): Kept {
    const text = this.getItem(key);
    if (text === null) return { value: undefined };
    const record = parse(text);
    if (!isRecord(record)) {
      this.removeItem(key);
      return { error: unreadable };
    }
    if (clock.now() - Number(record.time) > Number(record.due) * 1000) {
      this.removeItem(key);
      return { error: overdue };
    }
    return { value: record.value };
  }

  /** A value that lasts until the end of the day on which it was written. */
  getItemNextDayDue(key: string): Kept {
    const record = parse(this.getItem(key) ?? '');
    if (!isRecord(record)) {
      this.removeItem(key);
      return { error: unreadable, errCode: -1 };
    }
    if (!DateFunc.isCurrDay(Number(record.time), clock.now())) {
      this.removeItem(key);
      return { error: overdue, errCode: 2 };
    }
    return { value: record.value, errCode: 0 };
  }

  setItem(key: string, text: string): void {
    services.storage.set(key, text);
  }

  getItem(key: string): string | null {
    return services.storage.get(key) || null;
  }

  removeItem(key: string): void {
    services.storage.remove(key);
  }

  save(document: LocalDocument, value: unknown): void {
    this.setItem(document.now, JSON.stringify(Functions.isNull(value) ? '' : value));
  }

  saveNextDayDue(document: LocalDocument, value: unknown, time: number): void {
    this.setItem(document.now, JSON.stringify({ time, value: Functions.isNull(value) ? '' : value }));
  }

  /** The document's record; an empty one when there is none. */
  read(document: LocalDocument): any {
    const record = this.readNone(document);
    return isRecord(record) ? record : {};
  }

  readNextDayDue(document: LocalDocument): Kept {
    this.dropLast(document);
    return this.getItemNextDayDue(document.now);
  }

  /** The document's value; null when there is none. */
  readNone(document: LocalDocument): any {
    this.dropLast(document);
    return parse(this.getItem(document.now) ?? '') ?? null;
  }

  private dropLast({ last }: LocalDocument): void {
    if (last) this.removeItem(last);
  }
}

function parse(text: string): any {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
