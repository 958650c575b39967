import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { CMD } from '#protocol';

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

  repeatAll(): void {
    for (const key of this.unanswered.keys()) this.repeat(key);
  }

  repeat(key: string): void {
    const message = this.unanswered.get(key);
    if (message) NetworkMgr.gateNet.sendCmdData(this.command, message);
  }
}
