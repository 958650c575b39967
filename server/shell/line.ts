/** Things that are done in the order in which they came, so many at a time. */
export class Line {
  private readonly waiting: (() => void)[] = [];

  constructor(private free = 1) {}

  async add<Result>(work: () => Promise<Result>): Promise<Result> {
    if (this.free > 0) this.free -= 1;
    else await new Promise<void>((begin) => this.waiting.push(begin));
    try {
      return await work();
    } finally {
      const begin = this.waiting.shift();
      if (begin) begin();
      else this.free += 1;
    }
  }
}
