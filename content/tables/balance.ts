/**
 * The pace of the game in a few curves. Everything opens at a number of stars; what it costs, earns and adds in
 * stars follows from that number, so that a player who has reached it can always afford and open what comes next.
 */

/** The nearest multiple of a step. */
export const round = (value: number, step: number): number => Math.round(value / step) * step;

/** Two leading digits: 1234 becomes 1200. */
export const nice = (value: number): number =>
  round(value, 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1));

/**
 * What one plate of food earns. New plates are worth much more than the last ones at first and hardly more later, when
 * there are more tables and dearer banquets: so what a well-run restaurant earns follows the table by which gifts and
 * videos pay (`dailyRew2`), between 0.7 and 1.5 times as much. A day without a screen measures it.
 */
export const earnings = (stars: number): number => nice(90 + (2150 * stars) / (stars + 260) + stars / 100);

/**
 * What a restaurant with so many stars brings in, in a minute. A whole career has measured it: not everything stands yet
 * that the stars would open, and in the first hours hardly anything does.
 */
export const income = (stars: number): number => nice(200 + (35_000 * stars) / (stars + 3400));

/** What learning a menu costs: some dozen plates at first, some hundreds later. */
export const learningCost = (stars: number): number => nice(earnings(stars) * (8 + stars / 60));

/** Stars that a facility's level adds. Beyond the first thousand, the next ones take more of what is open. */
export const facilityStars = (stars: number): number =>
  Math.round(7 + 0.02 * Math.min(stars, 1000) + 0.008 * Math.max(0, stars - 1000));
export const menuStars = (stars: number): number => Math.round(3 + stars * 0.007);
export const staffStars = (stars: number): number => Math.round(4 + stars * 0.01);
export const decorationStars = (stars: number): number => Math.round(2 + stars * 0.004);
