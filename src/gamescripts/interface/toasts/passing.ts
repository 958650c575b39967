import { PoolMgr } from '#cfw/PoolMgr';
import { by, call, type Node, to, tween, wait } from '#engine';

interface Passage {
  /** How far it comes up while it appears. */
  rise: number;
  /** Seconds to appear, and again to vanish. */
  fade: number;
  /** Seconds in full view. */
  stay: number;
  /** Seconds until it goes back to its pool. */
  life: number;
}

const riseTime = 0.2;

/** A message comes up, stays for a moment, and goes back to its pool. */
export function pass(message: Node, { rise, fade, stay, life }: Passage): void {
  message.opacity = 0;
  tween(message, to(fade, { opacity: 255 }), wait(stay), to(fade, { opacity: 0 }));
  tween(
    message,
    by(riseTime, { y: rise }),
    wait(life - riseTime),
    call(() => PoolMgr.instance.putNode(message)),
  );
}

/** How lines of text pass. */
export const textPassage: Passage = { rise: 30, fade: 0.2, stay: 1, life: 1.4 };
