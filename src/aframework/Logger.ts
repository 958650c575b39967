import { clock } from '#engine/core/clock';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';

const { LogLevel } = Define;

const tags: Partial<Record<Define.LogLevel, string>> = {
  [LogLevel.Debug]: '[DEBUG]',
  [LogLevel.Log]: '[LOG]',
  [LogLevel.Info]: '[INFO]',
  [LogLevel.Trace]: '[TRACE]',
  [LogLevel.Warn]: '[WARN]',
  [LogLevel.Error]: '[ERROR]',
};

const mostLogs = 100;

/** Writes to the console, in debug mode only. Passwords, session ids and tokens never get here. */
export class Logger {
  /** The last informational lines of the console, each as its arguments, and the script errors of the device. */
  static readonly logs: unknown[][] = [];

  private static captures = false;

  static t(...values: unknown[]): void {
    if (Env.isDebug) console.trace(Logger.formatDefaultTag(LogLevel.Trace), ...values);
  }

  static l(...values: unknown[]): void {
    if (Env.isDebug) console.log(Logger.formatDefaultTag(LogLevel.Log), ...values);
  }

  static i(...values: unknown[]): void {
    if (Env.isDebug) console.log(Logger.formatDefaultTag(LogLevel.Info), ...values);
  }

  static d(...values: unknown[]): void {
    if (Env.isDebug) console.log(Logger.formatDefaultTag(LogLevel.Debug), ...values);
  }

  static w(...values: unknown[]): void {
    if (Env.isDebug) console.warn(Logger.formatDefaultTag(LogLevel.Warn), ...values);
  }

  static e(...values: unknown[]): void {
    if (Env.isDebug) console.error(Logger.formatDefaultTag(LogLevel.Error), ...values);
  }

  static native(...values: unknown[]): void {
    Logger.l(...values);
  }

  static all(...values: unknown[]): void {
    Logger.l(...values);
  }

  /** The level and the local time. */
  static formatDefaultTag(level: Define.LogLevel): string {
    if (!Env.isDebug) return '[]';
    const now = new Date(clock.now());
    const time = [now.getHours(), now.getMinutes(), now.getSeconds(), now.getMilliseconds()];
    return `${Logger._logTag(level)} ${time.join(':')}`;
  }

  static _logTag(level: Define.LogLevel): string {
    return tags[level] ?? '[Unknow]';
  }

  static pushLog(entry: unknown[]): void {
    Logger.logs.push(entry);
    if (Logger.logs.length > mostLogs) Logger.logs.shift();
    EventCenter.instance.emit(Define.EVENTS.LOGGER_FRESH, entry);
  }

  /** Keeps a script error that the device reports. */
  static pushError(file: string, line: number, error: unknown): void {
    Logger.pushLog([JSON.stringify({ file, line, error })]);
  }

  /** From now on the console's informational lines are kept too. For the start of the application. */
  static captureConsole(): void {
    if (Logger.captures) return;
    Logger.captures = true;
    const write = console.log;
    console.log = (...values: unknown[]) => {
      Logger.pushLog(values);
      write.apply(console, values);
    };
  }
}
