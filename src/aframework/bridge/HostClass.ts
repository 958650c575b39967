import { services } from '#engine/services/services';
import { callHost, type HostValue, TEXT } from './HostBridge';

/** A class of the phone's application. Off the phone nothing is called, and nothing answers. */
export class HostClass {
  constructor(private readonly name: string) {}

  tell(method: string, ...values: HostValue[]): void {
    this.call(method, 'V', values);
  }

  text(method: string, ...values: HostValue[]): string | undefined {
    return this.call(method, TEXT, values) as string | undefined;
  }

  number(method: string, ...values: HostValue[]): number | undefined {
    return this.call(method, 'I', values) as number | undefined;
  }

  /** Whether the method answers 1. */
  isYes(method: string, ...values: HostValue[]): boolean {
    return this.number(method, ...values) === 1;
  }

  private call(method: string, result: string, values: HostValue[]): HostValue | undefined {
    if (services.device.system !== 'Android') return undefined;
    const kinds = values.map((value) => (typeof value === 'string' ? TEXT : 'I')).join('');
    return callHost(this.name, method, `(${kinds})${result}`, ...values);
  }
}
