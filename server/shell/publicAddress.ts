import type { IncomingMessage } from 'node:http';
import type { ServerOptions } from '#server/options';

/** How the player reaches this server, as told by the request: every address that is handed out follows it. */
export interface PublicAddress {
  scheme: 'http' | 'https';
  hostname: string;
  port: number;
  /** Scheme, host and port, without a slash at the end. */
  origin: string;
}

export function publicAddress({ publicScheme }: ServerOptions, request: IncomingMessage): PublicAddress {
  const host = `${publicScheme}://${request.headers.host}`;
  const isHost = /^[\w.:[\]-]+$/.test(request.headers.host ?? '') && URL.canParse(host);
  // A line that is gone has no port any more, and nobody who would read the address.
  const own = `${publicScheme}://localhost:${request.socket.localPort ?? ''}`;
  const { hostname, port, origin } = new URL(isHost ? host : own);
  return {
    scheme: publicScheme,
    hostname,
    port: Number(port) || (publicScheme === 'https' ? 443 : 80),
    origin,
  };
}
