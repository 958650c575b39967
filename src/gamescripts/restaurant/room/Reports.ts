import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { CMD, GameMessages } from '#protocol';

type Command = CMD.C2s_Guest_Order_Over | CMD.C2s_Guest_Drink;

/**
 * What has happened in the restaurant while the line was bad may be lost on the way. It is told again on the next
 * connection until the server has answered.
 */
export class Reports<Message extends object> {
  private readonly unanswered = new Map<string, Message>();

  constructor(private readonly command: Command) {}

  send(key: string, message: Message): void {
    this.unanswered.set(key, message);
    NetworkMgr.gateNet.sendCmdData(this.command, message);
  }

  answered(key: string): void {
    this.unanswered.delete(key);
  }

  has(key: string): boolean {
    return this.unanswered.has(key);
  }

  repeat(): void {
    for (const message of this.unanswered.values()) NetworkMgr.gateNet.sendCmdData(this.command, message);
  }
}
