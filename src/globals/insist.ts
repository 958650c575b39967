import { type Answer, build, clock, engine, has, Label, type Node, node, view } from '#engine';

const pause = 3000;
/** After so many failures in a row the player is told. */
const patience = 2;

/** No language is known yet, so it speaks two. */
const trouble = '连不上小镇，正在重试……\nNo connection. Trying again...';

const notice = () =>
  node('notice', { x: view.width / 2, y: 200 }, has(Label, { text: trouble, size: 26, outline: 0x1d3a3a }));

/** A load that answers by a callback. */
export const answered = <T>(load: (done: Answer<T>) => void): Promise<T> =>
  new Promise((resolve, reject) => load((error, result) => (result ? resolve(result) : reject(error))));

/** Tries to load something until it comes. */
export async function insist<T>(load: () => Promise<T>): Promise<T> {
  let shown: Node | undefined;
  for (let failures = 1; ; failures++) {
    try {
      const result = await load();
      shown?.destroy();
      return result;
    } catch (error) {
      console.error((error as Error).message);
      if (failures === patience) {
        shown = build(notice());
        engine.root.append(shown);
      }
      await new Promise<void>((resolve) => clock.later(pause, resolve));
    }
  }
}
