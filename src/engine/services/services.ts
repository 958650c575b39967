import type { SoundAsset } from '#engine/assets/kinds';

/** What the game asks of the device it runs on. Each has one form for the browser and one for Node.js. */
export interface Services {
  storage: Storage;
  http: Http;
  sockets: Sockets;
  files: Files;
  sounds: Sounds;
  device: Device;
}

/** Texts that outlive the game. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, text: string): void;
  remove(key: string): void;
}

export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string;
  /** Seconds until it is given up. */
  timeout?: number;
}

export type HttpAnswer = { status: number; text: string } | { failure: 'network' | 'timeout' | 'aborted' };

export interface Http {
  /** Answers once, later. The result aborts the request, which then answers at once. */
  send(request: HttpRequest, done: (answer: HttpAnswer) => void): () => void;
  /** Fetches a file piece by piece; `done` without bytes means that it failed or was aborted. */
  download(
    url: string,
    progress: (received: number, total: number) => void,
    done: (bytes: Uint8Array | undefined) => void,
  ): () => void;
}

export interface SocketListener {
  opened(): void;
  received(message: string | Uint8Array): void;
  failed(): void;
  closed(code: number, reason: string): void;
}

export interface Socket {
  /** Whether the message was taken; a socket that isn't open takes none. */
  send(message: string | Uint8Array): boolean;
  close(code?: number, reason?: string): void;
}

export interface Sockets {
  /** Throws when the address is no socket's. */
  open(url: string, listener: SocketListener): Socket;
}

/** A folder of the game's own that outlives it. Look-ups of assets search it first. */
export interface Files {
  read(path: string): Uint8Array | undefined;
  write(path: string, bytes: Uint8Array): void;
  remove(path: string): void;
  /** Paths below a folder. */
  list(folder: string): string[];
  /** Everything written so far is safe, also from a restart. */
  saved(): Promise<void>;
}

/** A sound that is ready to be played. */
export interface SoundClip {
  loop: boolean;
  /** 0 to 1. */
  volume: number;
  readonly state: 'stopped' | 'playing' | 'paused';
  /** Starts, or goes on after a pause. */
  play(): void;
  /** Plays once more beside everything that already sounds; at twice the speed it is an octave higher. */
  playBeside(volume: number, speed?: number): void;
  pause(): void;
  /** Ends it, with all that plays beside. */
  stop(): void;
}

export interface Sounds {
  /** A clip of its own for the asset; its data may still be on the way when it is first played. */
  clip(asset: SoundAsset): SoundClip;
}

export interface Device {
  /** The system that the game takes itself to run on. */
  readonly system: 'Android' | 'iOS' | 'web';
  /** Inside an application of its own, as opposed to a plain page. */
  readonly isNative: boolean;
  readonly language: string;
  /** The whole screen, of which the game may have a part only. */
  readonly screen: { width: number; height: number };
  openAddress(url: string): void;
  copy(text: string): void;
  /** Offers the text to the user as a download. */
  saveFile(name: string, text: string, type: string): void;
  restart(): void;
  /** Hears of script errors that nobody caught. */
  onError(handler: (file: string, line: number, error: string) => void): void;
}

let current: Services | undefined;

export const useServices = (services: Services): void => {
  current = services;
};

/** The same as `services`, for what also works before any are set. */
export const deviceServices = (): Services | undefined => current;

/** The device's services in use. */
export const services: Services = new Proxy({} as Services, {
  get(_target, name: keyof Services) {
    if (!current) throw new Error('No device services have been set');
    return current[name];
  },
});
