import { gd } from '#game/data/DataDrive';
import { RestaurantDay } from '../support/restaurantDay';

const seconds = 600;

/** Seconds of a full restaurant's rush hour, with all its ways, in a second. */
export async function run(): Promise<number> {
  const { log } = console;
  console.log = () => {};
  const day = new RestaurantDay('full');
  day.play(120);
  let time = 0;
  for (let passed = 0; passed < seconds; passed += 10) {
    if (!gd.room.popular.checkRushHourTime()) gd.room.popular.toMaxPopu();
    const start = performance.now();
    day.run(10);
    time += performance.now() - start;
    day.pickUp();
  }
  console.log = log;
  return (seconds * 1000) / time;
}
