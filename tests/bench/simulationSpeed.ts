/*
 * Plays a full restaurant and adds up the time spent inside the engine's tick, which is wrapped
 * for this and put back afterwards.
 */
import { engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import { RestaurantDay } from '#tests/support/restaurantDay';
import type { Finding } from './finding';

const seconds = 600;

export async function run(): Promise<Finding> {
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
  // The first 120 seconds were for filling up and don't count.
  time = 0;
  for (let passed = 0; passed < seconds; passed += 10) {
    // Checked every ten seconds, so that the rush hour is started again whenever it has run out.
    if (!gd.room.popular.checkRushHourTime()) gd.room.popular.toMaxPopu();
    day.run(10);
    day.pickUp();
  }
  engine.tick = tick;
  console.log = log;
  return {
    value: (seconds * 1000) / time,
    tells: "seconds of a full restaurant's rush hour in one; high is good",
  };
}
