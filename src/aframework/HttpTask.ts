import { CryptoUtils } from './CryptoUtils';

export enum EncryType {
  None = 0,
  /** Both bodies are the Base64 of their text. */
  Base64 = 1,
}

/** How a request's body and its answer are written. */
export class HttpEncry {
  constructor(readonly encryType = EncryType.None) {}

  encode(text: string): string {
    return this.encryType === EncryType.Base64 ? CryptoUtils.encryptBase64(text) : text;
  }

  decode(text: string): string {
    return this.encryType === EncryType.Base64 ? CryptoUtils.decryptBase64(text) : text;
  }
}

/** What a callback gets for its result when the request failed. */
export enum HttpFailure {
  /** No connection, a refusal, or an answer that can't be read. */
  Network = -1,
  Timeout = -2,
  Aborted = -3,
}

/** Hears of the end of a request: with the answer's JSON value, or with false and an `HttpFailure`. */
export type HttpCallback = (success: boolean, result: any, localData: any) => void;

/** What both kinds of requests may bring along; see `HttpTask`. */
export type HttpExtras = [
  localData?: unknown,
  timeout?: number,
  encry?: HttpEncry,
  requestHeaders?: ReadonlyMap<string, string>,
];

const defaultTimeout = 5;

let lastId = 0;

/** One request with everything that belongs to it. */
export class HttpTask {
  readonly _id = ++lastId;
  /** Whether the callback may still be called. */
  _active = false;
  readonly data: string | undefined;
  /** Seconds. */
  readonly timeout: number;
  /** The running request, once the task is sent. */
  xhr: { abort(): void } | undefined;

  constructor(
    readonly method: 'GET' | 'POST',
    readonly url: string,
    readonly callback?: HttpCallback,
    data?: string,
    /** Not sent: what the callback gets back. */
    readonly localData?: unknown,
    timeout = defaultTimeout,
    readonly encry = new HttpEncry(),
    /** In place of the usual content type. */
    readonly requestHeaders?: ReadonlyMap<string, string>,
  ) {
    this.data = data && encry.encode(data);
    this.timeout = timeout || defaultTimeout;
  }

  get id(): number {
    return this._id;
  }

  get active(): boolean {
    return this._active;
  }

  setActive(active: boolean): void {
    this._active = active;
  }

  /** Calls back, once at most. */
  finish(success: boolean, result: unknown): void {
    if (!this._active) return;
    this._active = false;
    this.callback?.(success, result, this.localData);
  }
}
