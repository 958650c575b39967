import { Component } from '#engine';
import { openExample } from '../../example/open';
import { stateOf } from '../../example/state';
import { loseContext } from './loseContext';
import { startGame } from './startGame';

/** The example window as a player sees it. */

const game = await startGame('example');
const example = await openExample();

const clock = new Component();

Object.assign(globalThis, {
  look: () => stateOf(example),
  /** Waits in the game's own time, which a busy machine lets pass more slowly. */
  pass: (seconds: number) => new Promise((resolve) => clock.after(seconds, resolve)),
  loseContext: () => loseContext(game.canvas),
});
