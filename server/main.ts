// The game server as `npm start` runs it. Its settings come from the environment: see options.ts.
import { createServer } from './createServer';
import { optionsFrom } from './options';

const farewell = '小镇的服务器要关一会儿，马上回来 · The town’s server closes for a moment';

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
  const { code, port = 0, message } = error as NodeJS.ErrnoException & { port?: number };
  // It may be this game that has the port: a second server must not share its accounts.
  const another = `PORT=${port + 1} DATA_FOLDER=data/${port + 1} npm start`;
  console.error(code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another one: ${another}` : message);
  process.exitCode = 1;
}
