/** Players' pictures: a built-in one by its name, or an address. */
const builtIn = /^default:\w{1,60}$/;
const address = /^https?:\/\/\S{1,500}$/;

export const firstHead = 'default:icon_morentouxiang';

export const isHead = (head: string): boolean => builtIn.test(head) || address.test(head);

/** The head that others see. Whoever looks asks the address's host for it, so that only known hosts are named. */
export function headForOthers(head: string, hosts: readonly string[]): string {
  const isShown = builtIn.test(head) || (URL.canParse(head) && hosts.includes(new URL(head).hostname));
  return isShown ? head : firstHead;
}
