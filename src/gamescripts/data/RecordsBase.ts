import type { CMD } from '#protocol';
import { FrameBase } from './FrameBase';

/** Requests that ask for a record, and say nothing else. */
type RecordCommand =
  | CMD.C2s_Get_Research_info
  | CMD.C2s_Mails
  | CMD.C2s_Mall_data
  | CMD.C2s_Seven_sign_data
  | CMD.C2s_Get_Activity_fc
  | CMD.C2s_Kobu_money_info
  | CMD.C2s_Get_Ledger
  | CMD.C2s_guest_collection
  | CMD.C2s_Get_daily_times
  | CMD.C2s_Get_Server_Conf;

/**
 * The base of models that keep records of the server. A lost connection takes along what the server said at its end: on
 * the new one each record is asked for again.
 */
export abstract class RecordsBase extends FrameBase {
  private readonly asked = new Set<RecordCommand>();

  constructor() {
    super();
    this.addCenterEvent('NetLoginSuccess', () => {
      for (const command of this.asked) this.network.sendCmdData(command);
    });
  }

  askFor(command: RecordCommand): void {
    this.asked.add(command);
    this.network.sendCmdData(command);
  }
}
