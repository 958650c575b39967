// The example window without a screen: everything that it offers works in plain Node.js.
import { afterAll, beforeAll, it } from 'vitest';
import { assets, EditBox, engine, useServices } from '#engine';
import { tap } from '#engine/headless/finger';
import { DiskAssets, headlessServices } from '#engine/headless/headless';
import type { TextField } from '#engine/widgets/editBox';
import { openExample } from './example/open';
import { stateOf } from './example/state';
import { type Player, playExample } from './example/story';
import { builtContent } from './support/content';

beforeAll(async () => {
  const content = await builtContent('headless');
  useServices(headlessServices());
  // Set before a test opens the window, since openExample loads bundles right away.
  assets.useSource(new DiskAssets(`${content}/bundles`));
});
afterAll(() => engine.root.clearChildren());

it('can be played', async () => {
  const window = await openExample();
  // The field opened last. Until an edit box has been tapped it is undefined, and write and close
  // then do nothing.
  let field: TextField | undefined;
  EditBox.keyboard = {
    open: (opened) => {
      field = opened;
    },
    close: () => field?.closed(),
  };
  const { touches } = engine;
  const player: Player = {
    look: async () => stateOf(window),
    // Hands the seconds to the engine's own clock, so no timer is awaited.
    wait: async (seconds) => engine.run(seconds),
    tap: async ([x, y]) => tap({ x, y }),
    drag: async ([x, y], [toX, toY]) => {
      touches.press(1, x, y);
      // Ten equal steps with a tick after each, so that the engine sees a moving finger and not a
      // jump. A drag of -120 sideways goes by -12 a step, and the tenth step lands exactly on the
      // target.
      for (let i = 1; i <= 10; i++) {
        touches.move(1, x + ((toX - x) * i) / 10, y + ((toY - y) * i) / 10);
        engine.tick();
      }
      touches.lift(1, toX, toY);
      engine.tick();
    },
    write: async (text) => {
      field?.changed(text);
    },
  };
  await playExample(player);
});
