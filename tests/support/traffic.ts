import type { CDPSession } from 'playwright-core';

/** Seconds without a request after which no more are expected. */
const silence = 6;

/** What comes to a page over the wire, and when. */
export class Traffic {
  /** How many files have been asked for. */
  requests = 0;
  private readonly pieces: { at: number; bytes: number }[] = [];
  /** Addresses by request. */
  private readonly running = new Map<string, string>();
  private readonly ends = new Map<string, number>();
  private lastEnd = 0;

  constructor(devtools: CDPSession) {
    devtools.on('Network.requestWillBeSent', ({ requestId, request }) => {
      if (!request.url.startsWith('http')) return;
      this.requests += 1;
      this.running.set(requestId, request.url);
    });
    devtools.on('Network.dataReceived', ({ encodedDataLength }) => {
      this.pieces.push({ at: Date.now(), bytes: encodedDataLength });
    });
    devtools.on('Network.loadingFinished', ({ requestId }) => this.ended(requestId));
    devtools.on('Network.loadingFailed', ({ requestId }) => this.ended(requestId));
  }

  private ended(request: string): void {
    this.lastEnd = Date.now();
    this.ends.set(this.running.get(request) ?? '', this.lastEnd);
    this.running.delete(request);
  }

  /** When the file was complete; 0 for one that wasn't asked for. */
  endOf(address: string): number {
    return this.ends.get(address) ?? 0;
  }

  megabytesUntil(time: number): number {
    return this.pieces.reduce((sum, { at, bytes }) => sum + (at <= time ? bytes : 0), 0) / 1e6;
  }

  /** Waits until nothing comes any more. */
  async silent(): Promise<void> {
    while (this.running.size > 0 || Date.now() - this.lastEnd < silence * 1000) {
      await new Promise((done) => setTimeout(done, 200));
    }
  }
}
