import { clock, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { centsOf, currency, FeeDataBase } from './FeeDataBase';

/** Purchases on the developers' channel: nobody pays, and the server hands over the goods at once. */
export class TstWebFee extends FeeDataBase {
  startPay(mallId: number): void {
    const row = this._cfgstores[mallId];
    if (!row) return;
    const draw = (): number => random.whole(1, 100);
    gd.fee.sendSdkPayBack({
      mallId: row.id,
      userId: `tst_web_store_${gd.player.userId}`,
      amount: centsOf(row),
      amountCode: currency,
      prodcutId: row.storeID,
      serialId: `test_serialId_${Math.floor(clock.now())}${draw()}${draw()}${draw()}`,
    });
  }
}
