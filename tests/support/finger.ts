import type { Page } from 'playwright-core';

/** Where a node that is to be seen has its middle, from the upper left corner of the page; nothing while there is none. */
const middleOf = `(name) => {
  const find = (node) => {
    if (!node.active || node.name === name) return node.active ? node : undefined;
    for (const child of node.children) {
      const found = find(child);
      if (found) return found;
    }
  };
  let stage = globalThis.persistRoot?.node;
  while (stage?.parent) stage = stage.parent;
  const node = stage && find(stage);
  const { x, y, width, height } = node?.worldBounds ?? { width: 0 };
  // A window that pops in begins as a point, on a busy machine for a while.
  if (!width) return null;
  const unit = innerHeight / stage.height;
  return { x: (x + width / 2) * unit, y: innerHeight - (y + height / 2) * unit };
}`;

const pause = 200;

/** Taps a button of the game by its node's name, once it is there and stands still. */
export async function tapNode(tab: Page, name: string): Promise<void> {
  for (let before = ''; ; ) {
    const place = await tab.evaluate<{ x: number; y: number } | null>(`(${middleOf})('${name}')`);
    if (place && JSON.stringify(place) === before) return tab.mouse.click(place.x, place.y, { delay: 40 });
    before = JSON.stringify(place);
    await tab.waitForTimeout(pause);
  }
}

/** Logs in at the door, and waits until the restaurant is to be seen. */
export async function enterGame(tab: Page): Promise<void> {
  await tapNode(tab, 'btnLogin');
  await tab.waitForFunction(`!persistRoot.m_loading.active`);
}
