import { assets, useServices } from '#engine';
import { GameWindow } from '#engine/browser/gameWindow';
import { WebAssets } from '#engine/browser/webAssets';
import { webServices } from '#engine/browser/webServices';
import { openExample } from '../../example/open';
import { stateOf } from '../../example/state';
import { loseContext } from './loseContext';

/** The example window as a player sees it. */

const frame = document.createElement('div');
Object.assign(frame.style, { position: 'relative', overflow: 'hidden' });
document.body.append(frame);
useServices(await webServices('example', 'web', false));
const game = new GameWindow(frame);
await game.start();
assets.useSource(new WebAssets(game.renderer.textures, {}));
const example = await openExample();

Object.assign(globalThis, {
  look: () => stateOf(example),
  loseContext: () => loseContext(game.canvas),
});
