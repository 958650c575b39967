import { EventCenter } from '#cfw/EventCenter';
import { guarded } from '#engine';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { gd } from './DataDrive';

/** Offers what the game server says to the models. */
export class DataServerCenter {
  constructor() {
    EventCenter.instance.on('NetDealBufferMessage', 'DataServerCenter', (message: ServerMessage) =>
      this.netDealBufferMessages(message),
    );
  }

  /** Several models may act on one message: the order counts. */
  netDealBufferMessages(message: ServerMessage): void {
    const { room } = gd;
    const models = [
      gd.debug,
      gd.achive,
      gd.bag,
      gd.fee,
      gd.mail,
      gd.other,
      gd.player,
      gd.rank,
      gd.store,
      gd.updata,
      gd.map.outDoor,
      room,
      gd.activity,
      room.buffetMenus,
      room.menus,
      gd.miniGame,
      room.tableCave,
      room.staffs,
      gd.task,
      room.raceLamp,
      // After those whose records it looks at.
      gd.guide,
    ];
    // A fault in one is told at the end of the frame, when all have heard the message.
    for (const model of models) guarded(() => model.cnetDealBufferMessage(message));
  }
}
