import type { Sheet } from '#engine/assets/kinds';
import { clock } from '#engine/core/clock';
import type { SheetTexture } from './sheetTexture';

/** Milliseconds for which a sheet stays at least after it was seen. */
const patience = 2000;

/** The size of the copy that stays of a sheet, across. */
export const remainder = 1 / 4;

export const textureOf = (sheet: Sheet): SheetTexture | undefined =>
  sheet.texture as SheetTexture | undefined;

/** An image from the web, or one that was made of pixels. */
export const isForeign = ({ scale }: Sheet): boolean => scale === undefined;

/**
 * The sheets on the graphics card. Beyond a budget those go that nobody has seen for longest. A small copy of each stays,
 * so that there is something to be seen at once when it is needed again.
 */
export class CardMemory {
  /** Bytes; what is to be seen may take more. */
  budget = 80e6;
  /** With the time at which each was last seen, the longest unseen first. */
  private whole = new Map<Sheet, number>();
  private reduced = new Set<Sheet>();

  put(sheet: Sheet, texture: SheetTexture, isWhole: boolean): void {
    this.free(sheet);
    sheet.texture = texture;
    if (isWhole) this.whole.set(sheet, clock.steady());
    else this.reduced.add(sheet);
  }

  /** These are to be seen now. What has to go goes. */
  look(seen: Iterable<Sheet>): void {
    for (const sheet of seen) {
      if (this.whole.delete(sheet)) this.whole.set(sheet, clock.steady());
    }
    let bytes = 0;
    for (const sheet of this.whole.keys()) bytes += textureOf(sheet)!.bytes;
    for (const [sheet, lastSeen] of this.whole) {
      if (clock.steady() - lastSeen < patience) break;
      if (isForeign(sheet)) {
        if (sheet.users === 0) this.free(sheet);
      } else if (bytes > this.budget) {
        bytes -= textureOf(sheet)!.bytes;
        this.put(sheet, textureOf(sheet)!.reduced(remainder), false);
      }
    }
  }

  /** Everything is gone. */
  clear(): void {
    for (const sheet of [...this.whole.keys(), ...this.reduced]) this.free(sheet);
  }

  private free(sheet: Sheet): void {
    textureOf(sheet)?.destroy();
    sheet.texture = undefined;
    this.whole.delete(sheet);
    this.reduced.delete(sheet);
  }
}
