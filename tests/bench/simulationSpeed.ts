import { engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import { RestaurantDay } from '../support/restaurantDay';

const seconds = 600;

/** Seconds of a full restaurant's rush hour, with all its ways, in a second of the game's own time. */
export async function run(): Promise<number> {
  const { log } = console;
  console.log = () => {};
  const day = new RestaurantDay('full');
  const tick = engine.tick.bind(engine);
  let time = 0;
  // The server answers in between.
  engine.tick = (frame) => {
    const start = performance.now();
    tick(frame);
    time += performance.now() - start;
  };
  day.play(120);
  time = 0;
  for (let passed = 0; passed < seconds; passed += 10) {
    if (!gd.room.popular.checkRushHourTime()) gd.room.popular.toMaxPopu();
    day.run(10);
    day.pickUp();
  }
  engine.tick = tick;
  console.log = log;
  return (seconds * 1000) / time;
}
