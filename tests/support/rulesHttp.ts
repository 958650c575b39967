import type { Http, HttpAnswer, HttpRequest } from '#engine/services/services';

/** Answers a request by the rules. */
type Service = (request: HttpRequest) => string;

/** The HTTP line of a game in one process: some services answer by the rules, all else goes the real way. */
export class RulesHttp implements Http {
  /** What happens to the requests for those services: nothing, or the answer gets lost, or they never arrive. */
  fault: 'none' | 'answers' | 'requests' = 'none';
  readonly download: Http['download'];
  private readonly waiting: (() => void)[] = [];

  constructor(
    private readonly others: Http,
    /** By the end of their address. */
    readonly services: Record<string, Service>,
  ) {
    this.download = others.download.bind(others);
  }

  send(request: HttpRequest, done: (answer: HttpAnswer) => void): () => void {
    const path = Object.keys(this.services).find((path) => request.url.endsWith(path));
    if (!path) return this.others.send(request, done);
    let isOpen = true;
    const end = (answer: HttpAnswer): void => {
      if (isOpen) done(answer);
      isOpen = false;
    };
    this.waiting.push(() => end(this.answer(this.services[path]!, request)));
    return () => end({ failure: 'aborted' });
  }

  private answer(service: Service, request: HttpRequest): HttpAnswer {
    if (this.fault === 'requests') return { failure: 'network' };
    const text = service(request);
    return this.fault === 'answers' ? { failure: 'timeout' } : { status: 200, text };
  }

  /** Answers what was asked since. */
  serve(): void {
    for (const answer of this.waiting.splice(0)) answer();
  }
}
