import type { TextRun } from '#engine/text/layout';
import { readMarkup } from '#engine/text/markup';
import { Label } from './label';

/** Text whose pieces have colours and sizes of their own, set by tags. */
export class RichText extends Label {
  protected override runs(size: number): TextRun[] {
    const shrunk = size / this.size;
    return readMarkup(this.text, { size: this.size, color: this.color }).map((run) => ({
      ...run,
      size: run.size * shrunk,
    }));
  }
}
