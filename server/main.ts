// The game server as `npm start` runs it. Its settings come from the environment: see options.ts.
import { explained } from './checkSettings';
import { createServer } from './createServer';
import { optionsFrom } from './options';

const farewell = 'server_closing';

try {
  const options = optionsFrom(process.env);
  const server = await createServer(options);
  const host = options.host.includes(':') ? `[${options.host}]` : options.host;
  console.log(`Spruce Kitchen is open: http://${host}:${server.port}/`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => {
      server.announce(farewell);
      server.close().then(() => process.exit(0));
    });
  }
} catch (error) {
  console.error(explained(error as Error));
  process.exitCode = 1;
}
