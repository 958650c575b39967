import { CMD, type Draft, type GameMessages } from '#protocol';
import type { Account } from './account';
import type { Environment } from './environment';
import type { Happenings, PushName, Subject } from './subject';

export interface Message {
  cmd: number;
  body: object;
}

/** One request being carried out: the account, the surroundings, and what is pushed before the answer. */
export class Turn {
  readonly pushes: Message[] = [];

  constructor(
    readonly account: Account,
    readonly env: Environment,
    private readonly subjects: readonly Subject[],
  ) {}

  /** Whole seconds since 1970, as the client's server clock. */
  get now(): number {
    return Math.floor(this.env.now() / 1000);
  }

  push<Name extends PushName>(name: Name, body: Draft<GameMessages[Name]>): void {
    this.pushes.push({ cmd: CMD[name], body });
  }

  tell<Name extends keyof Happenings>(name: Name, ...details: Happenings[Name]): void {
    for (const { on } of this.subjects) on?.[name]?.(this, ...details);
  }

  /** Who receives items of a kind, when it isn't the bag. */
  receiverOf(itemKind: number): ((turn: Turn, id: number, num: number) => void) | undefined {
    return this.subjects.find(({ receive }) => receive?.[itemKind])?.receive?.[itemKind];
  }
}
