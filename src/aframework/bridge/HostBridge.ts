export type HostValue = string | number;

/** How a descriptor writes a text. A whole number is "I", and nothing "V": "(I)V" takes a number and answers nothing. */
export const TEXT = 'Ljava/lang/String;';

/**
 * What the game sees of the phone's application: static methods of its classes. Records travel as one text (see
 * `records`), and a 1 means yes. What takes time is answered later through a callback (see `callbacks`).
 */
export interface HostBridge {
  /** The descriptor names the kinds of the values and of the result; it also tells overloads apart. */
  callStatic(
    className: string,
    method: string,
    descriptor: string,
    ...values: HostValue[]
  ): HostValue | undefined;
}

let current: HostBridge | undefined;

export const useHost = (host: HostBridge | undefined): void => {
  current = host;
};

/** Calls the phone's application. Only for a game that runs inside one. */
export function callHost(
  className: string,
  method: string,
  descriptor: string,
  ...values: HostValue[]
): HostValue | undefined {
  if (!current) throw new Error(`There is no host to call ${className}.${method}`);
  return current.callStatic(className, method, descriptor, ...values);
}
