import { CusNative } from '#cfw/CusNative';
import { callHost, type HostValue, TEXT } from '#host/bridge/HostBridge';

/** A class of the phone's application. Off the phone nothing is called, and nothing answers. */
export class HostClass {
  constructor(private readonly name: string) {}

  tell(method: string, ...values: HostValue[]): void {
    this.#call(method, 'V', values);
  }

  /** Whether the method answers 1. */
  isYes(method: string, ...values: HostValue[]): boolean {
    return this.#call(method, 'I', values) === 1;
  }

  /** The method's text; nothing off the phone. */
  text(method: string, ...values: HostValue[]): string | undefined {
    return this.#call(method, TEXT, values) as string | undefined;
  }

  #call(method: string, result: string, values: HostValue[]): HostValue | undefined {
    if (!CusNative.isAndroid()) return undefined;
    const kinds = values.map((value) => (typeof value === 'string' ? TEXT : 'I')).join('');
    return callHost(this.name, method, `(${kinds})${result}`, ...values);
  }
}
