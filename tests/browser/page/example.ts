import { Component } from '#engine';
import { openExample } from '#tests/example/open';
import { stateOf } from '#tests/example/state';
import { loseContext } from './loseContext';
import { startGame } from './startGame';

/** The example window as a player sees it. */

const game = await startGame('example');
const example = await openExample();

const clock = new Component();
/** Waits in the game's own time, which a busy machine lets pass more slowly. */
const pass = (seconds: number) => new Promise((resolve) => clock.after(seconds, resolve));

// Until the window has popped in, a finger would miss its buttons.
await pass(0.5);

Object.assign(globalThis, {
  look: () => stateOf(example),
  pass,
  loseContext: () => loseContext(game.canvas),
});
