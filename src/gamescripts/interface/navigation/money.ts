import { gd } from '#game/data/DataDrive';
import { orderStateType, QuickMove } from '#game/definitions/farmDefine';
import { toFacility, toRoomPoint } from './travel';

const { wait, cooking, cookingStop, cookDone, waitSend, eating } = orderStateType;

/** Between the order and the meal. */
const prepared = [wait, cooking, cookingStop, cookDone, waitSend];

/** To money on a table. While none lies anywhere, to where it comes from: a meal, a dish to be served, or the door. */
export function toMoney(): void {
  const { tableCave, orders } = gd.room;
  const table = tableCave.getHaveMoneyPid();
  const [meal] = orders.getOrderByStats([eating]);
  if (tableCave.hasMoney(table)) toFacility(table);
  else if (meal?.tablePid) toFacility(meal.tablePid);
  else toRoomPoint(orders.getOrderByStats(prepared).length > 0 ? QuickMove.pass : QuickMove.reception);
}
