import { CryptoUtils } from '#cfw/CryptoUtils';
import type { Http, HttpAnswer, HttpRequest } from '#engine/services/services';

/** The HTTP line of a game in one process: the mini-games' service answers by the rules, all else goes the real way. */
export class RulesHttp implements Http {
  /** What happens to the mini-games' requests: nothing, or the answer gets lost, or they never arrive. */
  fault: 'none' | 'answers' | 'requests' = 'none';
  readonly download: Http['download'];
  private readonly waiting: (() => void)[] = [];

  constructor(
    private readonly others: Http,
    private readonly play: (cmd: string, args: Record<string, unknown>) => object,
  ) {
    this.download = others.download.bind(others);
  }

  send(request: HttpRequest, done: (answer: HttpAnswer) => void): () => void {
    if (!request.url.endsWith('/minigame.action')) return this.others.send(request, done);
    let isOpen = true;
    const end = (answer: HttpAnswer): void => {
      if (isOpen) done(answer);
      isOpen = false;
    };
    this.waiting.push(() => end(this.answer(request)));
    return () => end({ failure: 'aborted' });
  }

  private answer({ body = '' }: HttpRequest): HttpAnswer {
    if (this.fault === 'requests') return { failure: 'network' };
    const { cmd, args } = JSON.parse(CryptoUtils.decryptBase64(body));
    const text = CryptoUtils.encryptBase64(JSON.stringify(this.play(cmd, args)));
    return this.fault === 'answers' ? { failure: 'timeout' } : { status: 200, text };
  }

  /** Answers what was asked since. */
  serve(): void {
    for (const answer of this.waiting.splice(0)) answer();
  }
}
