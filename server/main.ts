// The game server as `npm start` runs it. Its settings come from the environment: see options.ts.
import { createServer } from './createServer';
import { optionsFrom } from './options';

try {
  const options = optionsFrom(process.env);
  const server = await createServer(options);
  const host = options.host.includes(':') ? `[${options.host}]` : options.host;
  console.log(`Spruce Kitchen is open: http://${host}:${server.port}/`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => server.close().then(() => process.exit(0)));
  }
} catch (error) {
  const { code, port, message } = error as NodeJS.ErrnoException & { port?: number };
  const isTaken = code === 'EADDRINUSE' && port;
  console.error(isTaken ? `Port ${port} is taken. Choose another one: PORT=${port + 1} npm start` : message);
  process.exitCode = 1;
}
