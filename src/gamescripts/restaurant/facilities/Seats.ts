import { Logger } from '#cfw/Logger';
import { MapTool } from '#game/definitions/MapTool';

/** The seats of a facility, by their ids, and who holds each. */
export class Seats extends Map<string, string | null> {
  /** As many free seats as `count`, and nobody on them. */
  build(pid: number, count: number): void {
    this.clear();
    for (let index = 0; index < count; index++) this.set(MapTool.getDefaultRoleHid(pid, index), null);
  }

  get free(): string[] {
    return [...this].filter(([, holder]) => holder === null).map(([id]) => id);
  }

  /** The first free ones, or null if there aren't as many. */
  firstFree(count: number): string[] | null {
    const { free } = this;
    return free.length < count ? null : free.slice(0, count);
  }

  /** A taken seat stays with its holder. */
  take(id: string, holder: string): void {
    const old = this.get(id);
    if (old === null) this.set(id, holder);
    else if (old !== holder) Logger.w('座位已经被占用', id, old, holder);
  }

  /** Whether it was the holder's. Others free nothing: the seat may be somebody else's by now. */
  release(id: string, holder: string): boolean {
    if (this.get(id) !== holder) return false;
    this.set(id, null);
    return true;
  }
}
