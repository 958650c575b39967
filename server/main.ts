// The game server as `npm start` runs it. Its settings come from the environment: see options.ts.
import { networkInterfaces } from 'node:os';
import { explained } from './checkSettings';
import { createServer } from './createServer';
import { optionsFrom } from './options';

const farewell = 'server_closing';

/** Where the game is to be visited. A server that listens everywhere is at all addresses of its machine. */
function addressesOf(host: string, port: number): string[] {
  const isEverywhere = host === '0.0.0.0' || host === '::';
  const own = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  const hosts = isEverywhere
    ? own.filter(({ family }) => family === 'IPv4').map(({ address }) => address)
    : [host.includes(':') ? `[${host}]` : host];
  return hosts.map((name) => `http://${name}:${port}/`);
}

try {
  const options = optionsFrom(process.env);
  const server = await createServer(options);
  console.log(`Spruce Kitchen is open: ${addressesOf(options.host, server.port).join(' ')}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => {
      server.announce(farewell);
      server.close().then(
        () => process.exit(0),
        (error) => {
          console.error(explained(error));
          process.exit(1);
        },
      );
    });
  }
} catch (error) {
  console.error(explained(error as Error));
  process.exitCode = 1;
}
